/** What belongs to the publisher's build and not to any server. Where something is empty, the client does without. */
export const settings = {
  /** Takes reports on errors in native apps. */
  errorLogUrl: '',
  /** Where anybody can look up the number under which an app is registered. */
  appFilingUrl: 'https://beian.miit.gov.cn/#/Integrated/index',
  /** Where the WeChat edition reports logins and chat, and the name under which that knows the game. */
  weixinReportUrl: '',
  weixinGameKey: '',
  /** What makers of the game type into the chat to open their tools. Without words there is no such way. */
  chatCommands: { gm: '', towers: '', battleEnd: '' },
};
