/*
 * Shows a hero's three book slots and three weapon slots and answers taps on them. The constructor
 * wires the taps once, and show stores the hero and redraws both rows. Taps read the stored hero,
 * so show has to run before the first one. Books and weapons find their goods in different ways,
 * then share showSlot, where a lock takes precedence over the content.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterVO } from '#app/generated/messages';
import { skillRow } from '#app/utils/attributes/fight-power-property';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { bookStars, lockText, weaponStars } from '../gear/unlocks';

/** Minimum stars for the third slot for books. */
const thirdBookStar = 12;
/**
 * Slots count from 0 here, in the children's names and in the site of a book. The site of a weapon
 * counts from 1.
 */
const places = [0, 1, 2];

/** Pages of a slot's controller 状态. */
enum SlotState {
  /**
   * The values are page indexes for setSelectedIndex, so their order has to match the controller.
   */
  closed,
  empty,
  filled,
}

/** A hero's slots for books of war and divine weapons. */
export class BookAndWeaponSlots {
  private hero!: CmdMonsterVO;
  /**
   * −1 matches no slot, so none is marked until an unlocked weapon slot is tapped.
   */
  private chosenWeapon = -1;

  constructor(private readonly com: Component) {
    const { CtrlNormal } = DI.CtrlMgr;
    for (const at of places) {
      com.tm(`war${at}`).setClick(() => this.openBook(at));
      com.tm(`immportals_${at}`).setClick(() => this.openWeapon(at));
    }
    com.tm('按钮_战法说明').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.zhanfashuoming));
    com.tm('按钮_神兵_说明').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.immortalsRule));
  }

  show(hero: CmdMonsterVO): void {
    this.hero = hero;
    this.com.setSelectedPage('战法位置', hero.star >= thirdBookStar ? '三' : '二');
    for (const at of places) {
      this.showBook(at);
      this.showWeapon(at);
    }
  }

  /**
   * An empty lock text means that the slot is open. Otherwise the lock wins even if goods are
   * passed: the page is closed and the text replaces the goods' name.
   */
  private showSlot(name: string, lock: string, goods?: { name: string; icon: string; cell: string }): void {
    const place = this.com.tm(name);
    place.setSelectedIndex('状态', lock ? SlotState.closed : goods ? SlotState.filled : SlotState.empty);
    place.tm('lb_name').text = lock || FW.G_W(goods?.name ?? '未装备');
    if (goods) place.tm(goods.cell).icon = ResourceMgr.handlePath(goods.icon);
  }

  // ---- Books of war, each with a skill

  private bookLock(at: number): string {
    return lockText(this.hero, { star: bookStars()[at] });
  }

  private showBook(at: number): void {
    const learnt = this.hero.tactics.find(({ site }) => site === at);
    // Without a book or its row, the empty array leaves skillId undefined, and showSlot gets no
    // goods.
    const [skillId] = DI.Ref.RefMgrtacticsRef.getRef('refId', learnt?.tacticsRefId)?.skillId ?? [];
    const skill = learnt && skillId ? skillRow(findRow, Number(skillId), learnt.level) : undefined;
    this.showSlot(
      `war${at}`,
      this.bookLock(at),
      skill && { name: skill.name, icon: skill.icon, cell: 'img' },
    );
  }

  private openBook(at: number): void {
    const { CtrlHero } = DI.CtrlMgr;
    const { monsterUniqueId, monsterRefId, tactics } = this.hero;
    const lock = this.bookLock(at);
    const learnt = tactics.find(({ site }) => site === at);
    if (lock) DI.showTip(lock);
    else if (learnt) CtrlHero.heroArtofwarSelect.load([monsterUniqueId, at, learnt]);
    else CtrlHero.heroArtofwarGet.load([monsterUniqueId, at, monsterRefId]);
  }

  // ---- Weapons

  private weaponLock(at: number): string {
    return lockText(this.hero, { star: weaponStars()[at] });
  }

  private weaponAt(at: number) {
    // Slot 0 holds the weapon with site 1, slot 2 the one with site 3.
    return this.hero.immortalsInfo.find(({ site }) => site === at + 1);
  }

  private showWeapon(at: number): void {
    const name = `immportals_${at}`;
    const weapon = this.weaponAt(at);
    const facts = weapon && factsOf(weapon.immortalsRefId);
    this.showSlot(name, this.weaponLock(at), facts && { ...facts, cell: 'com_icon' });
    // Page indexes start at 0, so quality 3 selects page 2.
    if (facts) this.com.tm(name).setSelectedIndex('品质', facts.quality - 1);
    this.com.tm(name).setSelectedPage('选中', at === this.chosenWeapon);
  }

  private openWeapon(at: number): void {
    const lock = this.weaponLock(at);
    if (lock) {
      DI.showTip(lock);
      return;
    }
    const { monsterUniqueId } = this.hero;
    const weapon = this.weaponAt(at);
    // Set after the lock check, so a tap on a locked slot leaves the mark where it was.
    this.chosenWeapon = at;
    // Redraws the three slots, as the one chosen before has to lose its mark.
    for (const place of places) this.showWeapon(place);
    if (weapon) {
      const { immortalsRefId: refId, star } = weapon;
      DI.CtrlMgr.CtrlBag.showImmortalsDetails({ refId, star, vo: weapon, monsterUniqueId, showBtn: true });
    } else {
      DI.CtrlMgr.CtrlHero.openHeroImmortalsSelect(at + 1, monsterUniqueId);
    }
  }
}
