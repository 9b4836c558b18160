/** The publisher's settings for the whole game, for one channel and for the client's versions. */
export interface BackstageAnswer {
  readonly gameConfig: Readonly<Record<string, unknown>>;
  readonly creative: {
    readonly channelCode?: string;
    readonly channelName?: string;
    readonly creativeId?: string;
    readonly rootChannelCode?: string;
    /** Settings that override the common ones, or exist only for the channel. */
    readonly extra?: Readonly<Record<string, unknown>> | null;
  };
  readonly versionConfig: { readonly verCode?: number | string; readonly verName?: string };
}

/**
 * Settings for all channels, with their defaults. Those with the default `false` are switches: any non-empty value
 * turns them on, even the text "0".
 */
const commonSettings = {
  /** Center server, which manages the accounts. */
  centerUrl: '',
  /** Server list for testers; "{0}" stands for the channel code. */
  channelUrl: '',
  /** Treats all listed servers as open. */
  ignoreServerState: false,
  /** Products on sale, required for payments; "%s" stands for the small channel. */
  iapProduceIdsUrl: '',
  /** Login and registration of the game's own accounts. */
  loginUrl: '',
  registerUrl: '',
  /** Notices. The configuration contains the folder, this field the file for the channel. */
  noticeUrl: '',
  /** Hot updates. The configuration contains the base folder, this field the folder for the channel. */
  hotUpdateUrl: '',
  hotUpdateUrl2: '',
  /** Registers orders before the channel takes the payment. */
  payUrl: '',
  /** Receives the milestones of new players. */
  trackUrl: '',
  /** Verifies a channel's login and returns the account. */
  sdkLoginUrl: '',
  /** List of all servers, including those of other channels. */
  allServer: '',
  /** Groups of the server list. */
  serverGroup: [] as { name: string; sort: number }[],
  oneGroupCount: 0,
  /** New accounts create their role at once, without the intro. */
  hideGuideOpenAni: false,
};

/** Settings that a channel can override. */
const channelSettings = {
  /** Terms of use that players accept: the `key` of `agreementAllRe`. */
  agreementKey: 'ceshi',
  nextVerCode: '',
  nextVerName: '',
  /** Version that an app store reviews. Its players see a simpler game without payments. */
  tishenVerCode: '',
  /** Functions that are hidden if payments aren't possible. */
  tishenActId: [] as number[],
  /** Ids of the servers under review, separated by commas. */
  tlTiShenServerId: '',
  /** If true, players can't switch accounts, and can only top up in the shop. */
  hideExtra: false,
  /** Platform whose players must accept the privacy policy. */
  showPrivacy: '',
  csOpen: '',
  svipOpen: '',
  isShowShareGift: '',
};

/** Settings that only exist for channels. */
const ownSettings = {
  extraVipOpen: '',
  /** "2" and "3" stand for other skins and other free gifts. */
  freeGiftOpen: '',
  /** Keeps the console on. */
  showLog: false,
  hotUpdateUrl3: '',
  /** Version that doesn't accept payments on iOS. */
  limitIOSPayVerCode: '',
  /** Shows a discount badge on paid offers. */
  discount: false,
  /** Format of prices: "{0}元". */
  coinFix: '',
  /** Skin for servers under review: 1 to 3, or 0 for the normal one. */
  vestCode: 0,
  autoLogin: 0,
  /** Only the newest server accepts new players. */
  limitNewServer: false,
  /** "1" if vouchers aren't discounted. */
  isDaiJinQuanNoDiscount: '',
  /** "1" if new players start on the first server of the list instead of a random one. */
  randomServer: '',
};

/** The publisher's configuration in the form that features use. */
export interface ServerGameConfig
  extends Readonly<typeof commonSettings & typeof channelSettings & typeof ownSettings> {
  readonly channelCode: string;
  readonly channelName: string;
  readonly smallChannelSimpleName: string;
  readonly rootChannelName: string;
  readonly verCode: string;
  readonly verName: string;
  /** 1 if game servers use encrypted sockets. */
  readonly isWss: 0 | 1;
  /** Whether the server may open a dialog that announces an event. */
  readonly openNeiZhiTips: boolean;
}

export function toGameConfig({ gameConfig, creative, versionConfig }: BackstageAnswer): ServerGameConfig {
  const own = creative.extra ?? {};
  return {
    ...read(gameConfig, commonSettings),
    ...read({ ...gameConfig, ...own }, channelSettings),
    ...read(own, ownSettings),
    channelCode: creative.channelCode ?? '',
    channelName: creative.channelName ?? '',
    smallChannelSimpleName: creative.creativeId ?? '',
    rootChannelName: creative.rootChannelCode ?? '',
    verCode: String(versionConfig.verCode ?? ''),
    verName: versionConfig.verName ?? '',
    isWss: gameConfig.isWss ? 1 : 0,
    // Channels write all their settings as texts.
    openNeiZhiTips: 'openNeiZhiTips' in own ? own.openNeiZhiTips === 'true' : !!gameConfig.openNeiZhiTips,
  };
}

function read<Settings extends object>(
  given: Readonly<Record<string, unknown>>,
  settings: Settings,
): Settings {
  const values = Object.entries(settings).map(([name, empty]) => [name, readOne(given[name], empty)]);
  return Object.fromEntries(values);
}

/** Converts a value to the type of its default. The files are written by hand and may contain 2 or "2". */
function readOne(value: unknown, empty: unknown): unknown {
  if (!value) return empty;
  if (typeof empty === 'string') return String(value);
  if (typeof empty === 'number') return Number(value) || empty;
  return typeof empty === 'boolean' ? true : value;
}
