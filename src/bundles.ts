import type { BundleLoader } from '#platform/host/bundles';

const start = byFolder(import.meta.glob('./*/module-main-*.ts'));

/**
 * Every asset bundle by its name, which is that of its folder. None is loaded before it is asked for. The list of the
 * features, which is long, comes with the application.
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
