import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import type { Tables } from '#app/ref/ref-rows';

/** The guide to becoming stronger. */
export default {
  recommendSquadRef: [
    {
      refId: 1,
      name: '蜀汉五虎',
      desc: '同阵营加成最高，前排稳固，输出迅猛。',
      squad: [HeroId.zhangFei, HeroId.zhaoYun, HeroId.guanYu, HeroId.zhugeLiang, HeroId.huangYueying],
    },
    {
      refId: 2,
      name: '江东水师',
      desc: '周瑜火攻全军，大乔疗伤续战。',
      squad: [HeroId.zhouTai, HeroId.ganNing, HeroId.zhouYu, HeroId.daQiao, HeroId.sunShangxiang],
    },
    {
      refId: 3,
      name: '曹魏精锐',
      desc: '典韦护阵，司马懿雷霆一击。',
      squad: [HeroId.dianWei, HeroId.zhangLiao, HeroId.simaYi, HeroId.zhenMi, HeroId.yueJin],
    },
    {
      refId: 4,
      name: '神魔同盟',
      desc: '项羽、吕布双锋并进，速战速决。',
      squad: [HeroId.fuHao, HeroId.xiangYu, HeroId.luBu, HeroId.zhangJiao, HeroId.diaoChan],
    },
    {
      refId: 5,
      name: '初阵同袍',
      desc: '开局相随的五将，先练先用。',
      squad: [HeroId.liaoHua, HeroId.yueJin, HeroId.zhugeLiang, HeroId.huangYueying, HeroId.ganNing],
    },
  ],

  // In the order of the scores that the server sends. Features that strengthen heroes add a row.
  strongerRef: [
    { refId: 1, icon: '武将升级', name: '等级', desc: '消耗武将经验与铜钱', getAwayId: JumpId.heroes },
    { refId: 2, icon: '星', name: '星级', desc: '以其他武将为材料', getAwayId: JumpId.heroStars },
    { refId: 3, icon: '道具_突破丹', name: '阶级', desc: '达到等级上限后进阶', getAwayId: JumpId.heroes },
    { refId: 4, icon: '装备_精铁剑', name: '装备', desc: '穿戴评分更高的装备', getAwayId: JumpId.heroes },
  ],

  strongerResFromRef: [
    { type: 1, icon: '道具_铜钱', name: '铜钱', desc: '升级、进阶与升星皆需' },
    { type: 2, icon: '货币_武将经验', name: '武将经验', desc: '提升武将等级' },
    { type: 3, icon: '道具_突破丹', name: '突破丹', desc: '武将进阶所需' },
    { type: 4, icon: '武将', name: '武将', desc: '升星的材料' },
    { type: 5, icon: '道具_元宝', name: '元宝', desc: '购买珍品与次数' },
    { type: 6, icon: '道具_招贤令', name: '招贤令', desc: '高级招募所用' },
    { type: 7, icon: '道具_灵兽丹', name: '灵兽丹', desc: '提升神兽等级' },
  ],

  strongerResChildFromRef: [
    { typei: 1, name: '挂机收益', desc: '离线时也在积累', getAwayId: [JumpId.idleIncome] },
    { typei: 1, name: '铜钱副本', desc: '每日可挑战数次', getAwayId: [eCARD_FUNCTION_TYPE.TONGQIANFUBEN] },
    { typei: 2, name: '挂机收益', desc: '关卡越高，收益越多', getAwayId: [JumpId.idleIncome] },
    { typei: 2, name: '经验副本', desc: '每日可挑战数次', getAwayId: [eCARD_FUNCTION_TYPE.JINGYANFUBEN] },
    { typei: 3, name: '征战', desc: '首次通关即可获得', getAwayId: [eCARD_FUNCTION_TYPE.ZHENGZHAN] },
    { typei: 3, name: '神秘商店', desc: '每日刷新', getAwayId: [eCARD_FUNCTION_TYPE.SHENMISHANGDIAN] },
    { typei: 4, name: '征战', desc: '首次通关与章节奖励', getAwayId: [eCARD_FUNCTION_TYPE.ZHENGZHAN] },
    { typei: 4, name: '武将招募', desc: '招募各方良将', getAwayId: [eCARD_FUNCTION_TYPE.ZHAOMU] },
    { typei: 4, name: '聚义厅', desc: '召集各阵营良将', getAwayId: [eCARD_FUNCTION_TYPE.JUYITING] },
    { typei: 5, name: '日常任务', desc: '每日完成即可领取', getAwayId: [eCARD_FUNCTION_TYPE.RICHANGRENWU] },
    { typei: 5, name: '竞技场', desc: '名次越高，奖励越多', getAwayId: [eCARD_FUNCTION_TYPE.LEITAIPAIMING] },
    { typei: 6, name: '日常任务', desc: '每日完成即可领取', getAwayId: [eCARD_FUNCTION_TYPE.RICHANGRENWU] },
    { typei: 6, name: '神秘商店', desc: '每日刷新', getAwayId: [eCARD_FUNCTION_TYPE.SHENMISHANGDIAN] },
    { typei: 7, name: '神兽副本', desc: '每日可挑战数次', getAwayId: [eCARD_FUNCTION_TYPE.SHENSHOUFUBEN] },
    { typei: 7, name: '商店', desc: '每日限量', getAwayId: [eCARD_FUNCTION_TYPE.mainShop] },
  ],

  commonProblemsRef: [
    {
      refId: 1,
      name: '关卡打不过怎么办？',
      desc: '先提升上阵武将的等级与阶级，再为主力升星。同阵营的武将越多，全队加成越高。',
    },
    {
      refId: 2,
      name: '先培养哪位武将？',
      desc: '优先培养初始星级高的武将。被替换的武将可以重置，资源全部返还。',
    },
    {
      refId: 3,
      name: '升星材料从哪里来？',
      desc: '首次通关、章节奖励与招募都会带来武将。<color=#B02A20>上锁的武将不会被自动选为材料。</color>',
    },
    {
      refId: 4,
      name: '如何调整布阵？',
      desc: '点击武将界面左上角的“布阵”，拖动武将即可换位。前排两人先受攻击。',
    },
    {
      refId: 5,
      name: '不在线时也有收益吗？',
      desc: '队伍离线时也在征战，所得最多累积十二小时，请及时领取。',
    },
    {
      refId: 6,
      name: '功能何时开启？',
      desc: '随君主等级与征战进度逐步开启。点击未开启的建筑或按钮，即可看到所需条件。',
    },
    {
      refId: 7,
      name: '红点代表什么？',
      desc: '有奖励可以领取，或有武将、装备可以提升。',
    },
    {
      refId: 8,
      name: '更换设备后如何继续？',
      desc: '登录同一账号，进入原来的服务器即可。',
    },
  ],
} satisfies Tables;
