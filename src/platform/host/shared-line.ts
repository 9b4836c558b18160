let most = Number.POSITIVE_INFINITY;
let loading = 0;
const waiting: (() => void)[] = [];

/**
 * Lets so many files at once come over the line. Set while much is fetched that nobody waits for yet: a question to a
 * server would else be answered after all of it. Without a number there is no limit.
 */
export function limitFiles(number = Number.POSITIVE_INFINITY): void {
  most = number;
  letNextCome();
}

/** Loads a file of the client as soon as there is room on the line. What was asked for last comes first: somebody waits. */
export async function loadInTurn<Result>(load: () => Promise<Result>): Promise<Result> {
  if (loading < most) loading++;
  else await new Promise<void>(resolve => waiting.push(resolve));
  try {
    return await load();
  } finally {
    loading--;
    letNextCome();
  }
}

function letNextCome(): void {
  while (loading < most && waiting.length) {
    loading++;
    waiting.pop()!();
  }
}
