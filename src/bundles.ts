import type { BundleLoader } from '#platform/host/bundles';

const start = byFolder(import.meta.glob('./*/module-main-*.ts'));

/**
 * Loaders of the asset bundles by name, which is the name of their folder. A bundle loads when it is first requested.
 * The long list of feature bundles comes with the application.
 */
export const bundles: Readonly<Record<string, BundleLoader>> = {
  ...start,
  app: async () => {
    const { featureBundles } = await import('./feature-bundles');
    Object.assign(bundles, byFolder(featureBundles));
    return start.app();
  },
};

function byFolder(files: Record<string, BundleLoader>): Record<string, BundleLoader> {
  return Object.fromEntries(Object.entries(files).map(([path, load]) => [path.split('/').at(-2)!, load]));
}
