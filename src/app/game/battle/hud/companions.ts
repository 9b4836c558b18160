/*
 * Fills the HUD's panels for the divine beasts and the beauties of both sides from the battle
 * report, and sets the beasts' power bars. A side without a beast or a beauty has that panel
 * hidden. `showBeasts` ends by setting the power to 0, so showing another report also resets the
 * bars; later values go through `showBeastPower` alone.
 */
import { DI } from '#app/controller/di';
import type { CmdBattleInfo, CmdBattleReportVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Power at which a divine beast attacks. */
const attackPower = 3;

/** Shows both sides' divine beasts. */
export function showBeasts(com: Component, { leftBattleInfo, rightBattleInfo }: CmdBattleReportVO): void {
  showBeast(com.tm2('com_petL', Component), leftBattleInfo, 0);
  showBeast(com.tm2('com_petR', Component), rightBattleInfo, 1);
  showBeastPower(com, 0);
}

function showBeast(panel: Component, { magicCube }: CmdBattleInfo, side: number): void {
  const row = DI.Ref.RefMgrmagicCubeRef.getRef('refId', magicCube?.magicCubeId);
  panel.visible = !!row;
  panel.setSelectedIndex('阵容', side);
  panel.tm('img_pet').icon = ResourceMgr.handlePath(row?.icon ?? '');
  for (const bar of ['bar0', 'bar1']) panel.tm(bar, ProgressBar).max = attackPower;
}

export function showBeastPower(com: Component, power: number): void {
  // One value drives both sides. Each panel uses the bar whose number equals the side's index in
  // `showBeast`: 0 on the left, 1 on the right.
  com.tm('com_petL.bar0', ProgressBar).value = power;
  com.tm('com_petR.bar1', ProgressBar).value = power;
}

/** Shows the first beauty of each side, and an icon if there are several. */
export function showBeauties(com: Component, { leftBattleInfo, rightBattleInfo }: CmdBattleReportVO): void {
  showBeauty(com.tm2('com_wifeL', Component), leftBattleInfo);
  showBeauty(com.tm2('com_wifeR', Component), rightBattleInfo);
  // One digit for each side, left first: two beauties on the left and one on the right select the
  // page '10'.
  const digits = [leftBattleInfo, rightBattleInfo].map(({ maidInfo }) => (maidInfo.length > 1 ? 1 : 0));
  com.setSelectedPage('同心策', digits.join(''));
}

function showBeauty(panel: Component, { maidInfo }: CmdBattleInfo): void {
  const row = DI.Ref.RefMgrmaidRef.getRef('refId', maidInfo[0]?.refId);
  panel.visible = maidInfo.length > 0;
  panel.tm('head.img_wife').icon = ResourceMgr.handlePath(row?.txicon ?? '');
}
