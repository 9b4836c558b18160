import { Signal } from '../signal';

/** Milliseconds in which the server has to say which client it has now. */
const patience = 5000;

/**
 * Raised when a file does not load because a newer client has taken the place of this one on the server. Only a restart
 * helps then.
 */
export const clientReplaced = new Signal();

let looking: Promise<boolean> | undefined;

/** Looks for a newer client whenever a file of this one does not load. Only a built client notices that. */
export function watchOwnFiles(window: Window): void {
  window.addEventListener('vite:preloadError', async () => {
    looking ??= hasNewerClient(window.document);
    if (await looking) clientReplaced.raise();
    else looking = undefined;
  });
}

/** Whether what has just failed did so because a newer client has taken the place of this one. */
export async function isClientReplaced(): Promise<boolean> {
  return !!(await looking);
}

/** The page names the files of its client in an import map: that of a newer one has other names in it. */
async function hasNewerClient(page: Document): Promise<boolean> {
  const files = page.querySelector('script[type=importmap]')?.textContent;
  if (!files) return false;
  try {
    const signal = AbortSignal.timeout(patience);
    const answer = await fetch(page.location.pathname, { cache: 'no-cache', signal });
    const current = await answer.text();
    return answer.ok && current.includes('"importmap"') && !current.includes(files);
  } catch {
    return false;
  }
}
