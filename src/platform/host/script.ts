import { timers } from '../time/time';

/** A third-party script. */
export interface ForeignScript {
  readonly address: string;
  /** Hash of the script, such as `sha384-…`. The browser refuses any other content. */
  readonly integrity?: string;
}

/** Timeout in milliseconds. */
const loadTimeout = 15_000;

/** Loads and runs a script in the page. Rejects if it takes too long or doesn't match its hash. */
export function loadScript({ address, integrity }: ForeignScript): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    const timer = timers.after(loadTimeout, () => fail('takes too long'));
    const fail = (why: string): void => {
      timer.stop();
      script.remove();
      reject(new Error(`${address} ${why}`));
    };
    script.onload = () => {
      timer.stop();
      resolve();
    };
    script.onerror = () => fail('does not load');
    if (integrity) Object.assign(script, { integrity, crossOrigin: 'anonymous' });
    script.src = address;
    document.body.append(script);
  });
}
