/*
 * Shows one hero on a full screen and keeps it current while records, gear or power change.
 * Opening, reloading, browsing and removal all end in `showHero`, which picks the hero and calls
 * `updateView`; events go to `updateView` too, which reads the record again by its id and hands it
 * to the parts. `data` is the record on display, and `dataCopy` is an older clone from which gains
 * in power and attributes are computed. That baseline moves only after the gains have been read,
 * so the order of calls in `updateView` matters.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { TOP_UI_RES_TYPE } from '#app/game/main-ui/main-ui-top';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import { countTo } from '#app/widgets/count-to';
import { showResources } from '#app/widgets/trade/show-resources';
import { DelayUtil } from '#framework/delay-util';
import { Func } from '#framework/func';
import type { Int64 } from '#framework/proto/int64';
import type { Timer } from '#framework/timer';
import { nextFrame } from '#framework/ui/pending-views';
import { UIMgr, UIMgrEventType } from '#framework/ui/ui-mgr';
import { frames } from '#platform/time/time';
import { Clip } from '#platform/ui/clip';
import { List } from '#platform/ui/list';
import { showFloatingChanges } from '../gear/change-floats';
import { powerOf } from '../hero-order';
import { BookAndWeaponSlots } from './book-and-weapon-slots';
import { HeroBrowse, type HeroInfoOpenParam } from './hero-browse';
import { speak, wireButtons } from './hero-buttons';
import { HeroFeatures } from './hero-features';
import { showHeader } from './hero-header';
import { HeroHonours } from './hero-honours';
import { HeroPortrait } from './hero-portrait';
import { HeroPage, HeroTabs } from './hero-tabs';
import { SkillList } from './skill-list';
import { StarUpPage } from './star-up-page';
import { TrainingPage } from './training-page';
import { WornGear } from './worn-gear';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A hero was reset. */
    [DIEventType.HERO_RESET_OVER]: [hero: { monsterUniqueId: Int64 }];
    /** The player has selected another hero on a gear screen. */
    [DIEventType.SMELT_CHANGE_HERO]: [heroId: Int64];
  }
}

const tables = [
  'monsterJobRef',
  'campBgRef',
  'immortalsConfigRef',
  'assistantMonsterConfigRef',
  'preciousBeadConfigRef',
  'battleHorseConfigRef',
  'monsterAwakeConfigRef',
  'functionOpenRef',
  'catillaConfigRef',
  'badgeIconRef',
] as const;

/** Minimum milliseconds between two heroes, and milliseconds for which a gain in power is shown. */
const switchTime = 500;
const gainTime = 2000;

/**
 * Main screen of a hero, with everything that strengthens him.
 *
 * ```ts
 * DI.CtrlMgr.CtrlHero.heroInfo.load({ vo: hero, list: true, allType: true });
 * ```
 */
export class HeroInfo extends GameLayerProxy<HeroInfoOpenParam> {
  override getUIClass = () => LayerHeroInfo;
  override getUrl = () => 'ui://武将/组件_武将信息';
}

class LayerHeroInfo extends GameLayer<HeroInfo> {
  override readonly closesForOthers = true;

  /**
   * Replaced on every switch and refresh, so callbacks must read it when they run and not keep a
   * reference to an earlier record.
   */
  private data!: CmdMonsterVO;
  /** The hero's record when changes were last shown. */
  private dataCopy!: CmdMonsterVO;
  private browse!: HeroBrowse;
  /** Id of the hero who spoke last. */
  private playId: Int64 = -1;
  /**
   * Starts at negative infinity so that the first tap always passes the check in `changeHero`.
   */
  private _lasChangeTime = Number.NEGATIVE_INFINITY;
  /**
   * Pending timer that hides the gain label. It is kept so that a newer gain can cancel it.
   */
  private timerPoerTip: Timer | undefined;

  private portrait!: HeroPortrait;
  private pages!: HeroTabs;
  private training!: TrainingPage;
  private stars!: StarUpPage;
  private skills!: SkillList;
  private features!: HeroFeatures;
  private slots!: BookAndWeaponSlots;
  private worn!: WornGear;
  private honours!: HeroHonours;

  override async preloadRefs(): Promise<void> {
    await DI.ModelMgr.ModelHero.preloadHeroRefs();
    await DI.Ref.preload(...tables);
  }

  override async initAsync(param: HeroInfoOpenParam): Promise<void> {
    await super.initAsync(param);
    const { com } = this;
    this.portrait = new HeroPortrait(com);
    // The callback runs on a tap, when the pages created further down exist.
    this.pages = new HeroTabs(com, com.tm('list_page', List), () => this.showPage());
    // `released` makes up for the changes that `showChanges` holds back while the button is down.
    this.training = new TrainingPage(this, {
      grown: () => this.playUpgradeEffect(),
      released: () => this.showChanges(),
    });
    // The star page redraws itself after a selection, so only the tabs and red dots are left to
    // update.
    this.stars = new StarUpPage(this, () => this.updateRDTab());
    this.skills = new SkillList(com.tm('list_skill', List), this.proxy);
    this.features = new HeroFeatures(com.tm('list_btn', List));
    this.slots = new BookAndWeaponSlots(com);
    this.worn = new WornGear(com, this.proxy);
    this.honours = new HeroHonours(com);
    // Passes a getter, as the hero on display changes while the buttons stay wired.
    wireButtons(com, this.proxy, () => this.data);
    com.tm('btn_left').setClick(() => this.changeHero(-1));
    com.tm('btn_right').setClick(() => this.changeHero(1));
    com.tm('btn_setting').setClick(() => com.setSelectedPage('设置显示', '展开'));
    // Yields to the game, as building this screen takes long.
    await nextFrame();
  }

  override init(param: HeroInfoOpenParam): void {
    this.begin(param);
  }

  /** Called when a screen above links here. */
  override onReload(param: HeroInfoOpenParam): void {
    this.begin(param);
  }

  /**
   * Starts over with a new browse list. The tab is set before the hero is shown, because
   * `showPage` reads the selected tab to decide what to draw.
   */
  private begin(param: HeroInfoOpenParam): void {
    this.browse = new HeroBrowse(param);
    this.com.setSelectedIndex('标签', param.page ?? HeroPage.training);
    this.showHero(param.vo);
  }

  override enter(): void {
    const { DIEvent } = DI;
    // Shared by all events that may alter the hero. It ignores their payloads, as `updateView`
    // fetches the record itself.
    const refresh = () => DelayUtil.addDelayCallFunc(this.updateView, 'delayUpdateView', this);
    showResources(this, { com_gold: Currency.gold, com_exp: Currency.heroExperience });
    DIEvent.dispatchEvent(DIEventType.CHANGE_TOP_RES_STATE, TOP_UI_RES_TYPE.hero);
    this.onClose(() => DIEvent.dispatchEvent(DIEventType.CHANGE_TOP_RES_STATE, TOP_UI_RES_TYPE.normal));
    for (const name of ['CmdMonsterVO', 'CmdPlayerVO', 'CmdPreciousBeadVO', 'CmdImmortalsVO'] as const) {
      this.listen(DI.CacheMgr.updated, name, refresh);
    }
    this.listen(DI.CacheMgr.removed, 'CmdMonsterVO', this.onHeroRemoved);
    // `updateView` doesn't draw the portrait, so a change of skin has to be shown here.
    this.listen(DI.Net, 'CmdSkinUpOrDownRspMsg', () => this.portrait.show(this.data.monsterRefId));
    for (const type of [
      DIEventType.HERO_POWER_CHANGE,
      DIEventType.UPDATE_EQUIP,
      DIEventType.RUNE_LIST,
    ] as const) {
      this.listen(DIEvent, type, refresh);
    }
    // A selection is taken only while the star tab is open, since `take` redraws that page.
    this.listen(DIEvent, DIEventType.SELECT_UPSTAR_ITEMS, ({ keyIndex, material }) => {
      if (this.pages.page === HeroPage.stars) this.stars.take(keyIndex, material);
    });
    this.listen(DIEvent, DIEventType.HERO_RESET_OVER, refresh);
    this.listen(DIEvent, DIEventType.SMELT_CHANGE_HERO, heroId => {
      const hero = DI.ModelMgr.ModelHero.getCmdHeroByUid(heroId);
      if (hero) this.showHero(hero);
    });
    // Once another screen lies on top, the floating changes of this one are hidden.
    this.listen(UIMgr.instance, UIMgrEventType.updateOder, () => {
      if (!this.isOnTop) this.dropChanges();
    });
    this.listen(DI.CtrlMgr.CtrlRedDot, RedDotType.RDHeroTabHeroIcon, () => {
      DelayUtil.addDelayCallFunc(this.updateRDTab, 'updateRDTab', this);
    });
  }

  override exit(): void {
    this.dropChanges();
  }

  /**
   * The selected materials live in the model and would outlast this screen if they weren't
   * cleared.
   */
  override release(): void {
    this.portrait.destroy();
    this.stars.clear();
  }

  // ---- Selection

  /** Shows the next hero, or with −1 the previous one. */
  private changeHero(step: number): void {
    // Ignored taps don't restart the wait. After a switch at 1000 ms, a tap at 1500 is dropped and
    // one at 1501 passes.
    if (frames.now - this._lasChangeTime <= switchTime) return;
    this._lasChangeTime = frames.now;
    this.showHero(this.browse.next(this.data, step));
  }

  /**
   * Sets both records to the new hero before `updateView`. With the old baseline, the difference
   * between two heroes would appear as a gain.
   */
  private showHero(hero: CmdMonsterVO): void {
    this.data = hero;
    this.dataCopy = Func.deepClone(hero);
    this.hideGain();
    this.dropChanges();
    this.portrait.show(hero.monsterRefId);
    this.updateView();
  }

  /** A hero was removed, possibly the one on display. */
  private onHeroRemoved({ monsterUniqueId }: CmdMonsterVO): void {
    // The browse list is brought up to date for any removed hero, before a successor is requested
    // from it.
    this.browse.collect();
    if (monsterUniqueId === this.data.monsterUniqueId) this.showHero(this.browse.next(this.data, 1));
  }

  // ---- Display

  private updateView(): void {
    // Looks the hero up by id, as the cached record may have been replaced. If he is gone, the
    // display stays as it is, and `onHeroRemoved` selects a successor.
    const fresh = DI.ModelMgr.ModelHero.getCmdHeroByUid(this.data.monsterUniqueId);
    if (!fresh) return;
    this.data = fresh;
    // Each refresh drops the selected materials, before `showPage` counts them for the slots.
    this.stars.clear();
    showHeader(this.com, fresh);
    this.greet();
    this.slots.show(fresh);
    this.worn.show(fresh);
    this.honours.show(fresh);
    // Must precede `showChanges`, which may set the baseline to the current record and so reduce
    // the gain to 0.
    this.showPower();
    this.showChanges();
    this.showPage();
  }

  /** Plays a line of the hero when he is shown for the first time. */
  private greet(): void {
    // Only the last speaker is remembered. Refreshes stay silent, but going from one hero to
    // another and back plays the first one's line again.
    const { monsterUniqueId, monsterRefId } = this.data;
    if (this.playId === monsterUniqueId) return;
    this.playId = monsterUniqueId;
    DI.CtrlMgr.CtrlAudio.stopAllSay();
    speak(monsterRefId);
  }

  /**
   * Draws just the open tab. The red dots come last, because the one for stars depends on what
   * `refreshUpStar` has worked out.
   */
  private showPage(): void {
    const { data } = this;
    if (this.pages.page === HeroPage.training) {
      this.training.refreshNatureInfo(data);
      this.skills.show(data);
    } else if (this.pages.page === HeroPage.stars) {
      this.stars.refreshUpStar(data);
    }
    this.updateRDTab();
  }

  private updateRDTab(): void {
    const { com, data } = this;
    const { ModelHero } = DI.ModelMgr;
    this.pages.show(data);
    this.features.show(data);
    com.tm('btn_up').setSelectedPage('红点', ModelHero.getHeroCanRankOrLvUp(data).num > 0);
    com.tm('btn_upStar').setSelectedPage('红点', this.stars.isCanUpStar);
  }

  // ---- Changes

  private showPower(): void {
    // While the level button is held the baseline stays, so gains add up: from 1000, refreshes at
    // 1040 and 1100 show +40 and then +100. A loss is counted down in the label without a gain
    // being shown.
    const label = this.com.tm('lb_power');
    const gain = powerOf(this.data) - powerOf(this.dataCopy);
    countTo(label, powerOf(this.data), gain ? 2 : 0.3);
    if (gain <= 0) return;
    // Changes made on a screen above are shown there.
    if (this.isOnTop) this.showGain(gain);
    else DI.CtrlMgr.CtrlTip.showHeroPowerAddTips(gain);
  }

  private showGain(gain: number): void {
    const label = this.com.tm('lb_power_add');
    label.text = `+${gain.toLocaleString('en')}`;
    label.visible = true;
    // Without this, a gain at 0 ms would hide one shown at 1500 ms after only 500 ms.
    this.toolSet.removeTimer(this.timerPoerTip);
    this.timerPoerTip = this.toolSet.addDelay(gainTime, this.hideGain, this);
  }

  private hideGain(): void {
    this.com.tm('lb_power_add').visible = false;
  }

  /** Shows the changed attributes. While the level button is held, this waits until it is released. */
  private showChanges(): void {
    // Returns before the baseline moves, so that the release shows the sum of all levels gained.
    // Under another screen nothing floats, yet the baseline still moves, and those changes aren't
    // repeated later.
    if (this.training.isHeld) return;
    if (this.isOnTop) showFloatingChanges(this.dataCopy, this.data);
    this.dataCopy = Func.deepClone(this.data);
  }

  private dropChanges(): void {
    DI.CtrlMgr.CtrlTip.hideAllHeroPanelAddTip();
  }

  /** False while another screen is open above, which may show the same changes. */
  private get isOnTop(): boolean {
    // Takes the last running entry as the topmost one.
    return UIMgr.instance.getAllRunning().at(-1) === this.proxy;
  }

  /** Plays an effect around the hero. */
  private playUpgradeEffect(): void {
    const light = this.com.tm('effCom', Clip);
    light.visible = true;
    light.play({ times: 1, onEnd: () => (light.visible = false) });
    this.portrait.cheer();
    DI.CtrlMgr.CtrlAudio.playSound('sound_level_up');
  }
}
