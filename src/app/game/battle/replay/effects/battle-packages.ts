import { DI } from '#app/controller/di';
import { ActionType } from '#app/generated/enums';
import type { CmdBattleAction, CmdBattleReportVO, CmdMagicCubeInfo } from '#app/generated/messages';
import { SkeletonManager } from '#app/unit-ani/skeleton-manager';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { BattleUtil } from '../../battle-util';
import type { BattleECS } from '../battle-ecs';
import { allCommonEffects } from './common-effects';

/**
 * Loads what a battle shows, a little before it is needed: what a round needs when its first action begins. Each package
 * is asked for once.
 */
export class BattlePackages {
  private readonly prepared = new Set<string>();

  constructor(private readonly battleECS: BattleECS) {}

  private get report(): CmdBattleReportVO | undefined {
    return this.battleECS.battleData?.report;
  }

  /** @param name - a package, or the address of a component in it */
  async loadByName(name: string): Promise<void> {
    const packageName = name.startsWith(scheme) ? packageOf(name) : name;
    const loaded = this.battleECS.URLData;
    if (!packageName || !loaded || loaded.isIncludes(packageName)) return;
    loaded.savePkName(packageName);
    await FW.UIPackageMgr.loadByPkgNameAsync(packageName);
  }

  /** The bodies of both sides' divine beasts, and their beauties. */
  async loadMagicRes(): Promise<void> {
    for (const side of [this.report?.leftBattleInfo, this.report?.rightBattleInfo]) {
      if (side?.magicCube) await this.prepare(beastAttackUrl(side.magicCube));
      for (const { refId } of side?.maidInfo ?? []) {
        const beauty = DI.Ref.RefMgrmaidRef.getRef('refId', refId);
        if (beauty) await SkeletonManager.loadSkeletonByName(beauty.bone);
      }
    }
  }

  /** What is seen in every battle. Its packages are there already. */
  prepareCommonEffects(): void {
    for (const url of allCommonEffects()) this.prepare(url).catch(reportError);
  }

  /** What is seen in a round. */
  loadNextActionRes(round: number): void {
    const combats = this.report?.tlCmdBattleCombat ?? [];
    const actions = combats.flatMap(combat => combat.tlCmdBattleAction.filter(each => each.round === round));
    for (const url of actions.flatMap(effectsOf)) this.prepare(url).catch(reportError);
    this.battleECS.hud?.prepareShouts(new Set(actions.flatMap(shouterOf)));
  }

  /** Has the drawings of an effect made: a great one would come too late if it were first asked for with its blow. */
  private async prepare(url: string): Promise<void> {
    await this.loadByName(url);
    if (this.prepared.has(url)) return;
    const effect = FW.UIPackageMgr.createCom(url, 'pool');
    if (!effect) return;
    this.prepared.add(url);
    FW.UIPackageMgr.deleteObject(effect, 'pool');
  }
}

const scheme = 'ui://';
/** The first `skillType` of those that simply hold; active ones have larger numbers. */
const passiveSkill = 1;

function packageOf(url: string): string {
  const [name] = url.slice(scheme.length).split('/');
  if (!name) Log.instance.error('资源包名字有误', url);
  return name;
}

/** The address of what a table names without its `ui://`. */
export function effectUrl(name: string): string {
  return `${scheme}${name}`;
}

/** Some effects are seen behind a fighter: on the ground below him, or like a shadow of his. */
export function liesBehind(url: string): boolean {
  return url.includes('组件_身后_');
}

function effectsOf(action: CmdBattleAction): string[] {
  const id = action.skyBookInfo ? getSkyBookSkillId(action) : action.attackAction?.skill.skillRefId;
  const skill = id ? DI.Ref.RefMgrskillRef.getRef('id', id) : undefined;
  const { castEffect = [], startEff = [], bulletEffect = [], hitEffect = [] } = skill ?? {};
  const revivals = action.reliveAction.flatMap(({ effectId }) => resourcesOf(effectId));
  return [...[...castEffect, ...startEff, ...bulletEffect, ...hitEffect].map(effectUrl), ...revivals];
}

/** The hero who uses an active skill. */
function shouterOf({ attackAction, type }: CmdBattleAction): number[] {
  if (!attackAction || type !== ActionType.monster) return [];
  const { skill, actionMonster } = attackAction;
  const kind = DI.Ref.RefMgrskillRef.getRef('id', skill.skillRefId)?.skillType[0] ?? 0;
  return kind > passiveSkill ? [actionMonster.monsterRefId] : [];
}

/** What is seen of an effect on whom it meets. */
export function resourcesOf(effectId: number): string[] {
  const effect = DI.Ref.RefMgrskillEffectRef.getRef('id', effectId);
  const row = effect?.resId ? DI.Ref.RefMgrskillEffResRef.getRef('id', effect.resId) : undefined;
  return (row?.resUrl ?? []).map(effectUrl);
}

/** The ploy of a sky book that is released now. */
export function ployNow({ skyBookInfo, round }: CmdBattleAction) {
  return skyBookInfo?.ploy.find(ploy => BattleUtil.getNextSky(ploy, round) === 0);
}

function getSkyBookSkillId(action: CmdBattleAction): number | undefined {
  const ploy = ployNow(action);
  return ploy && DI.Ref.RefMgrskyBookPloyRef.getRef('refId', ploy.refId)?.skill[ploy.star]?.[0];
}

/** A divine beast as it strikes. Illusions have bodies of their own. */
export function beastAttackUrl({ magicCubeId, magicCubeIllusionRefId }: CmdMagicCubeInfo): string {
  const row = magicCubeIllusionRefId
    ? DI.Ref.RefMgrmagicCubeIllusionRef.getRef('refId', magicCubeIllusionRefId)
    : DI.Ref.RefMgrmagicCubeRef.getRef('refId', magicCubeId);
  return `ui://soldierAni_${row?.name}/组件_攻击`;
}
