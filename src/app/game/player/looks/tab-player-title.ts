/*
 * Lists titles with their bonuses, level and remaining time, and lets the player wear, obtain or
 * upgrade them. `getState` reduces a title to one of three states, which decide the look of a list
 * item, the caption of the main buttons and what a click on them does. Level rows come from
 * `titleLevel`, and a title without such a row can't be upgraded. The buttons are recomputed on
 * each selection and whenever cached items change.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { type Look, LooksTab } from './looks-tab';
import { levelOfTitle, titleLevel } from './title-levels';
import { showTitle } from './title-picture';

type TitleState = '已激活' | '已获得' | '未获得';

const keyTitles: Readonly<Record<TitleState, string>> = {
  未获得: '前往获取',
  已获得: '激活称号',
  已激活: '激活中',
};

/** Wardrobe tab for titles, which can be upgraded here. */
export class ProxyTabPlayerTitle extends GameTabProxy {
  override getUIClass = () => TabPlayerTitle;
  override getUrl = () => 'ui://角色系统/组件_角色系统_称号';
}

class TabPlayerTitle extends LooksTab {
  override readonly tables = ['ornamentRef', 'ornamentLevelRef', 'attributeRef'] as const;

  protected override readonly kind = ORNAMENT_TYPE.title;
  protected override readonly requestToChoose = '请选择需要更换的称号';

  override async initAsync(): Promise<void> {
    // Both loads run side by side, and the promise resolves only once both are done. If either
    // fails, it rejects.
    await Promise.all([super.initAsync(), DI.ModelMgr.ModelPlayer.loadTitleEffect()]);
  }

  override init(): void {
    super.init();
    for (const key of ['btn_ok', 'btn_ok1']) this.com.tm(key).setClick(this.onClickOk, this);
    this.com.tm('btn_up').setClick(this.onClickUp, this);
  }

  override enter(): void {
    super.enter();
    // The upgrade consumes goods, so a change of the player's items can switch the red dot on or
    // off.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateBtn);
  }

  protected override renderListItem(_index: number, item: Component, title: Look): void {
    const { refId, desc = '', effectUrl } = title;
    const state = getState(refId);
    // 0 stands both for a title that never expires and for one the player doesn't own; `state`
    // tells them apart. Neither shows a time.
    const endTime = DI.CacheMgr.getCmdOrnamentVO(refId)?.endTime ?? 0;
    item.name = String(refId);
    item.setSelectedPage('类型', effectUrl ? '特效' : '图片');
    showTitle(item, title);
    item.setSelectedPage('选中', refId === this._curSelect);
    // Only a worn title with an end time gets the page '有时效'. A worn one without an end time stays
    // on '已激活'.
    item.setSelectedPage('状态', endTime && state === '已激活' ? '有时效' : state);
    item.tm('lb_time').text = endTime ? timeLeft(endTime) : '';
    const level = titleLevel(refId, levelOfTitle(refId));
    // `levelOfTitle` gives 1 for a title that isn't owned, so its level row may exist all the
    // same. The check of `isActive` keeps '(Lv1)' off such titles, while their bonuses at level 1
    // are still listed below.
    const showsLevel = level && DI.ModelMgr.ModelPlayerHead.isActive(refId);
    item.tm('lb_lv').text = showsLevel ? StringUtil.format(FW.G_W('(Lv{0})'), level.level) : '';
    item.tm('lb_buff').text = ((level ?? title).effect ?? [])
      .map(effect => `${GameConsts.getAttrName(effect.type)}:${GameConsts.getAttrValue(effect, 2, true)}`)
      .join('   ');
    item.tm('lb_desc').text = FW.G_W(desc);
  }

  protected override showChosen(): void {
    this.updateBtn();
  }

  private updateBtn(): void {
    const { com, _curSelect: refId } = this;
    const isActive = DI.ModelMgr.ModelPlayerHead.isActive(refId);
    const level = levelOfTitle(refId);
    com.setSelectedPage('可升级', isActive && !!titleLevel(refId, level));
    // For a title at level 3, the row for level 4 decides: if it exists, the button offers the
    // upgrade, and if not, it reads '已满级' and ignores touches.
    const next = titleLevel(refId, level + 1);
    const up = com.tm('btn_up');
    up.text = FW.G_W(next ? '升级' : '已满级');
    up.grayed = !next;
    up.touchable = !!next;
    up.setSelectedPage('红点', !!next && DI.ModelMgr.ModelBag.checkGoodsEnough(next.consume));
    const state = getState(refId);
    for (const key of ['btn_ok', 'btn_ok1']) {
      com.tm(key).text = FW.G_W(keyTitles[state]);
      // These buttons are only greyed, not made untouchable; `onClickOk` itself ignores clicks on
      // a worn title.
      com.tm(key).grayed = state === '已激活';
    }
  }

  private onClickUp(): void {
    if (this._curSelect) DI.CtrlMgr.CtrlPlayer.showLayerTitleUp(this._curSelect);
  }

  /** Puts on the title, or opens its source if the player doesn't own it. */
  private async onClickOk(): Promise<void> {
    const { _curSelect: refId } = this;
    // If nothing is selected, `refId` and thus `state` are 0. That matches no state, so the click
    // goes on to `wear`.
    const state = refId && getState(refId);
    if (state === '已激活') return;
    if (state !== '未获得') {
      await this.wear();
      return;
    }
    const { getAwayId = 0 } = DI.Ref.RefMgrornamentRef.getRef('refId', refId) ?? {};
    void DI.ModelMgr.ModelTask.openFuncByJumpId(getAwayId);
    this.unload();
  }
}

function getState(refId: number): TitleState {
  // Checked before `used`, so an expired title counts as '未获得' even if it is still marked as worn.
  if (!DI.ModelMgr.ModelPlayerHead.isActive(refId)) return '未获得';
  return DI.CacheMgr.getCmdOrnamentVO(refId)?.used ? '已激活' : '已获得';
}

function timeLeft(endTime: number): string {
  // `endTime` is in seconds. Rounding up keeps the last fraction visible: with 0.2 seconds left
  // this gives 1, and the title reads as expired only from 0 on.
  const seconds = Math.ceil(endTime - TimeUtil.now() / 1000);
  return seconds > 0 ? `(${TimeUtil.timeSec2HMSStr22(seconds)})` : FW.G_W('已过期');
}
