/*
 * Builds the table rows that sell and describe the goods of the bead system, and the help texts
 * about beads. The goods' ids, the odds of exploring and the guarantee come from ./jewel, so the
 * shop rows, item rows and help refer to the same numbers as the bead tables. The odds are worked
 * out once while the module loads: finds go through drawShares, and the shares become one string
 * for the help text.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { drawShares, percent } from '#app/utils/pool-odds';
import { beadId, charm, finds, flame, gauze, perfectPack, powder, surelyBest } from './jewel';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { fromLevel, itemShop, monthly, wareRow, weekly } from './shared/wares';

const { diamonds } = Currency;
/**
 * Level condition shared by the five wares below.
 */
const beadLevel = 56;
/**
 * Spread into the five items, which therefore share a single obtainMethod array.
 */
const ways = { obtainMethod: [eCARD_FUNCTION_TYPE.mainShop] };
/** A red bead of attack, for which the player chooses two perfect attributes. */
const perfectBead = { refId: beadId(5, 1), number: 2 };

/**
 * The order goes in as classRefId, while weight and guarantee pass through unchanged, so the
 * guaranteed find is handed over along with the plain weights.
 */
const shares = drawShares(finds.map(({ order: classRefId, ...chances }) => ({ classRefId, ...chances })));
/**
 * The lookup by order relies on shares being keyed by the classRefId given above. Since both lines
 * walk the same finds, the assertion holds for a new find too.
 */
const odds = finds.map(({ name, order }) => `${name}${percent(shares.get(order)!)}`).join('，');

/**
 * The limit of 500 explorations in the help is typed by hand, unlike the odds and the guarantee,
 * and has its counterpart in exploreMaxNum in jewel.ts, so the two change together. The pack's
 * reward row reuses perfectBead.refId, which is 2_351_000, to name the same bead as the pack's
 * effect.
 */
export default {
  shopRef: [
    wareRow(itemShop, 341, diamonds, ['避水符', charm, 1, 120, weekly(50), fromLevel(beadLevel)]),
    wareRow(itemShop, 342, diamonds, ['珠粉', powder, 50, 100, weekly(20), fromLevel(beadLevel)]),
    wareRow(itemShop, 343, diamonds, ['离火精', flame, 1, 150, weekly(20), fromLevel(beadLevel)]),
    wareRow(itemShop, 344, diamonds, ['鲛绡', gauze, 1, 80, weekly(20), fromLevel(beadLevel)]),
    wareRow(itemShop, 345, diamonds, ['完美宝珠匣', perfectPack, 1, 5000, monthly(1), fromLevel(beadLevel)]),
  ],

  itemRef_2: [
    item(charm, '避水符', 5, '佩之可入沧海，寻一颗宝珠。', {
      tips: '作用于:宝珠探索',
      goto: eCARD_FUNCTION_TYPE.sixiangbaozhu,
      ...ways,
    }),
    item(powder, '珠粉', 4, '强化宝珠所用，分解宝珠可得。', {
      tips: '作用于:宝珠强化',
      ...ways,
    }),
    item(flame, '离火精', 6, '以此神炼，可将耀世宝珠化为四象宝珠。', {
      tips: '作用于:宝珠神炼',
      ...ways,
    }),
    item(gauze, '鲛绡', 5, '可将一颗宝珠的附加资质传于另一颗。', {
      tips: '作用于:宝珠传承',
      ...ways,
    }),
    item(perfectPack, '完美宝珠匣', 6, '匣中有耀世赤焰珠一颗，可自选两条完美资质。', {
      tips: '自选宝箱',
      effectType: ITEM_EFFECT_TYPE.PERFECT_JEWEL,
      effect: [perfectBead],
      ...ways,
    }),
  ],

  itemRewardRef: [{ id: 12_202, itemRefId: perfectPack, rewardId: perfectBead.refId }],

  systemDescRef: [
    helpText(
      NormalInfoType.sixiangbaozhu,
      '宝珠探索',
      `每次探索可得一颗宝珠：${odds}。`,
      `每${surelyBest}次探索必得辉光宝珠。`,
      '每日首次探索免费，避水符不足时可以元宝代替。',
      '每日至多探索500次。',
    ),
    helpText(
      NormalInfoType.baozhushuoming,
      '四象守护',
      '九星以上武将可得四象守护，每名武将可置四颗宝珠。',
      '宝珠强化之和可解锁宝珠位，激活四象阵法。',
      '固定资质随强化提升，附加资质只可传承。',
      '带有职业之名的资质，仅对该职业武将生效。',
      '耀世宝珠可以神炼，化为四象宝珠。',
    ),
    helpText(
      NormalInfoType.baozhuhecheng,
      '宝珠合成',
      '三颗同阶宝珠可合成一颗更高一阶的宝珠，种类与第一颗相同。',
      '已锁定、已强化或已佩戴的宝珠不能作为材料。',
      '一键合成会将凝光及以下的宝珠按种类合成，极品宝珠除外。',
      '耀世宝珠不能合成，只能神炼。',
    ),
  ],
} satisfies Tables;
