import { FieldUnit } from '#app/game/small-game/field-unit';
import type { LaneRecord } from '#app/ref/rows/zombie-game';
import type { Component } from '#platform/ui/component';
import { middleOf, playerMargin } from './field';
import type { BattleDataZombieGame } from './zombie-battle';

/** Where the feet of what comes in stand above the display. */
const firstFoot = -30;
/** How far ahead of its foot it touches the player. */
const reach = 30;
/** What has passed the player goes on until it can't be seen. */
const farBelow = playerMargin + 40;

/** What comes down one of the lanes. */
export abstract class ZombieGameObject extends FieldUnit {
  constructor(
    parent: Component,
    protected readonly record: LaneRecord | undefined,
    protected readonly row: number,
    protected readonly lane: number,
    protected readonly battle: BattleDataZombieGame,
    url: string,
  ) {
    super(parent, url);
    this.com.alpha = 1;
    this.com.setPosition(middleOf(lane) - this.com.width / 2, firstFoot - this.com.height);
  }

  /** Where it stands, in the field's coordinates. */
  get foot(): number {
    return this.com.y + this.com.height;
  }

  get middle(): number {
    return this.com.x + this.com.width / 2;
  }

  override update(elapsed: number): void {
    if (!this.battle.isRunning) return;
    this.move(elapsed / 1000);
    const ahead = this.foot - (this.field.height - playerMargin);
    if (ahead > -reach && ahead < this.depth && this.isInWay) this.meet();
    if (!this.die && ahead > farBelow + this.depth) this.destroy();
  }

  /** How far it reaches back from its foot. */
  protected get depth(): number {
    return 50;
  }

  /** Whether the player runs towards it. */
  protected get isInWay(): boolean {
    return this.battle.player?.lane === this.lane;
  }

  protected abstract move(seconds: number): void;

  /** The player runs into it: told with every frame that he does. */
  protected abstract meet(): void;
}
