/*
 * Takes a talent slot from locked to its highest level in one dialog, and resets it in another. A
 * slot passes through three states: no entry (locked), an entry with `talentRefId` 0 (unlocked,
 * nothing selected), and an entry with a talent. `show` redraws the first and third and closes the
 * dialog for the second, which belongs to the selection screen. The reset computes its refund from
 * the same cost rows that the upgrades read.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterTalentReset } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { followHero } from '../gear/follow-hero';
import { GrowthDialog } from '../growth/growth-dialog';
import { ReturnDialog, returnDialogUrl } from '../materials/return-dialog';

type TalentSite = readonly [heroId: Int64, site: number];

/** Quality colour of the first talent level. */
const firstQuality = 2;

/**
 * Undefined for an unknown hero as well as for a locked slot.
 */
const talentAt = (heroId: Int64, site: number) =>
  DI.CacheMgr.getCmdMonsterVO(heroId)?.talent.find(each => each.site === site);

/** Dialog that unlocks a slot for talents and upgrades the talent in it. */
export class HeroTalentLvUp extends GameLayerProxy<TalentSite> {
  override getUIClass = () => LayerHeroTalentLvUp;
  override getUrl = () => 'ui://武将/组件_武将_天赋升级';
}

class LayerHeroTalentLvUp extends GrowthDialog<TalentSite> {
  override readonly tables = ['monsterTalentSiteRef', 'monsterTalentLevelRef', 'skillRef'] as const;

  override enter(params: TalentSite): void {
    super.enter(params);
    followHero(this, params[0], hero => this.show(hero));
  }

  private show({ monsterRefId, talent }: CmdMonsterVO): void {
    const [, site] = this.proxy.initParams;
    const own = talent.find(each => each.site === site);
    if (own && !own.talentRefId) {
      // The slot was just unlocked: the player can select a talent now.
      this.unload();
      return;
    }
    // A locked slot counts as level 0, whose cost row is the price of unlocking.
    const level = own?.level ?? 0;
    const row = DI.Ref.RefMgrmonsterTalentSiteRef.getRef(['monsterRefId', 'site'], monsterRefId, site);
    const skill = DI.Ref.RefMgrskillRef.getRef('id', own?.talentRefId);
    // A talent keeps its position in the lists of all levels, so its next level is found by index:
    // the talent at index 1 of level 2 continues at index 1 of level 3. For a locked slot the
    // result doesn't matter, as a fixed text is shown instead.
    const place = row?.talent[level]?.indexOf(own?.talentRefId ?? 0) ?? 0;
    const next = DI.Ref.RefMgrskillRef.getRef('id', row?.talent[level + 1]?.[place]);
    // Without a row for this level there is no further step, and `next` below stays undefined.
    const costs = DI.Ref.RefMgrmonsterTalentLevelRef.getRef(['site', 'level'], site, level)?.consume;
    this.com.tm('com_skill_icon', ViewSkilltem).updateByRefId(skill?.id ?? 0);
    // Must follow `updateByRefId`, so that the lock is set last and isn't replaced.
    if (!skill) this.com.tm('com_skill_icon').tm('icon').icon = '锁';
    // A locked slot has nothing to reset.
    this.com.tm('btn_beside').visible = !!own;
    this.com.tm('btn_up').text = FW.G_W(own ? '升级' : '开启');
    // The colour stops rising at level 4, where it is 2 + 4 = 6.
    this.showStep({
      name: skill?.name ?? '天赋位',
      quality: firstQuality + Math.min(level, 4),
      level: own ? StringUtil.format(FW.G_W('{0}级'), level) : FW.G_W('未开启'),
      now: skill?.desc ?? '此处尚未开启天赋。',
      next: costs && { text: own ? (next?.desc ?? '') : '开启后，可从三种天赋中选择一种。', costs },
    });
  }

  protected override raise([heroId, site]: TalentSite) {
    // Despite its name, this request serves both purposes: it unlocks a locked slot and upgrades
    // the talent of an unlocked one. The similarly named `CmdMonsterTalentLevelUpReqMsg` selects a
    // first talent.
    return DI.ModelMgr.ModelHero.cmdMonsterTalentUnlockReqMsg(heroId, site);
  }

  /**
   * `site` is the whole pair of hero id and slot here, just as the reset dialog expects it.
   */
  protected override onSecondButton(site: TalentSite): void {
    DI.CtrlMgr.CtrlHero.heroTalentReset.load(site);
  }
}

/** Dialog that resets a slot for talents and refunds its costs. */
export class HeroTalentReset extends GameLayerProxy<TalentSite> {
  override getUIClass = () => LayerHeroTalentReset;
  override getUrl = () => returnDialogUrl;
}

class LayerHeroTalentReset extends ReturnDialog<TalentSite> {
  protected override readonly text = '重置后武将失去该天赋，并返还全部材料。';

  protected override goodsOf([heroId, site]: TalentSite): Goods[] {
    // A locked slot gives level 0, so no row matches and the refund is empty.
    const { level = 0 } = talentAt(heroId, site) ?? {};
    // A slot at level 3 returns rows 0, 1 and 2: the unlocking and two upgrades. What the player
    // paid for changing talents isn't counted.
    const steps = DI.Ref.RefMgrmonsterTalentLevelRef.getTlRef('site', site).filter(row => row.level < level);
    return Utils.mergeGoods(steps.flatMap(({ consume }) => consume));
  }

  protected override async agree([monsterId, site]: TalentSite): Promise<void> {
    const answer = await DI.Net.send(new RequestMonsterTalentReset({ monsterId, site }));
    // After a refusal nothing was reset, so the upgrade dialog stays open and no reward is shown.
    if (!answer) return;
    const { heroTalentLvUp } = DI.CtrlMgr.CtrlHero;
    // The upgrade dialog wouldn't close by itself: with the entry gone, `show` treats the slot as
    // locked and would offer to unlock it again.
    if (heroTalentLvUp.isLoad) heroTalentLvUp.unload();
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }
}
