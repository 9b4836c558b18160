interface Ending {
  endTime: number;
}

/** Waits for a model that calls back with what the server has told it. */
export function answerTo(ask: (tell: (answer?: Ending) => void) => unknown): Promise<Ending | undefined> {
  return new Promise(resolve => {
    ask(resolve);
  });
}
