import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';

interface View {
  onClose(undo: () => void): void;
}

/** Asks whether to spend energy on an attack, then opens the team selection. */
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

/** Opens the team selection for attacks. Calls `fight` when the player starts, unless the screen has closed. */
export function lineUp(view: View, fight: () => void): void {
  lineUpToFight(view, { refId: FormationType.mine_Atk, lockType: true, banner: 1 }, fight);
}
