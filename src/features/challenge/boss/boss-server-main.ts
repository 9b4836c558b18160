/*
 * Runs the window of the server boss, from its figure and skills to the start of an attack.
 * `refresh` asks for the player's record and then for the boss, and keeps the attempts left and
 * the end time, which `challenge` checks before the player sets up his teams. `fight` then checks
 * the teams and the event's status, requests the battle and hands the reports to the battle
 * controller. Attempts and damage are not counted here, but read again by the next `refresh`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { TimeUtil } from '#app/utils/time-util';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Boss that the players of all servers attack, each with three teams. */
export class BossServerMain extends GameLayerProxy {
  override getUIClass = () => LayerBossServerMain;
  override getUrl = () => 'ui://全服Boss/组件_全服boss_挑战';
  override getSortOrder = () => LayerOrder.OneLevel;
}
const behind = -10_000_000;
/** Size of the boss, relative to a hero. */
const size = 1.9;

const marked = (text: string | number): string => `[color=#18BC1C]${text}[/color]`;

class LayerBossServerMain extends GameLayer<BossServerMain> {
  override readonly tables = [
    'bossServerRef',
    'bossServerConfigRef',
    'bossServerRankRef',
    'monsterRef',
    'skillRef',
    'ornamentRef',
  ] as const;
  override readonly closesForOthers = true;

  /**
   * Attempts the player has left. Only `refresh` sets it, so it stays 0 until the first answers
   * arrive.
   */
  private _delayTimes = 0;
  /** End of the event, in seconds. `undefined` until the boss's server has answered. */
  private _endTime: number | undefined;
  private figure: SoldierAni | undefined;

  override init(): void {
    const { com } = this;
    com.tm('btn_fight').setClick(this.challenge, this);
    com.tm('btn_rank').setClick(() => DI.CtrlMgr.CtrlChallenge!.openBossServerRank());
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.quanfuboss));
    // Clears the texts that `refresh` fills, so that nothing from the layout shows while the
    // answers are pending.
    for (const name of ['lb_name', 'lb_hurt', 'rich_times', 'rich_end_time']) com.tm2(name).text = '';
  }

  override enter(): void {
    const { DIEvent, Net } = DI;
    // `fight` leaves the shown attempts and damage as they are, so this event has to bring the new
    // ones.
    this.listen(DIEvent, DIEventType.PLAYER_END, this.refresh);
    this.whenDayBegins(this.refresh);
    this.listen(Net, 'reconnectOK', this.refresh);
    void this.refresh();
  }

  override exit(): void {
    void DI.ModelMgr.ModelServer.closeAcross(ServerGroupType.bossServer);
  }

  override release(): void {
    this.figure?.destroy();
  }

  private async refresh(): Promise<void> {
    const { ModelChallenge } = DI.ModelMgr;
    const own = await ModelChallenge.reqBossServerInfo();
    // Asks for the boss only if the player's record has arrived and the window is still open. If
    // either answer is missing, everything shown stays as it was.
    const boss = own && this.isValid && (await ModelChallenge.reqCSBossServerInfo());
    if (!boss || !this.isValid) return;
    // Builds the figure, name and skills once, as later refreshes only change numbers. If no
    // figure could be created, the next refresh tries again.
    if (!this.figure) this.showBoss(boss.bossRefId);
    const { attackTimes = 0, highDamage = 0 } = own.player ?? {};
    const most = DI.Ref.setting('bossServerConfigRef', 'attackTimes');
    // With 5 attempts allowed and 1 used, 4 are left. A player without a record counts as having
    // used none.
    this._delayTimes = most - attackTimes;
    this.com.tm('rich_times').text = FW.G_W('剩余挑战次数:') + marked(this._delayTimes);
    this.com.tm('lb_hurt').text = `${FW.G_W('您本期最高伤害:')}${BigNum.shortNumNew(highDamage)}`;
    // Without a time, the end becomes 0 and not `undefined`, so `challenge` reports that the event
    // is over instead of refreshing again.
    const endTime = boss.time ?? 0;
    this._endTime = endTime;
    showTimeLeft(this, this.com.tm('rich_end_time'), endTime, {
      write: left =>
        left ? FW.G_W('挑战时间剩余:') + marked(TimeUtil.timeSec2HMSStr2(left)) : FW.G_W('挑战时间已结束'),
    });
  }

  private showBoss(refId: number): void {
    const bosses = DI.Ref.RefMgrbossServerRef;
    // An unknown id falls back to the first boss of the table.
    const boss = bosses.getRef('refId', refId) ?? bosses.getRefAll()[0];
    this.com.tm('lb_name').text = `${FW.G_W(boss.name)}.Lv${boss.level}`;
    this.figure = SoldierAni.createHero2(boss.ornamentRefId);
    if (this.figure) {
      this.figure.container.setScale(size, size);
      this.figure.container.sortingOrder = behind;
      this.com.tm('pos', Component).addChild(this.figure.container);
      this.figure.playBigIdle();
    }
    // Leaves out the first skill, which is the basic attack.
    const { skill = [] } = DI.Ref.RefMgrmonsterRef.getRef('refId', boss.monsterRefId) ?? {};
    const list = this.com.tm('list_skill', List);
    list.of(ViewSkilltem).init(undefined, (_index, item, skillRefId: number) => {
      // A skill without a row counts as level 1.
      const level = DI.Ref.RefMgrskillRef.getRef('id', skillRefId)?.level ?? 1;
      item.updateByRefId2({ skillRefId, level } as Parameters<typeof item.updateByRefId2>[0], this.proxy);
    });
    // Each skill is a list of ids, of which the last is shown: `[[1], [2, 3], []]` gives `[3]`, as
    // an empty list adds nothing.
    list.update(skill.slice(1).flatMap(ids => ids.at(-1) ?? []));
  }

  // ---- Attack

  private challenge(): void {
    // The order decides which tip appears: an ended event is reported even if no attempts are left
    // either. While the end is unknown, a click only asks for the data again.
    if (this._endTime === undefined) void this.refresh();
    else if (this._endTime < TimeUtil.nowSec()) DI.showTipFW('活动已结束!');
    else if (this._delayTimes <= 0) DI.showTipFW('挑战次数已用完');
    else lineUpToFight(this, { refId: FormationType.bossServer_1, lockType: false }, () => this.fight());
  }

  /** Called when the player has set up his teams and wants to fight. */
  private async fight(): Promise<void> {
    const { ModelChallenge, ModelServer } = DI.ModelMgr;
    if (!ModelChallenge.isCanFightBossServer()) {
      DI.CtrlMgr.CtrlTip.showPanelTip({
        title: FW.G_W('提示'),
        tip: FW.G_W('您当前还有队伍未配置, 不可挑战, 请前往配置!'),
        isRich: true,
        isDouble: true,
        // Leads back through `challenge`, so the end and the attempts are checked again before the
        // teams can be set up.
        rightCallback: () => this.challenge(),
      });
      return;
    }
    // The group's cached status has to allow the attack as well, whatever the end time says. A
    // group missing from the cache is refused like one that isn't running.
    const group = DI.CacheMgr.getCmdServerGroupVO(ModelServer.changeKeyToId(ServerGroupType.bossServer) ?? 0);
    if (group?.status !== GroupStatus.running) {
      DI.showTipFW('尚未开放挑战或挑战时间已过!');
      return;
    }
    const answer = await ModelChallenge.reqCSBossServerBattle();
    // The first report is the main battle, and the rest follow as `extraReport`. Without an answer
    // there is no report, so no battle opens.
    const [report, ...extraReport] = answer?.tlReport ?? [];
    if (!report || !this.isValid) return;
    const tlReward = answer?.reward?.tlCmdGoods ?? [];
    DI.CtrlMgr.CtrlBattle.enterBattle({ report, extraReport, tlReward });
  }
}
