/*
 * Shows the study slots in a row that scrolls sideways and describes the selected one with its
 * kind, progress and remaining time. `show` takes the book and rebuilds the row, a tap changes the
 * selection, and both then redraw the details through the same `desk` getter. The incense controls
 * receive that getter as a callback, so they follow the selection without being told. Progress is
 * asked from the model anew on each call of `showTime`, which is why it has to be called
 * repeatedly.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdAppreciateType } from '#app/generated/enums';
import type { CmdAppreciateMessage, CmdSkyBookVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { SlotState } from './appreciation';
import { Incense } from './incense';

/**
 * A finished study has no look of its own: it shares the page of a running one.
 */
const pageOf = {
  [SlotState.locked]: '未解锁',
  [SlotState.free]: '未选择',
  [SlotState.reading]: '鉴析中',
  [SlotState.done]: '鉴析中',
} as const;

const cellWidth = 210;

/** Page of the slots for lost chapters. The selected one is in the middle. */
export class ReadingPage {
  /** Starts and ends with an empty cell, so that the first and last slot can be scrolled to the middle. */
  private desks: (CmdAppreciateMessage | undefined)[] = [];
  /**
   * Index into `desks`, not into the book's slots: 1 is the first slot, because 0 is the leading
   * empty cell.
   */
  private chosen = 1;
  private readonly incense: Incense;

  constructor(private readonly com: Component) {
    const { CtrlNormal } = DI.CtrlMgr;
    com.tm('list', List).init(this, this.showDesk, this.tapDesk);
    com.tm('btn_readLevelUp').setClick(this.levelUp, this);
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.canzhangjianxi));
    this.incense = new Incense(com, () => this.desk);
  }

  private get desk(): CmdAppreciateMessage | undefined {
    return this.desks[this.chosen];
  }

  show(book: CmdSkyBookVO): void {
    this.desks = [undefined, ...book.appreciateMessage, undefined];
    // The selection survives an update as long as its index still holds a slot. It must be settled
    // before the list and the details are drawn, since both read it.
    if (!this.desk) this.chosen = 1;
    this.com.tm('list', List).update(this.desks);
    this.showFacts();
    this.incense.show(book.autoBuy);
    this.showTime();
  }

  private showDesk(index: number, cell: Component, desk: CmdAppreciateMessage | undefined): void {
    cell.setSelectedPage('空物件', !desk);
    cell.setSelectedPage('选中', index === this.chosen);
    if (desk) {
      cell.setSelectedPage('状态', pageOf[DI.ModelMgr.ModelSkyBook.getCmdAppreciateMessageState(desk)]);
    }
  }

  private tapDesk(index: number, _cell: Component, desk: CmdAppreciateMessage | undefined): void {
    if (!desk) return;
    const list = this.com.tm('list', List);
    if (index !== this.chosen) {
      this.chosen = index;
      // The leading empty cell shifts everything by one: slot 1 is in the middle at offset 0, slot
      // 3 at 210 * 2 = 420.
      list.scrollPane?.setPosX(cellWidth * (index - 1), true);
      list.refreshVirtualList();
      this.showFacts();
      this.showTime();
    }
    // Reached by the tap that selects a slot too, so a single tap on a free slot both selects it
    // and opens the choice of chapters. A slot in use is just selected.
    if (desk.use) return;
    if (DI.ModelMgr.ModelSkyBook.getCmdAppreciateMessageState(desk) === SlotState.locked) {
      DI.showTipFW('请先前往【荣耀特权-奇策特权】解锁');
    } else {
      DI.CtrlMgr.CtrlSkyBook!._skyBookSelectReadBook.load(desk.position);
    }
  }

  private showFacts(): void {
    const { com, desk } = this;
    const speed = DI.ModelMgr.ModelSkyBook.getSpeed();
    com.tm('lb_identifyLevel').text = String(DI.CacheMgr.getCmdSkyBook()?.appreciateLevel ?? 0);
    com.tm('lb_identifyspeed', Label).setVar('speed', speed).flushVars();
    com.tm('lb_name').text = FW.G_W(desk?.type === CmdAppreciateType.normal ? '普通鉴析' : '特权鉴析');
  }

  /** Call once a second. */
  showTime(): void {
    const { com, desk } = this;
    const { ModelSkyBook } = DI.ModelMgr;
    const bar = com.tm('slider', ProgressBar);
    com.setSelectedPage('鉴析状态', desk?.use ? '鉴析中' : '未鉴析');
    if (!desk?.use) {
      bar.max = 1;
      bar.value = 0;
      return;
    }
    const { totalAppreciateNum: count } = desk;
    // Capped at the total, since a study past its end would otherwise give negative points and
    // seconds below.
    const now = Math.min(ModelSkyBook.progressIn(desk), count);
    bar.max = count;
    bar.value = now;
    com.tm('lb_jindu', Label).setVar('now', now).setVar('count', count).flushVars();
    com.tm('lb_shengyu').text = String(count - now);
    // Rounded up, so that the time reaches 0 only when no points are left: 100 points at 3 per
    // second show 34 seconds.
    const seconds = Math.ceil((count - now) / ModelSkyBook.getSpeed());
    com.tm('lb_time', Label).setVar('time', TimeUtil.timeSec2HMSStr2(seconds)).flushVars();
  }

  private levelUp(): void {
    const level = (DI.CacheMgr.getCmdSkyBook()?.appreciateLevel ?? 0) + 1;
    // The row of the next level answers two questions: if it is missing, the highest level is
    // reached, and otherwise it holds the VIP level needed. At level 4, row 5 is read.
    const next = DI.Ref.RefMgrskyBookPloyAppreciateSpeedRef.getRef('level', level);
    if (!next) {
      DI.showTipFW('已达等级上限');
    } else if ((DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0) < next.vipLevel) {
      DI.showTip(StringUtil.format(FW.G_W('vip等级达到{0}级后解锁下一级鉴析'), next.vipLevel));
    } else {
      DI.CtrlMgr.CtrlSkyBook!._skyBookReadLevelUp.load();
    }
  }
}
