import type { Tables } from '#app/ref/ref-rows';

const surnames = words(`
  赵 钱 孙 李 周 吴 郑 王 陈 魏 蒋 沈 韩 杨 秦 许 吕 张 孔 曹 姜 谢 苏 潘 葛 范 彭 鲁 韦 马 袁 柳 史 唐 薛 雷 贺 罗
  司马 上官 欧阳 夏侯 诸葛 东方 皇甫 尉迟 公孙 慕容 令狐 独孤
`);

const men = words(`
  破虏 定远 长风 子安 伯言 云起 惊涛 无忌 承影 奉先 文远 怀瑾 玄策 天行 凌霄 北辰 逐鹿 啸林 镇岳 归尘 问剑 不疑
`);

const women = words(`
  清歌 如雪 映月 红袖 若兰 采薇 惊鸿 凌波 云裳 听雨 飞燕 初晴 素心 倾城 半夏 落雁 疏影 晚晴 紫烟 灵犀 踏雪 知秋
`);

function words(text: string): string[] {
  return text.trim().split(/\s+/);
}

/** Combines all surnames with the names in rotation. The client picks both parts at random from the table. */
function rows(names: string[]) {
  return surnames.map((surname, index) => ({ surname, name: names[index % names.length] }));
}

export default { roleMaleNameRef: rows(men), roleFemaleNameRef: rows(women) } satisfies Tables;
