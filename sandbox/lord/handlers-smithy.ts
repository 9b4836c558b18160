/*
 * Starts an upgrade of the forge for a price and shortens it for another. A running upgrade exists
 * only as its end time in `levelEndTime`, with 0 for none, so `finishUpgrade` has to settle one
 * that is due. Both handlers call it first, and it is exported as `afterRequest` too.
 */
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { lordOf, setting } from './gear';

export default handlers({
  CmdCompomentLevelUpReqMsg(player) {
    // An end time that has already passed would otherwise be refused below as an upgrade still
    // running.
    finishUpgrade(player);
    const lord = lordOf(player);
    if (lord.levelEndTime) refuse('正在升级中');
    const next = findRow('compomentLevelRef', lord.level + 1, 'id') ?? refuse('打造等级已满');
    player.pay(next.needGoods);
    lord.levelEndTime = player.world.seconds + next.needTime;
  },

  CmdCompomentLevelUpSpeedUpReqMsg(player, { useTimes }) {
    finishUpgrade(player);
    const lord = lordOf(player);
    const gained = setting('levelReduceTime');
    const [aid] = setting('levelReduceConsume');
    const left = lord.levelEndTime - player.world.seconds;
    if (left <= 0) refuse('当前没有进行中的升级');
    if (useTimes < 1) refuse('数量错误');
    // Time has passed since the player chose the number: don't use more than necessary.
    const needed = Math.min(useTimes, Math.ceil(left / gained));
    player.pay(aid, needed);
    // If one item gained 300 seconds and 599 were left, two of five would be paid, and the end
    // would lie one second in the past.
    lord.levelEndTime -= needed * gained;
  },
});

export const afterRequest = finishUpgrade;

/** Raises the forge's level when its upgrade is finished, and sends the reward by mail. */
function finishUpgrade(player: Player): void {
  const lord = lordOf(player);
  if (!lord.levelEndTime || lord.levelEndTime > player.world.seconds) return;
  lord.level++;
  lord.levelEndTime = 0;
  sendMail(player, {
    title: '炉火更旺',
    content: `主公亲启：<br/>城主府的打造等级已升至${lord.level}级，工匠们备下薄礼，请主公查收。`,
    goods: getRow('compomentLevelRef', lord.level, 'id').dropReward,
  });
}
