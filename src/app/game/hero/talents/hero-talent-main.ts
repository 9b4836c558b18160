/*
 * Shows a hero's talent slots and leads from each to the fitting screen. One of the player's
 * heroes is followed, so the list is redrawn as his record changes; any other is drawn once from
 * the data passed in. `show` stores the hero, and the row renderer and button handlers read him
 * from there. What a slot's main button says and opens depends on ownership, stars, and whether
 * the slot has an entry and a talent.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterTalent, CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';

type Site = RefRow<'monsterTalentSiteRef'>;

interface TalentParams {
  /** A hero of the player, or an entry of the codex. */
  data: Pick<CmdMonsterVO, 'monsterRefId' | 'star'> & Partial<CmdMonsterVO>;
  /** Whether the hero belongs to the player. */
  isSelf: boolean;
}

/** Talents of a hero. His stars unlock the slots, each of which offers several talents. */
export class HeroTalentMain extends GameLayerProxy<TalentParams> {
  override getUIClass = () => LayerHeroTalentMain;
  override getUrl = () => 'ui://武将/组件_武将_天赋';
}

class LayerHeroTalentMain extends GameLayer<HeroTalentMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['monsterTalentSiteRef', 'monsterTalentLevelRef', 'skillRef'] as const;

  /**
   * The hero shown last. Rows and buttons use him instead of the opening parameters, which may be
   * out of date.
   */
  private hero: TalentParams['data'] | undefined;

  override init(): void {
    // The renderer is set once here; later only the data of the list is replaced.
    this.com.tm('list', List).init(this, this.showSite);
  }

  override enter({ data, isSelf }: TalentParams): void {
    // Only a hero with a unique id can be followed. An entry of the codex has none and never
    // changes.
    if (isSelf && data.monsterUniqueId) followHero(this, data.monsterUniqueId, hero => this.show(hero));
    else this.show(data);
  }

  private show(hero: TalentParams['data']): void {
    // Has to be stored before the list is updated, because `showSite` reads it.
    this.hero = hero;
    const sites = DI.Ref.RefMgrmonsterTalentSiteRef.getTlRef('monsterRefId', hero.monsterRefId);
    this.com.tm('list', List).update(sites);
  }

  private showSite(_index: number, row: Component, site: Site): void {
    const { isSelf } = this.proxy.initParams;
    // `talent` is missing for an entry of the codex, so all of its slots look locked.
    const own = this.hero?.talent?.find(each => each.site === site.site);
    const skill = DI.Ref.RefMgrskillRef.getRef('id', own?.talentRefId);
    row.tm('com_skill_icon', ViewSkilltem).updateByRefId(skill?.id ?? 0, skill?.level);
    // Without a skill, the icon tells an unlocked slot that awaits a choice from a locked one.
    if (!skill) row.tm('com_skill_icon').tm('icon').icon = own ? '天赋' : '锁';
    row.tm('lb_name').text = FW.G_W(skill?.name ?? '天赋位');
    // `textFor` returns an empty text if the slot has a talent, so `||` is needed here: `??` would
    // keep the empty text and hide the description.
    row.tm('lb_desc').text = this.textFor(site, own) || FW.G_W(skill?.desc ?? '');
    const canOpen = (this.hero?.star ?? 0) >= site.star;
    const key = row.tm('btn_act');
    // Checked in this order: a hero of others or too few stars allows only viewing; then a slot
    // without an entry can be unlocked, one with a talent upgraded, and one without a talent
    // filled.
    key.text = FW.G_W(!isSelf || !canOpen ? '查看' : !own ? '开启' : skill ? '培养' : '选择');
    // The slot's entry is passed on only if the player may act on it.
    key.setClick(() => this.open(site, isSelf && canOpen ? own : undefined, isSelf && canOpen));
    row.tm('btn_change').visible = isSelf && !!skill;
    row.tm('btn_change').setClick(() => this.choose(site.site));
  }

  /** Returns the text of a slot without a talent. */
  private textFor({ star }: Site, own: CmdMonsterTalent | undefined): string {
    if (own?.talentRefId) return '';
    if (own) return FW.G_W('已开启，可选择一种天赋');
    if ((this.hero?.star ?? 0) >= star) return FW.G_W('可开启');
    return StringUtil.format(FW.G_W('武将{0}星时可开启'), star);
  }

  private open({ site }: Site, own: CmdMonsterTalent | undefined, canAct: boolean): void {
    const heroId = this.hero?.monsterUniqueId ?? 0;
    // Locked slots and slots with a talent go to the upgrade dialog. An unlocked slot without a
    // talent must go to the selection, as the upgrade dialog would close at once; slots for
    // viewing go there too.
    if (canAct && (!own || own.talentRefId)) DI.CtrlMgr.CtrlHero.heroTalentLvUp.load([heroId, site]);
    else this.choose(site);
  }

  private choose(site: number): void {
    // An id of 0 tells the selection screen that the hero isn't the player's, which hides its
    // buttons.
    const { monsterRefId = 0, monsterUniqueId = 0 } = this.hero ?? {};
    DI.CtrlMgr.CtrlHero.heroTalentChange.load({ monsterRefId, site, heroId: monsterUniqueId });
  }
}
