import { DI } from '#app/controller/di';
import type { MainCityUiType } from '#app/enum/main-city-ui-type';
import { TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { cityScreen, openedScreens } from '#app/utils/opened-screens';
import { ScriptObject } from '#framework/script-object';
import { UIMgr } from '#framework/ui/ui-mgr';

const relations = {
  '==': (a: number, b: number) => a === b,
  '>': (a: number, b: number) => a > b,
  '>=': (a: number, b: number) => a >= b,
  '<': (a: number, b: number) => a < b,
  '<=': (a: number, b: number) => a <= b,
};

/** Booleans of tables: 1 for true. */
type Flag = 0 | 1;
type Relation = keyof typeof relations;

interface Heroes {
  tlHeroRefId?: readonly number[];
  /** Whether one of the heroes is enough. Default: all are needed. */
  isOr?: Flag;
  isNot?: Flag;
}

/**
 * Conditions for the guide's tables: they decide whether a section can start and whether a step is done. A row contains
 * the name of a method and its parameters:
 *
 * ```ts
 * trigger: [{ test: 'checkLevel', level: 14 }, { test: 'checkInMainCity', type: MainCityUiType.City, unLoadAll: 1 }],
 * ```
 */
export class Condition extends ScriptObject {
  static readonly instance = new Condition();

  /** Unknown conditions that were reported already. */
  private readonly unknown = new Set<string>();

  /** Whether all conditions are true. Unknown ones count as false and are reported once. */
  checkAll(tests: readonly GuideTest[] = []): boolean {
    return tests.every(params => {
      const test = this[params.test] as ((params: GuideTest) => boolean) | undefined;
      if (test) return test.call(this, params);
      if (!this.unknown.has(params.test)) this.error('引导条件还没处理:', params.test);
      this.unknown.add(params.test);
      return false;
    });
  }

  // ---- Constant results

  noContrller(): boolean {
    return true;
  }

  checkHero(): boolean {
    return true;
  }

  checkItem(): boolean {
    return false;
  }

  checkEquip(): boolean {
    return false;
  }

  // ---- Screens

  /** Whether nothing is loading and the player has opened no screen, apart from `except`. */
  noPanel({ except }: { except?: string }): boolean {
    const { CtrlLoading } = DI.CtrlMgr;
    const top = UIMgr.instance.getRunningByNotRedsident();
    const isLoading = CtrlLoading.isLoading() || CtrlLoading.hasLoadingView();
    return !isLoading && (!top || top.className === except);
  }

  checkInMainCity({ type, unLoadAll }: { type: MainCityUiType; unLoadAll?: Flag }): boolean {
    return (!unLoadAll || !openedScreens().length) && DI.CtrlMgr.CtrlMainCity.mianCityUiType === type;
  }

  /** Whether a screen is open and no other lies above it. `hadPanel` allows others. */
  checkUIProxy({ cname, except, hadPanel }: { cname: string; except?: string; hadPanel?: Flag }): boolean {
    const { instance } = UIMgr;
    const screen = instance.getProxyByName(cname);
    if (!screen) return false;
    if (cname === cityScreen) {
      const isAway = !instance.getProxyByName('MainUIBottom') || instance.getProxyByName('BattlePVE');
      if (isAway || DI.ModelMgr.ModelStage.fightNext) return false;
    }
    const top = openedScreens().at(-1);
    return !!hadPanel || !top || top === screen || [except, 'SceneBattleNew'].includes(top.className);
  }

  // ---- Progress

  checkLevel({ level, oper = '>=' }: { level: number; oper?: Relation }): boolean {
    const player = DI.CacheMgr.getCmdPlayer();
    return !!player && relates(player.level, oper, level);
  }

  /** Whether the player has won at least this number of campaign stages. */
  checkStage({ won }: { won: number }): boolean {
    return DI.ModelMgr.ModelStage.getStageById() >= won;
  }

  checkHasHero(heroes: Heroes): boolean {
    return includes(
      heroes,
      DI.CacheMgr.getTlCmdHero().map(({ monsterRefId }) => monsterRefId),
    );
  }

  checkHeroInFormation({ teamRefId, ...heroes }: Heroes & { teamRefId: number }): boolean {
    const { ModelHero } = DI.ModelMgr;
    const team = ModelHero.getBattleInfosByType(teamRefId);
    return includes(
      heroes,
      team.map(({ monsterUniqueId }) => ModelHero.getCmdHeroByUid(monsterUniqueId)?.monsterRefId),
    );
  }

  checkHeroLevel({ heroRefId, level, oper }: { heroRefId: number; level: number; oper?: Relation }): boolean {
    const hero = DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === heroRefId);
    return !!hero && relates(hero.level, oper, level);
  }

  // ---- Badges and rewards

  checkBadge({ badge, isNot }: { badge: keyof typeof RedDotType; isNot?: Flag }): boolean {
    return DI.ModelMgr.ModelRedDot.getIsActive([RedDotType[badge]]) !== !!isNot;
  }

  /** Whether the reward of a task in the task centre can be claimed. */
  checkTaskCanGet({ refId, isNot }: { refId: number; isNot?: Flag }): boolean {
    const { ModelTaskShow } = DI.ModelMgr;
    const row = ModelTaskShow.getTaskRef(refId);
    const tasks = row && ModelTaskShow.getTasksByType(row.type);
    if (!tasks) return false;
    const task = tasks.find(({ taskRefId }) => taskRefId === refId);
    return (task?.status === TaskState.Achieved) !== !!isNot;
  }

  /** Whether the reward of a divine beast's task can be claimed. */
  checkPetTaskCanGet({ refId, isNot }: { refId: number; isNot?: Flag }): boolean {
    const { RefMgrmagicCubeTaskRef: tasks } = DI.Ref;
    if (!tasks.isLoaded || !tasks.getRef('refId', refId)) return false;
    return (DI.ModelMgr.ModelPet.getTaskVoById(refId)?.status === TaskState.Achieved) !== !!isNot;
  }

  /**
   * Whether this many milliseconds have passed since `saveLoopTime` with this key, or without a key since the last
   * section ended.
   */
  checkLoopTime({ loopKey = '', time }: { loopKey?: string; time: number }): boolean {
    return DI.ModelMgr.ModelGuide.timeSinceLoop(loopKey) >= time;
  }
}

/** A condition in a table: the name of the method and its parameters. */
export type GuideTest = {
  [Name in keyof Condition]: Condition[Name] extends (params: infer Params) => boolean
    ? { readonly test: Name } & Readonly<Params>
    : never;
}[Exclude<keyof Condition, keyof ScriptObject | 'checkAll'>];

/** Compares two numbers. Returns false for a missing or unknown operator. */
function relates(value: number, oper: Relation | undefined, level: number): boolean {
  return !!oper && !!relations[oper]?.(value, level);
}

/** Whether the wanted heroes are in the list. Always false if either of the two is empty. */
function includes({ tlHeroRefId = [], isOr, isNot }: Heroes, all: readonly (number | undefined)[]): boolean {
  if (!tlHeroRefId.length || !all.length) return false;
  const isThere = (heroRefId: number) => all.includes(heroRefId);
  return (isOr ? tlHeroRefId.some(isThere) : tlHeroRefId.every(isThere)) !== !!isNot;
}
