import { resources } from '#platform/host/resources';
import { type VersionFile, versionFile } from './version-file';

/**
 * Prefetches the publisher's configuration and server list while the application is still loading. The browser then
 * answers the later requests from its cache.
 */
export async function prefetchConfig(): Promise<void> {
  const file = (await resources.load('json', versionFile)) as VersionFile | null;
  const build = file?.tl?.[file.index];
  for (const href of [build?.url, build?.url_server]) {
    if (!href) continue;
    const link = document.createElement('link');
    document.head.append(Object.assign(link, { rel: 'preload', as: 'fetch', crossOrigin: '', href }));
  }
}
