import { Container, Sprite, type Texture } from 'pixi.js';
import { drawing } from '../../look/drawings/drawing';
import { release } from '../../look/drawings/shared-sheets';
import { type ClipFrames, defineClips } from '../clip';

const faces = [1, 2, 3, 4, 5, 6];
const frameRate = 12;
/** How far the die tilts before the next face shows, in radians. */
const lean = 0.7;
/** Height of the die's hop, in units of the drawing. */
const hop = 14;

/** Tints of the two kinds of dice. */
const colours: Readonly<Record<string, string | undefined>> = { common: '#FFFFFF', gold: '#FFD34F' };

/** A die that tumbles from face to face. On whole frames it lies still. */
class DieFrames implements ClipFrames {
  readonly view = new Container();
  readonly frameRate = frameRate;
  readonly frameCount = 2 * faces.length;
  readonly anchor = [0.5, 0.5] as const;

  private readonly sprite: Sprite;
  private readonly textures: readonly Texture[];

  constructor(colour: string, scale: number) {
    this.textures = faces.map(face => drawing(`festival/die-${face}`, { scale }));
    this.sprite = new Sprite({ texture: this.textures[0], tint: colour });
    this.view.scale.set(scale);
    this.view.addChild(this.sprite);
    this.view.once('destroyed', () => this.textures.forEach(release));
  }

  show(frame: number): void {
    const nearest = Math.round(frame);
    const way = frame - nearest;
    this.sprite.texture = this.textures[nearest % faces.length];
    this.sprite.rotation = 2 * lean * way;
    this.sprite.y = -2 * hop * Math.abs(way);
  }
}

/** `dice/common/1.2`: kind (`common` or `gold`) and scale. Frame 0 shows one point. */
defineClips('dice', name => {
  const [kind, scale = '1'] = name.split('/');
  const colour = colours[kind];
  return colour ? new DieFrames(colour, Number(scale)) : undefined;
});
