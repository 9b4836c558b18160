/*
 * Shows both line-ups of the player's match, or why there is no match to show. Each change of the
 * stage and each saved team requests the match anew, and `show` draws the whole answer. The mode
 * of the model, own server or cross-server, decides both the page and the formation that the
 * button opens.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdJiuZhouMyGroupRspMsg } from '#app/generated/messages';
import { Component } from '#platform/ui/component';
import { showLineUp } from './line-up';
import { showStage } from './show-stage';

/** The player's match of the current round. */
export class ArenaJiuZhouMyFormation extends GameTabProxy {
  override getUIClass = () => TabArenaJiuZhouMyFormation;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_我的对阵';
}

class TabArenaJiuZhouMyFormation extends GameTab<ArenaJiuZhouMyFormation> {
  override init(): void {
    this.com.tm('btn_my_formation').setClick(() => {
      const { isCrossServer } = DI.ModelMgr.ModelArenaJiuZhou;
      const refId = isCrossServer ? FormationType.jiuZhouCS : FormationType.jiuZhou;
      DI.CtrlMgr.CtrlHero.heroFormation.load({ refId, lockType: true, lockTypeNoFight: true });
    });
  }

  override enter(): void {
    showStage(this, () => void this.refresh());
    this.listen(DI.DIEvent, DIEventType.MAIN_TEAM_SAVE, () => void this.refresh());
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const match = await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouMyGroupReqMsg();
    // Without an answer, the match already on screen stays.
    if (match && this.isValid) this.show(match);
  }

  private show(match: CmdJiuZhouMyGroupRspMsg): void {
    const { com } = this;
    const { leftCmdPlayerInfo: left, rightCmdPlayerInfo: right, win } = match;
    com.setSelectedPage('isCS', DI.ModelMgr.ModelArenaJiuZhou.isCrossServer);
    com.setSelectedPage('状态', stateOf(match));
    // 0 stands for no result and 1 for the left side; a value past the end of the array, such as
    // 2, gives the right side.
    com.setSelectedPage('胜负', ['无', '左'][win] ?? '右');
    const formation = com.tm('com_formation', Component);
    // A side without a player isn't drawn at all; `stateOf` then selects a page other than 准备好了.
    if (left) showLineUp(formation, 'up', left, enumBattleType.jiuzhou);
    if (right) showLineUp(formation, 'down', right, enumBattleType.jiuzhou);
  }
}

/**
 * The order of the checks matters: a closed tournament comes before everything else, even if both
 * players are known. With only one player, a `maxRanking` other than 0 means waiting for the
 * opponent, and 0 means not qualified.
 */
function stateOf(match: CmdJiuZhouMyGroupRspMsg): string {
  const { leftCmdPlayerInfo: left, rightCmdPlayerInfo: right, maxRanking: hasPlace } = match;
  if (!DI.ModelMgr.ModelArenaJiuZhou.getHadOpen()) return '未开启';
  if (left && right) return '准备好了';
  return hasPlace ? '对手准备中' : '未获得资格';
}
