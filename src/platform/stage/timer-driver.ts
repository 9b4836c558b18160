import type { Clock } from '../time/clock';

/** Browsers fire a longer time-out at once. */
const longestWait = 2 ** 31 - 1;

/** Turns the clock with the host's own timers, which also run while the page is hidden. */
export function driveTimers(clock: Clock): void {
  let last = performance.now();
  let timeout: ReturnType<typeof setTimeout> | undefined;

  const wait = (): void => {
    clearTimeout(timeout);
    if (clock.nextAt === Number.POSITIVE_INFINITY) return;
    const left = clock.nextAt - clock.now - clock.sinceTurn();
    timeout = setTimeout(turn, Math.min(Math.max(left, 0), longestWait));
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
