import { DI } from '#app/controller/di';
import { RedDotBase } from '#app/game/red-dot/red-dot-base';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { OwnedGoods } from '#app/widgets/goods/goods-identity';

interface NewGoods extends OwnedGoods {
  new?: boolean;
  /** Beads have this field instead of `new`. */
  newInfo?: boolean;
}

/** Badge for new goods that the player hasn't tapped on yet. */
export class RDBagNew extends RedDotBase {
  /** @param lists - goods in groups. Each group with new goods counts as one. */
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

/** Badge that counts every new piece. */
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
