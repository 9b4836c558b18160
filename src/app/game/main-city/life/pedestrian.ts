import { Figure } from '#platform/look/figure/figure';
import type { FigureKind } from '#platform/look/figure/figure-kind';
import { Component } from '#platform/ui/component';
import { Picture } from '#platform/ui/picture';
import { UIObject } from '#platform/ui/ui-object';

export interface Person {
  /** Determines the look of the figure. */
  readonly name: string;
  /** Default: found by the name. */
  readonly kind?: FigureKind;
  /** Whether the person pulls a cart. */
  readonly hasCart?: boolean;
  /** Part of the road on which the person stays, as shares from 0 to 1. */
  readonly stretch?: readonly [from: number, to: number];
}

export const figureOf = ({ name, kind }: Person, size: number): Figure =>
  new Figure({ id: name, kind, scale: size });

/** Speed at full scale in pixels per second, and the matching pace of the animation, where 1 is a run. */
const walkingSpeed = 62;
const walkingPace = 0.55;
/** Maximum and minimum seconds of a stop. */
const maxStop = 9;
const minStop = 2;

const cart = { width: 58, height: 37, behind: 40 };

/** A person who walks up and down a road and stops now and then. */
export class Pedestrian {
  private readonly object = new Component();
  private readonly figure: Figure;
  private readonly speed: number;
  private readonly stretch: readonly [from: number, to: number];
  /** Target position. */
  private goal: number;
  /** Seconds until the person walks on. */
  private stop: number;

  constructor(
    private readonly road: Component,
    person: Person,
    size: number,
  ) {
    const { hasCart, stretch = [0, 1] } = person;
    this.stretch = stretch;
    this.figure = figureOf(person, size);
    this.speed = walkingSpeed * size * (0.85 + 0.3 * Math.random());
    if (hasCart) this.addCart();
    this.object.addChild(new UIObject(this.figure));
    this.object.setPosition(this.anywhere(), road.height * Math.random());
    this.goal = this.object.x;
    this.stop = maxStop * Math.random();
    road.addChild(this.object);
  }

  get x(): number {
    return this.object.x;
  }

  leave(): void {
    this.object.destroy();
  }

  private anywhere(): number {
    const [from, to] = this.stretch;
    return this.road.width * (from + (to - from) * Math.random());
  }

  private addCart(): void {
    const picture = this.object.addChild(new Picture());
    picture.setSize(cart.width, cart.height);
    picture.setPosition(-cart.behind - cart.width / 2, -cart.height + 3);
    picture.icon = 'city/cart';
  }

  /**
   * @param elapsed - milliseconds
   * @param isSeen - whether the person is in view. Others aren't animated.
   */
  update(elapsed: number, isSeen: boolean): void {
    if (this.stop > 0) this.wait(elapsed / 1000);
    else this.walk(elapsed / 1000);
    if (isSeen) this.figure.update(elapsed);
  }

  private wait(seconds: number): void {
    this.stop -= seconds;
    if (this.stop > 0) return;
    this.goal = this.anywhere();
    this.object.setScale(this.goal < this.x ? -1 : 1, 1);
    this.figure.play('run', { speed: walkingPace });
  }

  private walk(seconds: number): void {
    const step = this.speed * seconds;
    const left = this.goal - this.x;
    this.object.x += Math.sign(left) * Math.min(step, Math.abs(left));
    if (Math.abs(left) > step) return;
    this.stop = minStop + (maxStop - minStop) * Math.random();
    this.figure.play('idle');
  }
}
