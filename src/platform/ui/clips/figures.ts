import { Figure } from '../../look/figure/figure';
import type { FigureAction } from '../../look/figure/movement';
import { type ClipFrames, defineClips } from '../clip';

const frameRate = 60;

/** What the name of an enemy's body ends with: his cape is red. */
export const enemyEnding = '_敌';
/** The same for one who turns his back to the player. */
const backEnding = '_背';

/** An action of a figure as a frame animation. The figure stands in the middle of the lower edge. */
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
    // A figure goes on from its last pose, so it is told how much time has passed.
    if (frame === 0) this.view.play(this.action);
    const passed = frame === 0 ? 0 : frame - this.shown;
    this.view.update(((passed < 0 ? passed + this.frameCount : passed) * 1000) / frameRate);
    this.shown = frame;
  }
}

/** `figure/赵云/idle`, and three times as large `figure/赵云/idle/3`. */
defineClips('figure', source => {
  const [name, action, scale = '1'] = source.split('/');
  return new FigureFrames(name, action as FigureAction, Number(scale));
});
