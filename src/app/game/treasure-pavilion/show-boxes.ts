import { DI } from '#app/controller/di';
import type { CmdSummonPoolBoxVO, CmdSummonPoolInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';

const boxCount = 4;
/** How a box moves that holds something. */
const movements = ['shine', 'hop'];

/** Lays the boxes along the gauge, the one that takes the fewest draws first. A tap empties one, or tells what it holds. */
export function showBoxes(com: Component, { boxReward, summonCount }: CmdSummonPoolInfo): void {
  const boxes = boxReward.toSorted((a, b) => a.times - b.times).slice(0, boxCount);
  for (const [index, box] of boxes.entries()) {
    const isEmptied = !box.count && summonCount >= box.times;
    const chest = com.tm(`box_${index}`);
    chest.setSelectedPage('lv', `${index + 1}${isEmptied ? 1 : 0}`);
    chest.setSelectedPage('可领取', box.count > 0);
    chest.tm('lb_num').text = `${box.times}`;
    chest.setClick(() => open(box));
    for (const name of movements) {
      if (box.count) chest.tmt(name).play();
      else chest.tmt(name).stop(true);
    }
  }
}

function open({ times, count }: CmdSummonPoolBoxVO): void {
  if (count) void DI.ModelMgr.ModelTreasurePavilion.CmdSummonDragonSoulTakeRewardReqMsg(times);
  else DI.CtrlMgr.CtrltreasurePavilion.openDL_reward(times);
}
