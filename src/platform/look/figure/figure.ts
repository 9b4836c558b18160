import { Container, Sprite, type Texture } from 'pixi.js';
import { release, useSheet } from '../drawings/shared-sheets';
import { type Limb, placeLimb } from './anatomy';
import {
  designFigure,
  type FigureDesign,
  type FigureOptions,
  planFigureSheet,
  textureNames,
} from './figure-design';
import { idHash } from './id-hash';
import { type FigureAction, timeOf } from './movement';
import { MovementPlayer } from './movement-player';

interface PlayOptions {
  /** Whether the action repeats until the next `play`. Default: true for `idle` and `run`. */
  loop?: boolean;
  /** Speed factor. Default: 1. */
  speed?: number;
  /** Called once at the end of the action, unless another one has replaced it. */
  onEnd?: () => void;
}

/** The interface of an animated figure. */
interface MovingFigure {
  /** Speed factor. Every `play` sets it. */
  speed: number;
  /** Starts an action. */
  play(action: FigureAction, options?: PlayOptions): void;
  /** Returns the duration of an action at normal speed, in milliseconds. */
  timeOf(action: FigureAction): number;
  /** Advances the animation by this many milliseconds. */
  update(elapsed: number): void;
}

/** Milliseconds between two blinks, and the duration of one. */
const blinkEvery = 4000;
const blinkTime = 120;

/**
 * An animated hero or beast. It faces right; `scale.x = -1` mirrors it. The origin is on the ground between the feet, a
 * man is about 120 units high.
 *
 * ```ts
 * const hero = new Figure({ id: '赵云', side: 'ours' });
 * field.addChild(hero);
 * hero.play('attack', { speed: 2, onEnd: () => hero.play('run') });
 * frames.everyTurn(elapsed => hero.update(elapsed));
 * ```
 *
 * It only moves when `update` is called. After an action it idles; after its death it stays invisible until it plays
 * something else. `destroy` frees its textures.
 */
export class Figure extends Container implements MovingFigure {
  speed = 1;
  /** Height above its shadow. */
  lift = 0;

  private readonly design: FigureDesign;
  private readonly textures: Readonly<Record<string, Texture>>;
  private readonly player = new MovementPlayer();
  private readonly shadow: Sprite;
  /** Everything except the shadow, which stays on the ground when the figure jumps or falls. */
  private readonly stance = new Container();
  private readonly body = new Container();
  private readonly flash: Sprite;
  private readonly limbs: { sprite: Sprite; limb: Limb }[] = [];
  private readonly head: Sprite | undefined;
  private readonly weapon: Sprite | undefined;
  private action: FigureAction = 'idle';
  private age: number;

  constructor(options: FigureOptions) {
    super({ label: options.id, scale: options.scale ?? 1 });
    this.design = designFigure(options);
    const textures = useSheet(`figure ${JSON.stringify(options)}`, () =>
      planFigureSheet(this.design, options.scale ?? 1),
    );
    this.textures = Object.fromEntries(
      textureNames(this.design).map((name, index) => [name, textures[index]]),
    );
    // Starts at a different time for each id, so that neighbours don't blink and breathe in sync.
    this.age = idHash(options.id) % blinkEvery;

    const { anatomy, movements } = this.design;
    this.shadow = new Sprite({ texture: this.textures.shadow });
    this.shadow.scale.set(...anatomy.shadow);
    this.flash = new Sprite({ texture: this.textures.flash, visible: false });
    this.flash.scale.set(2);
    this.body.x = anatomy.body.x;
    this.addLimbs(this.stance, anatomy.mount);
    this.addLimbs(this.body, anatomy.limbs);
    this.head = this.spriteOf('head');
    this.weapon = this.spriteOf('weapon');
    this.stance.addChild(this.body, this.flash);
    this.addChild(this.shadow, this.stance);

    this.player.take(movements.idle.steps[0].to);
    this.play('idle');
    this.update(this.age % 1600);
  }

  play(action: FigureAction, { loop, speed = 1, onEnd }: PlayOptions = {}): void {
    const movement = this.design.movements[action];
    this.action = action;
    this.speed = speed;
    this.player.play(movement, loop ?? movement.loops, () => this.ended(onEnd));
  }

  timeOf(action: FigureAction): number {
    return timeOf(this.design.movements[action]);
  }

  update(elapsed: number): void {
    this.age += elapsed;
    this.player.update(elapsed * this.speed);
    this.showPose();
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy({ children: true });
    release(this.textures.shadow);
  }

  private addLimbs(parent: Container, limbs: readonly Limb[]): void {
    for (const limb of limbs) {
      const sprite = new Sprite({ texture: this.textures[limb.piece], x: limb.x, y: limb.y });
      this.limbs.push({ sprite, limb });
      parent.addChild(sprite);
    }
  }

  private spriteOf(piece: string): Sprite | undefined {
    return this.limbs.find(({ limb }) => limb.piece === piece)?.sprite;
  }

  private ended(onEnd: (() => void) | undefined): void {
    const ended = this.action;
    if (ended !== 'death') this.play('idle', { speed: this.speed });
    onEnd?.();
  }

  private showPose(): void {
    const { pose, step } = this.player;
    const { body } = this.design.anatomy;
    this.stance.position.set(pose.x, pose.y - this.lift);
    this.stance.rotation = pose.fall;
    this.stance.alpha = pose.alpha;
    this.shadow.alpha = pose.alpha;
    this.body.rotation = pose.lean;
    this.body.scale.y = pose.height;
    this.body.y = body.y + body.above * (1 - pose.height);
    this.flash.visible = pose.flash > 0;
    this.flash.alpha = pose.flash;
    for (const { sprite, limb } of this.limbs) placeLimb(sprite, limb, pose);
    const blinks = this.action === 'idle' && this.age % blinkEvery < blinkTime;
    this.exchange(this.head, step?.eyesShut || blinks ? 'head-shut' : 'head');
    this.exchange(this.weapon, step?.drawn ? 'weapon-drawn' : 'weapon');
  }

  /** Shows another piece in a sprite, if the figure has that piece. */
  private exchange(sprite: Sprite | undefined, piece: string): void {
    const texture = this.textures[piece];
    if (!sprite || !texture || sprite.texture === texture) return;
    sprite.texture = texture;
    sprite.anchor.copyFrom(texture.defaultAnchor!);
  }
}
