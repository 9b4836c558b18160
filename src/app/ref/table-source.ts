import { packs } from 'virtual:tables';
import { FW } from '#framework/fw';
import { resources } from '#platform/host/resources';

const packOf = new Map(packs.flatMap(pack => pack.tables.map(name => [name, pack] as const)));
/** Kept here: a browser takes its time to hand out a module again, and many tables ask for the same. */
const arrived = new Map<unknown, Record<string, object[]>>();

/** No files of these names exist: several tables travel in one. A table that has no rows travels in none. */
resources.addSource('json', async path => {
  if (!path.startsWith(FW.refPath)) return undefined;
  const name = path.slice(FW.refPath.length);
  const pack = packOf.get(name);
  if (!pack) return [];
  if (!arrived.has(pack)) arrived.set(pack, (await pack.load()).default);
  return arrived.get(pack)![name];
});
