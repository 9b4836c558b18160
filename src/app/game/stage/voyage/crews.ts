import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

type VoyageRow = RefRow<'voyageTaskRef'>;

/** A hero of the player who may sail. */
export interface Sailor {
  readonly ref: RefRow<'monsterRef'>;
  readonly cmdMonsterVO: CmdMonsterVO;
  /** He is away already. */
  readonly inTask: boolean;
}

type Order = (left: Sailor, right: Sailor) => number;

/** Who can be sent on a voyage. */
export class Crews extends ModelBehavior {
  /** The camps of which somebody must be aboard. What is no number can't be met. */
  getVoyageTaskTlConditionCamp({ monsterCamp }: VoyageRow): number[] {
    const camps = monsterCamp.split(',').map(camp => Number.parseInt(camp, 10));
    return [...new Set(camps)].sort((a, b) => a - b);
  }

  /** Camp by camp, the best heroes first. */
  readonly sortMonsterData: Order = (left, right) => {
    const [a, b] = [left.cmdMonsterVO, right.cmdMonsterVO];
    const power = a.configInfo && b.configInfo ? b.configInfo.monsterPower - a.configInfo.monsterPower : 0;
    return left.ref.camp - right.ref.camp || b.star - a.star || power || right.ref.refId - left.ref.refId;
  };

  /** The player's heroes of a camp: those who are here, and those who are away. */
  getTlMonsterDataAllSplitInVoyageTask(
    camp = Camp.all,
    order: Order = this.sortMonsterData,
  ): { tlMonsterData: Sailor[]; tlMonsterDataInTask: Sailor[] } {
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
   * The crew that spends the least: heroes with as few stars as will do, one of each camp that must be aboard, and
   * among them, if he can be, the one with the star that it takes. Nothing when nobody can make up a crew.
   */
  getVoyageTaskQuickTlMonsterData(voyage: VoyageRow, order?: Order): Sailor[] | undefined {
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

  /** What some heroes have of that which a voyage asks for. Camp 0 is met with any of the others. */
  crewOf(voyage: VoyageRow, heroes: readonly CmdMonsterVO[]): { star: boolean; tmCamp: ReadonlySet<number> } {
    const aboard = heroes.map(({ monsterRefId }) => DI.ModelMgr.ModelHero.getCampById(monsterRefId));
    const met = this.getVoyageTaskTlConditionCamp(voyage).filter(camp => aboard.includes(camp));
    return {
      star: heroes.some(({ star }) => star >= voyage.monsterStar),
      tmCamp: new Set(met.length ? [Camp.all, ...met] : []),
    };
  }
}

/** The first of those with the fewest stars, or nobody. */
function withFewestStars(sailors: readonly Sailor[]): Sailor[] {
  const fewest = Math.min(...sailors.map(({ cmdMonsterVO }) => cmdMonsterVO.star));
  return sailors.filter(({ cmdMonsterVO }) => cmdMonsterVO.star === fewest).slice(0, 1);
}
