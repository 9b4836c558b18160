import { Signal } from '../signal';

/** Milliseconds in which the server has to say which client it has now. */
const answerTimeout = 5000;

/**
 * Raised once, when a file does not load because a newer client has taken the place of this one on the server. Only a
 * restart helps then.
 */
export const clientReplaced = new Signal();

let page: Document | undefined;
let looking: Promise<boolean> | undefined;
let isImportBroken = false;

/** Sets the page that names the files of this client. Only that of a built client does. */
export function setPage(document: Document): void {
  page = document;
}

/** To be called when a file of this client does not download: a newer client may be the reason. */
export function noteFailedDownload(): void {
  isImportBroken = false;
  looking ??= look();
}

/** To be called when the browser does not import a file although it has downloaded: some never do after a failure. */
export function noteFailedImport(): void {
  isImportBroken = true;
}

async function look(): Promise<boolean> {
  const isReplaced = await hasNewerClient();
  if (isReplaced) clientReplaced.raise();
  else looking = undefined;
  return isReplaced;
}

/** Whether what has just failed did so because a newer client has taken the place of this one. */
export async function isClientReplaced(): Promise<boolean> {
  return !!(await looking);
}

/** Whether what has just failed to load comes only after a restart. */
export async function isRestartNeeded(): Promise<boolean> {
  return isImportBroken || isClientReplaced();
}

/**
 * Whether the server has a newer client than this one. The page names the files of its client in an import map: that of
 * a newer one has other names in it.
 */
export async function hasNewerClient(): Promise<boolean> {
  const files = page?.querySelector('script[type=importmap]')?.textContent;
  if (!page || !files) return false;
  try {
    const signal = AbortSignal.timeout(answerTimeout);
    const answer = await fetch(page.location.pathname, { cache: 'no-cache', signal });
    const current = await answer.text();
    return answer.ok && current.includes('"importmap"') && !current.includes(files);
  } catch {
    return false;
  }
}
