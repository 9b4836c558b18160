/*
 * Sets up one fight: the stage's enemy on the right, the player's chosen hero on the left, and a
 * key that sends the challenge. init draws the enemy once from the stage id and gives the hero
 * list to HeroChoice, which calls showChosen to fill the left side. skipFight is shared state: the
 * toggle writes it, HeroChoice reads it through a callback, and fight sends it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { countTo } from '#app/widgets/count-to';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Toggle } from '#platform/ui/toggle';
import { HeroChoice } from './hero-choice';

/** Preview of a fight against one enemy. Opened with the stage's id. */
export class XuZhouChooseLevel extends GameLayerProxy<number> {
  override getUIClass = () => LayerXuZhouChooseLevel;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_攻破据点';
}

const seconds = 0.3;

class LayerXuZhouChooseLevel extends GameLayer<XuZhouChooseLevel> {
  override readonly closesForOthers = true;

  private heroes!: HeroChoice;
  private skipFight = false;

  override init(stageRefId: number): void {
    const { com } = this;
    this.heroes = new HeroChoice({
      list: com.tm('list_hero', List),
      isOnMap: false,
      // Passed as a function, because the toggle can change the value after HeroChoice is built.
      skipsFights: () => this.skipFight,
      onShow: () => this.showChosen(),
    });
    this.initToggle(stageRefId);
    this.showHolder(stageRefId);
    com.tm('btn_fight').setClick(() => this.fight(stageRefId));
    // Comes last, when skipFight is set and this.heroes is assigned, since showChosen reads that
    // field.
    this.heroes.refreshSelfMon();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.MAIN_TEAM_SAVE, () => this.heroes.refreshSelfMon());
  }

  private initToggle(stageRefId: number): void {
    const { ModelXuZhoubattle } = DI.ModelMgr;
    const toggle = this.com.tm('tg', Toggle);
    toggle.visible = stageRefId >= ModelXuZhoubattle.skipFightRefId;
    // A hidden toggle counts as off: below skipFightRefId the stored state is ignored.
    this.skipFight = toggle.visible && ModelXuZhoubattle.getToggleState();
    toggle.selected = this.skipFight;
    toggle.setOn('changed', () => {
      this.skipFight = toggle.selected;
      void this.heroes.btnSaveClickHandler(false);
    });
  }

  private showHolder(stageRefId: number): void {
    const { com } = this;
    const { monsterId = 0, star, level } = DI.Ref.getStageRefByRefId(stageRefId) ?? {};
    const card = com.tm('com_hero_right', ViewHeroItem);
    card.updateByRefId(monsterId, star, level);
    card.showTips = true;
    com.tm('lb_name_right').text = FW.G_W(DI.Ref.RefMgrmonsterRef.getRef('refId', monsterId)?.name ?? '');
    // Only the first enemy's health is shown: 250 of 1000 gives 25. Without a known enemy the bar
    // is full.
    const [holder] = DI.ModelMgr.ModelXuZhoubattle.getStage(stageRefId)?.enemyMonsters ?? [];
    com.tm('pb_right', ProgressBar).value = holder ? (100 * holder.curHp) / holder.initHp : 100;
  }

  private showChosen(): void {
    const { com } = this;
    const { chosen } = this.heroes;
    // Without a chosen hero the left side stays as it is.
    if (!chosen?.vo) return;
    const { vo, curHp, initHp } = chosen;
    const card = com.tm('com_hero_left', ViewHeroItem);
    card.updateByVo(vo);
    card.showTips = true;
    com.tm('lb_name_left').text = FW.G_W(
      DI.Ref.RefMgrmonsterRef.getRef('refId', vo.monsterRefId)?.name ?? '',
    );
    com.tm('pb_left', ProgressBar).value = (100 * curHp) / initHp;
    countTo(com.tm('lb_power'), vo.configInfo?.monsterPower ?? 0, seconds);
  }

  /** A fight that the player has left is shown again. */
  private fight(stageRefId: number): void {
    const { fightType = 0 } = DI.Ref.getStageRefByRefId(stageRefId) ?? {};
    const { ModelGameCopyExpedition } = DI.ModelMgr;
    if (!DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageRefId, true)) {
      void ModelGameCopyExpedition.challengeReqMsg(fightType, stageRefId, this.skipFight, true);
    }
    // Closes in both cases, without waiting for the answer to the challenge.
    this.unload();
  }
}
