import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';

/** Preloads the effects of the heroes' first skills before a battle. */
export function preloadSkillEffects(heroes: readonly CmdMonsterVO[]): void {
  const packages = new Set(heroes.flatMap(effectsOf).map(packageOf));
  for (const name of packages) if (name) FW.UIPackageMgr.loadByPkgNameAsync(name).catch(reportError);
}

/** Returns the effects of a hero's first skill: component addresses without `ui://`. */
function effectsOf({ monsterRefId }: CmdMonsterVO): string[] {
  const [[skillId] = []] = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.skill ?? [];
  const {
    castEffect = [],
    startEff = [],
    hitEffect = [],
  } = DI.Ref.RefMgrskillRef.getRef('id', skillId) ?? {};
  return [...castEffect, ...startEff, ...hitEffect].filter(effect => effect);
}

function packageOf(effect: string): string | undefined {
  const [name, component] = effect.split('/');
  if (component) return name;
  Log.instance.error('资源包名字有误', effect);
  return undefined;
}
