import { noteFailedDownload, noteFailedImport } from './newer-client';

/** Downloads that have succeeded or are in progress, by address. */
const downloads = new Map<string, Promise<void>>();
let addresses: Map<string, string> | undefined;

/**
 * Downloads a module's file and all files that it imports, then imports it. The build calls this wherever the sources say
 * `import()`. Firefox and Safari may never import a file again after its download has failed once. A download can be
 * repeated: call the loader again.
 *
 * @param files - relative to the file that imports them. None: the module has come with that file.
 */
export async function importDownloaded<Module>(
  load: () => Promise<Module>,
  files: readonly string[] = [],
  importer = '',
): Promise<Module> {
  try {
    await Promise.all(files.map(file => download(new URL(file, importer).href)));
  } catch (error) {
    noteFailedDownload();
    throw error;
  }
  try {
    // Chromium's first import after a failed preload fails, too.
    return await load().catch(load);
  } catch (error) {
    // Each browser has its own words for it. Other errors come from the module itself.
    if (error instanceof TypeError && /import/i.test(error.message)) noteFailedImport();
    throw error;
  }
}

function download(name: string): Promise<void> {
  addresses ??= readAddresses();
  const address = addresses.get(name) ?? name;
  let downloading = downloads.get(address);
  if (!downloading) {
    // The import takes what was preloaded. What was fetched would be downloaded again in a private window of Safari.
    downloading = preload(address).catch(() => fetchAll(address));
    downloads.set(address, downloading);
    downloading.catch(() => downloads.delete(address));
  }
  return downloading;
}

/** Browsers remember the failure of a preload. */
function preload(address: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const link = document.createElement('link');
    Object.assign(link, { rel: 'preload', as: 'script', crossOrigin: '', href: address });
    link.onload = () => resolve();
    link.onerror = reject;
    document.head.append(link);
  });
}

async function fetchAll(address: string): Promise<void> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`${answer.status} from ${address}`);
  await answer.arrayBuffer();
}

/** The page's import map: the addresses of files that others import by a lasting name. */
function readAddresses(): Map<string, string> {
  for (const { src } of document.scripts) downloads.set(src, Promise.resolve());
  const { imports = {} } = JSON.parse(document.querySelector('script[type=importmap]')?.textContent ?? '{}');
  const absolute = (file: string): string => new URL(file, document.baseURI).href;
  return new Map(Object.entries<string>(imports).map(([name, file]) => [absolute(name), absolute(file)]));
}
