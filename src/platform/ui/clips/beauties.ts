import { Container, Sprite } from 'pixi.js';
import { drawing, hasDrawing } from '../../look/drawings/drawing';
import { release } from '../../look/drawings/shared-sheets';
import { type ClipFrames, defineClips } from '../clip';

const frameRate = 30;
/** Seconds of a breath, and by what share the figure grows with it. */
const breath = 3.2;
const rise = 0.012;

/** A large portrait that breathes. It is scaled from its lower edge, so the flowers at its foot stay in place. */
class BeautyFrames implements ClipFrames {
  readonly view = new Container();
  readonly frameRate = frameRate;
  readonly frameCount = breath * frameRate;
  readonly anchor = [0.5, 1] as const;

  private readonly sprite: Sprite;

  constructor(path: string) {
    const texture = drawing(path);
    this.sprite = new Sprite(texture);
    this.view.addChild(this.sprite);
    this.view.once('destroyed', () => release(texture));
  }

  show(frame: number): void {
    this.sprite.scale.y = 1 + (rise * (1 - Math.cos((2 * Math.PI * frame) / this.frameCount))) / 2;
  }
}

/** `company/小乔`: the portrait of a beauty. */
defineClips('company', name => {
  const path = `company/${name}`;
  return hasDrawing(path) ? new BeautyFrames(path) : undefined;
});
