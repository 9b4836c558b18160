/*
 * Describes the buildings of the city as a list of data: which badges light each one up, how it
 * looks, and what a tap on it should open. The list holds no state. Each `open` looks up its
 * controller only when it is called, so building the list needs nothing but the badge types. Some
 * controllers are handed to a callback, others are read directly from `CtrlMgr`.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';

/**
 * The lists overlap: `lit` names every badge that counts for the building, and `unwatched` repeats
 * those among them that have no listener. A badge that is only in `unwatched` would not be among
 * those that light the building.
 */
interface BuildingBadges {
  /** Badges that light up the building once it is open. */
  readonly lit: readonly RedDotType[];
  /** Badges without a listener. They are evaluated when another one changes or the player returns from a screen. */
  readonly unwatched?: readonly RedDotType[];
  /** Whether the badge stays off until the first change. */
  readonly offUntilChange?: boolean;
}

/**
 * One entry of the city. The optional fields are left out for a building without badges or special
 * looks, so code that reads them has to expect undefined.
 */
export interface CityBuilding {
  /** Name in the city's design and in the table of functions. */
  readonly key: string;
  /**
   * Missing for buildings that no badge lights up, such as 聚义厅.
   */
  readonly badges?: BuildingBadges;
  /** Whether the building never shows scaffolding. */
  readonly looksOpen?: boolean;
  /** Opens the building's feature. */
  open(): unknown;
}

/**
 * Taken out of the enum so that the entries below can name their badges without a prefix. A badge
 * has to be added here before an entry can use it.
 */
const {
  RDArena,
  RDArena2,
  RDSummonAll,
  RDTower,
  RDTowerS,
  RDTaskTowerS0,
  RDTaskTowerS1,
  RDTaskTower1,
  RDTowerCamp,
  RDComposeAll,
  RDMysticalShop,
  RDDragonSoul,
  RDJewelExplore,
  RDBattleHorseDrawCard,
  RDSky,
  RDSilkAll,
  RDMineAll,
  RDThreeVThreeAll,
  RDPeakDuel,
  RDWife,
  RDThreeWarAll,
  RDTianminghundian,
  RDLordAll,
} = RedDotType;

/**
 * The keys tie the entries to the design and the table of functions, so a key must change together
 * with its name there.
 */
export const cityBuildings: readonly CityBuilding[] = [
  {
    key: '竞技场',
    badges: { lit: [RDArena, RDArena2] },
    open() {
      // Return to a running battle first.
      DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatPvp();
      // Runs whatever the check above returns, since its result isn't used.
      return DI.CtrlMgr.getCCtrlArena(arena => arena.openArena());
    },
  },
  {
    key: '武将招募',
    badges: { lit: [RDSummonAll] },
    open: () => DI.CtrlMgr.getCtrlSummon(({ summon }) => summon.load()),
  },
  { key: '转生神坛', open: () => DI.CtrlMgr.getCtrlTransHero(({ transHeroMain }) => transHeroMain.load()) },
  { key: '聚义厅', open: () => DI.CtrlMgr.getCtrlSage(({ SageMain }) => SageMain.load()) },
  {
    key: '通天塔',
    badges: {
      lit: [RDTower, RDTowerS, RDTaskTowerS0, RDTaskTowerS1, RDTaskTower1, RDTowerCamp],
      unwatched: [RDTowerCamp],
    },
    open: () => DI.CtrlMgr.getCtrlTower(({ towerSelect }) => towerSelect.load()),
  },
  {
    key: '工坊',
    badges: { lit: [RDComposeAll] },
    open: () => DI.CtrlMgr.getCtrlCompose(({ ComposeMain }) => ComposeMain.load()),
  },
  {
    key: '武将回收',
    open: () => DI.CtrlMgr.getCtrlHeroRecycle(({ HeroRecycleMain }) => HeroRecycleMain.load()),
  },
  {
    key: '神秘商店',
    badges: { lit: [RDMysticalShop] },
    open: () => DI.CtrlMgr.getCtrlMysticalShop(({ MysticalShop }) => MysticalShop.load()),
  },
  {
    key: '商店',
    looksOpen: true,
    open: () => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain()),
  },
  { key: '升星大厅', open: () => DI.CtrlMgr.getCtrlUpStar(({ UpStarMain }) => UpStarMain.load()) },
  {
    key: '珍宝阁',
    badges: { lit: [RDDragonSoul, RDJewelExplore, RDBattleHorseDrawCard] },
    // This controller opens its screen through a method of its own, where many others just load a
    // layer.
    open: () => DI.CtrlMgr.CtrltreasurePavilion.openMain(),
  },
  {
    key: '诸侯争霸',
    badges: {
      lit: [RDSky, RDSilkAll, RDMineAll, RDThreeVThreeAll, RDPeakDuel],
      unwatched: [RDThreeVThreeAll, RDPeakDuel],
    },
    open() {
      // If the SDK reports that paying isn't possible, the tap only shows a tip that the feature
      // is still in development, and the controller isn't requested.
      if (!DI.SDKMgr.getSDK().isCanPay()) return DI.showTipFW('功能研发中,敬请期待');
      return DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load());
    },
  },
  {
    key: '凝香阁',
    badges: { lit: [RDWife] },
    open() {
      // Dispatched before the controller is requested, so the main screen's event precedes the
      // opening of the panel.
      DI.DIEvent.dispatchEvent(DIEventType.MAIN_UI_WIFE_HIDE, true);
      return DI.CtrlMgr.getCtrlWife(wife => wife.openMainPanel());
    },
  },
  {
    key: '三国战场',
    badges: { lit: [RDThreeWarAll] },
    open: () => DI.CtrlMgr.CtrlThreeWar.ThreeWarMain.load(),
  },
  {
    key: '天命魂殿',
    badges: { lit: [RDTianminghundian], offUntilChange: true },
    // Because of `offUntilChange`, a badge that is already active doesn't light this building at
    // first; it takes a change to do so. The same holds for 城主府 below.
    open: () => DI.CtrlMgr.getCtrlTianminghundian(({ Tianminghundian }) => Tianminghundian.load()),
  },
  {
    key: '城主府',
    badges: { lit: [RDLordAll], offUntilChange: true },
    open: () => DI.CtrlMgr.getCtrlLord(lord => lord.openLordMain()),
  },
];
