import { Signal } from '../signal';

/** Timeout for loading the page again, in milliseconds. */
const answerTimeout = 5000;

/** Raised once when a file doesn't load because the server has a newer client. Only a restart helps then. */
export const clientReplaced = new Signal();

let page: Document | undefined;
let checking: Promise<boolean> | undefined;
let isImportBroken = false;

/** Sets the page, whose import map lists the client's files. Only a built client has one. */
export function setPage(document: Document): void {
  page = document;
}

/** Call this when a file of the client doesn't download: checks whether the server has a newer client. */
export function reportFailedDownload(): void {
  isImportBroken = false;
  checking ??= check();
}

/** Call this when the browser doesn't import a downloaded file. Some browsers never import it after one failure. */
export function reportFailedImport(): void {
  isImportBroken = true;
}

async function check(): Promise<boolean> {
  const isReplaced = await hasNewerClient();
  if (isReplaced) clientReplaced.raise();
  else checking = undefined;
  return isReplaced;
}

/** Whether the latest failed download was due to a newer client on the server. Waits for the running check. */
export async function isClientReplaced(): Promise<boolean> {
  return !!(await checking);
}

/** Whether the files that failed to load need a restart of the client. */
export async function isRestartNeeded(): Promise<boolean> {
  return isImportBroken || isClientReplaced();
}

/**
 * Whether the server has a newer client than this one. Loads the page again and compares its import map, which lists
 * the client's files.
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
