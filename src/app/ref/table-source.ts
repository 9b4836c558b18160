import { packs } from 'virtual:tables';
import { FW } from '#framework/fw';
import { loadQueued } from '#platform/host/download-queue';
import { resources } from '#platform/host/resources';

const packOf = new Map(packs.flatMap(pack => pack.tables.map(name => [name, pack] as const)));
/** Cache of loaded packs: importing a module again is slow in browsers, and many tables share a pack. */
const loaded = new Map<unknown, Promise<Record<string, object[]>>>();

/** Tables have no files of their own: several are packed together. A table without rows is in no pack. */
resources.addSource('json', async path => {
  if (!path.startsWith(FW.refPath)) return undefined;
  const name = path.slice(FW.refPath.length);
  const pack = packOf.get(name);
  if (!pack) return [];
  let rows = loaded.get(pack);
  if (!rows) {
    rows = loadQueued(async () => (await pack.load()).default);
    loaded.set(pack, rows);
    // Allow a retry after a failure.
    rows.catch(() => loaded.delete(pack));
  }
  return (await rows)[name];
});
