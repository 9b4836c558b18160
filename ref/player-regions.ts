/*
 * Numbers provinces and their commanderies by position. A province's id is its place in the list,
 * and a city's id is 100 times that plus its own place: 颍川 is 201. Inserting an entry renumbers
 * those after it.
 */
import type { Tables } from '#app/ref/ref-rows';

/** Regions that players can choose: provinces with their commanderies. */
const provinces = Object.entries({
  司隶: '河南 河内 河东 弘农 京兆 冯翊 扶风',
  豫州: '颍川 汝南 梁国 沛国 陈国 鲁国',
  冀州: '魏郡 巨鹿 常山 中山 安平 河间 清河 赵国 渤海',
  兖州: '陈留 东郡 东平 任城 泰山 济北 山阳 济阴',
  徐州: '东海 琅琊 彭城 广陵 下邳',
  青州: '济南 平原 乐安 北海 东莱 齐国',
  荆州: '南阳 南郡 江夏 零陵 桂阳 武陵 长沙',
  扬州: '九江 丹阳 庐江 会稽 吴郡 豫章',
  益州: '汉中 巴郡 广汉 蜀郡 犍为 永昌',
  凉州: '陇西 汉阳 武都 金城 安定 北地 武威 张掖 酒泉 敦煌',
  并州: '上党 太原 上郡 西河 五原 云中 定襄 雁门 朔方',
  幽州: '涿郡 广阳 代郡 上谷 渔阳 辽西 辽东 玄菟 乐浪',
  交州: '南海 苍梧 郁林 合浦 交趾 九真 日南',
}).map(([name, cities], index) => ({ refId: index + 1, name, cities: cities.split(' ') }));

/**
 * Cities were split at single spaces, so a double space would add one without a name.
 */
export default {
  zoneProvinceRef: provinces.map(({ refId, name }) => ({ refId, name })),

  zoneCityRef: provinces.flatMap(({ refId, cities }) =>
    cities.map((name, index) => ({ refId: 100 * refId + index + 1, name, provinceRefId: refId })),
  ),
} satisfies Tables;
