/*
 * Draws today's enemy, the player's damage, his attempts and the top of the ranking, and leads
 * from here into battles. On entering, load asks the server and then refresh redraws everything;
 * finished battles, a new day and the timers come back to these same methods. The model's
 * stageData is the state they share, and until it exists the screen shows empty or zero values and
 * refuses attempts. Attacks and sweeps both pass through hasAttempt before anything else happens.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { ShopPage2 } from '#app/enum/shop';
import { CmdRankType } from '#app/generated/enums';
import { Figures } from '#app/unit-ani/figures';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { eQiqinqizongFightType } from './fight-type';
import { QQQZHradRank } from './qqqz-hrad-rank';
import { QQQZRankReward } from './qqqz-rank-reward';

/** Main screen of the seven captures: today's enemy, and the player's damage. */
export class QQQZMain extends GameLayerProxy {
  override getUIClass = () => LayerQQQZMain;
  override getUrl = () => 'ui://七擒七纵/组件_七擒七纵';
  override getSortOrder = () => LayerOrder.OneLevel;
  override getHasBackground = () => true;
}

const { QiQinQiZong } = CmdRankType;
/** Milliseconds between checks whether battles are open, and between updates of the ranking. */
const openCheckInterval = 5000;
const rankingInterval = 60_000;
/** Number of top players on the screen. */
const leaders = 3;

class LayerQQQZMain extends GameLayer<QQQZMain> {
  override readonly tables = ['skillRef', 'ornamentRef', 'monsterRef'] as const;
  override readonly closesForOthers = true;

  private readonly figures = new Figures();
  private readonly model = DI.ModelMgr.ModelQQQZ;

  override init(): void {
    const { com, proxy, model } = this;
    const { CtrlMgr } = DI;
    const explain = (type: NormalInfoType) => CtrlMgr.CtrlNormal.showInfoDialog(type);
    com.tm('btn_ywl').setClick(() => explain(NormalInfoType.qiqinqizongYWL));
    com.tm('btn_help').setClick(() => explain(NormalInfoType.qiqinqizong));
    com.tm('btn_preReward').setClick(() => proxy.addPanel(QQQZRankReward));
    com.tm('btn_reward_pre').setClick(() => proxy.addPanel(QQQZHradRank));
    com.tm('btn_rank_desc').setClick(() => CtrlMgr.getCtrlRank(rank => rank.showLayerRank(QiQinQiZong)));
    // Leaves this screen before the shop opens, so the player does not come back to it underneath.
    com.tm('btn_shop').setClick(() => {
      this.unload();
      void CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(ShopPage2.QiQinQiZong));
    });
    com.tm('btn_count_add').setClick(() => model.addBattleBuyCount());
    com.tm('btn_attack').setClick(this.attack, this);
    com.tm('btn_mopping').setClick(() => {
      if (this.hasAttempt()) void model.sendQiQinQiZongSweep();
    });
    // These three draw whatever the model already holds, before enter has asked the server. The
    // enemy is not among them; he first appears through refresh.
    this.showAvailability();
    this.showDamage();
    this.showCounts();
  }

  override enter(): void {
    // A purchase changes only the counts, so nothing is requested again. A battle or a new day can
    // change the enemy and the damage as well, and goes through load.
    this.listen(DI.DIEvent, DIEventType.QQQZ_BUY_COUNT, this.showCounts);
    this.listen(DI.DIEvent, DIEventType.QQQZ_BATTLE_FINSH, this.load);
    this.whenDayBegins(this.load);
    // Battles open and close by the clock, without an event here, so an open screen has to look
    // for itself.
    this.toolSet.addTimer(openCheckInterval, this.showAvailability, this);
    this.toolSet.addTimer(rankingInterval, this.refresh, this);
    void this.load();
  }

  override release(): void {
    this.figures.clear();
  }

  private async load(): Promise<void> {
    // The screen can be closed while the answer is on its way, so validity is checked after the
    // wait, before any component is touched.
    if (!(await this.model.sendQiQinQiZongInfoReqMsg()) || !this.isValid) return;
    this.showAvailability();
    // Relies on a successful request having filled stageData: without it, refresh would call load
    // again.
    await this.refresh();
  }

  /** Locks the attack button while battles are closed. Shows them as closed only once the data has loaded. */
  private showAvailability(): void {
    const isOpen = this.model.checkOpenFight();
    this.com.tm('btn_attack').touchable = isOpen;
    this.com.setSelectedPage('active', isOpen || !this.model.stageData);
  }

  private async refresh(): Promise<void> {
    if (!this.model.stageData) return this.load();
    this.showEnemy();
    this.showDamage();
    this.showCounts();
    // The model's own data is drawn before this request, so a slow or failed ranking never holds
    // back enemy, damage and counts.
    const answer = await DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(QiQinQiZong);
    if (!answer || !this.isValid) return;
    const first = answer.rankInfos.slice(0, leaders);
    // The number of players found picks the page, from 0 to 3. With two ranked players it is page
    // 2, and only the labels ending in _1 and _2 are written.
    this.com.setSelectedIndex('rankShow', first.length);
    for (const [index, { info, playerScore }] of first.entries()) {
      this.com.tm2(`lb_player_name_${index + 1}`).text = info?.name ?? '';
      this.com.tm2(`lb_player_score_${index + 1}`).text = String(playerScore);
    }
  }

  private showEnemy(): void {
    const { com, model } = this;
    const stage = model.getRefStageInfo();
    // Without an enemy for today there is nothing to draw, so the button is locked and the rest of
    // the screen stays as it was.
    if (!stage) {
      com.tm('btn_attack').touchable = false;
      com.setSelectedIndex('active', 0);
      return;
    }
    const isBoss = stage.fightType === eQiqinqizongFightType.BOSS;
    com.setSelectedIndex('bossType', isBoss ? 0 : 1);
    this.figures.show(com.tm('boss_pos', Component), stage.modelId ?? 0, 1);
    const skills = DI.Ref.setting('qiQinQiZongConfigRef', isBoss ? 'bossSkill' : 'eliteSkill');
    const list = com.tm('list', List);
    // The renderer has to be in place before the update below fills the list. A skill without a
    // row in the table is shown at level 1.
    list.initVirtualList(undefined, (_index, row: Component, skillRefId: number) => {
      const level = DI.Ref.RefMgrskillRef.getRef('id', skillRefId)?.level ?? 1;
      row.tm('com_skill', ViewSkilltem).updateByRefId2({ skillRefId, level }, this.proxy);
    });
    // All elite enemies share a list of skills, so show only those that this one has.
    const enemy = DI.Ref.RefMgrmonsterRef.getRef('refId', stage.enemy?.[0].monsterRefId);
    // The monster's skills are nested lists, hence the flattening. With the setting [1, 2, 3] and
    // own skills [[3], [1]], the list shows [1, 3], in the order of the setting. If the monster
    // has no row, the whole setting is shown.
    const own = enemy?.skill.flat();
    list.update(own ? skills.filter(id => own.includes(id)) : skills);
  }

  private showDamage(): void {
    const { com, model } = this;
    // Two different figures: maxDamage fills today's label, while historyDamage is the sum that
    // fills the bar and also grows with sweeps.
    const { maxDamage = 0, historyDamage = 0 } = model.stageData ?? {};
    const bound = model.getCurGradeDamageMax();
    com.setSelectedPage('hasDamage', maxDamage > 0);
    com.tm('lb_today_max_harm').text = String(maxDamage);
    const bar = com.tm('sli_harm', ProgressBar);
    bar.max = bound;
    bar.value = historyDamage;
    com.tm('lb_harm_progress').text = model.stageData ? `${historyDamage}/${bound}` : '';
  }

  private showCounts(): void {
    // Before the data arrives both labels are blank, because a 0 would tell the player that his
    // attempts are used up.
    const { buyTimes = '', challengeTimes = '' } = this.model.stageData ?? {};
    this.com.tm('lb_surplus_buy_count').text = String(buyTimes);
    this.com.tm('lb_count').text = String(challengeTimes);
  }

  // ---- Attempts

  /** Returns whether an attempt is left. If not, offers to buy one. */
  private hasAttempt(): boolean {
    const { stageData } = this.model;
    if (!stageData) return false;
    if (stageData.challengeTimes > 0) return true;
    // buyTimes counts the purchases still possible. The result is false even if the player agrees
    // to buy, so he has to press the button again to use the new attempt.
    if (stageData.buyTimes > 0) void this.model.addBattleBuyCount();
    else DI.showTipFW('今日次数已用完！');
    return false;
  }

  private attack(): void {
    const stage = this.hasAttempt() && this.model.getRefStageInfo();
    if (!stage) return;
    const { qiqinqizong, qiqinqizong_1 } = FormationType;
    // A boss is fought by two teams: the editor starts with the first, and the open type lets the
    // player switch to the second. An elite enemy meets one team with a locked type.
    const editor =
      stage.fightType === eQiqinqizongFightType.BOSS
        ? { refId: qiqinqizong_1, lockType: false, banner: 1 }
        : { refId: qiqinqizong, lockType: true, banner: 1 };
    // The callback runs when the player confirms his team, which may be long after the tap.
    // Enemies are compared by identity, so getRefStageInfo must keep returning the same object for
    // the same stage.
    lineUpToFight(this, editor, () => {
      // The next enemy, who comes at midnight, may need other teams.
      if (this.model.getRefStageInfo() === stage) void this.model.startBattle();
      else DI.showTipFW('讨伐目标已更换');
    });
  }
}
