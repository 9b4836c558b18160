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

/** 1 for yes, as tables write it. */
type Flag = 0 | 1;
type Relation = keyof typeof relations;

interface Heroes {
  tlHeroRefId?: readonly number[];
  /** One of them is enough. */
  isOr?: Flag;
  isNot?: Flag;
}

/**
 * What the tables of the guide can ask: whether a section may start, and whether one of its steps is done already. A row
 * names a test together with what it needs:
 *
 * ```ts
 * trigger: [{ test: 'checkLevel', level: 14 }, { test: 'checkInMainCity', type: MainCityUiType.City, unLoadAll: 1 }],
 * ```
 */
export class Condition extends ScriptObject {
  static readonly instance = new Condition();

  /** Tests that tables name and nobody knows. */
  private readonly unknown = new Set<string>();

  /** Whether all of them hold. One that nobody knows doesn't, and is reported once. */
  checkAll(tests: readonly GuideTest[] = []): boolean {
    return tests.every(params => {
      const test = this[params.test] as ((params: GuideTest) => boolean) | undefined;
      if (test) return test.call(this, params);
      if (!this.unknown.has(params.test)) this.error('引导条件还没处理:', params.test);
      this.unknown.add(params.test);
      return false;
    });
  }

  // ---- The same for everybody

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

  // ---- What is on the screen

  /** Nothing loads, and the player has opened nothing but perhaps the screen that is excepted. */
  noPanel({ except }: { except?: string }): boolean {
    const { CtrlLoading } = DI.CtrlMgr;
    const top = UIMgr.instance.getRunningByNotRedsident();
    const isLoading = CtrlLoading.isLoading() || CtrlLoading.hasLoadingView();
    return !isLoading && (!top || top.className === except);
  }

  checkInMainCity({ type, unLoadAll }: { type: MainCityUiType; unLoadAll?: Flag }): boolean {
    return (!unLoadAll || !openedScreens().length) && DI.CtrlMgr.CtrlMainCity.mianCityUiType === type;
  }

  /** A screen is open, and nothing lies over it unless that is allowed. */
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

  // ---- What the player has

  checkLevel({ level, oper = '>=' }: { level: number; oper?: Relation }): boolean {
    const player = DI.CacheMgr.getCmdPlayer();
    return !!player && relates(player.level, oper, level);
  }

  /** How many stages of the campaign he has won, at least. */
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

  // ---- What waits for him

  checkBadge({ badge, isNot }: { badge: keyof typeof RedDotType; isNot?: Flag }): boolean {
    return DI.ModelMgr.ModelRedDot.getIsActive([RedDotType[badge]]) !== !!isNot;
  }

  /** The reward of a task of the task centre can be taken. */
  checkTaskCanGet({ refId, isNot }: { refId: number; isNot?: Flag }): boolean {
    const { ModelTaskShow } = DI.ModelMgr;
    const row = ModelTaskShow.getTaskRef(refId);
    const tasks = row && ModelTaskShow.getTasksByType(row.type);
    if (!tasks) return false;
    const task = tasks.find(({ taskRefId }) => taskRefId === refId);
    return (task?.status === TaskState.Achieved) !== !!isNot;
  }

  /** The reward of a task of the beasts can be taken. */
  checkPetTaskCanGet({ refId, isNot }: { refId: number; isNot?: Flag }): boolean {
    const { RefMgrmagicCubeTaskRef: tasks } = DI.Ref;
    if (!tasks.isLoaded || !tasks.getRef('refId', refId)) return false;
    return (DI.ModelMgr.ModelPet.getTaskVoById(refId)?.status === TaskState.Achieved) !== !!isNot;
  }

  /** So many milliseconds have passed since `saveLoopTime` noted this key, or since any section ended. */
  checkLoopTime({ loopKey = '', time }: { loopKey?: string; time: number }): boolean {
    return DI.ModelMgr.ModelGuide.timeSinceLoop(loopKey) >= time;
  }
}

/** A test that a table names, with what it needs to know. */
export type GuideTest = {
  [Name in keyof Condition]: Condition[Name] extends (params: infer Params) => boolean
    ? { readonly test: Name } & Readonly<Params>
    : never;
}[Exclude<keyof Condition, keyof ScriptObject | 'checkAll'>];

/** False for an operator that is missing or unknown. */
function relates(value: number, oper: Relation | undefined, level: number): boolean {
  return !!oper && !!relations[oper]?.(value, level);
}

/** Whether these heroes are among those; never when nobody is asked for or nobody is there. */
function includes({ tlHeroRefId = [], isOr, isNot }: Heroes, all: readonly (number | undefined)[]): boolean {
  if (!tlHeroRefId.length || !all.length) return false;
  const isThere = (heroRefId: number) => all.includes(heroRefId);
  return (isOr ? tlHeroRefId.some(isThere) : tlHeroRefId.every(isThere)) !== !!isNot;
}
