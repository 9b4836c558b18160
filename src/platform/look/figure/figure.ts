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
  /** Again and again, until the next `play`. Idle and run do so without being told. */
  loop?: boolean;
  /** Times its usual pace. */
  speed?: number;
  /** Called once when the action has come to its end; not when another action takes its place. */
  onEnd?: () => void;
}

/** What everything offers that moves like a figure, put together here or made of frames. */
interface MovingFigure {
  /** Times its usual pace; every `play` sets it. */
  speed: number;
  /** Begins an action. */
  play(action: FigureAction, options?: PlayOptions): void;
  /** Milliseconds that an action takes once at its usual pace. */
  timeOf(action: FigureAction): number;
  /** Lets time pass, in milliseconds. */
  update(elapsed: number): void;
}

/** Milliseconds between two blinks, and how long the eyes stay shut. */
const blinkEvery = 4000;
const blinkTime = 120;

/**
 * A hero or beast that moves. It faces right; `scale.x = -1` turns it round. Its origin is on the ground between
 * its feet, a man is about 120 high.
 *
 * ```ts
 * const hero = new Figure({ id: '赵云', side: 'ours' });
 * field.addChild(hero);
 * hero.play('attack', { speed: 2, onEnd: () => hero.play('run') });
 * frames.everyTurn(elapsed => hero.update(elapsed));
 * ```
 *
 * Time passes for it only in `update`. After an action that ends it stands idle; after its death it stays gone
 * until it plays something else. `destroy` frees its pictures.
 */
export class Figure extends Container implements MovingFigure {
  speed = 1;
  /** How high it is held above its shadow. */
  lift = 0;

  private readonly design: FigureDesign;
  private readonly textures: Readonly<Record<string, Texture>>;
  private readonly player = new MovementPlayer();
  private readonly shadow: Sprite;
  /** Steps and falls as a whole, while the shadow stays on the ground. */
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
    // Neighbours that blink and breathe together look like machines.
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

  /** Shows another piece in a sprite, if the figure has it. */
  private exchange(sprite: Sprite | undefined, piece: string): void {
    const texture = this.textures[piece];
    if (!sprite || !texture || sprite.texture === texture) return;
    sprite.texture = texture;
    sprite.anchor.copyFrom(texture.defaultAnchor!);
  }
}
