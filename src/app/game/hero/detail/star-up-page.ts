/*
 * Runs the tab on which heroes and goods are spent for another star. `refreshUpStar` derives the
 * slots and costs from the hero's row, and has to run before a tap on a slot or button can work.
 * The selected heroes are kept in the model under each slot's key, not in this class. Selecting by
 * hand or automatically saves there first, then redraws, then tells the owner through `onChange`.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdMonsterStarMaterial, CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { colourOfCost, showCost } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { BigNum } from '#libutil/big-num';
import { type MaterialChoice, starUpRow } from '../growth/star-up-material';
import { indexOf, isMain, type StarUpSlot, slotsOf } from '../growth/star-up-slots';
import { heroMaterials } from '../materials/hero-materials';
import { showNeededHero } from '../materials/show-needed-hero';
import type { HeroPageView } from './hero-page-view';
import { showStars } from './show-stars';

/** Indices of the slots for heroes, and for goods other than the stone. */
const heroSlots = [0, 1, 2] as const;
/**
 * These numbers are part of the names of the cells, which continue those of the hero slots.
 */
const goodsSlots = [3, 4] as const;

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected heroes for a slot. `keyIndex` is that of `saveTempMaterial`. */
    [DIEventType.SELECT_UPSTAR_ITEMS]: [
      picked: { keyIndex: number; material: CmdMonsterStarMaterial; isMain: boolean },
    ];
  }
}

/** Tab on which a hero gets another star, with the heroes and goods that it costs. */
export class StarUpPage {
  private hero!: CmdMonsterVO;
  /**
   * At most three slots, by position on screen. Empty at the highest star or without a row of
   * costs.
   */
  private places: readonly StarUpSlot[] = [];
  /**
   * Result of the last `showCost`. It covers the goods only, not the heroes.
   */
  private canPay = false;

  constructor(
    private readonly view: HeroPageView,
    private readonly onChange: () => void,
  ) {
    const { com } = view;
    // Passes just the position; the slot is looked up at the tap, since `places` changes with each
    // hero.
    for (const at of heroSlots) com.tm2(`btn_comAdd${at}`).setClick(() => this.selectItems(at));
    com.tm('btn_select_all').setClick(this.autoUpMaterial, this);
    com.tm('btn_upStar').setClick(this.callUpStar, this);
  }

  /** Clears the selected heroes. */
  clear(): void {
    DI.ModelMgr.ModelHero.clearTempMaterial();
  }

  /** Whether all goods are available and all slots are filled. */
  get isCanUpStar(): boolean {
    // The check of the length is needed because `every` is true for an empty list, which would
    // allow a star without any slots.
    return this.canPay && this.places.length > 0 && this.places.every(place => this.isFull(place));
  }

  refreshUpStar(hero: CmdMonsterVO): void {
    const { com } = this.view;
    const { star, monsterRefId } = hero;
    const row = starUpRow(hero);
    const isHighest = star >= DI.ModelMgr.ModelHero.getMaxStarById(monsterRefId);
    this.hero = hero;
    this.places = row && !isHighest ? slotsOf(row).slice(0, heroSlots.length) : [];
    com.setSelectedPage('满星', isHighest);
    // `canPay` keeps its old value here, but `places` is already empty, so `isCanUpStar` is false.
    if (isHighest) return;
    // Reads the limits by number of stars. A hero with 5 stars shows the maximum level at 5 beside
    // that at 6.
    const limitsAt = (count: number) =>
      DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', count);
    showStars(com.tm('com_nowStar'), star);
    showStars(com.tm('com_nextStar'), star + 1);
    com.tm('lb_lv0').text = `${limitsAt(star)?.levelMax ?? ''}`;
    com.tm('lb_lv1').text = `${limitsAt(star + 1)?.levelMax ?? ''}`;
    com.tm('lb_desc').text = FW.G_W(limitsAt(star + 1)?.desc ?? '');
    this.showCost(row?.cost ?? []);
    this.showSlots();
    // Has to follow `showCost` and the new `places`, on which the result depends.
    com.tm('btn_upStar').grayed = !this.isCanUpStar;
  }

  // ---- Costs

  private showCost([stone, ...goods]: readonly Goods[]): void {
    // The first entry of the costs is the stone, the rest are other goods. Affordability is
    // checked for the whole list, while only two goods besides the stone have a cell.
    const { com } = this.view;
    const { ModelBag } = DI.ModelMgr;
    this.canPay = ModelBag.checkGoodsEnough(stone ? [stone, ...goods] : []);
    com.setSelectedPage('进阶石', !!stone);
    if (stone) showCost(com.tm('img_rupGes1'), com.tm('lb_upGneed'), stone);
    // Pairs position 0 with cell 3 and position 1 with cell 4. Cells without a cost are hidden, as
    // they may still show the previous hero's.
    for (const [at, place] of goodsSlots.entries()) {
      const cell = com.tm2(`com_item${place}`, ViewGoods);
      const wanted = goods[at];
      cell.visible = !!wanted;
      if (!wanted) continue;
      const owned = ModelBag.getBagItemNum(wanted.refId);
      cell.updateByRefId(wanted.refId);
      cell.showTips = true;
      cell.setCountString(
        `${BigNum.shortNum(owned)}/${BigNum.shortNum(wanted.number)}`,
        colourOfCost(wanted),
      );
    }
  }

  // ---- Slots for heroes

  private showSlots(): void {
    const { com } = this.view;
    for (const at of heroSlots) {
      const place = this.places[at];
      const card = com.tm2(`com_item${at}`, ViewHeroItem);
      card.visible = !!place;
      com.tm2(`btn_comAdd${at}`).visible = !!place;
      if (place) this.showSlot(card, place);
    }
  }

  private showSlot(card: ViewHeroItem, place: StarUpSlot): void {
    showNeededHero(card, place, pickedFor(place).length);
    // The dot marks a slot that still lacks heroes and for which suitable ones exist.
    card.setRedPoint(!this.isFull(place) && this.canFill(place));
  }

  private isFull(place: StarUpSlot): boolean {
    return pickedFor(place).length >= place.number;
  }

  /**
   * Key 0 stands for the main material. Other keys are one higher than the index that the model
   * expects, so key 2 asks for index 1.
   */
  private canFill({ key }: StarUpSlot): boolean {
    const { ModelHero } = DI.ModelMgr;
    const readiness = key
      ? ModelHero.getHeroCanStarUpStuff(this.hero, key - 1, true)
      : ModelHero.getHeroCanStarUpMainStuff(this.hero, true);
    return readiness.num > 0;
  }

  // ---- Selection

  private selectItems(at: number): void {
    // Hands the slot to the selection screen. Its result comes back as an event that leads to
    // `take`.
    const need = this.places[at];
    const { monsterRefId: id, monsterUniqueId: uid } = this.hero;
    DI.CtrlMgr.CtrlHero.heroUpStarRes.load({ key: isMain(need), need, id, index: indexOf(need), uid });
  }

  /** Puts the selected heroes into a slot. */
  take(keyIndex: number, material: CmdMonsterStarMaterial): void {
    // Saved before the refresh, which counts the heroes in each slot from the model.
    DI.ModelMgr.ModelHero.saveTempMaterial(material, keyIndex);
    this.refreshUpStar(this.hero);
    this.onChange();
  }

  /** Fills all slots with the least valuable heroes. Skips locked ones. */
  private autoUpMaterial(): void {
    const { ModelHero } = DI.ModelMgr;
    const { monsterUniqueId, monsterRefId } = this.hero;
    // Starts from an empty selection. Each slot is saved within the loop, so the model holds the
    // earlier picks when choices for the next slot are requested.
    this.clear();
    for (const place of this.places) {
      const index = indexOf(place);
      const picked = ModelHero.getChooseUpStarResHeros(
        isMain(place),
        place,
        monsterUniqueId,
        index,
        monsterRefId,
      )
        .filter(({ lock, cmdMonsterVO }) => !lock && !cmdMonsterVO.isLock)
        .sort(byValue)
        .slice(0, place.number)
        .map(({ cmdMonsterVO }) => cmdMonsterVO.monsterUniqueId);
      ModelHero.saveTempMaterial({ index, monsterUniqueId: picked }, place.key);
    }
    // The tip appears only if every slot stayed empty. A partial selection is kept without one.
    if (!this.places.some(place => pickedFor(place).length)) DI.showTipFW('没有符合条件的武将');
    this.refreshUpStar(this.hero);
    this.onChange();
  }

  private callUpStar(): void {
    if (!this.isCanUpStar) {
      DI.showTipFW('材料不足');
      return;
    }
    const { ModelHero } = DI.ModelMgr;
    // Slots without a selection add nothing to the result.
    const materialsOf = (places: readonly StarUpSlot[]) =>
      places.flatMap(({ key }) => ModelHero.getTempMaterial(key) ?? []);
    const main = materialsOf(this.places.filter(isMain));
    const others = materialsOf(this.places.filter(place => !isMain(place)));
    const { monsterUniqueId } = this.hero;
    // Turns the ids into records for the question about losses. Ids that the model no longer knows
    // are left out.
    const used = this.places.flatMap(pickedFor).flatMap(id => ModelHero.getCmdHeroByUid(id) ?? []);
    // The request is sent from the callback, so nothing is spent until `askBeforeLoss` calls it.
    askBeforeLoss(
      heroMaterials,
      used,
      () => void ModelHero.cmdMonsterStarUpReqMsg(monsterUniqueId, main, others),
    );
  }
}

function pickedFor({ key }: StarUpSlot): readonly Int64[] {
  return DI.ModelMgr.ModelHero.getTempMaterial(key)?.monsterUniqueId ?? [];
}

/**
 * Sorts by level, then by reference id, lowest first. Level 1 with id 300 precedes level 5 with id
 * 100, so the cut after sorting keeps heroes of low level.
 */
function byValue({ cmdMonsterVO: left }: MaterialChoice, { cmdMonsterVO: right }: MaterialChoice): number {
  return left.level - right.level || left.monsterRefId - right.monsterRefId;
}
