/*
 * Adds the lot item of the 财神灵签 event and the event's button; the item names the event both as the
 * place it leads to and as its source.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Tables } from '#app/ref/ref-rows';
import { fortuneLot } from './shared/caishenlingqian-goods';
import { eventButton } from './shared/event-button';
import { item } from './shared/goods';

const wayToTree = eCARD_FUNCTION_TYPE.caishenlingqian;

export default {
  functionActOpenRef: [eventButton('caishenlingqian', '元宝', 360)],

  itemRef_2: [
    item(fortuneLot, '灵签', 5, '财神座前求来的竹签，可在财神灵签中求得一签。用不完的，下次活动仍可使用。', {
      tips: '作用于:财神灵签',
      goto: wayToTree,
      obtainMethod: [wayToTree],
    }),
  ],
} satisfies Tables;
