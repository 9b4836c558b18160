interface Ending {
  endTime: number;
}

/** Wraps a model method with a callback in a promise. */
export function toPromise(ask: (tell: (answer?: Ending) => void) => unknown): Promise<Ending | undefined> {
  return new Promise(resolve => {
    ask(resolve);
  });
}
