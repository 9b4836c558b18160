import { guarded } from '../guarded';
import { frames } from '../time/time';
import { type Ease, type EaseName, easing } from './easings';

interface TweenOptions {
  ease?: EaseName;
  /** Seconds before the start. Default: 0. */
  delay?: number;
  /** Number of further runs; −1 for endless. With `yoyo` every other run goes backwards. Default: 0. */
  repeat?: number;
  yoyo?: boolean;
  /** Owner of the tween. {@link Tween.kill} stops all tweens of a target, and they end when the target is destroyed. */
  target?: object & { destroyed?: boolean };
  onStep?: (...values: number[]) => void;
  onEnd?: () => void;
}

const running = new Set<Tween>();
let stopTicks: (() => void) | undefined;

/**
 * Animates one or several numbers on the frame clock.
 *
 * ```ts
 * Tween.to([0, 0], [300, 80], 0.4, { target: coin, ease: 'backIn', onStep: (x, y) => coin.setPosition(x, y) });
 * ```
 */
export class Tween {
  private passed: number;
  private readonly ease: Ease;
  private left: number;
  private forwards = true;

  private constructor(
    private readonly from: readonly number[],
    private readonly to: readonly number[],
    private readonly seconds: number,
    private readonly options: TweenOptions,
  ) {
    this.passed = -(options.delay ?? 0);
    this.left = options.repeat ?? 0;
    this.ease = easing(options.ease);
  }

  static to(
    from: number | readonly number[],
    to: number | readonly number[],
    seconds: number,
    options: TweenOptions = {},
  ): Tween {
    const tween = new Tween([from].flat(), [to].flat(), seconds, options);
    running.add(tween);
    stopTicks ??= frames.onTick(updateAll);
    return tween;
  }

  /** Stops all tweens of a target. With `complete` they jump to their ends first. */
  static kill(target: object, complete = false): void {
    for (const tween of [...running]) if (tween.options.target === target) tween.stop(complete);
  }

  static isRunning(target: object): boolean {
    return [...running].some(tween => tween.options.target === target);
  }

  stop(complete = false): void {
    if (!running.delete(this) || !complete) return;
    this.step(1);
    this.options.onEnd?.();
  }

  /** @internal */
  turn(elapsed: number): void {
    if (this.options.target?.destroyed) {
      running.delete(this);
      return;
    }
    this.passed += elapsed / 1000;
    if (this.passed < 0) return;
    const share = this.seconds > 0 ? Math.min(this.passed / this.seconds, 1) : 1;
    this.step(share);
    if (share < 1 || !running.has(this)) return;
    if (this.left !== 0) {
      this.startAgain();
    } else {
      running.delete(this);
      this.options.onEnd?.();
    }
  }

  private startAgain(): void {
    this.left--;
    this.passed = 0;
    if (this.options.yoyo) this.forwards = !this.forwards;
  }

  private step(share: number): void {
    const eased = this.ease(this.forwards ? share : 1 - share);
    this.options.onStep?.(...this.from.map((value, index) => value + (this.to[index] - value) * eased));
  }
}

function updateAll(elapsed: number): void {
  for (const tween of [...running]) if (running.has(tween)) guarded(() => tween.turn(elapsed));
  if (running.size) return;
  stopTicks?.();
  stopTicks = undefined;
}
