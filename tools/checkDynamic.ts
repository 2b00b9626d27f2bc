// npm run check -- Dynamic.json: whether players' games can read an operator's shops and activities, before he publishes them.
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { sortOutTables } from '../src/net/sortOutTables';

const [file] = process.argv.slice(2);
try {
  if (!file) throw new Error('Which file? npm run check -- Dynamic.json');
  // npm has gone to the project's folder.
  const document = JSON.parse(readFileSync(resolve(process.env.INIT_CWD ?? '', file), 'utf8'));
  const { tables, faults, unread } = sortOutTables(document);
  for (const fault of faults) console.error(fault);
  for (const column of unread) console.log(`not read by the game: ${column}`);
  const counts = Object.entries(tables).map(([table, rows]) => `${table} ${(rows as unknown[]).length}`);
  console.log(`Rows that can be read: ${counts.join(', ') || 'none'}`);
  if (faults.length > 0) process.exitCode = 1;
} catch (error) {
  console.error((error as Error).message);
  process.exitCode = 1;
}
