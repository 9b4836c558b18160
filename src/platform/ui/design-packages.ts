import { packages } from 'virtual:designs';
import { resources } from '../host/resources';
import { addPackage, hasPackage } from './factory';

/** Makes a package's components known to the toolkit. False when there is no package of that name. */
export async function loadDesigns(packageName: string): Promise<boolean> {
  if (hasPackage(packageName)) return true;
  const load = packages[packageName];
  if (!load) return false;
  addPackage(packageName, (await load()).default);
  return true;
}

/** The index of all packages is made with the designs: no file of this name exists. */
resources.addSource('json', async path =>
  path === 'uiConfig/uipkginfo.json' ? (await import('virtual:design-index')).default : undefined,
);
