/*
 * Runs a stage of the crossbow game on screen. `startBattle` builds the battle and the crossbow on
 * the same field, `steer` hands the finger's position to the crossbow, and `update` copies the
 * lives and the series of hits from the battle to the labels. The outcome goes to `openResult`,
 * which loads one of the controller's two result windows.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SmallGameLayer } from '#app/game/small-game/small-game-layer';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { BattleDataGunMaster } from './gun-battle';
import { GunMasterPlayer } from './player';

/** Shorter series of hits aren't shown. */
const minCombo = 3;

/** Screen of the crossbow game. */
export class GunMaster extends GameLayerProxy {
  override getUIClass = () => LayerGunMaster;
  override getUrl = () => 'ui://小游戏_枪击达人/组件_枪击达人';
}

class LayerGunMaster extends SmallGameLayer<GunMaster> {
  override readonly tables = ['gunMasterConfig', 'gunMasterStage'] as const;

  /**
   * The second package holds the icons of the monsters and the barrel, see `kinds`.
   */
  protected override readonly packages = ['小游戏_枪击达人', '小游戏_抵御丧尸'];
  protected override readonly game = () => DI.CtrlMgr.CtrlGunMaster!;
  protected override readonly retry = DIEventType.gunMasterRetry;
  protected override readonly next = DIEventType.gunMasterNext;

  declare protected battle: BattleDataGunMaster | undefined;
  private shownCombo = 0;

  protected override startBattle(stage: number): BattleDataGunMaster {
    const field = this.com.tm('ground.field', Component);
    const battle = new BattleDataGunMaster(field, stage);
    // `GunMasterPlayer` reads `current.battle` while it is constructed, so the battle has to exist
    // by then.
    battle.player = new GunMasterPlayer(field);
    const { title, scene } = battle.getRefStage().getRef('stage', stage)!;
    this.com.tm('top.lb_stage').text = FW.G_W(`第${stage}关 ${title}`);
    this.com.tm('ground.scene').icon = scene;
    return battle;
  }

  protected override hasStage(stage: number): boolean {
    return !!DI.Ref.RefMgrgunMasterStage.getRef('stage', stage);
  }

  protected override openResult(stage: number, won: boolean): void {
    const { GunMasterResultWin, GunMasterResultFail } = this.game();
    if (won) GunMasterResultWin.load(stage);
    else GunMasterResultFail.load();
  }

  protected override steer(point: Point | undefined): void {
    this.battle?.player?.aim(point);
  }

  override update(elapsed: number): void {
    super.update(elapsed);
    const { battle, com } = this;
    if (!battle) return;
    com.tm('top').setSelectedPage('生命', String(battle.lives));
    // Without this check, `pop` would start again in every frame of a long series. Going from 2 to
    // 3 shows the label and plays it; going from 3 to 0 hides it without playing.
    if (battle.combo === this.shownCombo) return;
    this.shownCombo = battle.combo;
    const label = com.tm('combo');
    label.visible = battle.combo >= minCombo;
    label.tm('title').text = FW.G_W(`连中 ${battle.combo}`);
    if (label.visible) label.tmt('pop').play();
  }
}
