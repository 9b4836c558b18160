/** Addresses that belong to the publisher and not to any server. Where one is empty, the client does without. */
export const settings = {
  /** Takes reports on errors in native apps. */
  errorLogUrl: '',
  /** Where anybody can look up the number under which an app is registered. */
  appFilingUrl: 'https://beian.miit.gov.cn/#/Integrated/index',
  /** Where the WeChat edition reports logins and chat, and the name under which that knows the game. */
  weixinReportUrl: '',
  weixinGameKey: '',
};
