/** Where the chapters of the campaign lead, each with its own land, and who stands in the way. */
export const chapters = [
  {
    land: 'plain',
    sign: '黄巾乱起',
    army: '黄巾',
    captain: '程远志',
    story: '太平道众裹黄巾而起，州郡震动。主公募乡勇，自此踏上征途。',
  },
  {
    land: 'forest',
    sign: '洛阳惊变',
    army: '西凉',
    captain: '李傕',
    story: '宫阙喋血，西凉铁骑入京。主公护百官入林，暂避其锋。',
  },
  {
    land: 'snow',
    sign: '虎牢雄关',
    army: '西凉',
    captain: '华雄',
    story: '诸侯会盟，大雪封关。吕布横戟于前，谁敢一战？',
  },
  {
    land: 'plain',
    sign: '群雄割据',
    army: '袁军',
    captain: '纪灵',
    story: '盟散约解，群雄各据一方。欲立足乱世，先得一州之地。',
  },
  {
    land: 'grassland',
    sign: '北定辽东',
    army: '乌桓',
    captain: '蹋顿',
    story: '塞外牧马，边患未平。主公引骑北上，与乌桓决于白狼山。',
  },
  {
    land: 'river',
    sign: '江东立业',
    army: '山越',
    captain: '严白虎',
    story: '孙氏据江东，水寨连云。渡此大江，方知南船北马。',
  },
  {
    land: 'desert',
    sign: '官渡决战',
    army: '袁军',
    captain: '颜良',
    story: '两军相持，粮草将尽。一把火烧尽乌巢，胜负便在今夜。',
  },
  {
    land: 'river',
    sign: '赤壁烽烟',
    army: '荆州',
    captain: '蔡瑁',
    story: '百万楼船顺流而下，江上东风忽起。',
  },
  {
    land: 'forest',
    sign: '入蜀之路',
    army: '川军',
    captain: '张任',
    story: '蜀道难，难于上青天。关隘重重，一步一营。',
  },
  {
    land: 'snow',
    sign: '汉中争锋',
    army: '曹军',
    captain: '夏侯渊',
    story: '定军山头积雪未消，老将犹能开弓。',
  },
  {
    land: 'desert',
    sign: '七擒孟获',
    army: '南蛮',
    captain: '孟获',
    story: '攻城为下，攻心为上。南中瘴疠之地，且纵且擒。',
  },
  {
    land: 'tomb',
    sign: '秋风五丈原',
    army: '魏军',
    captain: '张郃',
    story: '星落秋原，长夜将尽。天下归一，在此一役。',
  },
];

export const stagesInChapter = 10;

/** 10010203 is the third stage of the second chapter. */
export function stageId(stage: number): number {
  const index = stage - 1;
  return 10_010_101 + Math.floor(index / stagesInChapter) * 100 + (index % stagesInChapter);
}
