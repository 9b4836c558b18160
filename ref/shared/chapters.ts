/** The chapters of the campaign with their scenes and enemies. */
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
  // The second part: the player tells about other wars, in historical order.
  {
    land: 'plain',
    sign: '广宗夜袭',
    army: '黄巾',
    captain: '张梁',
    story: '天下既定，史官请主公细说旧事。头一夜说的是广宗：鸡鸣时分，直捣张梁大营。',
  },
  {
    land: 'tomb',
    sign: '帝陵劫火',
    army: '西凉',
    captain: '董卓',
    story: '洛阳火起，董卓发掘诸帝陵寝。主公踏着余烬入城，先掩陵阙，再追国贼。',
  },
  {
    land: 'grassland',
    sign: '辕门射戟',
    army: '袁军',
    captain: '纪灵',
    story: '纪灵三万步骑压境小沛。温侯一箭正中戟枝，止得住今日，止不住来年。',
  },
  {
    land: 'river',
    sign: '水淹下邳',
    army: '西凉',
    captain: '高顺',
    story: '沂、泗之水灌入下邳，城中将士离心。唯有陷阵营七百人，甲械如初。',
  },
  {
    land: 'forest',
    sign: '长坂追骑',
    army: '曹军',
    captain: '曹洪',
    story: '当阳道上，十万百姓扶老携幼。虎豹骑一日一夜行三百余里，转眼已到坡前。',
  },
  {
    land: 'desert',
    sign: '潼关冰城',
    army: '西凉',
    captain: '马岱',
    story: '关中诸将据守潼关，渡渭之营屡筑屡破。一夜朔风，泼水成冰，沙垒竟作坚城。',
  },
  {
    land: 'river',
    sign: '濡须春水',
    army: '荆州',
    captain: '蒋钦',
    story: '濡须坞外战船如林，江东将士枕戈而待。春水方生，公宜速去。',
  },
  {
    land: 'grassland',
    sign: '威震逍遥津',
    army: '曹军',
    captain: '李典',
    story: '合肥城中不过七千人，诸将素有嫌隙。大敌当前，李典说：岂可以私憾忘公义？',
  },
  {
    land: 'river',
    sign: '水淹七军',
    army: '川军',
    captain: '关平',
    story: '秋雨连旬，汉水直逼樊城城头。关羽的战船四面合围，立在船头的是关平。',
  },
  {
    land: 'tomb',
    sign: '高平陵之变',
    army: '魏军',
    captain: '司马懿',
    story: '天子出城谒陵，洛阳四门忽闭。称病已久的老人披甲上马，魏室从此易主。',
  },
  {
    land: 'snow',
    sign: '雪夜短兵',
    army: '山越',
    captain: '丁奉',
    story: '东兴大堤，雪落无声，魏将正置酒高会。丁奉解甲持短刀，率三千人缘堤而上。',
  },
  {
    land: 'forest',
    sign: '剑阁绝唱',
    army: '川军',
    captain: '廖化',
    story: '剑阁峥嵘，白发老将犹为先锋。史官写到此处搁笔：分久必合，三国终归一统。',
  },
];

/**
 * Stage ids reserve a hundred numbers for each chapter, so this must stay below 100 for the last
 * two digits to remain the stage's place in its chapter. Changing it also moves existing stages:
 * with 12 in a chapter, stage 11 would be the last but one of the first chapter instead of the
 * first of the second.
 */
export const stagesInChapter = 10;

/** Returns the id of a stage: 10010203 is the third one of the second chapter. */
export function stageId(stage: number): number {
  // Stages are counted from 1 through all chapters, while the division below needs a count from 0.
  // Without this step, stage 10 would already fall into the second chapter.
  const index = stage - 1;
  // The base is the id of the very first stage; whole chapters add 100 each and the remainder adds
  // the place within the chapter. Stage 13 has index 12, so it adds 100 and 2 and becomes
  // 10010203. The last stage of the 24 chapters, 240, adds 2300 and 9 and becomes 10012410. The
  // range isn't checked: stage 241 would give 10012501, which has no entry in `chapters`, so
  // callers must keep to whole numbers from 1 to the number of chapters times `stagesInChapter`.
  return 10_010_101 + Math.floor(index / stagesInChapter) * 100 + (index % stagesInChapter);
}
