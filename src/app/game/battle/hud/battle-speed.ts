import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SettingType } from '#app/game/player/model-setting';

/** Double speed is unlocked by either of these levels. */
const openLevel = 20;
const openVipLevel = 2;

/** Restores the battle speed that this player has saved on the device. */
export function restoreSpeed(): void {
  const stored = String(DI.ModelMgr.ModelSetting.readSettingLocal(SettingType.combatSpeed) ?? '');
  const [playerId, factor] = stored.split(',');
  const isOwn = !!playerId && playerId === String(DI.CacheMgr.getCmdPlayer()?.playerId);
  DI.ModelMgr.Modelbattle.battleSpeed = isOwn && Number(factor) === 2 ? 2 : 1;
}

/** Whether double speed is unlocked. */
export function isSpeedOpen(): boolean {
  const { level = 0, vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
  return level >= openLevel || vipLevel >= openVipLevel;
}

/** Switches between normal and double speed. Shows a tip if that isn't unlocked. */
export function toggleSpeed(): void {
  if (!isSpeedOpen()) {
    DI.showTipFW('等级达到20级或是VIP2');
    return;
  }
  const { Modelbattle, ModelSetting } = DI.ModelMgr;
  Modelbattle.battleSpeed = Modelbattle.battleSpeed === 1 ? 2 : 1;
  ModelSetting.saveSettingLocal(
    SettingType.combatSpeed,
    `${DI.CacheMgr.getCmdPlayer()?.playerId},${Modelbattle.battleSpeed}`,
  );
  DI.DIEvent.dispatchEvent(DIEventType.BATTLE_CHANGE_SPEED);
}

export function speedTitle(): string {
  return DI.ModelMgr.Modelbattle.battleSpeed === 1 ? '加速' : '加速X2';
}
