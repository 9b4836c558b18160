import { AttributeType, type CampType } from '#app/enum/fight';
import type { Actor, Fighter } from './fighter';
import type { FighterStatistics } from './fighter-statistics';

/** A helper behind the army: a divine beast, a beauty or a stratagem. Its attack is the average of the army's fighters. */
export class Companion implements Actor {
  readonly id = 0;
  readonly usesMagic = true;
  private readonly attributes: ReadonlyMap<AttributeType, number>;

  constructor(
    readonly camp: CampType,
    army: readonly Fighter[],
    readonly statistics: FighterStatistics,
  ) {
    const attack = army.reduce((sum, fighter) => sum + fighter.attribute(AttributeType.atk), 0) / army.length;
    this.attributes = new Map([
      [AttributeType.atk, attack],
      [AttributeType.hitRate, 10_000],
    ]);
  }

  attribute(type: AttributeType): number {
    return this.attributes.get(type) ?? 0;
  }
}
