/*
 * Presents a new hero on a full screen that waits in the queue of tips. `init` fills the screen
 * from the hero's row and his skill, `enter` plays the sound, and a tap anywhere calls `unload`,
 * which then runs `onClosed` so that the caller can continue.
 */
import { DI } from '#app/controller/di';
import { QueuedLayer, QueuedLayerProxy } from '#app/game/tip/queued-layer';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { showJob } from '../detail/show-job';
import { showStars } from '../detail/show-stars';

interface GainedHero {
  monsterRefId: number;
  /** Called when the player closes the screen. */
  onClosed?(): void;
}

/** Full-screen presentation of a hero whom the player gets for the first time. */
export class HeroGained extends QueuedLayerProxy<GainedHero> {
  override getUIClass = () => LayerHeroGained;
  override getUrl = () => 'ui://奖励/组件_获得武将';
  override getSortOrder = () => LayerOrder.TipsUI;
}

class LayerHeroGained extends QueuedLayer<HeroGained> {
  override readonly tables = ['monsterJobRef', 'skillRef'] as const;

  override init({ monsterRefId }: GainedHero): void {
    const { com } = this;
    const { RefMgrmonsterRef, RefMgrskillRef } = DI.Ref;
    // The id must exist in `monsterRef`, because the row is used without a check.
    const hero = RefMgrmonsterRef.getRef('refId', monsterRefId)!;
    // Takes the first number of the second entry in `skill`; the first entry is skipped.
    const [, [skillId]] = hero.skill;
    const skill = RefMgrskillRef.getRef('id', skillId);
    com.opaque = true;
    com.setClick(this.unload, this);
    // Qualities count from 1 but pages from 0, so quality 5 selects page 4.
    com.setSelectedIndex('品质', factsOf(monsterRefId).quality - 1);
    com.tm('img_hero').icon = ResourceMgr.handlePath(hero.cardUrl);
    com.tm('com_type').setSelectedIndex('阵容', hero.camp);
    com.tm('lb_name').text = FW.G_W(hero.name);
    com.tm('lb_desc').text = FW.G_W(hero.desc);
    com.tm('lb_skill').text = FW.G_W(skill?.name ?? '');
    com.tm('img_skill').icon = ResourceMgr.handlePath(skill?.icon ?? '');
    showJob(com.tm('img_job'), com.tm('lb_job'), hero.type);
    showStars(com.tm('com_star'), hero.initialStar);
  }

  override enter(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_herogain');
  }

  override unload(): void {
    // A second tap may arrive when the screen is already closed. Without this check, `onClosed`
    // would run twice.
    if (!this.proxy.isLoad) return;
    const { onClosed } = this.proxy.initParams;
    super.unload();
    onClosed?.();
  }
}
