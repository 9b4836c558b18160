import type { BeastKind } from './beasts';
import { famousHeroes, personOf } from './famous-heroes';
import { type HeroKind, heroParts } from './hero-parts';
import { troopLook } from './troops';

export type FigureKind = HeroKind | BeastKind;

const sages = new Set(
  (
    '管仲 老子 孔子 孙武 孙膑 鬼谷子 商鞅 张仪 苏秦 吕不韦 李斯 韩非 徐福 萧何 陈平 范增 东方朔 司马迁 ' +
    '荀彧 荀攸 郭嘉 贾诩 程昱 杨修 陈群 钟会 徐庶 庞统 法正 马良 马谡 蒋琬 费祎 鲁肃 张昭 诸葛瑾 陆逊 顾雍 ' +
    '田丰 沮授 陈宫 李儒 王允 蔡邕 华佗 左慈 于吉 水镜先生 司马徽'
  ).split(' '),
);

const ladies = new Set(
  (
    '妲己 褒姒 郑旦 吕雉 钟无艳 卓文君 王昭君 赵飞燕 班昭 蔡文姬 蔡琰 祝融 马云禄 关银屏 ' +
    '张星彩 王异 张春华 辛宪英 步练师 吴国太 花木兰 樊梨花 穆桂英 梁红玉 杨玉环 上官婉儿 武则天'
  ).split(' '),
);
const ladyWords = /[女姬妃娘婢媛姝娥嫣]|夫人|公主|美人/;

/**
 * Beasts by name, with at most one character before it, such as a colour. The anchors keep out people's names with a
 * similar part.
 */
const beastNames: readonly (readonly [RegExp, BeastKind])[] = [
  [/^.?(麒麟|貔貅|獬豸|辟邪|白泽|狻猊|神鹿)$/, 'kirin'],
  [/^.?(玄武|神龟|灵龟)$/, 'tortoise'],
  [/^.?(朱雀|凤凰|鲲鹏|毕方|重明鸟|雄鹰|金雕)$/, 'eagle'],
  [/^.?(青龙|应龙|烛龙|黄龙|神龙|蛟龙|腾蛇|相柳)$/, 'dragon'],
  [/^.?(天狗|苍狼|天狼|战狼|九尾狐)$/, 'wolf'],
  [/^.?(白虎|穷奇|饕餮|梼杌|陆吾|猛虎|雄狮|黑豹)$/, 'tiger'],
  [/^.?(战象|巨象|神象)$/, 'elephant'],
  [/^.?蛇王$/, 'serpent'],
  [/^.?巨猿$/, 'ape'],
  [/^.?巨人$/, 'giant'],
  [/骆驼/, 'camel'],
  [/荷花|莲花/, 'lotus'],
];

/**
 * Returns the name without prefixes and suffixes of packages and pictures: `soldierAni_赵云`, `赵云_大` and the enemy
 * `soldierAni_赵云_敌` are all 赵云, and must look and attack like him.
 */
export function plainName(id: string): string {
  return id.replace(/^soldierAni_|_[大敌背]$/g, '');
}

/** Whether this is a human figure. */
export function isHero(kind: FigureKind): kind is HeroKind {
  return kind in heroParts;
}

/** Returns the kind that a name implies: a famous hero's kind, a lady or a beast, otherwise a warrior. */
export function kindByName(name: string): FigureKind {
  const famous = famousHeroes[personOf(name)]?.kind;
  if (famous) return famous;
  if (troopLook(name)) return 'war';
  if (sages.has(name)) return 'sage';
  if (ladies.has(name) || ladyWords.test(name)) return 'lady';
  return beastNames.find(([pattern]) => pattern.test(name))?.[1] ?? 'war';
}
