import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';

interface View {
  whenLeft(undo: () => void): void;
}

/** Asks whether the player wants to spend energy on a mine, and lets him line up his team. */
export function askToAttack(view: View, target: string, fight: () => void): void {
  const cost = `${FW.G_W('是否消耗')}<color=#00cc00>${FW.G_W('1点')}</color>`;
  const question = `${cost}${FW.G_W('精力抢占')}<color=#ff4e4e>${target}</color>？`;
  DI.CtrlMgr.CtrlTip.showPanelTip({
    title: FW.G_W('提示'),
    tip: `${question}\n${FW.G_W('（若当前已有矿脉，则攻打成功时会放弃原有矿脉）')}`,
    isRich: true,
    isDouble: true,
    rightCallback: () => lineUp(view, fight),
  });
}

/** Lets the player line up the team that attacks mines. Calls back when he wants to fight, if the screen is still there. */
export function lineUp(view: View, fight: () => void): void {
  lineUpToFight(view, { refId: FormationType.mine_Atk, lockType: true, banner: 1 }, fight);
}
