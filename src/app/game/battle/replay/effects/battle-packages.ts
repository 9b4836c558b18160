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
 * Loads the effects of a battle ahead: those of a round when its first action starts. Each package is loaded only once.
 */
export class BattlePackages {
  private readonly prepared = new Set<string>();

  constructor(private readonly battleECS: BattleECS) {}

  private get report(): CmdBattleReportVO | undefined {
    return this.battleECS.battleData?.report;
  }

  /** @param name - a package, or the URL of a component in it */
  async loadByName(name: string): Promise<void> {
    const packageName = name.startsWith(scheme) ? packageOf(name) : name;
    const loaded = this.battleECS.URLData;
    if (!packageName || !loaded || loaded.isIncludes(packageName)) return;
    loaded.savePkName(packageName);
    await FW.UIPackageMgr.loadByPkgNameAsync(packageName);
  }

  /** Loads the divine beasts and beauties of both sides. */
  async loadMagicRes(): Promise<void> {
    for (const side of [this.report?.leftBattleInfo, this.report?.rightBattleInfo]) {
      if (side?.magicCube) await this.prepare(beastAttackUrl(side.magicCube));
      for (const { refId } of side?.maidInfo ?? []) {
        const beauty = DI.Ref.RefMgrmaidRef.getRef('refId', refId);
        if (beauty) await SkeletonManager.loadSkeletonByName(beauty.bone);
      }
    }
  }

  /** Draws the effects of every battle ahead. Their packages must be loaded already. */
  prepareCommonEffects(): void {
    for (const url of allCommonEffects()) this.prepare(url).catch(reportError);
  }

  /** Loads the effects of a round, and the portraits of heroes who use an active skill in it. */
  loadNextActionRes(round: number): void {
    const combats = this.report?.tlCmdBattleCombat ?? [];
    const actions = combats.flatMap(combat => combat.tlCmdBattleAction.filter(each => each.round === round));
    for (const url of actions.flatMap(effectsOf)) this.prepare(url).catch(reportError);
    this.battleECS.hud?.preloadPortraits(new Set(actions.flatMap(activeSkillHero)));
  }

  /**
   * Draws an effect ahead and puts it into the pool, because large effects take too long to draw when they are needed.
   */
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
/** First value of `skillType` for passive skills. Active skills have larger values. */
const passiveSkill = 1;

function packageOf(url: string): string {
  const [name] = url.slice(scheme.length).split('/');
  if (!name) Log.instance.error('资源包名字有误', url);
  return name;
}

/** Adds the `ui://` that tables omit. */
export function effectUrl(name: string): string {
  return `${scheme}${name}`;
}

/** Whether an effect is drawn behind the fighter, for example on the ground. */
export function isBehindFighter(url: string): boolean {
  return url.includes('组件_身后_');
}

function effectsOf(action: CmdBattleAction): string[] {
  const id = action.skyBookInfo ? getSkyBookSkillId(action) : action.attackAction?.skill.skillRefId;
  const skill = id ? DI.Ref.RefMgrskillRef.getRef('id', id) : undefined;
  const { castEffect = [], startEff = [], bulletEffect = [], hitEffect = [] } = skill ?? {};
  const revivals = action.reliveAction.flatMap(({ effectId }) => resourcesOf(effectId));
  return [...[...castEffect, ...startEff, ...bulletEffect, ...hitEffect].map(effectUrl), ...revivals];
}

/** Id of the hero if the action is an active skill, in an array that is empty otherwise. */
function activeSkillHero({ attackAction, type }: CmdBattleAction): number[] {
  if (!attackAction || type !== ActionType.monster) return [];
  const { skill, actionMonster } = attackAction;
  const kind = DI.Ref.RefMgrskillRef.getRef('id', skill.skillRefId)?.skillType[0] ?? 0;
  return kind > passiveSkill ? [actionMonster.monsterRefId] : [];
}

/** URLs of the effects that are shown on a fighter who gets this skill effect. */
export function resourcesOf(effectId: number): string[] {
  const effect = DI.Ref.RefMgrskillEffectRef.getRef('id', effectId);
  const row = effect?.resId ? DI.Ref.RefMgrskillEffResRef.getRef('id', effect.resId) : undefined;
  return (row?.resUrl ?? []).map(effectUrl);
}

/** Ploy that the sky book uses in this round. */
export function currentPloy({ skyBookInfo, round }: CmdBattleAction) {
  return skyBookInfo?.ploy.find(ploy => BattleUtil.getNextSky(ploy, round) === 0);
}

function getSkyBookSkillId(action: CmdBattleAction): number | undefined {
  const ploy = currentPloy(action);
  return ploy && DI.Ref.RefMgrskyBookPloyRef.getRef('refId', ploy.refId)?.skill[ploy.star]?.[0];
}

/** Attack animation of a divine beast, or of its illusion. */
export function beastAttackUrl({ magicCubeId, magicCubeIllusionRefId }: CmdMagicCubeInfo): string {
  const row = magicCubeIllusionRefId
    ? DI.Ref.RefMgrmagicCubeIllusionRef.getRef('refId', magicCubeIllusionRefId)
    : DI.Ref.RefMgrmagicCubeRef.getRef('refId', magicCubeId);
  return `ui://soldierAni_${row?.name}/组件_攻击`;
}
