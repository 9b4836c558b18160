/** What a native shell tells the client about. */
export enum jsbSDKCallbackType {
  init = 'init',
  login = 'login',
  pay = 'pay',
  submitData = 'submitData',
  loginOut = 'loginOut',
  toLoginOut = 'toLoginOut',
  toMenuLoginOut = 'toMenuLoginOut',
  isShowSource = 'isShowSource',
  isShowActivity = 'isShowActivity',
}

/** What the client asks a native shell for, and the class that answers on Android. */
export const jsbSDKCallFunc = {
  class_android: 'org/game/SDKBridge',
  pay: 'pay',
  submitData: 'submitData',
} as const;

/** The class of the shell that answers on iOS. */
export const jsbSDKUtilCallFunc = { class: 'SDKUtil' } as const;
