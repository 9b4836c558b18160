/*
 * Shows the badge that a hero wears and offers to upgrade, reset, change or take it off. `enter`
 * follows the hero, and `show` stores the hero and the next step, which the costs and the upgrade
 * button then read. Requests don't touch the display: it changes when the hero's new record
 * arrives, and the screen closes if that has no badge.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { followHero } from '#app/game/hero/gear/follow-hero';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import type { CmdBadgeVO, CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { BadgeStep } from './model-hero-badge';
import { showBadgeFacts } from './show-badge-facts';

interface HeroBadgeParams {
  /** Badge that the hero wears. */
  badge: CmdBadgeVO;
  cmdHero: CmdMonsterVO;
}

/** Screen to upgrade the badge that a hero wears. */
export class HeroBadgeMain extends GameLayerProxy<HeroBadgeParams> {
  override getUIClass = () => LayerHeroBadgeMain;
  override getUrl = () => 'ui://武将徽章/组件_武将_徽章主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroBadgeMain extends GameLayer<HeroBadgeMain> {
  override readonly tables = ['attributeRef'] as const;

  private hero!: CmdMonsterVO;
  /**
   * Undefined when the badge is at its maximum. `show` has to set it before `showCosts` and
   * `improve` can use it.
   */
  private step: BadgeStep | undefined;

  override init(): void {
    const { com } = this;
    com.tm('btn_up').setClick(this.improve, this);
    com.tm('btn_reset').setClick(this.askToReset, this);
    com
      .tm('btn_off')
      .setClick(() =>
        this.requestOnce((badge, model) => model.reqBadgeTakeOff(badge, this.hero.monsterUniqueId)),
      );
    com.tm('btn_change').setClick(() => DI.CtrlMgr.CtrlHeroBadge!.heroBadgeList.load(this.hero));
  }

  override enter({ cmdHero }: HeroBadgeParams): void {
    followHero(this, cmdHero.monsterUniqueId, hero => this.show(hero));
    // A change in the bag can make a step affordable without changing the hero, so the costs are
    // refreshed on their own.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
  }

  /** Closes the screen if the hero no longer wears a badge. */
  private show(hero: CmdMonsterVO): void {
    const { com } = this;
    const { badge } = hero;
    this.hero = hero;
    if (!badge) {
      this.unload();
      return;
    }
    this.step = DI.ModelMgr.ModelHeroBadge.nextStep(badge);
    showBadgeFacts(com, badge, this.step);
    com.tm('com_hero', ViewHeroItem).updateByVo(hero);
    // Looks disabled but still reacts to taps, so that `askToReset` can explain why there is
    // nothing to reset.
    com.tm('btn_reset').grayed = isNew(badge);
    com.tm('btn_up').text = FW.G_W(this.step?.isRank ? '进阶' : '升级');
    com.setSelectedPage('满级', !this.step);
    this.showCosts();
  }

  private showCosts(): void {
    const { com, step } = this;
    // The names of the widgets count from 1: the first cost goes to `img_res1` and `lb_res1`.
    // Without a next step the loop does nothing.
    for (const [at, goods] of (step?.cost ?? []).entries()) {
      showNeed(com.tm2(`img_res${at + 1}`), com.tm2(`lb_res${at + 1}`), goods);
    }
    com.tm('btn_up').setSelectedPage('红点', DI.ModelMgr.ModelHeroBadge.checkBadgeRedPoint(this.hero.badge));
  }

  private improve(): void {
    const { step } = this;
    // Stops before a request that the player can't pay for.
    if (!step || !canPay(step.cost)) return;
    void this.requestOnce((badge, model) =>
      step.isRank ? model.reqBadgeRankUp(badge) : model.reqBadgeLevelUp(badge),
    );
  }

  private askToReset(): void {
    const { badge } = this.hero;
    if (!badge || isNew(badge)) {
      DI.showTipFW('该徽章无需重置');
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: '徽章将恢复至1阶1级，并返还已消耗的全部材料，是否重置？',
      isDouble: true,
      rightCallback: () =>
        void this.requestOnce(async (badge, model) =>
          DI.CtrlMgr.CtrlTip.showRewardGet(await model.reqBadgeReset(badge)),
        ),
    });
  }

  /** Sends a request about the badge, unless another one is waiting for its answer. */
  private async requestOnce(
    ask: (badgeRefId: number, model: typeof DI.ModelMgr.ModelHeroBadge) => Promise<unknown>,
  ): Promise<void> {
    // Reads the badge at the moment of the request, not when a button was set up, since `show` may
    // have replaced the hero. If the badge was taken off while the reset awaited confirmation,
    // nothing is sent.
    const { badge } = this.hero;
    if (badge) await this.askOnce(() => ask(badge.badgeRefId, DI.ModelMgr.ModelHeroBadge));
  }
}

/**
 * Both count, as a badge of level 1 could only be considered initial at rank 1, too.
 */
function isNew({ rank, level }: CmdBadgeVO): boolean {
  return rank === 1 && level === 1;
}
