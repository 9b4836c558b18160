/*
 * Plays animated effects on the units' own view components through one shared player. A hit starts
 * only after the package with its effect is loaded, while a death starts at once.
 */
import { DI } from '#app/controller/di';
import { commonEffects } from '#app/game/battle/replay/effects/common-effects';
import { EffectPlayer } from '#app/game/battle/replay/effects/effect-player';
import { FW } from '#framework/fw';
import { splitAddress } from '#platform/ui/factory';
import type { BattleOnHookEnemyECSEntity } from './battle-on-hook-enemy-ecs-entity';
import type { BattleOnHookHeroECSEntity } from './battle-on-hook-hero-ecs-entity';

const bladeLight = '卡牌_蓝刀光/组件_特效_蓝刀光_f';

/** Plays the hit and death effects of the march. */
export class MarchEffects {
  private readonly player = new EffectPlayer();

  /** Plays a hero's own hit effect, or a default one. */
  async playHit({ nowId, view }: BattleOnHookHeroECSEntity): Promise<void> {
    const { atkEffect, hitEffect } = DI.Ref.RefMgrmonsterScaleRef.getRef('id', nowId) ?? {};
    // Falls back from the hero's hit effect to his attack effect, then to the blade light, which
    // also serves heroes without a row.
    const url = `ui://${hitEffect || atkEffect || bladeLight}`;
    await FW.UIPackageMgr.loadByPkgNameAsync(splitAddress(url).packageName);
    // The hero's view can be destroyed while the package loads, which would leave no component to
    // play on.
    if (view.destroyed) return;
    this.player.playEffectUIAni(url, view.effectCom, hitEffect ? { x: 50, y: 0 } : { x: 0, y: -50 });
  }

  playDeath({ view }: BattleOnHookEnemyECSEntity): void {
    this.player.playEffectUIAni(commonEffects.behindTheDead, view.groundCom);
    this.player.playEffectUIAni(commonEffects.death, view.effectCom);
  }

  destroy(): void {
    this.player.destroy();
  }
}
