/*
 * Shows the lord's figures in a wardrobe tab, with an animated preview, attribute bonuses and
 * unlock conditions. Selecting a figure goes through `showChosen`, which draws what the tables
 * hold and asks the server for the conditions. These arrive later as a `PLAYER_STYLE_INFO` event
 * and fill the unlock list. The tab owns one animation at a time and must destroy it when
 * replacing it or closing.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { TaskState } from '#app/enum/task';
import type { CmdConditionVO, CmdOrnamentInfoRspMsg } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type Look, LooksTab } from './looks-tab';

const figureScale = 0.9;

/** Wardrobe tab for the lord's figures. */
export class ProxyTabPlayerStyle extends GameTabProxy {
  override getUIClass = () => TabPlayerStyle;
  override getUrl = () => 'ui://角色系统/组件_角色系统_君主形象';
}

class TabPlayerStyle extends LooksTab {
  override readonly tables = ['ornamentRef', 'attributeRef'] as const;

  protected override readonly kind = ORNAMENT_TYPE.style;
  protected override readonly requestToChoose = '请选择需要更换的形象';

  private headTlRef: readonly Look[] = [];
  private soldierAni: SoldierAni | undefined;
  /** Id of the figure on display. */
  private shownFigure = 0;

  override init(): void {
    super.init();
    this.headTlRef = DI.ModelMgr.ModelPlayerHead.getTlRefByType(ORNAMENT_TYPE.head);
    this.com.tm('list_buff', List).init(this, this.updateBuff);
    this.com.tm('list_unlock', List).init(this, this.updateUnlock);
    this.com.tm('btn_ok').setClick(this.wear, this);
  }

  override enter(): void {
    // Registered before `super.enter()`, so the listener is in place before anything that the base
    // class starts there.
    this.listen(DI.DIEvent, DIEventType.PLAYER_STYLE_INFO, this.updatePlayerStyleInfo);
    super.enter();
  }

  override release(): void {
    this.soldierAni?.destroy();
  }

  /** Shows the avatar that is unlocked together with the figure. */
  protected override showPicture(item: Component, { name, refId, obtainMethod }: Look): void {
    const condition = obtainMethod?.condition;
    // A figure and its avatar are linked only by an equal `condition` in their `obtainMethod`. A
    // figure without a condition skips the search and ends in the error branch.
    const face = condition && this.headTlRef.find(look => look.obtainMethod?.condition === condition);
    if (face) item.tm('com', ViewNewPlayerHeadItem).setIcon(face.icon);
    else this.error('没有找到头像 RefornamentRef', name, refId, obtainMethod);
  }

  protected override showChosen({ refId, effect }: Look): void {
    // Selecting the same figure again would restart its animation and repeat the request.
    if (refId === this.shownFigure) return;
    this.shownFigure = refId;
    this.soldierAni?.destroy();
    this.soldierAni = SoldierAni.createHero2(refId);
    // Without an animation for this figure the stage stays empty, because the previous one is
    // already destroyed.
    if (this.soldierAni) {
      const { container } = this.soldierAni;
      container.setScale(figureScale, figureScale);
      this.com.tm('com_pos', Component).addChild(container);
      this.soldierAni.playBigIdle();
    }
    this.com.tm('list_buff', List).update(effect);
    this.com.tm('lb_noBuff').visible = !effect?.length;
    // Empties the list until the answer arrives; otherwise the conditions of the previous figure
    // would stand beside the new one.
    this.com.tm('list_unlock', List).update([]);
    // If the player picks figure A and then B, a late answer for A is dropped by the model, so it
    // can't fill the list for B.
    void DI.ModelMgr.ModelPlayerHead.CmdOrnamentInfoReqMsg(refId);
  }

  private updateBuff(_index: number, line: Component, effect: AttributeEffect): void {
    line.tm('lb_text').text = GameConsts.getAttrName(effect.type) + GameConsts.getAttrValue(effect, 2, true);
  }

  private updatePlayerStyleInfo({ CmdConditionVO }: CmdOrnamentInfoRspMsg): void {
    this.com.tm('list_unlock', List).update(CmdConditionVO);
  }

  private updateUnlock(_index: number, line: Component, { status }: CmdConditionVO): void {
    // The text comes from the row of the selected figure; the condition itself supplies only the
    // status.
    const { desc = '' } = DI.Ref.RefMgrornamentRef.getRef('refId', this._curSelect) ?? {};
    line.tm('lb_text').text = FW.G_W(desc);
    line.setSelectedPage('达成', status === TaskState.Achieved);
  }
}
