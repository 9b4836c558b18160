/*
 * Lets a tester type in numbers for a skill and its fighters, and start a test battle with them.
 * `init` keeps the panel's component in a static field, from which the static getters read, so
 * callers need no reference to the layer. Nothing is cached: an edit counts from the next read on.
 * `enter` and `exit` maintain the flag that tells callers whether to use these numbers at all.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';

/** GM panel to try out skills. `test-overrides.ts` applies its values. */
export class BattleGM extends GameLayerProxy {
  override getUIClass = () => LayerBattleGM;
  override getUrl = () => 'ui://战斗/组件_战斗_GM';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => false;
}

/** Initial values that make a skill visible. Empty fields count as 0. */
const firstNumbers = { isSkill: 1, skillTime: 1200, hitTime: 400, hurtTime: 100 };

export class LayerBattleGM extends GameLayer<BattleGM> {
  /** Whether the panel is open. */
  static isShow = false;
  /**
   * Not cleared on `exit`, so a getter may still return a number after closing. Callers have to
   * check `isShow` first, as `testedSkill` does.
   */
  private static s_com: Component | undefined;

  static GetModelId = () => LayerBattleGM.read('modelid');
  static GetSkillId = () => LayerBattleGM.read('skill_id');
  static GetIsSkillAction = () => LayerBattleGM.read('isSkill');
  static GetTotalTime = () => LayerBattleGM.read('skillTime');
  static getPosX = () => LayerBattleGM.read('posX');
  static getPosY = () => LayerBattleGM.read('posY');
  static getPosBX = () => LayerBattleGM.read('posBX');
  static getPosBY = () => LayerBattleGM.read('posBY');
  static gethitTime = () => LayerBattleGM.read('hitTime');
  static gethurtTime = () => LayerBattleGM.read('hurtTime');
  static gethitDelayTime = () => LayerBattleGM.read('hitDelayTime');

  /**
   * Text that isn't a number gives `NaN`, which `|| 0` turns into 0, as it does before the first
   * `init`. Negative numbers pass: "-9" gives -9.
   */
  private static read(field: string): number {
    return Number(LayerBattleGM.s_com?.tm(field).text) || 0;
  }

  override init(): void {
    LayerBattleGM.s_com = this.com;
    for (const [field, number] of Object.entries(firstNumbers)) this.com.tm(field).text = String(number);
    this.com.tm('fightBtn').setClick(() => DI.ModelMgr.Modelbattle.requestBattleTest());
  }

  override enter(): void {
    super.enter();
    LayerBattleGM.isShow = true;
  }

  override exit(): void {
    // Cleared before the layer's own exit runs, so nothing called from there applies the panel's
    // values any more.
    LayerBattleGM.isShow = false;
    super.exit();
  }
}
