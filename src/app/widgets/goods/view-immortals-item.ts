import type { CmdImmortalsVO } from '#app/generated/messages';
import { type Amounts, ViewItemBase } from './view-item-base';

/** A weapon of the player. Screens have wrapped records of it, whose id has another name. */
export type OwnedWeapon = Pick<CmdImmortalsVO, 'star'> & { refId?: number; immortalsRefId?: number };

/** A divine weapon with its stars, or fragments of one. */
export class ViewImmortalsItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_神兵图标'];

  private owned: OwnedWeapon | undefined;

  /** Says which weapon of the player the next `updateByRefId` shows: it has that one's stars. */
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
