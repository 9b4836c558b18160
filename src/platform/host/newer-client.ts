import { Signal } from '../signal';

/** Milliseconds in which the server has to say which client it has now. */
const patience = 5000;

/**
 * Raised once, when a file does not load because a newer client has taken the place of this one on the server. Only a
 * restart helps then.
 */
export const clientReplaced = new Signal();

let page: Document | undefined;
let looking: Promise<boolean> | undefined;

/** Looks for a newer client when a file of this one does not load. Only a built client notices that. */
export function watchOwnFiles(window: Window): void {
  page = window.document;
  window.addEventListener('vite:preloadError', () => {
    looking ??= look();
  });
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

/**
 * Whether the server has a newer client than this one. The page names the files of its client in an import map: that of
 * a newer one has other names in it.
 */
export async function hasNewerClient(): Promise<boolean> {
  const files = page?.querySelector('script[type=importmap]')?.textContent;
  if (!page || !files) return false;
  try {
    const signal = AbortSignal.timeout(patience);
    const answer = await fetch(page.location.pathname, { cache: 'no-cache', signal });
    const current = await answer.text();
    return answer.ok && current.includes('"importmap"') && !current.includes(files);
  } catch {
    return false;
  }
}
