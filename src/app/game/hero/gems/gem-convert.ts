/*
 * Lets the player pick a material gem, a target kind and a count, then sends the conversion
 * request. Material and target come from the gem list through events, and each change of them
 * redraws the dialog. The price follows from the material's level and the slider. The dialog
 * doesn't close on sending but when GEM_CONVERT_CB arrives.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { textColor } from '#app/enum/colours';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { closeIfOpen } from '#app/utils/close-if-open';
import { showOrHide } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Slider } from '#platform/ui/slider';
import { canPay, showNeed } from '../gear/gear-cost';
import type { OwnedGem } from './bag-gem-info';
import { GemListGemType } from './gem-list-parts';
import { conversionPrice, GemConversion } from './gem-operations';
import { showGemName } from './gem-row';

interface GemConvertParams {
  /** Whether a hero wears the gem. Only this one is converted then. */
  hasPutOn?: boolean;
  gem?: OwnedGem;
}

/** Converts gems to another kind of the same level. */
export class HeroGemConvert extends GameLayerProxy<GemConvertParams> {
  override getUIClass = () => LayerHeroGemConvert;
  override getUrl = () => 'ui://武将/组件_武将_宝石镶嵌_宝石转换';
}

class LayerHeroGemConvert extends GameLayer<HeroGemConvert> {
  override readonly closesForOthers = true;

  /**
   * Stands for its whole kind if the gem is free, and for this single gem if a hero wears it.
   */
  private material: OwnedGem | undefined;
  private target: RefRow<'gemstoneRef'> | undefined;

  override init({ gem, hasPutOn }: GemConvertParams): void {
    const { com, slider } = this;
    com.setSelectedPage('多个', !hasPutOn);
    slider.min = 1;
    // Dragging changes neither material nor target, so redrawing the costs is enough.
    slider.setOn('changed', this.showCost, this);
    com.tm('btn_min').setClick(() => this.choose(1));
    com.tm('btn_sub').setClick(() => this.choose(slider.value - 1));
    com.tm('btn_add').setClick(() => this.choose(slider.value + 1));
    com.tm('btn_biggest').setClick(() => this.choose(slider.max));
    com.tm('btn_icon1').setClick(this.chooseMaterial, this);
    com.tm('btn_icon2').setClick(this.chooseTarget, this);
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(this.convert, this);
    // Comes last because it sets the slider's range and draws the dialog for the first time.
    // Without a gem it draws the empty state.
    this.take(gem);
  }

  override enter(): void {
    const { DIEvent, CacheMgr } = DI;
    this.listen(DIEvent, DIEventType.GEM_LIST_CHOOSE_CB, this.take);
    this.listen(DIEvent, DIEventType.GEM_LIST_CHOOSE_LEVEL_CB, this.setTarget);
    this.listen(DIEvent, DIEventType.GEM_CONVERT_CB, () => {
      closeIfOpen(DI.CtrlMgr.CtrlBag.BagGemInfo);
      this.unload();
    });
    // Redraws the costs when items or player data change while the dialog is open.
    this.listen(CacheMgr.changed, 'CmdItemVO', this.showCost);
    this.listen(CacheMgr.updated, 'CmdPlayerVO', this.showCost);
  }

  private get slider(): Slider {
    return this.com.tm('slider', Slider);
  }

  private get kind(): RefRow<'gemstoneRef'> | undefined {
    return DI.Ref.RefMgrgemstoneRef.getRef('refId', this.material?.gemRefId);
  }

  // ---- Material and target

  private chooseMaterial(): void {
    // A worn gem was fixed by whoever opened the dialog, so it can't be exchanged for another
    // material.
    if (this.proxy.initParams.hasPutOn) return;
    DI.CtrlMgr.CtrlHero.HeroGemList.load({ type: GemListGemType.GEM_CHOOSE });
  }

  private chooseTarget(): void {
    const { kind } = this;
    const type = GemListGemType.GEM_CHOOSE_LEVEL;
    // The list of targets depends on the material's level and kind, so a material has to be chosen
    // first.
    if (kind) DI.CtrlMgr.CtrlHero.HeroGemList.load({ type, level: kind.level, levelrefId: kind.refId });
    else DI.showTipFW('请选择需要转换的宝石');
  }

  /** Sets the material. All free gems of the same kind can be converted with it. The target stays if it still fits. */
  private take(gem: OwnedGem | undefined): void {
    const { ModelGem } = DI.ModelMgr;
    this.material = gem;
    const isAlike = ({ gemRefId, hadPutOn }: OwnedGem) => gemRefId === gem?.gemRefId && !hadPutOn;
    // Five free gems of the kind give a maximum of 5. A worn gem, or no gem at all, gives 1, so
    // the maximum never falls below the minimum.
    this.slider.max = gem?.hadPutOn ? 1 : Math.max(ModelGem.Gems.filter(isAlike).length, 1);
    this.slider.value = 1;
    const { kind, target } = this;
    // The target is kept only if it has the new material's level and is a different row. After
    // changing from a level 3 to a level 4 material, a level 3 target is dropped.
    this.setTarget(target?.level === kind?.level && target !== kind ? target : undefined);
  }

  private setTarget(target: RefRow<'gemstoneRef'> | undefined): void {
    this.target = target;
    this.show();
  }

  private choose(count: number): void {
    const { slider } = this;
    // Keeps the count within 1 and the maximum: at 5 of 5, the plus button asks for 6 and gets 5;
    // at 1, the minus button asks for 0 and gets 1.
    slider.value = Math.min(Math.max(count, 1), slider.max);
    this.show();
  }

  private show(): void {
    const { com, kind, target } = this;
    com.tm('lb_name2').text = FW.G_W(target ? '点击更换' : '转换目标');
    // Index 0 is the material and index 1 the target, while the design numbers its parts from 1,
    // as in com_icon1 and com_icon2.
    for (const [at, row] of [kind, target].entries()) {
      showOrHide(com.tm(`com_icon${at + 1}`, ViewGoods), row?.refId);
      showGemName(com.tm(`lb_desc${at + 1}`), row);
    }
    this.showCost();
  }

  // ---- Costs

  private get cost(): Goods {
    const prices = DI.ModelMgr.ModelGem.setting('changeCost');
    // Without a material, the price for level 1 is shown. Only the first entry of the price is
    // used.
    const [{ refId, number }] = conversionPrice(prices, this.kind?.level ?? 1);
    // Rounds the total up, not the price of each gem: 0.5 for each of 3 gems makes 1.5, so 2 are
    // charged.
    return { refId, number: Math.ceil(number * this.slider.value) };
  }

  /** Shows the costs. A gem that a hero wears isn't taken from the bag. */
  private showCost(): void {
    const { com, kind, target, slider } = this;
    const taken = this.material?.hadPutOn ? 0 : slider.value;
    // Three of five free gems show "3/5" on the material and "3" on the target. A worn gem shows
    // "1/0" and "1", since none comes from the bag.
    const counts = [taken ? `${taken}/${slider.max}` : '1/0', `${slider.value}`];
    for (const [at, row] of [kind, target].entries()) {
      if (row) com.tm(`com_icon${at + 1}`, ViewGoods).setCountString(counts[at]);
    }
    com.tm('lb_name1').text = kind ? StringUtil.format(FW.G_W('背包:{0}'), taken) : FW.G_W('材料宝石');
    showNeed(com.tm('ld_icon'), com.tm('lb_num'), this.cost, textColor.Green);
  }

  private convert(): void {
    const { material, target } = this;
    // If both are missing, the message asks for the material first.
    if (!material || !target) {
      DI.showTipFW(material ? '请选择转换目标' : '请选择宝石材料');
      return;
    }
    if (!canPay([this.cost])) return;
    const { gemUniqueId, gemRefId, hadPutOn } = material;
    const { inBag, worn } = GemConversion;
    const { ModelGem } = DI.ModelMgr;
    // A worn gem is identified by its unique id. Free gems are sent as a kind and a count with 0
    // as the id, so the request doesn't say which of them to convert.
    void (hadPutOn
      ? ModelGem.CmdGemstoneChangeReqMsg(worn, target.refId, gemUniqueId)
      : ModelGem.CmdGemstoneChangeReqMsg(inBag, target.refId, 0, gemRefId, this.slider.value));
  }
}
