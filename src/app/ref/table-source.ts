import { packs } from 'virtual:tables';
import { FW } from '#framework/fw';
import { resources } from '#platform/host/resources';
import { loadInTurn } from '#platform/host/shared-line';

const packOf = new Map(packs.flatMap(pack => pack.tables.map(name => [name, pack] as const)));
/** Kept here: a browser takes its time to hand out a module again, and many tables ask for the same. */
const loaded = new Map<unknown, Promise<Record<string, object[]>>>();

/** No files of these names exist: several tables travel in one. A table that has no rows travels in none. */
resources.addSource('json', async path => {
  if (!path.startsWith(FW.refPath)) return undefined;
  const name = path.slice(FW.refPath.length);
  const pack = packOf.get(name);
  if (!pack) return [];
  let rows = loaded.get(pack);
  if (!rows) {
    rows = loadInTurn(async () => (await pack.load()).default);
    loaded.set(pack, rows);
    // What did not arrive is asked for again.
    rows.catch(() => loaded.delete(pack));
  }
  return (await rows)[name];
});
