/*
 * Asks for confirmation before a hero's gem mount is reset, naming the price and listing the goods
 * to expect. The list is worked out locally by returnsOf from the cached hero, the gems and the
 * level table, before any request is sent. Confirming sends the reset and closes the dialog at
 * once; the request itself shows the rewards from the server's answer.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';
import { levelsOf } from './mount-levels';

/** Dialog that resets a hero's gem mount and shows what is returned. */
export class HeroGemReset extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroGemReset;
  override getUrl = () => 'ui://武将/组件_武将_宝石镶嵌_宝石重置';
}

class LayerHeroGemReset extends GameLayer<HeroGemReset> {
  override readonly closesForOthers = true;

  override init(heroId: Int64): void {
    const { com } = this;
    const { ModelGem } = DI.ModelMgr;
    const [price] = ModelGem.setting('resettingCost');
    const question = FW.G_W(
      '是否花费[img]ui://公用0/公用_图标_元宝_小[/img]{0}重置当前武将所有宝石?重置后, 将返还所有升级消耗资源。',
    );
    com.tm('lb_desc').text = StringUtil.format(question, price?.number ?? 0);
    showGoods(com.tm('list', List), returnsOf(heroId));
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => {
      // Not awaited, so the dialog closes without waiting for the answer.
      void ModelGem.CmdGemstoneResettingReqMsg(heroId);
      this.unload();
    });
  }
}

/** Returns the hero's gems and the costs of all levels. */
function returnsOf(heroId: Int64): Goods[] {
  const hero = DI.CacheMgr.getCmdMonsterVO(heroId);
  const job = DI.Ref.RefMgrmonsterRef.getRef('refId', hero?.monsterRefId)?.type ?? 0;
  const reached = hero?.gemstone?.level ?? 0;
  const gems = DI.ModelMgr.ModelGem.Gems.filter(({ monUniqueId }) => monUniqueId === heroId);
  // Level 0 matches no row. At level 12 the rows 1 to 12 count, including the unlock.
  const paid = levelsOf(job).filter(({ level }) => level <= reached);
  const sums = new Map<number, number>();
  // Adds up equal goods, so the list has one entry per kind: costs of 100 and 200 of the same item
  // become 300.
  const add = ({ refId, number }: Goods) => sums.set(refId, (sums.get(refId) ?? 0) + number);
  for (const { gemRefId } of gems) add({ refId: gemRefId, number: 1 });
  for (const { cost } of paid) cost.forEach(add);
  return [...sums].map(([refId, number]) => ({ refId, number }));
}
