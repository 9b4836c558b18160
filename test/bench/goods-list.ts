/*
 * Times a virtual list of goods that is scrolled down and back up. The reference tables and the UI
 * package are loaded before the list is built, so loading stays out of the samples. Each timed
 * frame moves the scroll pane first and then draws, which includes the work of refilling cells.
 */
import { DI } from '#app/controller/di';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';
import { root } from '#platform/ui/ui-root';
import { type Display, median } from './display';
import { prepareGame } from './prepare-game';

const count = 500;
const frameCount = 150;
/** UI units per frame: a fast fling. */
const speed = 60;

/** Returns the median script time per frame, in milliseconds, while a long list of goods scrolls. */
export async function scrollGoods(display: Display): Promise<number> {
  await prepareGame(display);
  await display.whileLoading(DI.ModelMgr.ModelBag.preloadBagRefs());
  await display.whileLoading(FW.UIPackageMgr.loadByPkgNameAsync('公用0组件'));
  const goods = DI.Ref.RefMgritemRef_2.getRefAll();
  const list = new List({ item: 'ui://公用0组件/公用_道具_all_name', layout: 'wrap', gap: 8 });
  list.toFullCenterParent(root);
  list.of(ViewGoods).initVirtualList(undefined, (index, cell) => {
    // Reuses goods when there are fewer than list entries: with 200 goods, index 450 shows number
    // 50.
    cell.updateByRefId(goods[index % goods.length].refId, index + 1);
  });
  list.update(Array(count).fill(undefined));
  const { scrollPane } = list;
  const times: number[] = [];
  for (let frame = 0; frame < frameCount; frame++) {
    // The first 75 frames move 4,500 units down, the other 75 the same distance back.
    const distance = frame < frameCount / 2 ? speed : -speed;
    const scroll = () => {
      scrollPane.posY += distance;
    };
    times.push(await display.timeFrame(scroll));
  }
  list.destroy();
  return median(times);
}
