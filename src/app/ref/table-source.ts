import { packs } from 'virtual:tables';
import { FW } from '#framework/fw';
import { resources } from '#platform/host/resources';

const loaders = new Map(packs.flatMap(({ tables, load }) => tables.map(name => [name, load] as const)));

/** No files of these names exist: several tables travel in one. A table that has no rows travels in none. */
resources.addSource('json', async path => {
  if (!path.startsWith(FW.refPath)) return undefined;
  const name = path.slice(FW.refPath.length);
  return (await loaders.get(name)?.())?.default[name] ?? [];
});
