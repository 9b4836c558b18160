import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Net } from './net';

/** Ends the play when the server has logged the player out, because he logged in elsewhere, for example. */
export async function endPlay(net: Net, reason: string): Promise<void> {
  const maskKey = `serverOfflineLogic_${net.sender.clientIndex}`;
  net.error('服务器主动断开连接(账号在其它地方登录)');
  FW.showLoading(maskKey);
  await net.closeScoket();
  const goToLogin = () => returnToLogin(net);
  if (reason) DI.CtrlMgr.CtrlTip.showReconnectFail(reason, goToLogin, net);
  else await goToLogin();
  FW.removeLoading(maskKey);
}

async function returnToLogin(net: Net): Promise<void> {
  await net.netMgr.onClose();
  await DI.GameStateMgr.switchToLogin();
  DI.SDKMgr.getSDK()?.loginOut();
  DI.CtrlMgr.CtrlLoading.closeLoadingView();
  FW.removeLoading('', true);
}
