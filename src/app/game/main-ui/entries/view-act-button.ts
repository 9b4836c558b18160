import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdDisplayVO } from '#app/generated/messages';
import { RequestDisplayCheck } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { Timer } from '#framework/timer';
import type { Point } from '#platform/point';
import { Button } from '#platform/ui/button';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { Entry } from './entry';
import { entryOf } from './found-entries';
import { textBelow } from './time-left';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The remaining time of a button on the activity bar has run out. */
    [DIEventType.ACTBUTTON_TIMEOUT]: [];
  }
}

/** A row of `functionActOpenRef`, or its equivalent from the settings of an activity. */
export interface EntryRow
  extends Pick<RefRow<'functionActOpenRef'>, 'refId' | 'icon' | 'order' | 'tip'>,
    Partial<Pick<RefRow<'functionActOpenRef'>, 'key' | 'majiaIcon' | 'eff' | 'disappear'>> {
  /** Id of the activity, if the row comes from one. */
  readonly serverActId?: string;
}

/** Seconds for which a button moves and shrinks when the bar collapses. */
const moveTime = 0.3;
const shrinkTime = 0.2;

/** Button of the activity bar, with the remaining time. The bar creates it and removes it at its end. */
export class ActButton extends Button {
  static readonly urls = ['ui://公用0组件/公用_按钮_活动入口'];

  static readonly __cname = 'ActButton';

  ref!: EntryRow;
  vo: CmdDisplayVO | undefined;
  /** Type of the activity whose end is used, if there is no display record. */
  activityType: CmdActivityTypeEnum | undefined;
  timeOut = false;
  /** Position while the bar is expanded. */
  pos: Point = { x: 0, y: 0 };

  /** End in seconds; `undefined` if there is none. */
  private endTime: number | undefined;
  private isAsked = false;
  private readonly timer = Timer.getTimer(this.tick, this, 1000, -1);

  override setupAfterAdd(): void {
    super.setupAfterAdd();
    this.soundCustom = 'sound_ui_click';
    this.setOn('touchBegin', () => this.setScale(0.8, 0.8));
    for (const end of ['touchEnd', 'touchCancel'] as const) this.setOn(end, () => this.setScale(1, 1));
  }

  /** The button has a stronger press effect of its own. */
  override get hasPressEffect(): boolean {
    return false;
  }

  init(row: EntryRow): void {
    this.ref = row;
    const { refId, key, icon, majiaIcon, eff } = row;
    this.name = key ?? String(refId);
    const { vestCode } = DI.ModelMgr.ModelPublicData;
    const name = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', refId)?.name;
    this.icon = ResourceMgr.handlePath(majiaIcon?.[vestCode] ?? icon);
    this.tm('lb_name').text = FW.G_W(name ?? '');
    this.setSelectedPage('特效', Number(eff) === 1);
    this.setClick(this.onClick, this);
    // Scales around the middle of the round icon.
    this.setPivot(0.5, 0.31, true);
    this.updateRD();
  }

  private get entry(): Entry | undefined {
    return entryOf(this.ref.refId);
  }

  private onClick(): void {
    const { refId, serverActId } = this.ref;
    this.entry?.onTap?.();
    void DI.ModelMgr.ModelTask.openFuncById(refId, serverActId === undefined ? undefined : 0);
  }

  updateRD(): void {
    const { badges, isLit } = this.entry ?? {};
    if (isLit) {
      this.setSelectedPage('红点', isLit());
    } else if (badges) {
      const types = badges.map(name => RedDotType[name]);
      this.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive(types));
    }
  }

  // ---- Remaining time

  /** Sets the server's display record. */
  set info(record: CmdDisplayVO) {
    this.vo = record;
    this.entry?.onRecord?.(record);
    if (!this.isAsked) void this.ask();
    this.showTime();
  }

  private async ask(): Promise<void> {
    this.isAsked = true;
    const endTime = await this.entry?.askForEnd?.();
    if (!endTime || this.destroyed) return;
    this.endTime = endTime;
    this.showTime();
  }

  /** Starts or restarts the countdown. */
  showTime(): void {
    this.findEnd();
    this.showText();
    if (this.endTime) this.timer.start();
  }

  private findEnd(): void {
    const { vo, activityType } = this;
    const { ModelAct } = DI.ModelMgr;
    const end = vo
      ? this.entry?.end?.(vo)
      : activityType !== undefined && ModelAct.getActEndTime(activityType);
    if (end) this.endTime = end;
  }

  private get secondsLeft(): number | undefined {
    return this.endTime && Math.ceil(this.endTime - TimeUtil.now() / 1000);
  }

  private showText(): void {
    const text = textBelow(this.ref.refId, this.secondsLeft, this.vo);
    this.setSelectedPage('倒计时', !!text);
    this.tm('lb_buy_limit').text = text;
  }

  /** Updates the countdown while the button is visible. */
  private tick(): void {
    if (!this.visible || this.timeOut) return;
    this.showText();
    if (!this.isOver) return;
    // Another phase may have begun.
    this.findEnd();
    if (this.isOver) void this.runOut();
  }

  private get isOver(): boolean {
    return this.secondsLeft !== undefined && this.secondsLeft <= 0;
  }

  private async runOut(): Promise<void> {
    const { refId: actFunctionOpenRefId } = this.ref;
    this.timeOut = true;
    DI.DIEvent.dispatchEvent(DIEventType.ACTBUTTON_TIMEOUT);
    await DI.Net.send(new RequestDisplayCheck({ actFunctionOpenRefId }));
  }

  // ---- Position

  show(x: number, y: number, parent: Component): void {
    this.pos = { x, y };
    this.setPosition(x, y);
    parent.addChild(this);
  }

  /**
   * Moves the button to its position, or to the button that collapses the bar.
   *
   * @param fold - upper left corner of that button
   */
  changePos(isOut: boolean, fold: Point): void {
    Tween.kill(this);
    const { x, y } = isOut ? this.pos : { x: fold.x + 30, y: fold.y + 30 };
    if (isOut) {
      this.visible = true;
      this.setScale(1, 1);
    } else {
      this.touchable = false;
      const onStep = (scale: number) => this.setScale(scale, scale);
      Tween.to(this.scaleX, 0, shrinkTime, { target: this, ease: 'sineIn', onStep });
    }
    Tween.to([this.x, this.y], [x, y], moveTime, {
      target: this,
      ease: 'sineIn',
      onStep: (toX, toY) => this.setPosition(toX, toY),
      onEnd: () => {
        this.touchable = isOut;
        this.visible = isOut;
      },
    });
  }

  override destroy(): void {
    this.timer.destroy();
    super.destroy();
  }
}
