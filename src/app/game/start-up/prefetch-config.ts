import { resources } from '#platform/host/resources';
import { type VersionFile, versionFile } from './version-file';

/**
 * Has the browser ask the publisher's services while the application is still on its way, and keep the answers for it: on a
 * slow line that is one wait less.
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
