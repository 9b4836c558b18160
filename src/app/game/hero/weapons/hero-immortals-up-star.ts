/*
 * Contains the dialogs that raise a divine weapon by a star and that reset it to its first one.
 * Both are opened with the weapon's unique id and read its record from the cache whenever they
 * need it, so they hold no copy that could become stale. The star dialog sends its request and
 * relies on the cache's change event to redraw. Its second button leads to the reset dialog, which
 * lists the goods spent on the stars and sends the reset once the player agrees.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestImmortalsReset, RequestImmortalsStarUp } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewImmortalsItem } from '#app/widgets/goods/view-immortals-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { GrowthDialog } from '../growth/growth-dialog';
import { ReturnDialog, returnDialogUrl } from '../materials/return-dialog';
import { spentOnStars, starCost } from './weapon-rules';

/** Dialog that adds a star to a divine weapon. Opened with its unique id. */
export class HeroImmortalsUpStar extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroImmortalsUpStar;
  override getUrl = () => 'ui://武将/组件_武将_神兵升星';
}

class LayerHeroImmortalsUpStar extends GrowthDialog<Int64> {
  override readonly tables = ['immortalsRef', 'immortalsConfigRef', 'skillRef'] as const;

  override enter(id: Int64): void {
    super.enter(id);
    this.show();
    // Redraws when weapon records change. `raise` therefore only shows a tip and doesn't update
    // the dialog itself.
    this.listen(DI.CacheMgr.changed, 'CmdImmortalsVO', this.show);
  }

  private show(): void {
    const weapon = DI.CacheMgr.getCmdImmortalsVO(this.proxy.initParams);
    // A weapon may disappear from the cache while the dialog is open. The dialog then closes, as
    // there is nothing left to show.
    if (!weapon) {
      this.unload();
      return;
    }
    const { ModelHeroImmortals } = DI.ModelMgr;
    const { immortalsRefId: refId, star } = weapon;
    const { name, quality } = factsOf(refId);
    const skills = ModelHeroImmortals.rowOf(refId)?.skill ?? [];
    // Skill ids are stored by star, starting with star 1 at index 0. A star without a skill gives
    // an empty text.
    const textAt = (at: number) => DI.Ref.RefMgrskillRef.getRef('id', skills[at - 1])?.desc ?? '';
    // Entry 0 holds the cost of going from star 1 to star 2, so a weapon with 3 stars reads entry
    // 2. Past the last entry `costs` is undefined, and so is `next` below.
    const costs = starCost(refId, ModelHeroImmortals.setting('starCost')[star - 1]);
    this.com.tm('com_icon', ViewImmortalsItem).updateByRefId(refId, star);
    this.showStep({
      name,
      quality,
      level: StringUtil.format(FW.G_W('{0}星'), star),
      now: textAt(star),
      next: costs && { text: textAt(star + 1), costs },
    });
  }

  protected override async raise(immortalsUniqueId: Int64): Promise<void> {
    if (await DI.Net.send(new RequestImmortalsStarUp({ immortalsUniqueId }))) DI.showTipFW('升星成功');
  }

  protected override onSecondButton(id: Int64): void {
    // At star 1 nothing has been spent on stars, so a tip replaces the reset dialog.
    if (DI.CacheMgr.getCmdImmortalsVO(id)?.star === 1) DI.showTipFW('该神兵无需重置');
    else DI.CtrlMgr.CtrlHero.openHeroImmortalsReset(id);
  }
}

/** Dialog that resets a divine weapon to its first star. */
export class HeroImmortalsReset extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroImmortalsReset;
  override getUrl = () => returnDialogUrl;
}

class LayerHeroImmortalsReset extends ReturnDialog<Int64> {
  protected override get text(): string {
    const { number } = DI.ModelMgr.ModelHeroImmortals.setting('resetCost');
    return StringUtil.format(FW.G_W('花费{0}元宝，神兵回到1星，并返还全部升星材料。'), number);
  }

  protected override goodsOf(id: Int64): Goods[] {
    const weapon = DI.CacheMgr.getCmdImmortalsVO(id);
    if (!weapon) return [];
    const steps = DI.ModelMgr.ModelHeroImmortals.setting('starCost');
    // A weapon with 3 stars has paid for the first two steps. Each step contains fragments with
    // the same id, hence the merge.
    return Utils.mergeGoods(spentOnStars(weapon.immortalsRefId, weapon.star, steps));
  }

  protected override async agree(immortalsUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestImmortalsReset({ immortalsUniqueId }));
    // The goods shown here come from the server's answer, not from `goodsOf`.
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.reward?.tlCmdGoods);
  }
}
