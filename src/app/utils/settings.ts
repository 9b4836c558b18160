import type { ForeignScript } from '#platform/host/script';

/** What a channel has given the publisher for this build. Whoever plays can read it: nothing here is a secret. */
interface ChannelSettings {
  /** The channel's own scripts for web pages, in their order. */
  readonly scripts: readonly ForeignScript[];
  /** Ids, keys and addresses by the names under which the channel's adapter reads them. */
  readonly own: Readonly<Record<string, unknown>>;
}

/** What belongs to the publisher's build and not to any server. Where something is empty, the client does without. */
const defaults = {
  /** Takes reports on errors in native apps. */
  errorLogUrl: '',
  /** Where anybody can look up the number under which an app is registered. */
  appFilingUrl: 'https://beian.miit.gov.cn/#/Integrated/index',
  /** Where the WeChat edition reports logins and chat, and the name under which that knows the game. */
  weixinReportUrl: '',
  weixinGameKey: '',
  /** The picture under which players share the game. */
  shareImageUrl: '',
  /** What makers of the game type into the chat to open their tools. Without words there is no such way. */
  chatCommands: { gm: '', towers: '', battleEnd: '' },
  channel: { scripts: [], own: {} } as ChannelSettings,
};

type Settings = typeof defaults;

/** The page or the package around the client can set any of them before the client starts. */
const { clientSettings } = globalThis as {
  clientSettings?: Partial<Omit<Settings, 'channel'>> & { readonly channel?: Partial<ChannelSettings> };
};

export const settings: Settings = {
  ...defaults,
  ...clientSettings,
  channel: { ...defaults.channel, ...clientSettings?.channel },
};
