import { FW } from '#framework/fw';
import { GameConsts } from './game-consts';

/** An attribute of a piece of equipment. */
export class EquipProVO {
  constructor(
    readonly type: number,
    readonly value: number,
    readonly isPercent = false,
  ) {}

  /** Label of the attribute: "攻击:". */
  get getTitle(): string {
    return `${FW.G_W(GameConsts.getAttrName(this.type))}:`;
  }

  /** Formatted value: "2160" or "6%". */
  get getValue(): string {
    const { type, value } = this;
    const effect = this.isPercent ? { type, addValue: value } : { type, incValue: value };
    return GameConsts.getAttrValue(effect, 2, true);
  }
}
