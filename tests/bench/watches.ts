import { reactive } from '@vue/reactivity';
import { Scope } from '../../src/engine/Scope';

const COUNT = 1000;

/** 1,000 watches, each on a field of its own: how many run when one field changes. */
export async function benchWatches(): Promise<Record<string, number>> {
  const fields: Record<string, number> = reactive(
    Object.fromEntries(Array.from({ length: COUNT }, (_, index) => [`field${index}`, 0])),
  );
  const scope = new Scope({});
  let runs = 0;
  for (const name of Object.keys(fields)) {
    scope.watch(
      () => {
        runs += 1;
        return fields[name];
      },
      () => {},
    );
  }
  runs = 0;
  fields.field7 = 1;
  await Promise.resolve();
  scope.dispose();
  return { 'watchers run for one changed field of 1,000': runs };
}
