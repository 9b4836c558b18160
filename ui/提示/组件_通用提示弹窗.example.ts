/*
 * Shows ProxyTip twice: a short rich-text question, and a long plain one that tests wrapping.
 */
import { ProxyTip } from '#app/game/tip/proxy-tip';
import { screenExample } from '#design/example';

/**
 * Shared by both cases, so each has two buttons and the check box.
 */
const answers = { isDouble: true, showCheckBox: true, checkBoxText: '本次登录不提示' };

export default screenExample(ProxyTip, {
  typical: { tip: '是否消耗[color=#18bc1c]20元宝[/color]刷新？', isRich: true, ...answers },
  fullest: {
    tip: '盟主的名字很长很长很长很长 邀请你加入联盟“关山千里明月照我还”，加入后二十四小时内不能退出，也不能领取本周的联盟战奖励。确定加入吗？',
    // Does nothing; only this case passes a close handler.
    closeCallback() {},
    ...answers,
  },
});
