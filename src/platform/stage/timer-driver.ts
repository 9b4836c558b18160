import type { Clock } from '../time/clock';

/** Maximum delay of `setTimeout` in milliseconds. Longer ones fire immediately. */
const maxDelay = 2 ** 31 - 1;

/** Advances a clock with the host's timers, which also run while the page is hidden. */
export function driveTimers(clock: Clock): void {
  let last = performance.now();
  let timeout: ReturnType<typeof setTimeout> | undefined;

  const wait = (): void => {
    clearTimeout(timeout);
    if (clock.nextAt === Number.POSITIVE_INFINITY) return;
    const left = clock.nextAt - clock.now - clock.sinceTurn();
    timeout = setTimeout(turn, Math.min(Math.max(left, 0), maxDelay));
  };
  const turn = (): void => {
    const elapsed = clock.sinceTurn();
    last += elapsed;
    clock.turn(elapsed);
    wait();
  };

  clock.sinceTurn = () => performance.now() - last;
  clock.onEarlierTimer = wait;
  wait();
}
