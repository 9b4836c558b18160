let maxDownloads = Number.POSITIVE_INFINITY;
let loading = 0;
const waiting: (() => void)[] = [];

/**
 * Sets how many files may load at the same time. Used while files are prefetched, so that they don't delay the requests
 * to the server. Default: no limit.
 */
export function limitDownloads(number = Number.POSITIVE_INFINITY): void {
  maxDownloads = number;
  startNext();
}

/**
 * Loads a file as soon as the limit of {@link limitDownloads} allows it. The latest request comes first, since a player may
 * be waiting for it.
 */
export async function loadQueued<Result>(load: () => Promise<Result>): Promise<Result> {
  if (loading < maxDownloads) loading++;
  else await new Promise<void>(resolve => waiting.push(resolve));
  try {
    return await load();
  } finally {
    loading--;
    startNext();
  }
}

function startNext(): void {
  while (loading < maxDownloads && waiting.length) {
    loading++;
    waiting.pop()!();
  }
}
