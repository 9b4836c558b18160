import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdMonsterInfo, CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { ClockTimer } from '#platform/time/clock';
import { frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import type { GoodsFacts } from './goods-facts';
import { type Amounts, ViewItemBase } from './view-item-base';

/** A hero, a member of a team or a fighter. */
export type HeroRecord = Pick<CmdMonsterVO, 'monsterRefId' | 'star' | 'level'> &
  Partial<Pick<CmdMonsterVO, 'monsterUniqueId' | 'camp' | 'skinRefId'>>;

/** Milliseconds before the next of several camps is shown. */
const campTime = 1000;

/**
 * Shows a hero with his stars, level and camp, either as a framed portrait or as a card.
 *
 * ```ts
 * row.tm('com_hero', ViewHeroItem).updateByVo(hero);
 * ```
 */
export class ViewHeroItem extends ViewItemBase {
  static readonly urls = [
    'ui://公用0组件/公用_武将头像框',
    'ui://公用0组件/公用_武将头像框_小',
    'ui://公用0组件/公用_武将卡牌',
    'ui://公用0组件/公用_武将卡牌_小',
  ];

  /** Record of the hero, if he was set by a record. */
  vo: HeroRecord | undefined;

  private campTurns: ClockTimer | undefined;

  // ---- Hero

  /** Shows a hero, or an empty card without one. */
  updateByVo(hero: HeroRecord | null | undefined): void {
    if (!hero) {
      this.resetNull();
      return;
    }
    const { monsterRefId, star, level, camp, skinRefId } = hero;
    this.updateByRefId(monsterRefId, star, level);
    this.vo = hero;
    if (camp) this.setCamp(camp);
    const skin = skinRefId ? DI.Ref.RefMgrskinRef.getRef('refId', skinRefId) : undefined;
    if (skin) this.setIcon(skin.icon);
  }

  /** Shows a hero, a member of a team or a fighter. */
  updateByCmdMonsterInfo(hero: HeroRecord | CmdMonsterInfo): void {
    this.updateByVo('campType' in hero ? { ...hero, camp: hero.campType } : hero);
  }

  updateByRef({ refId }: Pick<RefRow<'monsterRef'>, 'refId'>, star?: number, level?: number): void {
    this.updateByRefId(refId, star, level);
  }

  override fill(refId: number, { count, star, level }: Amounts): void {
    this.updateByRefId(refId, star, level, count);
  }

  /** Shows a hero, fragments of one or a skin. Default stars of a hero: those that he starts with. */
  updateByRefId(refId: number, star?: number, level?: number, count?: number): void {
    this.vo = undefined;
    this.clearChangeCamp();
    this.setEmpty(false);
    this.setReliefTips(false);
    this.showGoods(refId);
    const isHero = DI.ModelMgr.ModelBag.checkTypeById(refId) === BAG_ITEM_TYPE.HERO;
    const row = isHero ? DI.Ref.RefMgrmonsterRef.getRef('refId', refId) : undefined;
    this.setCamp(row?.camp ?? 0);
    this.setStar(star ?? row?.initialStar);
    if (isHero && star) this.setQuality(star);
    this.setLevel(level);
    this.setCount(count);
  }

  /** Clears the card and its record. */
  override resetItem(): void {
    this.vo = undefined;
    this.clearChangeCamp();
    this.setCamp(0);
    this.setReliefTips(false);
    this.setEmpty(false);
    super.resetItem();
  }

  /** Shows an empty card. */
  resetNull(): void {
    this.resetItem();
    this.setEmpty(true);
  }

  setEmpty(empty: boolean): void {
    this.setSelectedPage('空', !!empty);
  }

  protected override showLook(look: Pick<GoodsFacts, 'name' | 'icon' | 'quality'>): void {
    // Clear the portrait first: otherwise it would be redrawn once with the new background.
    this.tm('icon').icon = '';
    super.showLook(look);
    this.setNameBySelfStr(FW.G_W(look.name));
  }

  // ---- Texts on the card

  /** Shows the name, also on a portrait. */
  showName(): void {
    this.setSelectedPage('名字', '是');
  }

  setNameBySelfStr(name: string): void {
    this.tm('lb_name').text = name;
  }

  /** Shows a text instead of the level. */
  setLvBySelfStr(text: string, colour = ''): void {
    UIExtendUtil.setText(this.tm('text_level'), text, colour);
    this.setSelectedPage('level', !!text);
  }

  /** Marks a hero as relief, who only supports the team. */
  setReliefTips(relieves = true): void {
    this.setSelectedPage('援军', !!relieves);
  }

  // ---- Camp

  /** Sets the camp's icon. Small portraits have none. */
  private setCamp(camp: number): void {
    (this.find('com_type') as Component | undefined)?.setSelectedIndex('阵容', camp);
  }

  /** Alternates between camps, for a hero who may be from any of them. */
  setChangeCamp(camps: readonly number[]): void {
    this.clearChangeCamp();
    if (!camps.length) return;
    let turn = 0;
    this.setCamp(camps[0]);
    this.campTurns = frames.after(campTime, () => this.setCamp(camps[++turn % camps.length]), -1);
  }

  clearChangeCamp(): void {
    this.campTurns?.stop();
    this.campTurns = undefined;
  }

  override destroy(): void {
    this.clearChangeCamp();
    super.destroy();
  }
}
