/*
 * Builds the index in two passes: the first lists each component with the keys of those it uses,
 * the second writes each key onto the component that it stands for.
 */
import type { IndexedPackage, PackageIndex } from '#platform/ui/package-index';
import { addressOf, type Designs } from './designs';

/** Tells the run time what there is, and what it has to load before a component can be made. */
export async function packageIndex(designs: Designs): Promise<PackageIndex> {
  const keys = new Map<string, string>();
  const keyOf = (address: string): string => {
    // Keys count up in base 36 by first use: the first is `0`, the eleventh `a`, the 37th `10`.
    const key = keys.get(address) ?? keys.size.toString(36);
    keys.set(address, key);
    return key;
  };
  const index: PackageIndex = { t: ['component'], d: {} };
  for (const name of designs.packageNames()) {
    const components: IndexedPackage['u'] = {};
    for (const component of designs.componentNames(name)) {
      const used = await designs.usedBy(addressOf(name, component));
      components[component] = { i: `/${component}`, ...(used.length && { n: used.map(keyOf) }) };
    }
    index.d[name] = { i: name, u: components };
  }
  // Has to wait for the loop above, since a component can be used before its own entry exists.
  for (const [address, key] of keys) {
    const [packageName, component] = address.slice('ui://'.length).split('/');
    const indexed = index.d[packageName]?.u[component];
    if (!indexed) throw new Error(`${address} is used but has no design`);
    indexed.x = key;
  }
  return index;
}
