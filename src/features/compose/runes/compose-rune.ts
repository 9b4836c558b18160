/*
 * Lets the player put runes into slots, shows the result, price, chance and luck, and sends the
 * fusion. Tapping a slot opens a chooser, whose answer comes back as an event, while `addRunes`
 * fills the slots directly. Both end in `show`, which draws the slots and calls `showPrices`.
 * `fuse` checks the selection and may ask first, then `sureCompose` sends the ids, and the event
 * `RUNE_COMPOSE_CB` empties the slots.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { textColor } from '#app/enum/colours';
import { NormalInfoType } from '#app/enum/help-text';
import { runeMaterials } from '#app/game/rune/rune-materials';
import { RuneChooseComposeType } from '#app/game/rune/rune-operations';
import type { RefRow } from '#app/ref/ref-rows';
import { settingsOf } from '#app/ref/settings';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { ComposeMainParams } from '../compose-main';
import { WorkshopTab, WorkshopTabProxy } from '../workshop-tab';
import { canFuse, maxRunes, RuneSlots, recipeFor } from './rune-slots';

const constant = settingsOf('constantConfigRef');

/**
 * Success rates count in hundredths of a percent, so 10,000 is 100%.
 */
const certain = 10_000;
/** From purple on, the player has to confirm a fusion that can fail. */
const preciousOrder = 4;

/** Fuses runes of the same order into a better one. */
export class ComposeRune extends WorkshopTabProxy<ComposeMainParams> {
  override getUIClass = () => TabComposeRune;
  override getUrl = () => 'ui://装备天命工坊/组件_天命';
}

class TabComposeRune extends WorkshopTab<ComposeRune> {
  override readonly tables = ['runeRef', 'runeComposeRef', 'playerResRef', 'constantConfigRef'] as const;
  protected override readonly help = NormalInfoType.tianminghecheng;

  private readonly slots = new RuneSlots();
  /**
   * Slot tapped last, or 1 before the first tap. `slots.take` gets it along with the ids.
   */
  private tempClickNum = 1;

  override init(params: ComposeMainParams): void {
    super.init(params);
    const { com } = this;
    const { CtrlHero, CtrlRune } = DI.CtrlMgr;
    for (let slot = 1; slot <= maxRunes; slot++) {
      com.tm2(`btn_pos_${slot}`).setClick(() => this.chooseRunes(slot));
    }
    com.tm('btn_one_add').setClick(this.addRunes, this);
    com.tm('btn_compose').setClick(this.fuse, this);
    com.tm('btn_lucky_reward').setClick(this.showLuckyReward, this);
    com.tm('btn_fuse').setClick(() => CtrlRune.RuneOrderLevelUp.load());
    com.tm('btn_skill_preview').setClick(() => CtrlHero.heroArtofwar.load({ type: 'rune' }));
    com.tm('com_pos_middle', ViewGoods).showTips = true;
    this.show();
  }

  override enter(): void {
    const { CacheMgr, DIEvent } = DI;
    this.listen(DIEvent, DIEventType.RUNE_CHOOSE_COMPOSE_CB, (type, ids) => {
      // The event carries a type, and choices made for another purpose must not change these
      // slots.
      if (type !== RuneChooseComposeType.RUNE_COMPOSE) return;
      this.slots.take(ids, this.tempClickNum);
      this.show();
    });
    this.listen(DIEvent, DIEventType.RUNE_COMPOSE_CB, () => {
      this.slots.clear();
      this.show();
    });
    this.listen(DIEvent, DIEventType.RUNE_COMPOSE_REWARD, this.showPrices);
    this.listen(DIEvent, DIEventType.RUNE_LIST, this.show);
    this.listen(CacheMgr.updated, 'CmdPlayerVO', this.showPrices);
  }

  // ---- Selected runes

  private chooseRunes(slot: number): void {
    // Noted before the chooser opens, because its answer brings the type and the ids but not the
    // slot.
    this.tempClickNum = slot;
    DI.CtrlMgr.CtrlRune.RuneChooseCompose.load({
      type: RuneChooseComposeType.RUNE_COMPOSE,
      chooseUniqueIds: this.slots.ids,
      oderFun: canFuse,
      totalNum: maxRunes,
    });
  }

  /** Selects the plainest runes of the lowest order that has at least two. */
  private addRunes(): void {
    const runes = DI.ModelMgr.ModelRune.Runes.filter(canFuse);
    if (!runes.length) {
      DI.showTipFW('没有可以合成的天命');
      return;
    }
    const orders = [1, 2, 3, 4, 5];
    // One rune of order 1 and three of order 2 give order 2. Without a pair in orders 1 to 5 it
    // falls back to 1, so at most one rune is chosen.
    const order = orders.find(each => runes.filter(rune => rune.order === each).length > 1) ?? orders[0];
    const candidates = () => runes.filter(rune => rune.order === order);
    // This picker serves just to choose: it isn't shown anywhere, and its ids go to the slots.
    const picker = new MaterialPicker(runeMaterials, { candidates, max: maxRunes });
    picker.fill();
    this.slots.clear();
    this.slots.take(picker.ids, this.tempClickNum);
    this.show();
  }

  private show(): void {
    const { com, slots } = this;
    let last = 0;
    for (let slot = 1; slot <= maxRunes; slot++) {
      const rune = slots.runeIn(slot);
      com.setSelectedPage(`显示${slot}`, !!rune);
      if (rune) com.tm2(`com_pos${slot}`, ViewGoods).updateByRefId(rune.runeRefId);
      // Empty slots don't reset the order, so the filled slot with the highest number decides.
      last = rune?.order ?? last;
    }
    // Asks with 2, however many slots are filled, so a result can appear from the first rune on.
    const target = last ? recipeFor(last, 2)?.targetItem : undefined;
    com.setSelectedPage('显示中间', !!target);
    if (target) com.tm('com_pos_middle', ViewGoods).updateByRefId(target);
    this.showPrices();
  }

  // ---- Price, chance and luck

  private showPrices(): void {
    const { com } = this;
    // Just the first cost is displayed, while `composeTip` tests the whole list. Without a recipe
    // the price is 0 and the chance 0%.
    const { cost: [price] = [], successRate = 0 } = this.slots.recipe ?? {};
    const isShort = !!price && !DI.ModelMgr.ModelBag.checkGoodsEnough([price]);
    const colour = isShort ? textColor.Red : textColor.white;
    UIExtendUtil.setText(com.tm('lb_cost'), BigNum.shortNumNew(price?.number ?? 0), colour);
    com.tm('lb_success_rate').text = `${successRate / 100}%`;
    const { luck, need } = fusionLuck();
    com.tm('lb_lucky').text = BigNum.shortNumNew(luck);
    const bar = com.tm('pb_lucky', ProgressBar);
    // Luck may exceed the need: 150 of 100 gives 1.5, which is capped to a full bar.
    bar.value = Math.min(luck / need, 1) * bar.max;
    com.setSelectedPage('幸运奖励', luck >= need);
  }

  private showLuckyReward(): void {
    const { luck, need } = fusionLuck();
    const rewards = constant('runeFuseReward');
    // The text names the first reward, but the layer receives the whole list. It can be opened
    // before the goal is reached too, with `open` false.
    const [{ refId, number }] = rewards;
    const name = FW.G_W(DI.Ref.RefMgrruneRef.getRef('refId', refId)?.name ?? '');
    const desc = StringUtil.format(FW.G_W('幸运值达到{0}点后可领取【{1}】*{2}'), need, name, number);
    DI.CtrlMgr.CtrlRune.RuneLuckyReward.load({ rewards, desc, open: luck >= need });
  }

  // ---- Fusing

  /** Reason why the runes can't be fused. Empty if they can. */
  private get composeTip(): string {
    // The first failing check gives the text: number of runes, then level, then cost. A missing
    // recipe skips the last two, so `fuse` tests for it separately.
    const { runes, recipe } = this.slots;
    if (runes.length < 2) return FW.G_W('最少两个同类型的天命才可合成');
    const { level = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    if (recipe && recipe.levelLimit > level) {
      return StringUtil.format(FW.G_W('角色需要达到{0}级'), recipe.levelLimit);
    }
    const { ModelBag } = DI.ModelMgr;
    const short = recipe?.cost.find(cost => !ModelBag.checkGoodsEnough([cost]));
    return short ? FW.G_W(DI.Ref.getItemNameById(short.refId)) + FW.G_W('不足，无法合成') : '';
  }

  private fuse(): void {
    const { composeTip } = this;
    const { recipe, runes } = this.slots;
    if (composeTip || !recipe) {
      DI.showTip(composeTip);
    } else if (isRisky(recipe)) {
      askBeforeLoss(runeMaterials, runes, () => this.sureCompose(), '当前合成概率不足100%，是否继续合成？');
    } else {
      this.sureCompose();
    }
  }

  /**
   * Leaves the slots alone, as the listener in `enter` clears them.
   */
  private sureCompose(): void {
    void DI.ModelMgr.ModelRune.CmdRuneComposeReqMsg(this.slots.ids);
  }
}

/**
 * With a rate of 7,500 a fusion of order 4 asks first and one of order 3 doesn't. At 10,000
 * neither asks.
 */
function isRisky({ costOrder, successRate }: RefRow<'runeComposeRef'>): boolean {
  return costOrder >= preciousOrder && successRate !== certain;
}

/** Each fusion adds luck. Returns the player's luck, and the amount that gives a reward. */
function fusionLuck(): { luck: number; need: number } {
  const { refId = 0 } = DI.Ref.RefMgrplayerResRef.getRef('key', 'runeFuse') ?? {};
  return { luck: DI.ModelMgr.ModelBag.getBagItemNum(refId), need: constant('runeFuseCost')[0].number };
}
