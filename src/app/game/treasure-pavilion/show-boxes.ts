import { DI } from '#app/controller/di';
import type { CmdSummonPoolBoxVO, CmdSummonPoolInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';

const boxCount = 4;
/** Animations of a chest that can be claimed. */
const movements = ['shine', 'hop'];

/** Shows the chests along the gauge, sorted by the number of draws. A tap claims a chest or shows its contents. */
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
