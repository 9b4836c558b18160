/*
 * Supplies the rows of a festival in which bamboo is fed to a panda for prizes: the button, the
 * item and the help text.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { festivalGoods } from './shared/festival-goods';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';

/**
 * Used for the item's shortcut and for its source.
 */
const wayToFestival = eCARD_FUNCTION_TYPE.panda;

/**
 * The discount in the help text, fifty feedings for 45 pieces of bamboo, is plain text and has to
 * be changed along with the real price.
 */
export default {
  functionActOpenRef: [eventButton('panda', '熊猫', 340)],

  itemRef_2: [
    item(
      festivalGoods.bamboo,
      '嫩竹',
      5,
      '熊猫最爱。喂它一根，它会捧出竹篮里的宝贝。用不完的可留待下次佳节。',
      {
        tips: '作用于:熊猫庆典',
        goto: wayToFestival,
        obtainMethod: [wayToFestival],
      },
    ),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.xiongmaogungun,
      '熊猫庆典',
      '喂一根嫩竹，可得一份奖励，概率见公示。一次喂五十根，只需四十五根。',
      '选定心仪大奖后，幸运值积满时必得；更换心仪，幸运值仍会保留。',
      '累计喂食达到次数，可另领奖励。',
      '嫩竹可从登录、解谜、礼包与累计充值中获得，用不完的可留待下次佳节。',
    ),
  ],
} satisfies Tables;
