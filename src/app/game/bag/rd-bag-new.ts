import { DI } from '#app/controller/di';
import { RedDotBase } from '#app/game/red-dot/red-dot-base';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { OwnedGoods } from '#app/widgets/goods/goods-identity';

interface NewGoods extends OwnedGoods {
  new?: boolean;
  /** What beads have in place of `new`. */
  newInfo?: boolean;
}

/** Marks new goods that the player has not looked at yet. */
export class RDBagNew extends RedDotBase {
  /** @param lists - where the goods lie. Each list counts once, however many of its goods are new. */
  constructor(
    type: RedDotType,
    private readonly lists: () => readonly (readonly NewGoods[])[],
  ) {
    super(type);
  }

  override getNumber(): number {
    return this.lists().filter(goods => goods.some(this.getNewByVo, this)).length;
  }

  getNewByVo(goods: NewGoods): boolean {
    return !!(goods.new || goods.newInfo) && !DI.ModelMgr.ModelBag.bagViewItemHadClickedNew.isSeen(goods);
  }
}

/** The same with the number of all new goods. */
export class RDBagNewEach extends RDBagNew {
  constructor(
    type: RedDotType,
    private readonly goods: () => readonly NewGoods[],
  ) {
    super(type, () => [goods()]);
  }

  override getNumber(): number {
    return this.goods().filter(this.getNewByVo, this).length;
  }
}
