/*
 * Runs the main screen of the grassland. `init` connects the buttons to the windows of the
 * controller, the shop and the help. `enter` subscribes to events, then paints the red dot and
 * starts a request for the current progress. The stage number and the dot are refreshed
 * separately, by `refresh` and `showBadge`, both of which read their values from the models.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { TaskType } from '#app/enum/campaign';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { LayerOrder } from '#framework/ui/layer-order';

/** Main screen of the grassland. The home view shows the marching team behind it. */
export class GrasslandMain extends GameLayerProxy {
  override getUIClass = () => LayerGrasslandMain;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_主界面';
  override getSortOrder = () => LayerOrder.Main;
  override getIsRedsident = () => true;
}

const { RDGrasslandTask1, RDGrasslandTask2 } = RedDotType;

class LayerGrasslandMain extends GameLayer<GrasslandMain> {
  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    const grassland = CtrlMgr.CtrlGrassland!;
    com.tm('按钮_秘境探索').setClick(() => grassland.openLayerGrasslandMiJing());
    com.tm('按钮_排行').setClick(() => grassland.openLayerGrasslandRankMain());
    com.tm('按钮_奖励').setClick(() => grassland.openLayerGrasslandReward());
    com.tm('按钮_乱入劫掠').setClick(() => grassland.openLayerGrasslandRob());
    com
      .tm('按钮_商店')
      .setClick(() =>
        CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyExpeditionShop.load('battleHorseChallenge')),
      );
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.caoyuantiaozhan));
    com.tm('按钮_挑战').setClick(this.challenge, this);
    // The number is known only after the answer in `refresh`, so the title stays blank until then.
    com.tm('按钮_挑战.title').text = '';
    CtrlMgr.CtrlMainUI.setTopUIVisible(true);
  }

  override enter(): void {
    const { DIEvent } = DI;
    // This event and the next one close the screen, as they take the player elsewhere.
    this.listen(DIEvent, DIEventType.GOTO_AUTOBATTLE, this.unload);
    this.listen(DIEvent, DIEventType.MAP_CHANGE_TO_MOJIN, this.unload);
    this.listen(DIEvent, DIEventType.GRASSLAND_INFO_RETURN, this.refresh);
    // Taking a task reward can change whether one is still waiting, so the dot is worked out
    // again.
    this.listen(DIEvent, DIEventType.MOJIN_TASKTAKE_REWARDRSP, this.showBadge);
    watchBadges(this, [RDGrasslandTask1, RDGrasslandTask2], this.showBadge);
    // The listeners above react only to later changes, so the present state has to be painted once
    // here.
    this.showBadge();
    void this.refresh();
    // Returns to a running battle, if there is one.
    DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatByType(enumBattleType.Grassland, true);
  }

  private async refresh(): Promise<void> {
    await DI.ModelMgr.ModelStage.requestGrasslandInfo();
    // The screen can be closed while the request is under way, and its parts must not be touched
    // after that.
    if (!this.isValid) return;
    this.com.tm('按钮_挑战.title').text = String(DI.ModelMgr.ModelStage.getGrasslandLastStage());
  }

  private showBadge(): void {
    const { ModelRedDot, ModelStage } = DI.ModelMgr;
    // One dot covers two sources, the badges of both task groups and the rewards of the pass. It
    // goes out only when neither has anything waiting.
    const isWaiting =
      ModelRedDot.getIsActive([RDGrasslandTask1, RDGrasslandTask2]) ||
      ModelStage.hasPassReward(TaskType.Grassland_2);
    this.com.tm('按钮_奖励').setSelectedPage('红点', isWaiting);
  }

  private challenge(): void {
    const { ModelStage } = DI.ModelMgr;
    // The battle starts from the callback, not from the click itself. The next stage is looked up
    // inside it, so the id is the one valid at the start of the battle, even if progress changed
    // during the line-up.
    lineUpToFight(this, { refId: FormationType.grassland, lockType: true }, () => {
      void ModelStage.startChallengeGrassLand(ModelStage.getGrasslandNextStageRefId(), true);
    });
  }
}
