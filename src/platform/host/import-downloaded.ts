import { reportFailedDownload, reportFailedImport } from './newer-client';

/** Successful and running downloads by URL. */
const downloads = new Map<string, Promise<void>>();
let addresses: Map<string, string> | undefined;

/**
 * Downloads a module's file and all files that it imports, then imports it. The build replaces every `import()` of the
 * sources by a call of this function.
 *
 * The reason: Firefox and Safari may never import a file again after its download has failed once. A download, however,
 * can be repeated: call the function again.
 *
 * @param files - relative to the importing file. Empty if the module is already part of that file.
 */
export async function importDownloaded<Module>(
  load: () => Promise<Module>,
  files: readonly string[] = [],
  importer = '',
): Promise<Module> {
  try {
    await Promise.all(files.map(file => download(new URL(file, importer).href)));
  } catch (error) {
    reportFailedDownload();
    throw error;
  }
  try {
    // Chromium's first import after a failed preload also fails, so try twice.
    return await load().catch(load);
  } catch (error) {
    // Browsers differ in the message of a failed import. Other errors come from the module itself.
    if (error instanceof TypeError && /import/i.test(error.message)) reportFailedImport();
    throw error;
  }
}

function download(name: string): Promise<void> {
  addresses ??= readAddresses();
  const address = addresses.get(name) ?? name;
  let downloading = downloads.get(address);
  if (!downloading) {
    // Preload first, because the import reuses a preloaded file. In private windows of Safari a fetched one is
    // downloaded again.
    downloading = preload(address).catch(() => fetchAll(address));
    downloads.set(address, downloading);
    downloading.catch(() => downloads.delete(address));
  }
  return downloading;
}

/** Downloads with a preload link. Browsers remember its failure, so a retry needs {@link fetchAll}. */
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

/** Reads the page's import map: the actual URL of each file that others import by a stable name. */
function readAddresses(): Map<string, string> {
  for (const { src } of document.scripts) downloads.set(src, Promise.resolve());
  const { imports = {} } = JSON.parse(document.querySelector('script[type=importmap]')?.textContent ?? '{}');
  const absolute = (file: string): string => new URL(file, document.baseURI).href;
  return new Map(Object.entries<string>(imports).map(([name, file]) => [absolute(name), absolute(file)]));
}
