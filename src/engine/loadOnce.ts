/** Several that ask for the same, now or later, get it once; what fails can be tried again. */
export function loadOnce<T>(known: Map<string, Promise<T>>, key: string, load: () => Promise<T>): Promise<T> {
  let loading = known.get(key);
  if (!loading) {
    known.set(key, (loading = load()));
    loading.catch(() => known.delete(key));
  }
  return loading;
}
