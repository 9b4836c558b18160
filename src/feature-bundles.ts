/** Loaders of the feature bundles by file. A bundle loads when it is first requested. */
export const featureBundles = import.meta.glob('./features/*/index.ts');
