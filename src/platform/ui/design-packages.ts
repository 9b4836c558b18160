import { packages } from 'virtual:designs';
import { resources } from '../host/resources';
import { loadInTurn } from '../host/shared-line';
import type { PackageData } from './design-data';
import { addPackage, hasPackage } from './factory';

type MakePackage = (name: string) => PackageData | undefined;

const makers: MakePackage[] = [];

/**
 * Adds packages that nobody has drawn: `make` gives one for every name that it knows. Units have theirs this way, of
 * which there are as many as names.
 */
export function definePackages(make: MakePackage): void {
  makers.push(make);
}

/** Makes a package's components known to the toolkit. False when there is no package of that name. */
export async function loadDesigns(packageName: string): Promise<boolean> {
  if (hasPackage(packageName)) return true;
  const load = packages[packageName];
  const designed = load && (await loadInTurn(load)).default;
  const data = designed ?? makers.map(make => make(packageName)).find(made => made);
  if (data) addPackage(packageName, data);
  return !!data;
}

/** No file of this name exists: every package tells by itself what is in it, when it arrives. */
resources.addSource('json', async path => (path === 'uiConfig/uipkginfo.json' ? { d: {} } : undefined));
