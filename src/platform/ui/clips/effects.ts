import { Container, Sprite } from 'pixi.js';
import { drawing, hasDrawing } from '../../look/drawings/drawing';
import { release } from '../../look/drawings/shared-sheets';
import { sideColours } from '../../look/figure/figure-colours';
import { type ClipFrames, defineClips } from '../clip';
import { easing } from '../easings';

const frameRate = 60;

/** The only effect in the colours of a side. */
const ring = 'fx/ring';

/** How an effect's drawing changes while it plays. */
interface Course {
  seconds: number;
  /** Scale at the beginning and at the end. */
  scale?: readonly [from: number, to: number];
  /** Number of full rotations. */
  turns?: number;
  /** Whether it fades out in the last third. */
  fades?: boolean;
  /** Whether it spins about its vertical axis, like a coin. */
  spins?: boolean;
  /** Largest angle of a rocking movement, in radians. */
  rocks?: number;
}

const burst: Course = { seconds: 0.3, scale: [0.7, 1.1], fades: true };
const pillar: Course = { ...burst, seconds: 0.8 };
const cloud: Course = { ...burst, seconds: 0.6 };
/** For projectiles, which only change their position. */
const flight: Course = { seconds: 1 };

/** Animations by effect. Default: `burst`. */
const courses: Readonly<Record<string, Course | undefined>> = {
  lightning: pillar,
  ice: pillar,
  heal: pillar,
  'level-up': pillar,
  'buff-up': pillar,
  'buff-down': pillar,
  shield: pillar,
  petals: { ...pillar, turns: 0.15 },
  poison: cloud,
  smoke: cloud,
  dust: cloud,
  arrow: flight,
  fireball: flight,
  ring: flight,
  petal: { seconds: 2, turns: 1 },
  stun: { seconds: 1.2, rocks: 0.12 },
  coin: { seconds: 0.8, spins: true },
  rays: { seconds: 40, turns: 1 },
};

const grow = easing('quadOut');

class EffectFrames implements ClipFrames {
  readonly view = new Container();
  readonly frameRate = frameRate;
  readonly frameCount: number;
  readonly anchor = [0.5, 0.5] as const;

  private readonly sprite: Sprite;

  constructor(
    path: string,
    private readonly course: Course,
  ) {
    this.frameCount = course.seconds * frameRate;
    const texture = drawing(path, { colours: path === ring ? sideColours('ours') : undefined });
    this.sprite = new Sprite(texture);
    this.view.addChild(this.sprite);
    this.view.once('destroyed', () => release(texture));
  }

  show(frame: number): void {
    const { scale: [from, to] = [1, 1], turns = 0, rocks = 0, fades, spins } = this.course;
    const share = frame / this.frameCount;
    const scale = from + (to - from) * grow(share);
    this.sprite.scale.set(spins ? scale * Math.cos(2 * Math.PI * share) : scale, scale);
    this.sprite.rotation = 2 * Math.PI * turns * share + rocks * Math.sin(2 * Math.PI * share);
    this.sprite.alpha = fades ? Math.min(3 * (1 - share), 1) : 1;
  }
}

/** `fx/slash`: an effect of `art/fx`, centred in the clip. */
defineClips('fx', name => {
  const path = `fx/${name}`;
  return hasDrawing(path) ? new EffectFrames(path, courses[name] ?? burst) : undefined;
});
