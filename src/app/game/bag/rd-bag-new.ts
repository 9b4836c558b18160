import { DI } from '#app/controller/di';
import { RedDotBase } from '#app/game/red-dot/red-dot-base';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { Int64 } from '#framework/proto/int64';

/** As much of all that can lie in the bag as tells whether it is new. */
interface NewGoods {
  itemRefId?: number;
  beadRefId?: number;
  lock?: boolean;
  uniqueId?: Int64;
  runeUniqueId?: Int64;
  gemUniqueId?: Int64;
  beadUniqueId?: Int64;
  new?: boolean;
  /** What beads have in place of `new`, … */
  newInfo?: boolean;
  /** … and war horses. */
  isNew?: boolean;
}

/** Marks new goods that the player has not looked at yet. */
export class RDBagNew extends RedDotBase {
  static override __cname = 'RDBagNew';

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
    return !!(goods.new || goods.newInfo) && !isSeen(goods);
  }
}

/** The same with the number of all new goods. */
export class RDBagNewEach extends RDBagNew {
  static override __cname = 'RDBagNewEach';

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

function isSeen(goods: NewGoods): boolean {
  const { ModelBag } = DI.ModelMgr;
  const marks = ModelBag.bagViewItemHadClickedNew;
  const refId = goods.itemRefId ?? goods.beadRefId ?? 0;
  const kind = ModelBag.checkServerTypeById(refId);
  // Of what lies there as so many of one item no piece has an id.
  if (ModelBag.isCmdItemVo(goods)) return marks.hasRefId(kind, refId);
  const { uniqueId, runeUniqueId, gemUniqueId, beadUniqueId } = goods;
  return marks.hasId(kind, runeUniqueId ?? gemUniqueId ?? beadUniqueId ?? uniqueId ?? 0);
}
