import type { BundleLoader } from '#platform/host/bundles';

const entries = import.meta.glob(['./*/module-main-*.ts', './features/*/index.ts']);

/** Every asset bundle by its name, which is that of its folder. None is loaded before it is asked for. */
export const bundles: Readonly<Record<string, BundleLoader>> = Object.fromEntries(
  Object.entries(entries).map(([path, load]) => [path.split('/').at(-2)!, load]),
);
