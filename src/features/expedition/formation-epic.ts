import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { FormationMode } from '#app/game/hero/formation/formation-mode';
import type { HeroKey } from '#app/game/hero/formation/line-up';
import type { CmdMonsterVO } from '#app/generated/messages';

/** Formation of the expedition. HP carry over between battles. Friends lend heroes, and others join on the way. */
export default class EpicMode extends FormationMode {
  static override readonly teams = [FormationType.Epic];

  override get maxLent(): number {
    return DI.Ref.findSetting('epicConfigRef', 'friendNumber') ?? 0;
  }

  override async load(): Promise<void> {
    await DI.Ref.preload('epicConfigRef');
    const { ModelExpediton } = DI.ModelMgr;
    await ModelExpediton.CmdEpicPlayerMonsterReqMsg(false);
    this.lentHeroes = ModelExpediton.mutualAidVO.getFriendSupport();
  }

  override getHpRatio({ monsterUniqueId, playerId }: CmdMonsterVO): number {
    const state = DI.ModelMgr.ModelExpediton.getMapById(monsterUniqueId, playerId);
    return state?.dead ? 0 : (state?.nowHpRatio ?? 1);
  }

  /** A hero who has joined on the way is saved in the team as the player's own. */
  override findHero(place: HeroKey): CmdMonsterVO | undefined {
    const isPlaced = ({ monsterUniqueId }: CmdMonsterVO) => monsterUniqueId === place.monsterUniqueId;
    return super.findHero(place) ?? this.lentHeroes.find(isPlaced);
  }
}
