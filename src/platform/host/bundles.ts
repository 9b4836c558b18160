/** Loads a bundle's module and runs it. */
export type BundleLoader = () => Promise<unknown>;

let loaders: Readonly<Record<string, BundleLoader>> = {};

/** Says where the bundles are, by name. The start of the client calls this before anything else. */
export function setBundles(byName: Readonly<Record<string, BundleLoader>>): void {
  loaders = byName;
}

/** Whether the build has a bundle of this name. */
export function hasBundle(name: string): boolean {
  return Object.hasOwn(loaders, name);
}

/** Loads the code of a bundle. It runs once, however often it is asked for. Fails when it does not load. */
export async function loadBundle(name: string): Promise<void> {
  if (!hasBundle(name)) throw new Error(`There is no bundle ${name}`);
  await loaders[name]();
}
