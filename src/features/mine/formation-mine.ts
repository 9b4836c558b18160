import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { FormationMode } from '#app/game/hero/formation/formation-mode';

/** The team that defends the player's mine. It can include heroes that friends lend. */
export default class MineMode extends FormationMode {
  static override readonly teams = [FormationType.mine_Def];

  override get maxLent(): number {
    return DI.Ref.RefMgrfightRef.getRef('type', enumBattleType.mine_Def)?.selectMonsterNumber ?? 0;
  }

  override async load(): Promise<void> {
    const { ModelMine } = DI.ModelMgr;
    await ModelMine.CmdMinePlayerMonsterReqMsg();
    this.lentHeroes = ModelMine.mutualAidVO.getFriendSupport();
  }
}
