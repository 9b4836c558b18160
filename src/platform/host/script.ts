import { timers } from '../time/time';

/** A script of somebody else that the client runs. */
export interface ForeignScript {
  readonly address: string;
  /** Its digest, like `sha384-…`. The browser runs nothing else then. */
  readonly integrity?: string;
}

/** Milliseconds that a script has to arrive. */
const patience = 15_000;

/** Runs a script in the page. Fails when it doesn't arrive in time or is not the one that was meant. */
export function loadScript({ address, integrity }: ForeignScript): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    const timer = timers.after(patience, () => fail('takes too long'));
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
