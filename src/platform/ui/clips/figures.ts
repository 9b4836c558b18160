import { Figure } from '../../look/figure/figure';
import type { FigureAction } from '../../look/figure/movement';
import { type ClipFrames, defineClips } from '../clip';

const frameRate = 60;

/** Suffix of an enemy's figure, which has a red cape. */
export const enemyEnding = '_敌';
/** Suffix of a figure that is seen from behind. */
const backEnding = '_背';

/** A figure's action as a frame animation. The figure stands in the middle of the lower edge. */
class FigureFrames implements ClipFrames {
  readonly view: Figure;
  readonly frameRate = frameRate;
  readonly frameCount: number;
  readonly anchor = [0.5, 1] as const;

  private shown = 0;

  constructor(
    name: string,
    private readonly action: FigureAction,
    scale: number,
  ) {
    const ending = [enemyEnding, backEnding].find(each => name.endsWith(each)) ?? '';
    const id = ending ? name.slice(0, -ending.length) : name;
    const side = ending === enemyEnding ? 'theirs' : 'ours';
    this.view = new Figure({ id, scale, side, behind: ending === backEnding });
    this.frameCount = (this.view.timeOf(action) * frameRate) / 1000;
  }

  show(frame: number): void {
    // `update` needs the time since the last pose, because a figure continues from there.
    if (frame === 0) this.view.play(this.action);
    const passed = frame === 0 ? 0 : frame - this.shown;
    this.view.update(((passed < 0 ? passed + this.frameCount : passed) * 1000) / frameRate);
    this.shown = frame;
  }
}

/** `figure/赵云/idle/3`: name, action and scale. Default scale: 1. */
defineClips('figure', source => {
  const [name, action, scale = '1'] = source.split('/');
  return new FigureFrames(name, action as FigureAction, Number(scale));
});
