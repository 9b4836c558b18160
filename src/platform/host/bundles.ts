import { findMiniGameHost } from './mini-game-host';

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

/**
 * Loads the code of a bundle, which comes with the build or with the host's own package. It runs once, however often it
 * is asked for. Fails when it does not load.
 */
export async function loadBundle(name: string): Promise<void> {
  if (hasBundle(name)) await loaders[name]();
  else await loadFromHost(name);
}

function loadFromHost(name: string): Promise<void> {
  const host = findMiniGameHost();
  if (!host?.loadSubpackage) throw new Error(`There is no bundle ${name}`);
  return new Promise((success, fail) => host.loadSubpackage!({ name, success, fail }));
}
