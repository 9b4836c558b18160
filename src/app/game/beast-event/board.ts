import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { KyLinDiceType } from '#app/generated/enums';
import type { CmdKyLinStageRefChangeBC } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import { Clip } from '#platform/ui/clip';
import { Component } from '#platform/ui/component';
import type { BoardInfo, Rolled } from './beast-event';
import type { FacePicker } from './face-picker';
import type { BeastChallenge, BeastMountain } from './mountains';
import { offerGoldDie } from './offer-gold-die';
import { BeastPage, TabBeastPage } from './page';
import { showField } from './show-field';
import type { TumblingDie } from './tumbling-die';
import { Walker } from './walker';

const { KyLinDice_Ordinary: common, KyLinDice_Special: golden } = KyLinDiceType;
const restoreCheck = 5000;

/** Buttons of the mountains on the board and in the drawer, with their field. The holy land has none. */
const mountains: readonly (readonly [key: string, drawerKey: string, field?: number])[] = [
  ['btn_taishan', 'btn_taiShan', 5],
  ['btn_huashan', 'btn_huaShan', 10],
  ['btn_hengshan', 'btn_hengShan', 24],
  ['btn_henshan', 'btn_henShan', 28],
  ['btn_songshan', 'btn_songShan', 32],
  ['btn_shengdi', 'btn_HolyLand'],
];
const mountainCount = 5;

type PanelClass<Panel> = (new () => Panel) & ProxyClass;

/** Board page: dice move the player along a circular path around the holy land. */
export abstract class BeastBoard extends BeastPage {
  abstract readonly windows: {
    readonly challenge: PanelClass<BeastChallenge>;
    readonly mountain: PanelClass<BeastMountain>;
    readonly faces: PanelClass<FacePicker>;
    readonly die: PanelClass<TumblingDie>;
  };

  override getUIClass = () => TabBoard;
}

class TabBoard extends TabBeastPage<BeastBoard> {
  protected override readonly topic = 'board';

  private walker!: Walker;
  /** `undefined` until the server has answered. */
  private info: BoardInfo | undefined;
  private die = common;
  /** Last roll, until the player reaches the target field. */
  private rolled: Rolled | undefined;
  private goal = 0;
  /** Stage on the target field if the player left the page before its popup opened. */
  private unseenEnemy: number | undefined;
  /** Panel to choose the number of a golden die. */
  private faces: AnyProxy | undefined;
  /** True from the start of a roll until the player reaches the target field. Blocks further rolls. */
  private isMoving = false;

  override init(): void {
    super.init();
    const { com, data } = this;
    const cells = data.fields.map((_field, index) => com.tm(`com_item_${index}`, Component));
    for (const [index, field] of data.fields.entries()) showField(cells[index], field);
    this.walker = new Walker(com.tm('pos', Component), cells);

    const tray = com.tm('com_touzi');
    for (const name of ['btn_switch', 'btn_switch2']) tray.tm(name).setClick(this.changeDie, this);
    for (const name of ['btn_touzi', 'btn_gold_touzi']) tray.tm(name).setClick(this.throwDie, this);
    tray.tm('btn_add').setClick(this.offerGoldDie, this);
    const drawer = com.tm('com_switch');
    for (const [key, drawerKey, field] of mountains) {
      const look = () => this.openStage(field ? data.fields[field - 1].stageRefId : data.boss);
      com.tm(key).setClick(look);
      drawer.tm(drawerKey).setClick(look);
    }
    const folds = drawer.tmc('expand');
    drawer.tm('btn_switch').setClick(() => folds.setSelectedPage(1 - folds.selectedIndex));
  }

  override enter(): void {
    super.enter();
    const { signals } = this.event;
    // Resets a roll that was interrupted when the player left the page.
    this.isMoving = false;
    this.walker.placeAt(this.walker.field);
    this.listen(DI.DIEvent, signals.goldDieChosen, points => this.roll(golden, points));
    this.listen(DI.DIEvent, signals.rollEnded, this.walk);
    this.listen(DI.DIEvent, DIEventType.REPORT_END_RETURN, this.refresh);
    // Only one of the two events receives this message.
    this.listen(DI.Net, 'CmdKyLinStageRefChangeBC', this.updateVictories);
    this.toolSet.addTimer(restoreCheck, this.checkRestored, this);
    void this.refresh();
    this.showEnemy(this.unseenEnemy);
  }

  /** Moves the player to the target field at once if the page closes during a walk. */
  override exit(): void {
    const { rolled } = this;
    if (!rolled) return;
    this.walker.placeAt(this.goal);
    this.arrive(rolled);
  }

  override release(): void {
    this.walker.destroy();
  }

  protected override async refresh(): Promise<void> {
    const info = await this.event.askBoard();
    if (!info || !this.isValid) return;
    this.info = info;
    if (!this.isMoving) this.walker.placeAt(info.position - 1);
    this.showInfo();
  }

  private updateVictories(message?: CmdKyLinStageRefChangeBC): void {
    if (this.info && message) this.info.winStageRefIds = message.winStageRefIds;
    this.showInfo();
  }

  /** Reloads the board when the next free die is due. */
  private checkRestored(): void {
    const restored = Number(this.info?.restoreCountdown ?? 0);
    if (restored && restored <= TimeUtil.now()) void this.refresh();
  }

  private showInfo(): void {
    const { info, data, die, com } = this;
    if (!info) return;
    const counts = [info.ordinaryDice, info.specialDice];
    if (die === golden) counts.reverse();
    com.setSelectedPage('showEff', info.winStageRefIds.length === mountainCount);
    const tray = com.tm('com_touzi');
    tray.setSelectedPage('isGold', die === golden);
    tray.tm('lb_count').text = String(counts[0]);
    tray.tm('lb_count2').text = String(counts[1]);
    tray.tm('lb_buy_count').text = String(data.goldDice.length - info.diceBuyNumber);
  }

  // ---- Rolling and walking

  private changeDie(): void {
    this.die = this.die === common ? golden : common;
    this.showInfo();
  }

  private throwDie(): void {
    const { info, die, proxy } = this;
    if (this.isMoving || !info) return;
    if (!(die === golden ? info.specialDice : info.ordinaryDice)) DI.showTipFW('骰子数量不足');
    else if (die === golden) this.faces = proxy.addPanel(proxy.windows.faces);
    else void this.roll(common);
  }

  private async roll(die: KyLinDiceType, points?: number): Promise<void> {
    if (this.isMoving) return;
    this.isMoving = true;
    const rolled = await this.event.roll(die, points);
    if (!rolled || !this.isValid) {
      this.isMoving = false;
      return;
    }
    this.rolled = rolled;
    this.goal = (this.walker.field + rolled.number) % this.data.fields.length;
    if (!this.isEnter) {
      this.exit();
      return;
    }
    if (this.faces?.isLoad) this.faces.unload();
    this.takeDie(die);
    if (die === common) this.proxy.addPanel(this.proxy.windows.die, rolled.number);
    else this.walk();
  }

  private takeDie(die: KyLinDiceType): void {
    if (!this.info) return;
    if (die === common) this.info.ordinaryDice--;
    else this.info.specialDice--;
    this.showInfo();
  }

  private walk(): void {
    const { rolled } = this;
    if (!rolled) return;
    for (const key of ['btn_touzi', 'btn_gold_touzi']) {
      this.com.tm(`com_touzi.${key}.ani`, Clip).frame = rolled.number - 1;
    }
    this.walker.walk(rolled.number, () => this.arrive(rolled));
  }

  private arrive({ reward }: Rolled): void {
    this.isMoving = false;
    this.rolled = undefined;
    this.showEnemy(this.data.fields[this.goal].stageRefId);
    if (reward) DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
    void this.refresh();
  }

  private showEnemy(stageRefId: number | undefined): void {
    this.unseenEnemy = this.isEnter ? undefined : stageRefId;
    if (stageRefId && this.isEnter) this.proxy.addPanel(this.proxy.windows.challenge, stageRefId);
  }

  private offerGoldDie(): void {
    const { info, data, event } = this;
    if (!info) return;
    const { diceBuyNumber } = info;
    offerGoldDie(data.goldDice[diceBuyNumber], async () => {
      // The price has risen if an earlier purchase was answered while the question was open.
      if (this.info?.diceBuyNumber !== diceBuyNumber) return;
      await this.askOnce(async () => {
        if ((await event.buyGoldDie()) && this.isValid) await this.refresh();
      });
    });
  }

  // ---- Mountains

  /**
   * Opens the battle of a stage if the player stands on its field, or the boss's battle after all mountains are won.
   * Otherwise opens a preview.
   */
  private openStage(stageRefId = 0): void {
    const { info, data, walker, proxy } = this;
    if (!info || !stageRefId) return;
    const { winStageRefIds } = info;
    const isOpen =
      stageRefId === data.boss
        ? winStageRefIds.length >= mountainCount && !winStageRefIds.includes(stageRefId)
        : !this.isMoving && data.fields[walker.field].stageRefId === stageRefId;
    if (isOpen) proxy.addPanel(proxy.windows.challenge, stageRefId);
    else proxy.addPanel(proxy.windows.mountain, { stageRefId, winStageRefIds });
  }
}
