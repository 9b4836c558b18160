/*
 * Runs the screen on which one hero's four bead slots, a bar of tabs and a single page are shown
 * together. The layer holds the shared state (hero, guard, chosen slot, chosen bead, page), and
 * its parts read it through the view they are given. A tap or callback changes these fields first
 * and then calls `show`, which redraws the parts from them. When the hero changes or the server
 * has carried out an operation, `refresh` fetches the guard again and ends in the same `show`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { followHero } from '#app/game/hero/gear/follow-hero';
import { TeamAvatars } from '#app/game/hero/gear/team-avatars';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdMonsterVO, CmdPreciousBeadGuardInfo, CmdPreciousBeadVO } from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import { classOf } from '../hero-classes';
import { BeadDetails } from './bead-details';
import { BeadEnhancement } from './bead-enhancement';
import { BeadEquipping } from './bead-equipping';
import { BeadSmelting } from './bead-smelting';
import { GuardBar } from './guard-bar';
import { GuardFormations } from './guard-formations';
import { GuardOverview } from './guard-overview';
import { GuardPage } from './guard-page';
import { GuardSlots } from './guard-places';

/** Screen of the four guards (四象守护), with the four slots for a hero's beads. Opens with the hero's unique id. */
export class JewelFourGuard extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerJewelFourGuard;
  override getUrl = () => 'ui://宝珠/组件_宝珠_四象守护';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

export class LayerJewelFourGuard extends GameLayer<JewelFourGuard> {
  override readonly tables = [
    'treasurePavilionRef',
    'preciousBeadConfigRef',
    'preciousBeadRef',
    'attributeRef',
    'preciousBeadGuardRef',
    'preciousBeadAttributeRef',
    'skillRef',
  ] as const;

  /** The last known state of the hero's guard. */
  guard: CmdPreciousBeadGuardInfo | undefined;
  /** Number of the chosen slot. 0 means none. */
  slot = 0;
  page = GuardPage.overview;

  private heroId: Int64 = 0;
  /**
   * Id of the chosen bead, or 0 for an empty slot or no slot. It can outlive the bead, so `bead`
   * looks it up again on each read.
   */
  private beadId: Int64 = 0;
  private places!: GuardSlots;
  private bar!: GuardBar;
  private heads!: TeamAvatars;
  /**
   * Set in `enter`, not in `init`, which is why `turnTo` allows for `undefined`.
   */
  private follower: ReturnType<typeof followHero> | undefined;
  private pages!: Readonly<Record<GuardPage, { show(): void }>>;

  override init(heroId: Int64): void {
    const { com } = this;
    this.heroId = heroId;
    this.places = new GuardSlots(this, (slot, beadId) => this.chooseSlot(slot, beadId));
    // Built once and kept for the life of the layer; `show` of a page runs again on each redraw.
    // The `Record` type makes a missing page a compile error.
    this.pages = {
      [GuardPage.overview]: new GuardOverview(this),
      [GuardPage.formations]: new GuardFormations(this),
      [GuardPage.details]: new BeadDetails(this),
      [GuardPage.enhancement]: new BeadEnhancement(this),
      [GuardPage.smelting]: new BeadSmelting(this),
      [GuardPage.equipping]: new BeadEquipping(this),
    };
    this.heads = new TeamAvatars(com, {
      fromStar: DI.ModelMgr.ModelJewel.setting('openMonsterStar'),
      choose: hero => this.turnTo(hero.monsterUniqueId),
    });
    this.bar = new GuardBar(this);
    com.tm('按钮_返回主页').setClick(() => {
      // This draws nothing by itself. The overview appears when `refresh` has its answer and calls
      // `show`.
      this.chooseNothing();
      void this.refresh();
    });
    com.tm('按钮_探索').setClick(() => {
      this.unload();
      DI.CtrlMgr.CtrlJewel!.openLayerJewelExplore();
    });
    com.tm('按钮_包裹').setClick(this.openBag, this);
    com
      .tm('按钮_宝珠说明')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.baozhushuoming));
  }

  override enter(): void {
    const { Net, CacheMgr, DIEvent } = DI;
    watchBadges(this, [RedDotType.RDJewelExplore], () =>
      this.com.setSelectedPage('探索红点', DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDJewelExplore])),
    );
    this.listen(Net, 'CmdPreciousBeadOperateRspMsg', this.refresh);
    this.listen(Net, 'CmdPreciousBeadSmeltRspMsg', this.refresh);
    // Taking beads apart changes which ones can be put on, so a redraw is needed just while the
    // equipping page is open.
    this.listen(Net, 'CmdPreciousBeadResolveRspMsg', this.showEquipping);
    // Redraws the slots alone. The score and the open page keep their content until the next full
    // `show`.
    this.listen(CacheMgr.changed, 'CmdPreciousBeadVO', () => this.places.show());
    // The event carries the new guard, so no request is needed. The selection is cleared before
    // `show`, because the slot may now hold another bead or none; `showDetailsOf` can select a
    // bead again afterwards.
    this.listen(DIEvent, DIEventType.JEWEL_SWITCH_OR_UNLOAD, guard => {
      this.guard = guard;
      this.chooseNothing();
      this.show();
    });
    this.follower = followHero(this, this.heroId, hero => this.heads.show(hero));
    // Depends on the hero's class and not on the guard, so it needn't wait for the reply.
    this.showGuardType();
    void this.refresh();
  }

  // ---- Hero

  /** `undefined` if the hero has been used up meanwhile. */
  get hero(): CmdMonsterVO | undefined {
    return DI.CacheMgr.getCmdMonsterVO(this.heroId);
  }

  /** Index of the guard that belongs to the hero's class, or −1 if there is none. */
  get guardIndex(): number {
    return DI.ModelMgr.ModelJewel.setting('guardActiveType').indexOf(classOf(this.hero) ?? 0);
  }

  /**
   * The new id has to be stored before `refresh`, which remembers it for its comparison after the
   * reply. Storing it also makes a request that is still under way for the former hero drop its
   * result. Clearing `guard` keeps the former hero's slots from answering taps in the meantime.
   */
  private turnTo(heroId: Int64): void {
    this.heroId = heroId;
    this.guard = undefined;
    this.chooseNothing();
    this.follower?.turnTo(heroId);
    this.showGuardType();
    void this.refresh();
  }

  private showGuardType(): void {
    // A class without a guard gives −1, which is no page index, so the first page is taken
    // instead.
    this.com.setSelectedIndex('职业类型', Math.max(this.guardIndex, 0));
  }

  /** Loads the hero's guard and shows it. */
  async refresh(): Promise<void> {
    const { heroId } = this;
    const guard = await DI.ModelMgr.ModelJewel.requestHeroJewelInfo(heroId);
    // The player may have chosen another hero meanwhile.
    if (!guard || !this.isValid || heroId !== this.heroId) return;
    this.guard = guard;
    this.show();
  }

  // ---- Display

  /** The chosen bead. */
  get bead(): CmdPreciousBeadVO | undefined {
    return this.beadId ? DI.CacheMgr.getCmdPreciousBeadVO(this.beadId) : undefined;
  }

  /**
   * Draws from the present fields without asking the server. It also works while `guard` is
   * undefined: the score is then 0 and the slots stay as they were drawn.
   */
  show(): void {
    const { com, page } = this;
    this.places.show();
    this.bar.show();
    com.setSelectedIndex('类型', page);
    // Rounded after adding up, so scores of 10.4 and 10.4 show 21, not 20.
    com.tm('文本_评分').text = String(Math.round(this.places.score));
    this.pages[page].show();
  }

  private showEquipping(): void {
    if (this.page === GuardPage.equipping) this.show();
  }

  /** Clears the selection, so that the overview is shown. */
  private chooseNothing(): void {
    this.slot = 0;
    this.beadId = 0;
    this.page = GuardPage.overview;
  }

  /**
   * A second tap on the chosen bead does nothing, so an open enhancement page stays open. An empty
   * slot has bead id 0 and passes the check, so tapping it again redraws the equipping page.
   */
  private chooseSlot(slot: number, beadId: Int64): void {
    if (beadId && slot === this.slot && beadId === this.beadId) return;
    this.slot = slot;
    this.beadId = beadId;
    this.page = beadId ? GuardPage.details : GuardPage.equipping;
    this.show();
  }

  /** Shows the details of a bead that was just put on. */
  readonly showDetailsOf = (beadId: Int64): void => {
    // The slot is read from the bead itself, so it must already be in place there. The callback
    // can come after the screen has closed, hence the check.
    if (this.isValid) this.chooseSlot(DI.CacheMgr.getCmdPreciousBeadVO(beadId)?.slot ?? 0, beadId);
  };

  /** Called when another bead has replaced the chosen one. */
  readonly chooseBead = (beadId: Int64): void => {
    if (!this.isValid) return;
    // Slot and page stay as they are, so the player goes on with the new bead on the same page.
    this.beadId = beadId;
    this.show();
  };

  /**
   * Doesn't check whether the page suits the selection. `GuardBar` makes sure of that before it
   * calls this.
   */
  openPage(page: GuardPage): void {
    this.page = page;
    this.show();
  }

  private openBag(): void {
    const { CtrlHero, CtrlBag } = DI.CtrlMgr;
    closeIfOpen(CtrlHero.heroMain);
    closeIfOpen(CtrlHero.heroInfo);
    CtrlBag.BagMain.load({ tab: '宝珠' });
    this.unload();
  }
}
