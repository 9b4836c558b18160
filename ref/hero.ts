/*
 * Defines the heroes and builds their rows, figures, classes and camp backgrounds. The tuples in
 * `list` become `heroes`, which adds the camp and is the shared source for the skills, skins and
 * talents in the neighbouring modules. The default export then combines a hero with the attributes
 * of the class and the ids of the skills. skillForms is imported as a type, so the compiler checks
 * the form names without this module loading the forms at runtime.
 */
import { campNames } from '#app/enum/camp';
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { faces } from '#platform/look/figure/large-hero-faces';
import {
  activeId,
  attackId,
  fighter,
  guard,
  heroSkillIds,
  mage,
  passiveId,
  strategist,
} from './shared/hero-skills';
import type { skillForms } from './shared/skill-forms';

/** Attributes by class: HP, attack, defence, speed, and a special one. */
const strengths = {
  [guard]: [1600, 180, 110, 90, AttributeType.damageDel],
  [fighter]: [1200, 260, 80, 110, AttributeType.critRate],
  [strategist]: [1000, 250, 70, 100, AttributeType.mAtkdamage],
  [mage]: [1100, 220, 75, 105, AttributeType.treatment],
};

/** Add new heroes at the end: the ids of avatars and figures follow this order. */
const list: [
  refId: number,
  name: string,
  type: keyof typeof strengths,
  initialStar: number,
  skill: string,
  form: keyof typeof skillForms,
  desc: string,
][] = [
  [HeroId.dianWei, '典韦', guard, 4, '恶来怒斩', 'fury', '曹操帐前宿卫，力能逐虎过涧。'],
  [HeroId.zhangLiao, '张辽', fighter, 5, '逍遥突骑', 'charge', '八百破十万，威震逍遥津。'],
  [HeroId.simaYi, '司马懿', strategist, 5, '鹰视雷霆', 'thunder', '鹰视狼顾，隐忍一生。'],
  [HeroId.zhenMi, '甄宓', mage, 5, '洛水回春', 'heal', '翩若惊鸿，婉若游龙。'],
  [HeroId.yueJin, '乐进', fighter, 3, '先登破阵', 'breach', '每战先登，胆烈过人。'],
  [HeroId.zhangFei, '张飞', guard, 5, '燕人怒吼', 'roar', '据水断桥，瞋目横矛。'],
  [HeroId.zhaoYun, '赵云', fighter, 5, '龙胆破云', 'flurry', '一身是胆，七进七出。'],
  [HeroId.zhugeLiang, '诸葛亮', strategist, 5, '东风火计', 'fire', '受命于败军之际，三分天下。'],
  [HeroId.huangYueying, '黄月英', mage, 4, '木牛神箭', 'arrows', '机巧过人，木牛流马出其手。'],
  [HeroId.guanYu, '关羽', fighter, 5, '青龙偃月斩', 'strike', '万军之中取上将首级。'],
  [HeroId.liaoHua, '廖化', guard, 3, '老当益壮盾', 'shield', '历事三朝，白发犹为先锋。'],
  [HeroId.zhouTai, '周泰', guard, 4, '金疮守护', 'shield', '身被十二创，不离主君半步。'],
  [HeroId.ganNing, '甘宁', fighter, 4, '百骑冲营', 'charge', '锦帆铃响，百骑劫曹营。'],
  [HeroId.zhouYu, '周瑜', strategist, 5, '赤壁火海', 'fire', '雄姿英发，谈笑破曹。'],
  [HeroId.daQiao, '大乔', mage, 4, '江东疗歌', 'heal', '国色流离，琴声安军心。'],
  [HeroId.sunShangxiang, '孙尚香', fighter, 5, '枭姬箭雨', 'poisonedArrows', '才捷刚猛，有诸兄之风。'],
  [HeroId.huangGai, '黄盖', guard, 3, '苦肉反击', 'breach', '甘受皮肉之苦，一炬焚江。'],
  [HeroId.fuHao, '妇好', guard, 5, '玄钺守护', 'shield', '商王武丁之后，中华第一女将。'],
  [HeroId.xiangYu, '项羽', fighter, 5, '霸王斩', 'strike', '力拔山兮气盖世。'],
  [HeroId.jiangZiya, '姜子牙', strategist, 5, '封神雷法', 'thunder', '渭水垂钓，八十拜相。'],
  [HeroId.xiShi, '西施', mage, 5, '浣纱流水', 'revive', '浣纱溪畔，一笑倾吴。'],
  [HeroId.dongZhuo, '董卓', guard, 4, '西凉铁盾', 'shield', '拥兵入洛，天下骚然。'],
  [HeroId.luBu, '吕布', fighter, 5, '辕门怒斩', 'flurry', '人中吕布，马中赤兔。'],
  [HeroId.zhangJiao, '张角', strategist, 5, '黄天雷动', 'thunder', '苍天已死，黄天当立。'],
  [HeroId.diaoChan, '貂蝉', mage, 5, '闭月风舞', 'charm', '连环计成，一舞乱京华。'],
  [HeroId.mengTian, '蒙恬', guard, 5, '长城守护', 'shield', '北逐匈奴七百里，筑城以守。'],
  [HeroId.baiQi, '白起', fighter, 5, '长平血战', 'charge', '攻必取，战必胜，号为人屠。'],
  [HeroId.zhangLiang, '张良', strategist, 5, '帷幄水攻', 'flood', '运筹帷幄之中，决胜千里之外。'],
  [HeroId.yuJi, '虞姬', mage, 5, '垓下疗歌', 'heal', '大王意气尽，贱妾何聊生。'],
  [HeroId.caoCao, '曹操', strategist, 5, '东临沧海', 'flood', '治世之能臣，乱世之奸雄。'],
];

/** All heroes. The fourth digit of an id is the camp: 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
export const heroes = list.map(([refId, name, type, initialStar, skillName, form, desc]) => {
  // Dropping the last two digits and taking the remainder by ten leaves the hundreds digit: an id
  // ending in 203 gives camp 2. The tips below use `camp - 1` as index into campNames, so a 0
  // there would show no camp name.
  return { refId, name, type, initialStar, skillName, form, desc, camp: Math.floor(refId / 100) % 10 };
});

/** 曹操 can't be drawn at random. He is the prize of an event, and later available in the sage hall for his stars. */
const prize = HeroId.caoCao;

/** Heroes for random rewards. */
export const heroesByChance = heroes.filter(({ refId }) => refId !== prize);

/** Initial attributes of a hero. They increase with the initial star. */
function baseEffect(type: keyof typeof strengths, initialStar: number): AttributeEffect[] {
  // The names depend on the order within the tuples of `strengths`, where four plain numbers stand
  // side by side: swapping two of them would go unnoticed by the compiler.
  const [life, attack, defence, speed, speciality] = strengths[type];
  // Three initial stars give a factor of 1, four 1.1 and five 1.2. A guard with five stars thus
  // starts with 1600 * 1.2 = 1920 HP, 216 attack and 132 defence.
  const quality = 0.7 + initialStar / 10;
  // Initial stars scale HP, attack and defence, while speed and the rates are the same for heroes
  // of a class. An attribute can occur twice: the speciality of fighters is critRate, which then
  // stands beside the common 500. Code that reads this list can't assume one entry per attribute.
  return [
    { type: AttributeType.maxHp, incValue: Math.round(life * quality) },
    { type: AttributeType.atk, incValue: Math.round(attack * quality) },
    { type: AttributeType.def, incValue: Math.round(defence * quality) },
    { type: AttributeType.speed, incValue: speed },
    { type: AttributeType.hitRate, incValue: 10_000 },
    { type: AttributeType.critDamage, incValue: 15_000 },
    { type: AttributeType.critRate, incValue: 500 },
    { type: speciality, incValue: 500 },
    ...(type === guard ? [{ type: AttributeType.resistControl, incValue: 1000 }] : []),
  ];
}

/**
 * Needs an entry for each class in `strengths`. The index type is a plain number, so the compiler
 * wouldn't report a missing one, and the tips would read "undefined".
 */
const classes: Record<number, string> = {
  [guard]: '镇卫',
  [fighter]: '猛将',
  [strategist]: '谋士',
  [mage]: '术士',
};

/**
 * `skill` has five slots in a fixed order: the basic attack, the active skill, then the passives
 * 2, 3 and 4 of the class. The slot numbers are those used for the passives in hero-skills.ts. The
 * attack is a single id because it has one level, while the other slots list the ids that
 * heroSkillIds returns. Pictures are found by the hero's name, so renaming a hero also means
 * renaming the images. campBgRef numbers the camps from 1, matching the digit in the hero ids.
 */
export default {
  monsterRef: heroes.map(({ refId, name, type, initialStar, desc, camp }) => ({
    refId,
    name,
    desc,
    tips: `${campNames[camp - 1]} · ${classes[type]}`,
    obtainMethod: [
      eCARD_FUNCTION_TYPE.ZHENGZHAN,
      eCARD_FUNCTION_TYPE.GJ_ZHAOMU,
      eCARD_FUNCTION_TYPE.WUJIANGFUBEN,
      eCARD_FUNCTION_TYPE.HERO_SHOP,
    ],
    camp,
    type,
    initialStar,
    icon: `武将_头像_${name}`,
    bustUrl: `武将_半身像_${name}`,
    cardUrl: `武将_立绘_${name}`,
    backUrl: `武将_卡牌背景_${name}`,
    // Heroes without a large picture use their battle figure.
    ...(!(name in faces) && { bone: { name, x: 0, y: 0 } }),
    level: 1,
    baseEffect: baseEffect(type, initialStar),
    skill: [
      [attackId(refId, type)],
      heroSkillIds(activeId(refId)),
      ...[2, 3, 4].map(slot => heroSkillIds(passiveId(type, slot))),
    ],
  })),

  monsterScaleRef: heroes.map(({ refId, name }) => ({
    id: refId,
    name,
    aniUrl: `soldierAni_${name}`,
    scale: 1,
  })),

  monsterJobRef: [
    { type: guard, icon: '职业_守护', desc: '镇卫：身处前排，以铁甲护住同袍。' },
    { type: fighter, icon: '职业_攻击', desc: '猛将：冲锋陷阵，专破强敌。' },
    { type: strategist, icon: '职业_兵书', desc: '谋士：运筹帷幄，一计伤全军。' },
    { type: mage, icon: '职业_治疗', desc: '术士：疗伤解厄，扰乱敌心。' },
  ],

  campBgRef: campNames.map((name, index) => ({
    camp: index + 1,
    campHeroBg: `阵营立绘背景_${name}`,
  })),
} satisfies Tables;
