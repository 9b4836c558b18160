import { findMiniGameHost } from './mini-game-host';

/** Imports a bundle's module, which runs it. */
export type BundleLoader = () => Promise<unknown>;

let loaders: Readonly<Record<string, BundleLoader>> = {};

/** Sets the loaders of the bundles by name. Called first at the client's start. */
export function setBundles(byName: Readonly<Record<string, BundleLoader>>): void {
  loaders = byName;
}

export function hasBundle(name: string): boolean {
  return Object.hasOwn(loaders, name);
}

/**
 * Loads and runs a bundle of the build or, if the build has none, of the mini-game host's package. Rejects if it
 * doesn't load. Further calls don't run it again.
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
