/*
 * Shows popups that consist of a title and a list of texts. A proxy supplies both, and the shared
 * layer reads them once in `init`, so an open popup keeps its texts until it is loaded again. A
 * new popup needs just a subclass of the proxy.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { Pool } from '#framework/pool';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Base class of GM popups with a list of texts. */
abstract class FactList extends GameLayerProxy {
  abstract readonly title: string;

  /**
   * LayerFactList is declared further down. The arrow function reads it when called, not while
   * this class is being defined.
   */
  override getUIClass = () => LayerFactList;
  override getUrl = () => 'ui://GM/组件_GM_清单';
  override getSortOrder = () => LayerOrder.EjectLevel;

  abstract getFacts(): string[];
}

class LayerFactList extends GameLayer<FactList> {
  override init(): void {
    this.com.tm('title').text = this.proxy.title;
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showFact);
    list.update(this.proxy.getFacts());
  }

  private showFact(_index: number, row: Component, fact: string): void {
    row.tm('文本_说明').text = fact;
  }
}

/** Lists the sizes of all object pools. */
export class ProxyTestPool extends FactList {
  override readonly title = '对象池';

  override getFacts(): string[] {
    // A pool with the key `row` and size 3 gives `row：3`.
    return [...Pool.tmPool].map(([name, { size }]) => `${name}：${size}`);
  }
}

/** Lists the player's heroes with their ids. */
export class HeroInfoGM extends FactList {
  override readonly title = '武将信息';

  override getFacts(): string[] {
    return DI.CacheMgr.getTlCmdHero().map(
      ({ monsterUniqueId, monsterRefId, level, star, caste }) =>
        `${DI.Ref.getItemNameById(monsterRefId)} ${monsterRefId}：唯一id ${monsterUniqueId}，等级${level}，星级${star}，品阶${caste}`,
    );
  }
}
