/*
 * Lets the player match one attribute of a bag bead with one of a worn bead, shows the item cost
 * and sends the request. init() starts a BeadExchange with the attributes already chosen, and each
 * new choice comes back to showCost(). The button runs inherit(), which checks the choice and asks
 * about the loss of the given bead before send() makes the request. After success the panel closes
 * and the opener's callback gets the id of the worn bead.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { beadMaterials } from '../bead-kind';
import { titleOfClass } from '../hero-classes';
import { BeadExchange } from './bead-exchange';

interface ExtendingParams {
  /** The worn bead, and the one from the bag. */
  id1: Int64;
  id2: Int64;
  /** Attributes that are chosen at the start. 0 means none. */
  attr1: number;
  attr2: number;
  /** Called after the attribute was passed on. */
  cb(beadId: Int64): void;
}

/** Panel where the player chooses which attribute of a bead replaces which one of another bead. */
export class JewelExtending extends GamePanelProxy<ExtendingParams> {
  override getUIClass = () => PanelJewelExtending;
  override getUrl = () => 'ui://宝珠/组件_宝珠_属性传承_传承';
}

class PanelJewelExtending extends GamePanel<JewelExtending> {
  private exchange!: BeadExchange;

  override init({ id1, id2, attr1, attr2 }: ExtendingParams): void {
    const { com } = this;
    this.exchange = new BeadExchange(com, [id1, id2], () => this.showCost(), [attr1, attr2]);
    com.tm('按钮_传承').setClick(this.inherit, this);
    com.tm('按钮_获得').setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(this.costId));
    com.tm('icon').setClick(() => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: this.costId }, '简略'));
  }

  override enter(): void {
    const { com, exchange } = this;
    const hero = DI.CacheMgr.getCmdMonsterVO(exchange.beadOf(exchange.worn)?.monsterUniqueId ?? 0);
    const kind = hero && DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId);
    com.tm('文本_武将名称').text = FW.G_W(kind?.name ?? '');
    com.tm('文本_职业').text = FW.G_W(titleOfClass(hero));
    // Keeps the owned amount current while the panel is open, for example after the player
    // obtained more of the item.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCost);
    exchange.show();
    this.showCost();
  }

  /** Item that is the cost for every attribute. */
  private get costId(): number {
    // Takes the first item of the first row that has a cost at all, or 0 if there is none. Only
    // the amount is read per attribute, in showCost(), so the rows must agree on the item.
    const rows = DI.Ref.RefMgrpreciousBeadAttributeRef.getRefAll();
    return rows.find(({ inheritCost }) => inheritCost.length)?.inheritCost[0].refId ?? 0;
  }

  private showCost(): void {
    const { com, costId, exchange } = this;
    const { ModelBag } = DI.ModelMgr;
    const { attributeId } = exchange.other;
    const given = DI.Ref.RefMgrpreciousBeadAttributeRef.getRef('refId', attributeId);
    com.tm('icon').icon = ModelBag.getResIconById(costId);
    // Owning 3 with a need of 5 gives "3/5" in red, while 5 of 5 is not red. As long as no giving
    // attribute is found, the need is 0.
    const [owned, need] = [ModelBag.getBagItemNum(costId), given?.inheritCost[0]?.number ?? 0];
    UIExtendUtil.setText(com.tm('文本_消耗'), `${owned}/${need}`, owned < need ? textColor.Red : '');
  }

  private inherit(): void {
    const { exchange } = this;
    const given = exchange.beadOf(exchange.other);
    // Beads are checked before attributes, as an attribute id means nothing without its bead. Both
    // are looked up anew, so a bead that left the cache is noticed here.
    if (!given || !exchange.beadOf(exchange.worn)) DI.showTipFW('请选择传承宝珠');
    else if (!exchange.worn.attributeId) DI.showTipFW('请选择被传承属性');
    else if (!exchange.other.attributeId) DI.showTipFW('请选择传承属性');
    else if (beadMaterials.obstacle?.(given)) DI.showTipFW(beadMaterials.obstacle(given)!);
    else askBeforeLoss(beadMaterials, [given], () => this.send());
  }

  private async send(): Promise<void> {
    const { worn, other } = this.exchange;
    const { ModelJewel } = DI.ModelMgr;
    // The giving bead and its attribute come first, the receiving ones second.
    const isDone = await ModelJewel.requestExtendJewel(
      other.beadId,
      other.attributeId,
      worn.beadId,
      worn.attributeId,
    );
    if (!isDone) return;
    // Read before unload(), so the callback doesn't depend on what the proxy keeps after closing.
    // It also runs if the player closed the panel while the request was under way.
    const { cb } = this.proxy.initParams;
    if (this.isValid) this.unload();
    cb(worn.beadId);
  }
}
