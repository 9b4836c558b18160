import type { CmdImmortalsVO } from '#app/generated/messages';
import { type Amounts, ViewItemBase } from './view-item-base';

/** A weapon of the player. Records and the screens' own objects use different names for its id. */
export type OwnedWeapon = Pick<CmdImmortalsVO, 'star'> & { refId?: number; immortalsRefId?: number };

/** Cell for a divine weapon with its stars, or for its fragments. */
export class ViewImmortalsItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_神兵图标'];

  private owned: OwnedWeapon | undefined;

  /** Sets the player's weapon whose stars the next `updateByRefId` shows. */
  setVO(weapon: OwnedWeapon | undefined): void {
    this.owned = weapon;
  }

  override fill(refId: number, { count, star }: Amounts): void {
    this.updateByRefId(refId, star, count);
  }

  updateByRefId(refId: number, star = this.owned?.star, count?: number): void {
    this.owned = undefined;
    this.showGoods(refId);
    this.setStar(star);
    this.setCount(count);
  }

  override updateByVO(weapon: OwnedWeapon): void {
    this.updateByRefId(weapon.refId ?? weapon.immortalsRefId ?? 0, weapon.star);
  }

  override resetItem(): void {
    this.owned = undefined;
    super.resetItem();
  }
}
