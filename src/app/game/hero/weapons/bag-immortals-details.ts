/*
 * Shows a divine weapon, either one the player owns or just a kind at a given star. The getter
 * `owned` finds the current record in the cache each time, so neither drawing nor a tap depends on
 * the record passed at opening. A change to the weapon records runs `show` again. The buttons
 * upgrade, take off, swap or split the weapon, and need both `showBtn` and an owned record.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { splitResult } from '#app/game/bag/split-result';
import type { CmdImmortalsVO } from '#app/generated/messages';
import { RequestImmortalsSplit, RequestImmortalsUpOrDown } from '#app/generated/requests';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewImmortalsItem } from '#app/widgets/goods/view-immortals-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { WeaponOperation } from './weapon-rules';

/**
 * The one field needed to find the full record in the cache.
 */
interface OwnWeapon {
  immortalsUniqueId: Int64;
}

export interface WeaponParams {
  refId: number;
  /**
   * Used if no owned record is found; otherwise the star of the record counts.
   */
  star?: number;
  /** The player's weapon, as a hero's record or as an entry of the bag. */
  vo?: OwnWeapon | { vo?: OwnWeapon };
  /** The hero who wears the weapon, if the details were opened from there. */
  monsterUniqueId?: Int64;
  /** Whether to show buttons. */
  showBtn?: boolean;
}

/** Details of a divine weapon. */
export class BagImmortalsDetails extends GameLayerProxy<WeaponParams> {
  override getUIClass = () => LayerBagImmortalsDetails;
  override getUrl = () => 'ui://武将/组件_武将_神兵';
}

class LayerBagImmortalsDetails extends GoodsPopup<WeaponParams> {
  override readonly tables = ['immortalsRef', 'skillRef'] as const;

  protected override refIdOf({ refId }: WeaponParams): number {
    return refId;
  }

  /**
   * Accepts both shapes of `vo`: a hero's record has the id itself, a bag entry has it one level
   * deeper. Gives `undefined` for a mere kind.
   */
  private get owned(): CmdImmortalsVO | undefined {
    const { vo } = this.shown;
    const own = vo && ('immortalsUniqueId' in vo ? vo : vo.vo);
    return own && DI.CacheMgr.getCmdImmortalsVO(own.immortalsUniqueId);
  }

  override enter(): void {
    // Keeps the popup up to date while it is open, for example after the weapon gained a star.
    this.listen(DI.CacheMgr.changed, 'CmdImmortalsVO', this.show);
  }

  protected override show(): void {
    const { com, owned } = this;
    const { refId, showBtn } = this.shown;
    // `||` also turns a star of 0 into 1, since the skills are indexed by star minus one: star 3
    // reads `skill[2]`, and 0 would read before the start.
    const star = owned?.star ?? (this.shown.star || 1);
    const { name, quality, desc } = factsOf(refId);
    const skillId = DI.ModelMgr.ModelHeroImmortals.rowOf(refId)?.skill[star - 1];
    // Qualities count from 1 and the pages from 0, so quality 1 selects index 0.
    com.setSelectedIndex('品质', quality - 1);
    com.setSelectedPage('可操作', !!showBtn && !!owned);
    // Goes by the record, not by the `monsterUniqueId` of the parameters, so it follows the weapon
    // being put on or taken off.
    com.setSelectedPage('佩戴', !!owned?.monsterUniqueId);
    com.tm('com_icon', ViewImmortalsItem).updateByRefId(refId, star);
    com.tm('lb_name').text = FW.G_W(name);
    com.tm('lb_kind').text = FW.G_W(desc);
    com.tm('lb_desc').text = FW.G_W(DI.Ref.RefMgrskillRef.getRef('id', skillId)?.desc ?? '');
    // Maps the name of each button to its action. The actions take the weapon as an argument so
    // that they get the record of the moment of the tap.
    const keys: Record<string, (weapon: CmdImmortalsVO) => void> = {
      btn_up: ({ immortalsUniqueId }) => DI.CtrlMgr.CtrlHero.openHeroImmortalsUpStar(immortalsUniqueId),
      btn_off: weapon => void this.unequip(weapon),
      btn_change: ({ monsterUniqueId }) => this.change(monsterUniqueId),
      btn_split: weapon => askBeforeLoss({ nameOf: () => FW.G_W(name) }, [weapon], () => this.split(weapon)),
    };
    for (const [key, act] of Object.entries(keys)) {
      com.tm(key).setClick(() => {
        // Reads the record again, as it may have changed or gone since the drawing; without one
        // the tap does nothing.
        if (this.owned) act(this.owned);
      });
    }
  }

  private async unequip({ immortalsUniqueId, monsterUniqueId }: CmdImmortalsVO): Promise<void> {
    // The same request serves both directions, so the operation has to say that the weapon comes
    // off.
    const operatorType = WeaponOperation.unequip;
    const request = new RequestImmortalsUpOrDown({ operatorType, immortalsUniqueId, monsterUniqueId });
    if (await this.askOnce(() => DI.Net.send(request))) this.unload();
  }

  private change(heroId: Int64): void {
    // Read before `unload`, while the popup's parameters are still needed. A weapon without a row
    // falls back to site 1.
    const site = DI.ModelMgr.ModelHeroImmortals.rowOf(this.shown.refId)?.site ?? 1;
    this.unload();
    DI.CtrlMgr.CtrlHero.openHeroImmortalsSelect(site, heroId);
  }

  private async split({ immortalsUniqueId }: CmdImmortalsVO): Promise<void> {
    const answer = await DI.Net.send(new RequestImmortalsSplit({ immortalsUniqueId }));
    if (!answer) return;
    // The player may have closed the popup while the request was under way. The result is shown in
    // either case.
    if (this.isValid) this.unload();
    splitResult.load(answer);
  }
}
