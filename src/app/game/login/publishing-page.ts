import { EngineMain } from '#engine/engine-main';

const usualPage = '韦斯微信';
const ownH5Page = '岚与舟H5';

/** Page with the publisher's name, by the build's channel. An empty text keeps the default page of the design. */
const pages: Readonly<Record<string, string>> = {
  'veskodorn-veskodorn-01': '韦斯买量',
  'dornios-dornios-01': '韦斯买量',
  'veskoios-veskoios-01': '韦斯泰珊',
  'veskotessane-veskotessane-01': '韦斯泰珊',
  'veskodwelios-veskodwelios-01': '',
  'veskodornbzhan-veskodornbzhan-01': ownH5Page,
  'tmwh5-tmwh5-01': ownH5Page,
  'veskodorntap-veskodorntap-01': ownH5Page,
  'vesko-vesko-01': ownH5Page,
  'gfzhibo-gfzhibo-01': ownH5Page,
  'veskodorn2-veskodorn2-01': ownH5Page,
  'veskozhibo-veskozhibo-01': ownH5Page,
  'veskozhiboios-veskozhiboios-01': ownH5Page,
  'weixinkolmzk-weixinkolmzk-01': '多恩行者',
};

/** Returns the page of the login screen's controller 出版信息 for a build. */
export function publishingPage({ versionKey, channel }: { versionKey: string; channel: string }): string {
  if (versionKey) return versionKey;
  const { isMiniGameVivo, isMiniGameOppo, isMiniGameXiaoMi } = EngineMain;
  if (isMiniGameVivo || isMiniGameOppo || isMiniGameXiaoMi) return ownH5Page;
  return pages[channel] ?? usualPage;
}
