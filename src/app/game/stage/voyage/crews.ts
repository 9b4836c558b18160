import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

type VoyageRow = RefRow<'voyageTaskRef'>;

/** A hero who may be sent on a voyage. */
export interface VoyageHero {
  readonly ref: RefRow<'monsterRef'>;
  readonly cmdMonsterVO: CmdMonsterVO;
  /** Whether he is already on a voyage. */
  readonly inTask: boolean;
}

type Order = (left: VoyageHero, right: VoyageHero) => number;

/** Selects heroes for voyages. */
export class Crews extends ModelBehavior {
  /** Returns the camps that must be represented. An invalid entry becomes `NaN`, which no hero fulfils. */
  getVoyageTaskTlConditionCamp({ monsterCamp }: VoyageRow): number[] {
    const camps = monsterCamp.split(',').map(camp => Number.parseInt(camp, 10));
    return [...new Set(camps)].sort((a, b) => a - b);
  }

  /** Comparator: by camp, then the best heroes first. */
  readonly sortMonsterData: Order = (left, right) => {
    const [a, b] = [left.cmdMonsterVO, right.cmdMonsterVO];
    const power = a.configInfo && b.configInfo ? b.configInfo.monsterPower - a.configInfo.monsterPower : 0;
    return left.ref.camp - right.ref.camp || b.star - a.star || power || right.ref.refId - left.ref.refId;
  };

  /** Returns the player's heroes of a camp, separated into available ones and those on voyages. */
  getTlMonsterDataAllSplitInVoyageTask(
    camp = Camp.all,
    order: Order = this.sortMonsterData,
  ): { tlMonsterData: VoyageHero[]; tlMonsterDataInTask: VoyageHero[] } {
    const away = new Set(DI.ModelMgr.ModelStage.getTlVoyageMonsters());
    const sailors = DI.ModelMgr.ModelHero.getAllCmdHero()
      .flatMap(cmdMonsterVO => {
        const ref = DI.Ref.RefMgrmonsterRef.getRef('refId', cmdMonsterVO.monsterRefId);
        return ref ? { ref, cmdMonsterVO, inTask: away.has(cmdMonsterVO.monsterUniqueId) } : [];
      })
      .filter(({ ref }) => camp === Camp.all || ref.camp === camp)
      .sort(order);
    return {
      tlMonsterData: sailors.filter(({ inTask }) => !inTask),
      tlMonsterDataInTask: sailors.filter(({ inTask }) => inTask),
    };
  }

  /**
   * Returns the cheapest heroes for a voyage: one for each required camp, with as few stars as possible. One of them
   * has the required number of stars. Returns `undefined` if there aren't enough heroes.
   */
  getVoyageTaskQuickTlMonsterData(voyage: VoyageRow, order?: Order): VoyageHero[] | undefined {
    const { monsterStar, monsterGrid } = voyage;
    const { tlMonsterData: free } = this.getTlMonsterDataAllSplitInVoyageTask(Camp.all, order);
    const needed = this.getVoyageTaskTlConditionCamp(voyage);
    const cheapest = (camp: number, fromStar = 0) =>
      withFewestStars(
        free.filter(({ ref, cmdMonsterVO }) => ref.camp === camp && cmdMonsterVO.star >= fromStar),
      );

    const camps = new Set([...needed, ...free.map(({ ref }) => ref.camp)]);
    const leader = [...camps].flatMap(camp => cheapest(camp, monsterStar))[0];
    if (!leader) return undefined;
    const others = needed.filter(camp => camp !== leader.ref.camp).map(camp => cheapest(camp));
    const isStaffed = others.every(found => found.length) && others.length < monsterGrid;
    return isStaffed ? [leader, ...others.flat()] : undefined;
  }

  /** Returns which requirements of a voyage some heroes fulfil. Camp 0 is fulfilled by any of the others. */
  crewOf(voyage: VoyageRow, heroes: readonly CmdMonsterVO[]): { star: boolean; tmCamp: ReadonlySet<number> } {
    const aboard = heroes.map(({ monsterRefId }) => DI.ModelMgr.ModelHero.getCampById(monsterRefId));
    const met = this.getVoyageTaskTlConditionCamp(voyage).filter(camp => aboard.includes(camp));
    return {
      star: heroes.some(({ star }) => star >= voyage.monsterStar),
      tmCamp: new Set(met.length ? [Camp.all, ...met] : []),
    };
  }
}

/** Returns the first hero with the fewest stars, in a list; an empty list if there are none. */
function withFewestStars(sailors: readonly VoyageHero[]): VoyageHero[] {
  const fewest = Math.min(...sailors.map(({ cmdMonsterVO }) => cmdMonsterVO.star));
  return sailors.filter(({ cmdMonsterVO }) => cmdMonsterVO.star === fewest).slice(0, 1);
}
