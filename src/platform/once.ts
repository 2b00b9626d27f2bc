/** What hosts are told to call stays with them for the run; a second start must not register it again. */
export function once(register: () => void) {
  let isDone = false;
  return () => {
    if (isDone) return;
    register();
    isDone = true;
  };
}
