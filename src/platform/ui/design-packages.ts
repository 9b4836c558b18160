import { packages } from 'virtual:designs';
import { loadQueued } from '../host/download-queue';
import { resources } from '../host/resources';
import type { PackageData } from './design-data';
import { addPackage, hasPackage } from './factory';

type MakePackage = (name: string) => PackageData | undefined;

const makers: MakePackage[] = [];

/** Registers a function that generates packages by name, for names without a design file. Units have such packages. */
export function definePackages(make: MakePackage): void {
  makers.push(make);
}

/** Loads a package, so that its components can be created. Returns false if there is no such package. */
export async function loadDesigns(packageName: string): Promise<boolean> {
  if (hasPackage(packageName)) return true;
  const load = packages[packageName];
  const designed = load && (await loadQueued(load)).default;
  const data = designed ?? makers.map(make => make(packageName)).find(made => made);
  if (data) addPackage(packageName, data);
  return !!data;
}

/** There is no index file of all packages: each package lists its components itself when it loads. */
resources.addSource('json', async path => (path === 'uiConfig/uipkginfo.json' ? { d: {} } : undefined));
