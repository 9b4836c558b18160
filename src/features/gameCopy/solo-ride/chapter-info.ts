/*
 * Shows the enemies, total power and rewards of one stage of the ride, and lets the player fight
 * it if it is the next one. A tap on the fight key returns to a battle that is already running,
 * skips the battle if that is wanted and possible, or opens the line-up. Skipping and the line-up
 * both end in the same fight request. Its result decides whether the screen closes, stays, or
 * leads back to the line-up.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { ExpeditionDifficultyEnum } from '#app/enum/copies';
import { heroFormationType } from '#app/enum/formation';
import type { CmdMonsterVO, CmdPlayerBasicInfoVO } from '#app/generated/messages';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Toggle } from '#platform/ui/toggle';
import { canSkipBattles, isSkipping, saveSkipSetting } from './quick-fight';
import { stageOf } from './road';

/**
 * The row of the stage is found by `refId` and `index`. The player and the monsters are only
 * displayed.
 */
export interface RideStage {
  /** Number of the stage, starting at 1. */
  index: number;
  player: CmdPlayerBasicInfoVO;
  monsters: CmdMonsterVO[];
  refId: ExpeditionDifficultyEnum;
}

/** Details of a stage of the solo ride, with its enemies. */
export class GameCopyExpeditionChapterInfo extends GameLayerProxy<RideStage> {
  override getUIClass = () => LayerGameCopyExpeditionChapterInfo;
  override getUrl = () => 'ui://战役/组件_战役_千里单骑_关卡';
}

/** Seconds that the animation of the HP bars takes. */
const runTime = 0.3;

class LayerGameCopyExpeditionChapterInfo extends GameLayer<GameCopyExpeditionChapterInfo> {
  override readonly closesForOthers = true;
  override readonly tables = ['expeditionRef'] as const;

  override init({ index, player, monsters, refId }: RideStage): void {
    const { com } = this;
    const { info } = player;
    // Sorts a copy, because the list below shows the monsters in their given order. With powers of
    // 300, 500 and 200, the second is the strongest and the total is 1000. Without monsters, this
    // is `undefined` and the total is 0.
    const strongest = monsters.toSorted((one, other) => powerOf(other) - powerOf(one)).at(0);
    const power = monsters.reduce((sum, hero) => sum + powerOf(hero), 0);
    com.tm('lb_level').text = StringUtil.format(FW.G_W('第{0}关'), index);
    com.tm('lb_name').text = info?.name ?? '';
    com.tm('lb_power').text = FW.G_W('战') + BigNum.shortNum(power);
    const face = strongest && DI.Ref.RefMgrmonsterRef.getRef('refId', strongest.monsterRefId)?.icon;
    // An avatar id of 0 counts as missing, too, and gives way to the icon of the strongest
    // monster.
    void com
      .tm('com_head', ViewNewPlayerHeadItem)
      .updateHead2(info?.avatarRefId || face, info?.avatarFrameRefId, info?.level);

    com.tm('list_enemys', List).init(undefined, showKeeper);
    com.tm('list_enemys', List).update(monsters);
    showGoods(com.tm('list_rewards', List), stageOf(refId, index)?.reward);

    const toggle = com.tm('tg', Toggle);
    toggle.selected = isSkipping();
    // Attached after the saved choice has been filled in, so that this can't trigger another save.
    toggle.setOn('changed', () => void saveSkipSetting(toggle.selected));

    // Progress is the number of the last stage passed: at 3, only stage 4 can be fought. While no
    // progress is loaded it counts as 0, which leaves stage 1.
    const isNext = index === (DI.ModelMgr.ModelGameCopyExpedition.getInfo()?.getIndex() ?? 0) + 1;
    const key = com.tm('btn_fight');
    key.text = FW.G_W(isNext ? '战斗' : '已通关');
    key.enabled = isNext;
    key.setClick(this.onClickFight, this);
  }

  private onClickFight(): void {
    const { CtrlBattle } = DI.CtrlMgr;
    const { refId, index } = this.proxy.initParams;
    // Comes before the other ways, so that a running battle is shown again instead of being
    // requested twice.
    if (CtrlBattle.battleMgr.checkIsCombat(stageOf(refId, index)?.stageRefId, true)) return;
    if (this.isSkipWanted && canSkipBattles()) void this.askOnce(() => this.fight(true));
    else this.lineUp();
  }

  /**
   * Reads the toggle rather than the saved setting, because the two can differ as long as no team
   * is saved.
   */
  private get isSkipWanted(): boolean {
    return this.com.tm('tg', Toggle).selected;
  }

  private lineUp(): void {
    lineUpToFight(this, { refId: heroFormationType.expedition, lockType: true }, isQuick => {
      // The choice is saved with the team. Without a team it couldn't be saved before.
      if (this.isSkipWanted && !isSkipping()) void saveSkipSetting(true);
      // Either the line-up or the toggle is enough to skip the battle.
      void this.askOnce(() => this.fight(isQuick || this.isSkipWanted));
    });
  }

  /** If a skipped battle can't start with the saved team, the player can change the team. */
  private async fight(isQuick: boolean): Promise<void> {
    const { refId, index } = this.proxy.initParams;
    const stage = stageOf(refId, index);
    if (!stage) return;
    const { ModelGameCopyExpedition } = DI.ModelMgr;
    const hasFought = await ModelGameCopyExpedition.challengeReqMsg(
      stage.fightType,
      stage.stageRefId,
      isQuick,
    );
    // The screen may have been closed during the request. Then it must neither unload again nor
    // open the line-up.
    if (!this.isValid) return;
    // A normal battle that didn't start leaves the screen open, so the player can try again.
    if (hasFought) this.unload();
    else if (isQuick) this.lineUp();
  }
}

/**
 * Missing data counts as 0, which keeps both the sorting and the sum numeric.
 */
const powerOf = ({ configInfo }: CmdMonsterVO): number => configInfo?.monsterPower ?? 0;

function showKeeper(_index: number, cell: Component, hero: CmdMonsterVO): void {
  cell.tm('com_hero', ViewHeroItem).updateByVo(hero);
  cell.setSelectedPage('阵亡', hero.nowHpRatio <= 0);
  const bar = cell.tm('bar_hp', ProgressBar);
  // Starts from full, so that the bar visibly drains: at a ratio of 40 it runs from 100 down to
  // 40.
  bar.value = 100;
  bar.tweenValue(hero.nowHpRatio, runTime);
}
