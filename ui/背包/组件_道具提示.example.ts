import { ItemInfo } from '#app/game/bag/item-info';
import { screenExample } from '#design/example';
import { prepareGoods } from './example-player';

export default screenExample(ItemInfo, {
  prepare: prepareGoods,
  typical: { cmdItem: { resId: 200009, num: 12 }, state: '普通道具' },
  fullest: {
    cmdItem: {
      resId: 900202,
      num: 123_456,
      desc: '集齐五十片，可得五星武将赵云。赵云字子龙，常山真定人，一身是胆，七进七出，于长坂坡单骑救主，后世称为常胜将军。',
    },
    state: '武将碎片',
  },
});
