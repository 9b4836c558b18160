/** Types of messages from a native shell. */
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

/** Methods of the native shell, and its class on Android. */
export const jsbSDKCallFunc = {
  class_android: 'org/game/SDKBridge',
  pay: 'pay',
  submitData: 'submitData',
} as const;

/** Class of the native shell on iOS. */
export const jsbSDKUtilCallFunc = { class: 'SDKUtil' } as const;
