/*
 * Shows the list of VIP levels and the details of one selected level. Everything hangs on
 * `chosen`: the `level` getter turns it into a table row, and both the list and the details are
 * drawn from that row. Tapping a step sets `chosen` and redraws all. Until it is set, the player's
 * current level stands in, and the first `showBought` settles it. The rules for buying a gift come
 * from the player's level and from `ModelRecharge`, so they are evaluated anew at each redraw.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { PrivilegeType } from '#app/enum/recharge';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

type Level = RefRow<'vipLevelRef'>;

/** List of the VIP levels, and the selected level's privileges, gift and bonus for owners of the lifetime card. */
export class VipPrivileges {
  /** Id of the selected level; `undefined` until the server has sent the bought gifts. */
  private chosen: number | undefined;

  constructor(
    private readonly com: Component,
    private readonly close: () => void,
  ) {
    com.setSelectedPage('至尊终身卡显示', DI.SDKMgr.getSDK().isCanPay());
    com.tm('btn_open').setClick(this.openCard, this);
    // Reads `this.level` at the time of the tap, so the button buys the gift of whichever level is
    // selected then.
    com.tm('btn_buy').setClick(() => DI.ModelMgr.ModelRecharge.cmdVipBuyGiftReqMsg(this.level.id));
    com.tm('list_vip', List).initVirtualList(this, this.showStep, this.choose);
    com.tm('list_infos', List).initVirtualList(this, (_index, row: Component, line: string) => {
      row.tm('lb_tips').text = line;
    });
    DI.ModelMgr.ModelBag.setResIcon(com.tm('btn_buy.icon'), Currency.diamonds, false);
  }

  show(): void {
    this.showLevels();
    this.showLevel();
  }

  /** Updates the gifts. The first call selects a level with an available gift. */
  showBought(): void {
    // `??=` keeps a level that is already chosen, even one tapped before the server's answer, so
    // buying a gift doesn't move the selection. At VIP 2 with only gift 0 bought, the first match
    // is level 1. With no gift left, the current level is taken.
    this.chosen ??= this.levels.find(({ id }) => canBuyGift(id))?.id ?? vipLevel();
    this.show();
    // Has to follow `show`, which gives the list its rows.
    this.com.tm('list_vip', List).scrollToView(this.levels.indexOf(this.level));
  }

  private get levels(): readonly Level[] {
    return DI.Ref.RefMgrvipLevelRef.getRefAll();
  }

  private get level(): Level {
    const id = this.chosen ?? vipLevel();
    // Falls back to the first row when the table has no level with this id.
    return this.levels.find(level => level.id === id) ?? this.levels[0];
  }

  // ---- Levels

  private showLevels(): void {
    this.com.tm('list_vip', List).update(this.levels);
  }

  private showStep(_index: number, step: Component, { id, name }: Level): void {
    step.tm('lb_vip').text = FW.G_W(name);
    step.setSelectedPage('选中', id === this.level.id);
    step.setSelectedPage('红点', canBuyGift(id));
  }

  private choose(_index: number, _step: Component, { id }: Level): void {
    this.chosen = id;
    // The whole list is redrawn as well, because the mark has to leave the previous step.
    this.show();
  }

  // ---- Selected level

  private showLevel(): void {
    const { com, level } = this;
    const { ModelRecharge } = DI.ModelMgr;
    com.tm('lb_vipTipsLv', Label).setVar('lv', level.id).flushVars();
    com.tm('list_infos', List).update(linesOf(level));
    showSmallGoods(com.tm('list_gifts', List), level.vipGiftReward);
    // Takes the last entry of the record. JavaScript iterates integer-like keys in ascending
    // order, so with such keys this is the highest one.
    showSmallGoods(com.tm('list_item', List), Object.values(level.privilegeCardReward ?? {}).at(-1) ?? []);
    com.setSelectedPage('终身卡', ModelRecharge.isOpenPrivilege);
    com.setSelectedPage('礼包状态', ModelRecharge.checkBuyGiftById(level.id));
    // The price is the third part of the text between underscores: `a_b_30` shows 30.
    com.tm('lb_money').text = level.vipGiftPrice.split('_')[2];
    // A missing price and a price of 0 both count as free: the text says so and the diamond icon
    // is hidden.
    const price = level.vipGiftRealPrice[0]?.number;
    com.tm('btn_buy.money').text = price ? String(price) : FW.G_W('免费');
    com.tm('btn_buy.icon').visible = !!price;
    com.tm('btn_buy').enabled = level.id <= vipLevel();
  }

  private openCard(): void {
    this.close();
    const card = PrivilegeType.ZhiZunZhongShenKa;
    void DI.CtrlMgr.getCtrlActivity(activity => activity.showLayerActivityGloryPrivilege(card));
  }
}

function vipLevel(): number {
  return DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0;
}

/**
 * A gift is available from its level on and until it is bought: at VIP 2 the gifts 0, 1 and 2
 * qualify, 3 doesn't.
 */
function canBuyGift(level: number): boolean {
  return level <= vipLevel() && !DI.ModelMgr.ModelRecharge.checkBuyGiftById(level);
}

/** Editions for app store reviews have texts of their own. */
function linesOf({ dec, tishenDesc }: Level): string[] {
  // Uses the text for the current `vestCode` if there is one, otherwise `dec`. It is translated as
  // a whole and then split into one list row per line.
  return FW.G_W(tishenDesc?.[DI.ModelMgr.ModelPublicData.vestCode] ?? dec).split('<br/>');
}

function showSmallGoods(list: List, goods: readonly Goods[]): void {
  list.initVirtualList(undefined, (_index, cell: Component, each: Goods) => {
    fillCell(cell, each);
    cell.setScale(0.7, 0.7);
    // Keep the size of the number.
    const count = cell.tm('lb_num');
    // The number sits in a cell shrunk to 0.7, so 1.35 brings it to 0.7 × 1.35 = 0.945 of its
    // normal size. The pivot at the bottom right corner makes it grow up and to the left, not out
    // of the cell.
    count.setPivot(1, 1);
    count.setScale(1.35, 1.35);
  });
  list.update(goods);
}
