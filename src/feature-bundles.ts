/** The bundles of the features, by their files. None is loaded before it is asked for. */
export const featureBundles = import.meta.glob('./features/*/index.ts');
