import type { ForeignScript } from '#platform/host/script';

/** Settings that a channel has given the publisher for this build. Players can read them: never put secrets here. */
interface ChannelSettings {
  /** The channel's scripts for web pages, in loading order. */
  readonly scripts: readonly ForeignScript[];
  /** Ids, keys and URLs, by the names that the channel's adapter uses. */
  readonly own: Readonly<Record<string, unknown>>;
}

/** Settings of the publisher's build that don't depend on a server. An empty value turns the function off. */
const defaults = {
  /** Receives error reports of native apps. */
  errorLogUrl: '',
  /** Public register where players can look up the app's registration number. */
  appFilingUrl: 'https://beian.miit.gov.cn/#/Integrated/index',
  /** Receives reports on logins and chat in the WeChat edition, and the game's key there. */
  weixinReportUrl: '',
  weixinGameKey: '',
  /** Picture for posts in which players share the game. */
  shareImageUrl: '',
  /** Chat texts that open the developers' tools. Empty: no such command. */
  chatCommands: { gm: '', towers: '', battleEnd: '' },
  channel: { scripts: [], own: {} } as ChannelSettings,
};

type Settings = typeof defaults;

/** The page or the native package can override these settings before the client starts. */
const { clientSettings } = globalThis as {
  clientSettings?: Partial<Omit<Settings, 'channel'>> & { readonly channel?: Partial<ChannelSettings> };
};

export const settings: Settings = {
  ...defaults,
  ...clientSettings,
  channel: { ...defaults.channel, ...clientSettings?.channel },
};
