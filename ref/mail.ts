/*
 * Holds the fixed texts of four mails, each with a type, and a gift for the first one only.
 */
import { Currency, Item } from '#app/enum/goods';
import { CmdMailType } from '#app/generated/enums';
import type { Tables } from '#app/ref/ref-rows';

const { common, notice, letter } = CmdMailType;

/**
 * Line breaks in the texts are written as <br/>. The notice quotes rules, such as what deleting
 * read mail leaves behind, and a gift code; these are plain text here, so it has to be edited
 * whenever one of them changes.
 */
export default {
  mailRef: [
    {
      refId: 1,
      type: common,
      title: '欢迎来到关山点兵',
      desc: '主公亲启：<br/>四海动荡，群雄并起，百姓盼明主久矣。城中父老凑得薄礼一份，助主公招贤纳士，早定天下。<br/>驿站众人敬上',
      reward: [
        { refId: Item.rareVoucher, number: 2 },
        { refId: Currency.diamonds, number: 200 },
        { refId: Currency.gold, number: 50_000 },
      ],
    },
    {
      refId: 2,
      type: notice,
      title: '驿站告示',
      desc: '各位主公：<br/>一、来信附有礼物的，请在期限之内领取，逾期不候。<br/>二、“删除已读”只清理看过且领完礼物的来信，未读的信和未领的礼物都会留下。<br/>三、如有建言，请按左上角的“反馈”，我们每封必读。<br/>四、新区礼包码“官渡风云”，在君主页或设置中兑换。',
    },
    {
      refId: 3,
      type: letter,
      title: '黄月英：征战之前',
      desc: '主公：<br/>征战之前，莫忘三事。先布阵，前排要挡得住；再升级，经验都花在主力身上；兵力不济时，不妨歇一歇，部队在外自会带回战利品。<br/>不明之处，翻翻系统手册便知。<br/>月英',
    },
    {
      refId: 4,
      type: common,
      title: '武将营已满',
      desc: '主公亲启：<br/>武将营住满了，新来的武将暂在驿站歇脚。请腾出位置，再来接他们入营。',
    },
  ],
} satisfies Tables;
