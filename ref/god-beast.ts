/*
 * Puts together the tables of one beast event, mostly by handing its own names and ids to shared
 * builders. The button, the items, the shop ware, the battles and the help texts each come from a
 * separate helper.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { beastItems, boardStages, compassWare } from './shared/beast-event';
import { beastHelp } from './shared/beast-help';
import { eventButton } from './shared/event-button';

/**
 * Passed to `boardStages` together with six boards, each a place name followed by five hero names.
 */
const firstStage = 61_000_001;

// The event's other tables are in `sandbox/god-beast/handlers.ts`.
export default {
  functionActOpenRef: [eventButton('godbeast', '神兽', 390)],

  itemRef_2: beastItems,
  shopRef: [compassWare],

  stageRef_61: boardStages(enumBattleType.ActGodBeast, firstStage, [
    ['泰山', '典韦', '张辽', '司马懿', '乐进', '甄宓'],
    ['华山', '周泰', '甘宁', '大乔', '黄盖', '周瑜'],
    ['恒山', '廖化', '张飞', '诸葛亮', '黄月英', '赵云'],
    ['衡山', '关羽', '张飞', '赵云', '诸葛亮', '大乔'],
    ['嵩山', '妇好', '蒙恬', '白起', '张良', '虞姬'],
    ['圣地', '董卓', '吕布', '貂蝉', '张角', '张辽'],
  ]),

  systemDescRef: beastHelp('辟邪', {
    spirit: NormalInfoType.shenshouzhenling1,
    hunt: NormalInfoType.shenshoutanbao1,
    board: NormalInfoType.shenshoumizong1,
    array: NormalInfoType.shenshouzhizhen1,
  }),
} satisfies Tables;
