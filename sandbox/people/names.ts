/** What the people of the servers call themselves. Each server takes its own thirty. */
const names = `
拔山客 南风知意 长平旧卒 老将军饭否 运筹一卷 易水寒 桃花潭水 铁马冰河 不过五关 江左小乔
大漠孤烟直 且听风吟 一骑当千 青梅煮酒 隆中耕夫 白马银枪 夜渡陈仓 七步成诗 河北老农 醉卧沙场
东风不来 弯弓射雕 关山月 半城烟雨 火烧连营 三顾不遇 小兵张二 借箭还钱 明月入怀 西凉马贩
渭水钓叟 空城弹琴 一枕黄粱 雁门守将 临江仙 八百里加急 丈八长矛 清风徐来 赤兔走丢了 折戟沉沙
石头城主 洛阳花匠 背水一战 听雨轩主 先登死士 孤舟蓑笠 卖草鞋的 羽扇纶巾 破釜沉舟 南山樵子
花间一壶酒 万人敌 烽火台上 云梦泽 画角声断 一曲广陵 单刀赴会 江东子弟 笑看风云 粮草先行
乌江渡口 辕门射戟 剑阁峥嵘 邺城书生 沧海一粟 大风起兮 三更点灯 白帝托孤 蜀道难 铜雀春深
醉里挑灯 投笔从戎 十面埋伏 楼兰未破 竹杖芒鞋 远交近攻 马踏飞燕 漠北孤狼 江湖夜雨 司隶小吏
闻鸡起舞 长坂桥头 天下归心 逐鹿中原 执戟郎中 新丰美酒 骑驴看剑 一苇渡江 吴钩霜雪 归去来兮
`;

const perServer = 30;

export function namesOf(serverId: number): string[] {
  return names
    .trim()
    .split(/\s+/)
    .slice((serverId - 1) * perServer, serverId * perServer);
}
