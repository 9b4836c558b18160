import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';

export class UIAniUtil {
  static readonly __cname = 'UIAniUtil';

  /**
   * Plays all frame animations that are direct children of a component.
   *
   * @param times - below 1: endlessly
   * @param onEnd - called on `caller` with `argument` after the last animation has ended
   */
  static playComMovieAni<Caller, Argument>(
    component: Component,
    times = 1,
    timeScale = 1,
    _flag?: boolean,
    onEnd?: (this: Caller, argument: Argument) => void,
    caller?: Caller,
    _otherFlag?: boolean,
    argument?: Argument,
  ): void {
    const clips = component.children.filter(child => child instanceof Clip);
    let left = clips.length;
    const ended = (): void => {
      if (--left === 0) onEnd?.call(caller as Caller, argument as Argument);
    };
    for (const clip of clips) {
      clip.timeScale = timeScale;
      clip.play({ times, onEnd: ended });
    }
  }

  /** Plays a single frame animation once, or endlessly. */
  static playMovieAni(
    _component: Component,
    clip: Clip,
    _from?: number,
    _to?: number,
    isLooping = false,
    onEnd?: () => void,
  ): void {
    clip.play({ times: isLooping ? -1 : 1, onEnd });
  }
}
