/*
 * Holds texts that need no calculation: tips for the loading screen, notices, help pages and
 * agreements. The agreements are written once as lists of paragraphs and then placed in several
 * tables.
 */
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { helpText } from './shared/help-text';

/**
 * Makes a row of each text. The order of the arguments is the order of the rows, and the title
 * comes first as a row like the others.
 */
function paragraphs(...texts: string[]) {
  return texts.map(desc => ({ desc }));
}

/**
 * Two tables hold this same array, so an edit here reaches both.
 */
const userAgreement = paragraphs(
  '用户协议',
  '欢迎来到《关山点兵》。进入游戏即表示你已阅读并同意本协议。',
  '请妥善保管账号，勿将账号借予他人。因外借造成的损失由你自行承担。',
  '请与其他玩家友善相处。辱骂、欺诈、使用外挂者，将被禁言或封停账号。',
  '游戏内的道具与货币仅供在游戏中使用，不可兑换现金。',
  '未成年人须在监护人同意下游戏，并遵守游戏时长与消费的规定。',
);

const privacyPolicy = paragraphs(
  '隐私政策',
  '我们只收集运行游戏所需的信息：账号标识、设备型号与系统版本。',
  '这些信息用于登录、存档与排查故障，不会出售给他人。',
  '你在聊天中发出的文字会被检查，以便拦截违规内容。',
  '你可以随时联系客服，查询、更正或删除你的信息。',
);

/**
 * `agreementAllRe` refers to agreements by the names of their tables, as strings. Renaming
 * `agreement10` or `agreement3` means changing its list as well. The tips get their ids from their
 * position.
 */
export default {
  loadingRef: [
    '前排放镇卫，后排放谋士，进可攻，退可守。',
    '离线之后，将士们仍在为主公征战，记得回来领取战利品。',
    '同阵营的武将并肩作战，可得阵营加成。',
    '铜钱不够？不妨去点金。',
    '多余的武将可以遣散，换回培养时花费的资源。',
    '打不过的关卡，换个阵容也许就能过。',
    '加入联盟，与盟友共讨敌将。',
    '每日任务的活跃奖励，切莫错过。',
  ].map((tips, index) => ({ refId: index + 1, tips, next: 2 })),

  // Notices of the server. `showType: 1` shows a notice only once.
  tipsRef: [
    { refId: 1, key: 'task_achieved', showType: 1 },
    { refId: 2, key: 'mainStage_reward', showType: 1 },
    { refId: 3, key: 'endlessTrial_buff', showType: 0 },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.guajishuoming,
      '挂机说明',
      '通关越远，挂机所得越丰厚。',
      '挂机所得最多累积十二小时，请及时领取。',
    ),
    helpText(
      NormalInfoType.WU_JIANG_BEI_BAO,
      '武将说明',
      '升级消耗武将经验与铜钱，进阶消耗突破丹。',
      '升星消耗其他武将，星级越高，等级上限越高。',
    ),
    helpText(
      NormalInfoType.WU_JINAG_BU_ZHEN,
      '布阵说明',
      '最多五名武将上阵，前排承受攻击，后排输出与治疗。',
      '拖动武将可调换位置，同阵营武将越多，加成越高。',
    ),
    helpText(
      NormalInfoType.YUAN_JUN_SHUO_MING,
      '援军说明',
      '五个位置未满时，援军在第二回合入场参战。',
      '援军按职业与星级为全队提供加成。',
    ),
    helpText(
      NormalInfoType.wujiangshengxing,
      '升星说明',
      '放入所需的武将，即可提升一星。',
      '作为材料的武将会消失，培养所耗资源全部返还。',
    ),
    helpText(
      NormalInfoType.wujianghuishou,
      '回收说明',
      '遣散武将可得将魂，并返还培养所耗资源。',
      '上阵或锁定的武将不能遣散。',
      '用不上的武将碎片也可分解为将魂。',
    ),
  ],

  agreementAllRe: [{ key: 'ceshi', desc: ['agreement10', 'agreement3'] }],
  agreement10: userAgreement,
  agreement3: privacyPolicy,
  agreementMirra1: userAgreement,
  agreementMirra2: privacyPolicy,
  agreementAge: paragraphs(
    '适龄提示',
    '本游戏适合十二周岁以上的用户。',
    '本游戏以古代战争为题材，玩家招募武将、排兵布阵，没有血腥画面。',
    '未成年人只能在周五、周六、周日和法定节假日的二十时至二十一时游戏。',
  ),
} satisfies Tables;
