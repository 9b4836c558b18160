import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';

/**
 * UI packages that a battle has loaded. `destory` releases them, except for those that the next battles will probably
 * need.
 */
export class BattleResData extends ScriptObject {
  /** Parts of the names of packages that every battle uses. */
  readonly passKeys = ['普攻', '荷花', '通用', '卡牌_死亡', '骆驼'];
  /** Names of the heroes in the player's main team, whose packages stay loaded. */
  usuallyKeys: string[] = [];
  tlPkName: Map<string, string> | undefined;

  savePkName(name: string): void {
    this.tlPkName ??= new Map();
    this.tlPkName.set(name, name);
  }

  isIncludes(name: string): boolean {
    return !!this.tlPkName?.has(name);
  }

  changeUsuall(): void {
    const { ModelHero } = DI.ModelMgr;
    const relief = ModelHero.getBattleInfo(FormationType.main)?.relief?.monster;
    const team = [...ModelHero.getBattleInfosByType(FormationType.main), ...(relief ? [relief] : [])];
    this.usuallyKeys = team.flatMap(({ monsterUniqueId }) => {
      const hero = ModelHero.getCmdHeroByUid(monsterUniqueId);
      const row = hero && DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId);
      // The package's name omits the title before the hero's name: 神·赵云.
      return row ? row.name.slice(row.name.indexOf('·') + 1) : [];
    });
  }

  checkIsInUsual(name: string): boolean {
    return [...this.passKeys, ...this.usuallyKeys].some(key => name.includes(key));
  }

  /** Packages that can be released. */
  getTlPkname(): string[] {
    if (!this.tlPkName) return [];
    this.changeUsuall();
    return [...this.tlPkName.keys()].filter(name => !this.checkIsInUsual(name));
  }

  /** Releases the packages that the next battles won't need. */
  destory(): void {
    for (const name of this.getTlPkname()) {
      FW.UIPackageMgr.clearCacheByPkgName(name);
      FW.UIPackageMgr.removeUnUsedByPkgName(name);
    }
    this.tlPkName = undefined;
  }
}
