import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Net } from './net';

/** Ends the session after the server has logged the player out, for example because of a login on another device. */
export async function handleServerLogout(net: Net, reason: string): Promise<void> {
  const maskKey = `serverOfflineLogic_${net.sender.clientIndex}`;
  net.error('服务器主动断开连接(账号在其它地方登录)');
  FW.showLoading(maskKey);
  await net.closeScoket();
  if (reason) DI.CtrlMgr.CtrlTip.showReconnectFail(reason, returnToLogin);
  else await returnToLogin();
  FW.removeLoading(maskKey);
}

async function returnToLogin(): Promise<void> {
  await DI.GameStateMgr.switchToLogin();
  DI.SDKMgr.getSDK()?.loginOut();
  DI.CtrlMgr.CtrlLoading.closeLoadingView();
  FW.removeLoading('', true);
}
