/*
 * Lets the player choose which forged pieces to keep and how many to forge at once, then starts
 * auto forging. Opening the screen switches auto forging off and finds out whether the faster
 * speed may be used. The drop-downs are filled from tables, and the settings stored with the lord
 * are laid over them. On start, the controls are read back into the same message shape and sent;
 * only after a successful answer is auto forging switched on and the screen unloaded.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { CmdCompomentMakeAutoInfo } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { DropDown } from '#platform/ui/drop-down';
import { Toggle } from '#platform/ui/toggle';
import { LordForgeRecord } from './lord-forge-record';

/** Settings of auto forging: which pieces are kept. */
export class LordAutoForge extends GameLayerProxy {
  override getUIClass = () => LayerLordAutoForge;
  override getUrl = () => 'ui://城主府/组件_城主府_自动打造';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

interface Choice {
  value: number;
  name: string;
}

/**
 * These names are both the components' names on the screen and the keys of the option lists. Box
 * is derived from them, so a name added here fails to compile until choices and chosen have an
 * entry for it.
 */
const boxes = [
  'box_equip_1',
  'box_quality_1',
  'box_equip_2',
  'box_quality_2',
  'box_count',
  'box_quality',
] as const;
type Box = (typeof boxes)[number];

class LayerLordAutoForge extends GameLayer<LordAutoForge> {
  /**
   * The recharge table isn't listed, because hasSpeedUp() fetches its row with getRefAsync.
   */
  override readonly tables = ['compomentConfigRef', 'compomentOrderRef', 'compomentLevelRef'] as const;

  /**
   * Holds the options in the order of the drop-downs' items. read() turns a selected index back
   * into a value through these lists, so the two must not drift apart.
   */
  private choices!: Record<Box, readonly Choice[]>;
  private isFast = false;

  /** Ends auto forging after the current piece. The player restarts it from this screen. */
  override async initAsync(): Promise<void> {
    await super.initAsync();
    DI.ModelMgr.ModelLord.autoForge = false;
    // init() reads this to show or hide the activation button, so the answer has to be known
    // before init() runs.
    this.isFast = await hasSpeedUp();
  }

  override init(): void {
    const { com, proxy } = this;
    com.tm('btn_open').setClick(() => this.begin());
    com.tm('btn_record').setClick(() => proxy.addPanel(LordForgeRecord));
    com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.chengzhufuzidongdazao));
    com.tm('btn_active').visible = !this.isFast;
    com.tm('btn_active').setClick(() => {
      void DI.CtrlMgr.getCtrlActivity(activity => activity.showLayerActivityGloryPrivilege());
      DI.CtrlMgr.CtrlLord!.closeLordMain();
    });
    com.tm('tg_speed', Toggle).setOn('changed', this.refuseSpeed, this);
    this.choices = {
      box_equip_1: attributes('atkPropList1'),
      box_quality_1: attributes('atkPropList2'),
      box_equip_2: attributes('defPropList1'),
      box_quality_2: attributes('defPropList2'),
      box_count: batches(),
      box_quality: qualities(),
    };
    // Comes after choices is filled, since show() builds the items of each drop-down from it.
    this.show(DI.CacheMgr.getCmdLordVO()?.makeAutoInfo);
  }

  private refuseSpeed(): void {
    const toggle = this.com.tm('tg_speed', Toggle);
    // Switching the toggle off is always allowed. That also ends the handler at once should the
    // assignment below raise the change event again.
    if (this.isFast || !toggle.selected) return;
    DI.showTipFW('请先激活加速功能');
    toggle.selected = false;
  }

  // ---- Settings

  private show(wishes: CmdCompomentMakeAutoInfo | null | undefined): void {
    const { com } = this;
    // A player who has never saved settings has no wishes. All toggles are then off, and each
    // drop-down falls back to its first option if its default isn't listed.
    const { atkInfo, defInfo } = wishes ?? {};
    com.tm('tg_score', Toggle).selected = !!wishes?.highScore;
    com.tm('tg_prop', Toggle).selected = !!wishes?.attribute;
    com.tm('tg_speed', Toggle).selected = !!wishes?.speedUp;
    // The stored type is one more than the page's index: read() turns index 0 into 1 and index 1
    // into 2. Both places must change together.
    com.setSelectedPage('类型', wishes?.attributeMatchType === 2);
    const chosen: Record<Box, number> = {
      box_equip_1: atkInfo?.firstAttributeRefId ?? 0,
      box_quality_1: atkInfo?.secondAttributeRefId ?? 0,
      box_equip_2: defInfo?.firstAttributeRefId ?? 0,
      box_quality_2: defInfo?.secondAttributeRefId ?? 0,
      box_count: wishes?.times ?? 1,
      box_quality: wishes?.order ?? 1,
    };
    for (const name of boxes) {
      const box = com.tm(name, DropDown);
      box.items = this.choices[name].map(choice => FW.G_W(choice.name));
      // findIndex gives -1 when the stored value is no longer on offer, and Math.max turns that
      // into 0. Example: a stored value of 5 among options 1, 2 and 3 selects option 1.
      box.selectedIndex = Math.max(
        this.choices[name].findIndex(({ value }) => value === chosen[name]),
        0,
      );
    }
  }

  /**
   * The reverse of show(): every field that is filled there is collected here.
   */
  private read(): CmdCompomentMakeAutoInfo {
    const { com } = this;
    // An empty list, or no selection, gives 0.
    const chosenIn = (name: Box) => this.choices[name][com.tm(name, DropDown).selectedIndex]?.value ?? 0;
    return {
      times: chosenIn('box_count'),
      order: chosenIn('box_quality'),
      highScore: com.tm('tg_score', Toggle).selected,
      attribute: com.tm('tg_prop', Toggle).selected,
      attributeMatchType: com.tmc('类型').selectedIndex + 1,
      atkInfo: {
        firstAttributeRefId: chosenIn('box_equip_1'),
        secondAttributeRefId: chosenIn('box_quality_1'),
      },
      defInfo: {
        firstAttributeRefId: chosenIn('box_equip_2'),
        secondAttributeRefId: chosenIn('box_quality_2'),
      },
      speedUp: com.tm('tg_speed', Toggle).selected,
    };
  }

  private async begin(): Promise<void> {
    const { ModelLord } = DI.ModelMgr;
    // If the settings aren't accepted, the screen stays open with the player's choices and auto
    // forging stays off.
    if (!(await this.askOnce(() => ModelLord.reqSetAutoInfo(this.read())))) return;
    // Set before forging starts, because LordForgeShow reads the flag when a piece begins, to
    // choose its text and whether the button can be clicked.
    ModelLord.autoForge = true;
    ModelLord.forgeEquip();
    this.unload();
  }
}

// ---- Options of the drop-downs

function attributes(key: `${'atk' | 'def'}PropList${1 | 2}`): Choice[] {
  // The two attack lists and the two defence lists are separate settings, so the first and second
  // drop-down of a pair may offer different attributes.
  const list = DI.Ref.setting('compomentConfigRef', key);
  return list.map(({ refId, name }) => ({ value: refId, name }));
}

/** Numbers of pieces that can be forged at once at the forge's level. */
function batches(): Choice[] {
  const level = DI.CacheMgr.getCmdLordVO()?.level ?? 1;
  const rows = DI.Ref.RefMgrcompomentLevelRef.getRefAll();
  // Relies on the rows being sorted by rising id: everything before the first row above the
  // forge's level counts as reached. At the top level no such row exists, and all rows are used.
  const above = rows.findIndex(({ id }) => id > level);
  const reached = above < 0 ? rows : rows.slice(0, above);
  // Several levels can share a number. Levels 1 to 4 with 1, 1, 2 and 2 pieces give just the
  // options 1 and 2, in the order in which they were reached.
  return [...new Set(reached.map(({ makeTimes }) => makeTimes))].map(value => ({ value, name: `${value}` }));
}

/**
 * Offers only the qualities that can come out at the forge's current level, each meaning that
 * quality or better.
 */
function qualities(): Choice[] {
  const { RefMgrcompomentLevelRef, RefMgrcompomentOrderRef } = DI.Ref;
  const level = DI.CacheMgr.getCmdLordVO()?.level ?? 1;
  // A level without a row or without ratios leaves an empty object, and so no options.
  const [ratio = {}] = RefMgrcompomentLevelRef.getRef('id', level)?.ratio ?? [];
  // Object keys are strings, so they are turned into numbers to match refId. A ratio of 0 is left
  // out: with 1 at 0, 2 at 70 and 3 at 30, the options are 2 and 3.
  return Object.keys(ratio)
    .map(Number)
    .filter(order => ratio[order])
    .map(value => {
      const name = RefMgrcompomentOrderRef.getRef('refId', value)?.name ?? '';
      return { value, name: `${name}及以上` };
    });
}

/** Returns whether the player has bought the privilege that doubles the forging speed. */
async function hasSpeedUp(): Promise<boolean> {
  const { ModelAct } = DI.ModelMgr;
  // The id of the recharge type comes from its row in the table. Without that row, the player is
  // treated as not having the privilege.
  const type = (await DI.Ref.RefMgrrechargeRef.getRefAsync('key', RechargeType.Privilege))?.refId;
  if (!type) return false;
  // Asks the server only if nothing is cached. The cache is read again below, because the
  // request's own result isn't used.
  if (!ModelAct.getCacheCmdRechargeTypeInfo(type)) await ModelAct.requestCmdRechargeTypeInfo(type);
  const bought = ModelAct.getCacheCmdRechargeTypeInfo(type)?.info?.buyInfo ?? [];
  // Either a purchase count or a time above 0 is enough. Entries for other privileges don't
  // matter.
  return bought.some(
    ({ refId, count, time }) => refId === PrivilegeType.ZhiZunZhongShenKa && (count > 0 || time > 0),
  );
}
