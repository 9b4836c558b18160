import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { placeholder } from '#app/controller/placeholder';
import { closeIfOpen } from '#app/utils/close-if-open';
import type { Int64 } from '#framework/proto/int64';
import type { ItemAction } from './amount-panel';
import { BagDecorationInfo } from './floats/bag-decoration-info';
import { BagGemInfo } from './floats/bag-gem-info';
import { BagImmortalsDebrisDetailsts } from './floats/bag-immortals-debris-details';
import {
  AssistantMonsterOneSplit,
  BagDecorationSplit,
  BagGemOneSplit,
  BagGemSplit,
  BagJewelResolve,
  RuneResolve,
  SkyBookOneSplit,
  SkyBookQuickSplit,
  SkyBookReset,
} from './gear-splits';
import { GearTips } from './gear-tips';
import { BagImmortalsSplit, ItemCompose, ItemConvert, ItemSell, ItemUse } from './item-amounts';
import { ItemFrom } from './item-from';
import { ItemInfo, type TipItem } from './item-info';
import { ItemsGiftBag1, ItemsGiftBag2 } from './items-gift-bag';
import { BagMain } from './main/bag-main';
import { type SplitAnswer, splitResult } from './split-result';

/** A piece of gear: any of its kind, or one that the player owns by its unique id. */
interface Gear {
  refId?: number;
  uid?: Int64;
  /** What the screens of some features take beside that. */
  [more: string]: unknown;
}

/**
 * Shows what goods are, where they come from and what can be done with them.
 *
 * ```ts
 * const { CtrlBag } = DI.CtrlMgr;
 * CtrlBag.showItmeTipsByState({ resId: refId, num: 5 }, '简略');
 * CtrlBag.showItemFrom(refId);
 * ```
 */
export class CtrlBag extends CtrlBehavior {
  static override __cname = 'CtrlBag';
  declare static readonly instance: CtrlBag;

  /** The bag. `load` takes the page to begin with: `{ tab: '宝石' }`. */
  readonly BagMain = this.createUI(BagMain);

  private readonly itemInfo = this.createUI(ItemInfo);
  private readonly itemFrom = this.createUI(ItemFrom);
  readonly ItemUse = this.createUI(ItemUse);
  readonly ItemSell = this.createUI(ItemSell);
  readonly ItemConvert = this.createUI(ItemConvert);
  readonly ItemCompose = this.createUI(ItemCompose);
  readonly ItemsGiftBag1 = this.createUI(ItemsGiftBag1);
  readonly ItemsGiftBag2 = this.createUI(ItemsGiftBag2);
  private readonly jewelGiftBagSelect = placeholder();

  // ---- What single pieces of gear are

  readonly BagGemInfo = this.createUI(BagGemInfo);
  readonly BagDecorationInfo = this.createUI(BagDecorationInfo);
  readonly AssistantMonsterInfo = this.tipsOf((general: Gear) => general.refId);
  private readonly assistantMonsterDebrisInfo = this.tipsOf((debris: Gear) => debris.refId);
  /** Takes the unique id of a stratagem, or its kind. */
  readonly skyBootkSkillInfo = this.tipsOf((ploy: Int64 | { refId: number }) =>
    typeof ploy === 'object' ? ploy.refId : DI.CacheMgr.getCmdSkyBookPloyVO(ploy)?.refId,
  );
  private readonly bagJewelDetails = this.tipsOf(
    ({ refId, uid = 0 }: Gear) => refId ?? DI.CacheMgr.getCmdPreciousBeadVO(uid)?.beadRefId,
  );
  private readonly bagImmortalsDetails = this.tipsOf((weapon: Gear) => weapon.refId);

  // ---- Taking gear apart, and what that has given

  readonly BagGemOneSplit = this.createUI(BagGemOneSplit);
  readonly BagGemSplit = this.createUI(BagGemSplit);
  readonly BagDecorationSplit = this.createUI(BagDecorationSplit);
  readonly AssistantMonsterOneSplit = this.createUI(AssistantMonsterOneSplit);
  readonly AssistantMonsterSplitInfo = splitResult;
  readonly skyBookOneSplit = this.createUI(SkyBookOneSplit);
  readonly skyBookQuickSplit = this.createUI(SkyBookQuickSplit);
  readonly skyBookSplitInfo = splitResult;
  readonly skyBookReset = this.createUI(SkyBookReset);
  readonly BagJewelResolve = this.createUI(BagJewelResolve);
  readonly BagJewelResolveInfo = splitResult;
  private readonly battleHorseSkills = placeholder();

  /** Opens the bag. False when it was open already. */
  clickBag(): boolean {
    if (this.BagMain.isLoad) return false;
    this.BagMain.load();
    return this.BagMain.isLoad;
  }

  // ---- What goods are, and where they come from

  /** @param state - what can be done with them, as a page of the tips: '简略' wherever they are only shown */
  showItmeTipsByState(cmdItem: TipItem, state?: string): void {
    this.itemInfo.load({ cmdItem, state });
  }

  hideTiemTips(): void {
    closeIfOpen(this.itemInfo);
    this.assistantMonsterDebrisInfo.unload();
  }

  showItemFrom(id: number): void {
    this.itemFrom.load({ id });
  }

  hideItemFrom(): void {
    closeIfOpen(this.itemFrom);
  }

  // ---- What can be done with goods. The number is how many of them at most.

  showPanelItemUse(cmdItem: ItemAction): void {
    this.ItemUse.load({ cmdItem });
  }

  showPanelItemSell(cmdItem: ItemAction): void {
    this.ItemSell.load({ cmdItem });
  }

  hidePanelItemSell(): void {
    closeIfOpen(this.ItemSell);
  }

  showPanelItemConvert(cmdItem: ItemAction): void {
    this.ItemConvert.load({ cmdItem });
  }

  showPanelItemCompose(cmdItem: ItemAction): void {
    this.ItemCompose.load({ cmdItem });
  }

  hidePanelItemCompose(): void {
    closeIfOpen(this.ItemCompose);
  }

  /** Lets the player choose what he takes from packs. With a number of 0 he only sees what they hold. */
  showPanelItemsGiftBag1(cmdItem: ItemAction): void {
    this.ItemsGiftBag1.load({ cmdItem });
  }

  showPanelItemsGiftBag2(cmdItem: ItemAction): void {
    this.ItemsGiftBag2.load({ cmdItem });
  }

  /** Lets the player choose so many attributes of a bead. */
  showPanelJewelGiftBag3(params: ItemAction & { limitNum: number }): void {
    this.jewelGiftBagSelect.load(params);
  }

  /** Shows the skills that an item can give to a horse: to look at with the state 0, to choose from with 1. */
  openBagBattleHorseSkilldingzhi(params: { refId: number; state: 0 | 1 }): void {
    this.battleHorseSkills.load(params);
  }

  // ---- Gear

  showAssistantDebrisInfo(debris: Gear): void {
    this.assistantMonsterDebrisInfo.load(debris);
  }

  showJewelDetail(bead: Gear): void {
    this.bagJewelDetails.load(bead);
  }

  showImmortalsDetails(weapon: Gear): void {
    this.bagImmortalsDetails.load(weapon);
  }

  showImmortalsDebrisDetails(refId: number): void {
    this.createUI(BagImmortalsDebrisDetailsts).load(refId);
  }

  showRuneResolve(): void {
    this.createUI(RuneResolve).load();
  }

  showRuneResolveInfo(result: SplitAnswer): void {
    splitResult.load(result);
  }

  showBagImmortalsSplit({ refId }: { refId: number }): void {
    const number = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    this.createUI(BagImmortalsSplit).load({ cmdItem: { refId, number } });
  }

  private tipsOf<Params>(refIdOf: (params: Params) => number | undefined): GearTips<Params> {
    return new GearTips(this.itemInfo, refIdOf);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlBag: CtrlBag;
  }
}
