/** What the backstage says of the whole game, of one channel and of the versions of the client. */
export interface BackstageAnswer {
  readonly gameConfig: Readonly<Record<string, unknown>>;
  readonly creative: {
    readonly channelCode?: string;
    readonly channelName?: string;
    readonly creativeId?: string;
    readonly rootChannelCode?: string;
    /** Settings that the channel has its own way. */
    readonly extra?: Readonly<Record<string, unknown>> | null;
  };
  readonly versionConfig: { readonly verCode?: number | string; readonly verName?: string };
}

/**
 * Settings for all channels, each with what it is when the backstage leaves it empty. Those that are false here are
 * switches: anything that is not empty turns them on, the text "0" as well.
 */
const commonSettings = {
  /** The server that knows the accounts. */
  centerUrl: '',
  /** Another list of servers, for testers; "{0}" stands for the channel code. */
  channelUrl: '',
  /** Every listed server counts as open. */
  ignoreServerState: false,
  /** The products on sale, without which nobody can pay; "%s" stands for the small channel. */
  iapProduceIdsUrl: '',
  /** Accounts of the game itself. */
  loginUrl: '',
  registerUrl: '',
  /** Where the channel's notices are. The backstage names the folder. */
  noticeUrl: '',
  /** Where native shells find newer files. The backstage names the folder, or the place in the second setting. */
  hotUpdateUrl: '',
  hotUpdateUrl2: '',
  /** Takes orders before the channel takes the money. */
  payUrl: '',
  /** Hears how far new players come. */
  trackUrl: '',
  /** Asks the channel whether a login is true, and gives the account that belongs to it. */
  sdkLoginUrl: '',
  /** All servers, those of other channels, too. */
  allServer: '',
  /** The names of the groups into which the list of servers is divided. */
  serverGroup: [] as { name: string; sort: number }[],
  oneGroupCount: 0,
  /** A new account creates its role at once, without the opening scene. */
  hideGuideOpenAni: false,
};

/** Settings that a channel may have its own way. */
const channelSettings = {
  /** Which agreement players accept: the `key` of `agreementAllRe`. */
  agreementKey: 'ceshi',
  nextVerCode: '',
  nextVerName: '',
  /** The version that a shop reviews. Its players see a plainer game and pay nothing. */
  tishenVerCode: '',
  /** Functions that are hidden where nobody can pay. */
  tishenActId: [] as number[],
  /** The servers under review: their ids with commas between them. */
  tlTiShenServerId: '',
  /** Players can't change the account, and top up only in the shop. */
  hideExtra: false,
  /** The platform that wants its players' consent to the privacy policy. */
  showPrivacy: '',
  csOpen: '',
  svipOpen: '',
  isShowShareGift: '',
};

/** Settings that only a channel has. */
const ownSettings = {
  extraVipOpen: '',
  /** "2" and "3" stand for other skins and other free gifts. */
  freeGiftOpen: '',
  /** Keeps the console on in builds of a channel. */
  showLog: false,
  hotUpdateUrl3: '',
  /** The version that takes no payments on iOS. */
  limitIOSPayVerCode: '',
  /** Paid offers show a discount mark. */
  discount: false,
  /** How prices are written: "{0}元". */
  coinFix: '',
  /** Which other skin a server under review has: 1 to 3, or 0. */
  vestCode: 0,
  autoLogin: 0,
  /** Only the newest server takes new players. */
  limitNewServer: false,
  /** "1" when vouchers have no discount. */
  isDaiJinQuanNoDiscount: '',
  /** "1" when new players start on the first server of the list instead of any. */
  randomServer: '',
};

/** The backstage configuration as features read it. */
export interface ServerGameConfig
  extends Readonly<typeof commonSettings & typeof channelSettings & typeof ownSettings> {
  readonly channelCode: string;
  readonly channelName: string;
  readonly smallChannelSimpleName: string;
  readonly rootChannelName: string;
  readonly verCode: string;
  readonly verName: string;
  /** 1 when servers are reached over secure sockets. */
  readonly isWss: 0 | 1;
  /** Whether the game offers activities in a dialog of its own. */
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
    // A channel writes all its settings as texts.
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

/** The files are written by hand: 2 and "2" mean the same. */
function readOne(value: unknown, empty: unknown): unknown {
  if (!value) return empty;
  if (typeof empty === 'string') return String(value);
  if (typeof empty === 'number') return Number(value) || empty;
  return typeof empty === 'boolean' ? true : value;
}
