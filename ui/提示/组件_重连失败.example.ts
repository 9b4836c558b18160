/*
 * Shows ReconnectFail with a longer message than the layout's own and an empty close handler.
 */
import { ReconnectFail } from '#app/game/tip/reconnect-fail';
import { screenExample } from '#design/example';

export default screenExample(ReconnectFail, {
  typical: { text: '你的账号在另一台设备上登录，请重新登录游戏', onClose() {} },
});
