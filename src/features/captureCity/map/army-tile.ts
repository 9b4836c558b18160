/*
 * Draws one army on its tile from the army's data and the cached state of its city. Defeat
 * outranks the city, and replaces its name with a countdown, so the caller must draw again as time
 * passes.
 */
import { DI } from '#app/controller/di';
import { CmdCityStatus } from '#app/generated/enums';
import type { CmdCityCSFormation } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { UIObject } from '#platform/ui/ui-object';

/** Shows the state and the city of an army, or how long it has to rest. */
export function showArmy(tile: UIObject, number: number, army: CmdCityCSFormation): void {
  const { pride, die, dieEndTime, cityRefId } = army;
  tile.setSelectedPage('傲气', pride > 0);
  tile.setSelectedPage('重伤', die);
  tile.tm('text_num').text = String(pride);
  tile.tm('title').text = FW.G_W('阵容') + number;
  // A city that isn't cached has no status, and the army then counts as idle.
  const { status } = DI.ModelMgr.ModelCaptureCity.getCityInfoById(cityRefId) ?? {};
  const state = status === CmdCityStatus.Battle ? '交战' : '空闲';
  tile.tm('text_desc').text = FW.G_W(die ? '重伤' : state);
  // With a `dieEndTime` of 1000 and a clock at 940000 milliseconds, 60 seconds are left.
  tile.tm('text_countdown').text = die
    ? TimeUtil.timeSec2HMSStr(dieEndTime - TimeUtil.now() / 1000)
    : FW.G_W(DI.Ref.RefMgrcityRef.getRef('refId', cityRefId)?.name ?? '');
}
