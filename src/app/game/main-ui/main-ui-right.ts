/*
 * Builds a column of feature buttons that can fold into a single point and out again. The keys of
 * the actions table are parts of the buttons' names in the layout, so one table drives lookup,
 * clicks and stored positions. Those positions are recorded in init, before anything moves, and
 * are the targets when the column expands. Badges are partly plain marks, set up by showBadge, and
 * partly counts that the layer writes itself.
 */
import { GameLayerUI, GameLayerUIProxy } from '#app/base/game-layer-ui';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge, watchBadges } from '#app/game/red-dot/show-badge';
import type { Point } from '#platform/point';
import { Button } from '#platform/ui/button';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** Actions of the buttons by label, from top to bottom. */
const actions: Readonly<Record<string, () => unknown>> = {
  // A label must match the end of a button's name in the layout, as buttonOf builds the full name
  // from it.
  排行: () => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRankMain()),
  邮件: () => DI.CtrlMgr.CtrlMail.openLayerMail(),
  强者对决: () => DI.showTipFW('功能开发中'),
  好友: () => DI.CtrlMgr.CtrlFriend.FriendMain.load(),
  任务: () => DI.CtrlMgr.getCtrlTaskShow(tasks => tasks.openTaskShowMian()),
  系统手册: () => DI.CtrlMgr.CtrlSystemTask.sysTask.load(),
};

/** Seconds for which the column collapses. */
const foldTime = 0.3;

/** Right column of the home view, with the buttons for everyday features. */
export class MainUIRight extends GameLayerUIProxy {
  override getUIClass = () => LayerMainUIRight;
  override getUrl = () => 'ui://主界面/组件_右UI_功能';
}

class LayerMainUIRight extends GameLayerUI<MainUIRight> {
  /** Whether the column should be expanded. A new one always starts expanded. */
  static showAllBtn = true;

  private column!: Component;
  /** Buttons with their positions in the expanded column. */
  private readonly mapBtnPos = new Map<UIObject, Point>();

  override init(): void {
    this.column = this.com.tm('com', Component);
    this.column.setSelectedIndex('马甲包', DI.ModelMgr.ModelPublicData.vestPage || 1);
    this.buttonOf('强者对决').visible = false;
    for (const label of Object.keys(actions)) this.initSingleBtn(label);
    this.column.tm('按钮_功能_更多').setClick(this.onClickMore, this);
    showBadge(this, this.buttonOf('系统手册'), RedDotType.RDSystemTaskAll);
    showBadge(this, this.buttonOf('排行'), RedDotType.RDRankAll);
    showBadge(this, this.buttonOf('任务'), RedDotType.RDTaskShowAll);
    watchBadges(this, [RedDotType.RDMail], this.updateRDMail);
    watchBadges(this, [RedDotType.RDFriendAll], this.updateRDFriend);
  }

  private initSingleBtn(label: string): void {
    const key = this.buttonOf(label);
    key.soundCustom = 'sound_ui_xiaotubiao';
    key.setClick(actions[label]);
    // The coordinates are copied into a new object, so moving the button later doesn't alter the
    // stored place.
    this.mapBtnPos.set(key, { x: key.x, y: key.y });
  }

  private buttonOf(label: string): Button {
    return this.column.tm2(`按钮_功能_${label}`, Button);
  }

  // ---- Badges

  private updateRDMail(): void {
    const [isLit, number] = DI.ModelMgr.ModelRedDot.getIsActiveAndNumber([RedDotType.RDMail]);
    this.showCount('邮件', isLit, number > 99 ? '99+' : String(number));
  }

  private updateRDFriend(): void {
    const [isLit, number] = DI.ModelMgr.ModelRedDot.getIsActiveAndNumber([RedDotType.RDFriendAll]);
    // Unlike the mail count, this one has no plus sign: 150 friends' notices show as 99, while 150
    // mails show as 99+.
    this.showCount('好友', isLit, String(Math.min(number, 99)));
  }

  private showCount(label: string, isLit: boolean, count: string): void {
    const key = this.buttonOf(label);
    key.setSelectedPage('红点', isLit);
    key.tm('lb_num').text = count;
  }

  // ---- Collapsing

  private onClickMore(): void {
    LayerMainUIRight.showAllBtn = !LayerMainUIRight.showAllBtn;
    // Fixed for this tap, so the callbacks below keep their direction even if the static flag is
    // switched again before they run.
    const isOut = LayerMainUIRight.showAllBtn;
    this.column.setSelectedIndex('状态', isOut ? 0 : 1);
    // The point into which the buttons fold.
    const fold = this.column.tm('n13');
    for (const [key, place] of this.mapBtnPos) {
      // When expanding, a button must be visible before it moves. When collapsing, it is hidden
      // only in onEnd, so that the movement can be seen.
      if (isOut) key.visible = true;
      // A second tap can come within the 0.3 seconds. The earlier tween would then compete for the
      // position, so it is stopped, and the new one starts from wherever the button is now.
      Tween.kill(key);
      Tween.to([key.x, key.y], isOut ? [place.x, place.y] : [fold.x, fold.y], foldTime, {
        target: key,
        ease: 'sineOut',
        onStep: (x, y) => key.setPosition(x, y),
        onEnd: () => {
          key.visible = isOut;
        },
      });
    }
  }
}
