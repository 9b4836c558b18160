import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdJiuZhouMyGroupRspMsg, CmdJiuZhouPlayer } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';
import { showLineUp } from './line-up';
import { showStage } from './show-stage';

/** The player's match of this round. */
export class ArenaJiuZhouMyFormation extends GameTabProxy {
  override getUIClass = () => TabArenaJiuZhouMyFormation;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_我的对阵';
}

class TabArenaJiuZhouMyFormation extends GameTab<ArenaJiuZhouMyFormation> {
  override init(): void {
    this.com.tm('btn_my_formation').setClick(() => {
      const typeName = DI.ModelMgr.ModelArenaJiuZhou.isCrossServer ? '九州逐鹿跨服' : '九州逐鹿';
      DI.CtrlMgr.CtrlHero.heroFormation.load({ typeName, lockType: true, lockTypeNoFight: true });
    });
  }

  override enter(): void {
    showStage(this, () => void this.refresh());
    this.listen(DI.DIEvent, DIEventType.MAIN_TEAM_SAVE, () => void this.refresh());
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const match = await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouMyGroupReqMsg();
    if (match && this.isValid) this.show(match);
  }

  private show(match: CmdJiuZhouMyGroupRspMsg): void {
    const { com } = this;
    const { leftCmdPlayerInfo: left, rightCmdPlayerInfo: right, win } = match;
    com.setSelectedPage('isCS', DI.ModelMgr.ModelArenaJiuZhou.isCrossServer);
    com.setSelectedPage('状态', stateOf(match));
    com.setSelectedPage('胜负', ['无', '左'][win] ?? '右');
    const formation = com.tm('com_formation', Component);
    for (const [side, fighter] of [
      ['up', left],
      ['down', right],
    ] as const) {
      if (!fighter) continue;
      showLineUp(formation, side, fighter, enumBattleType.jiuzhou);
      formation.tm(`img_hero_${side}`).icon = portraitOf(fighter);
    }
  }
}

function stateOf(match: CmdJiuZhouMyGroupRspMsg): string {
  const { leftCmdPlayerInfo: left, rightCmdPlayerInfo: right, maxRanking: hasPlace } = match;
  if (!DI.ModelMgr.ModelArenaJiuZhou.getHadOpen()) return '未开启';
  if (left && right) return '准备好了';
  return hasPlace ? '对手准备中' : '未获得资格';
}

/** The best of his heroes stands for a player. */
function portraitOf({ tlCmdJiuZhouMonster: heroes }: CmdJiuZhouPlayer): string {
  const [best] = heroes.toSorted((a, b) => b.star - a.star || b.level - a.level);
  const { bustUrl = '' } = DI.Ref.RefMgrmonsterRef.getRef('refId', best?.monsterRefId ?? 0) ?? {};
  return ResourceMgr.handlePath(bustUrl);
}
