/*
 * Shows the idle income gathered so far beside the rates per minute, and exchanges it for goods on
 * request. The rates combine the base reward of a stage with privilege bonuses that are fetched
 * from the server and matched to the goods by index. Collecting asks about intelligence first,
 * then sends the request, hands the answer to the income popup and closes this panel.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { hoursAndMinutes, incomeTables, incomeTime, maxIncomeTime, perMinute } from './idle-income';
import { incomePrivileges, incomeWithBonus } from './income-privileges';
import { askAboutIntelligence } from './intelligence';
import { StageDropInfo } from './stage-drop-info';
import { StageIncome, type StageIncomeParams } from './stage-income';

/** Panel with the idle income so far, and a button that collects it. */
export class StageIncomePreview extends GamePanelProxy<StageIncomeParams> {
  override getUIClass = () => PanelStageIncomePreview;
  override getUrl = () => 'ui://征战/组件_征战_收益预览';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Numbers of the components that show goods per minute. */
const rates = [1, 2, 3, 4];

class PanelStageIncomePreview extends GamePanel<StageIncomePreview> {
  override readonly closesForOthers = true;

  override readonly tables = [...incomeTables, 'equipmentRef'] as const;

  /** Bonus of the player's privileges for each of them, in ten-thousandths. */
  private bonuses: readonly number[] = [];

  override async initAsync(params: StageIncomeParams): Promise<void> {
    await super.initAsync(params);
    // The requests run at the same time, but the results keep the order of the goods, so
    // `bonuses[i]` belongs to `onHookBaseReward[i]`. Without a stage the list is empty.
    this.bonuses = await Promise.all(
      shownStage()?.onHookBaseReward?.map(({ refId }) => bonusOf(refId)) ?? [],
    );
  }

  override init({ currentTime, cmdGoodsList }: StageIncomeParams): void {
    const { com } = this;
    // Time beyond the limit isn't shown: with a limit of 8 hours, 10 hours appear as 8.
    com.tm('text_time').text = hoursAndMinutes(Math.min(currentTime, maxIncomeTime()));
    com.tm('btn_details').setClick(() => this.proxy.parent!.addPanel(StageDropInfo));
    com.tm('btn_get').setClick(this.onBtnGetClick, this);
    const goods = cmdGoodsList?.tlCmdGoods ?? [];
    com.setSelectedPage('收获', goods.length > 0);
    showGoods(
      com.tm('list_reward', List),
      goods.toSorted((a, b) => a.refId - b.refId),
    );
    this.showRates();
  }

  /** Shows the income per minute. Before the first victory it is 0, but the kinds of goods are visible. */
  private showRates(): void {
    const won = wonStage();
    if (!won) this.com.tm('text_empty').text = FW.G_W('通关第1关后，部队开始搜集战利品');
    // Index 0 fills `com_res1`, index 3 fills `com_res4`. Components without a matching reward are
    // hidden.
    for (const [index, number] of rates.entries()) {
      const earned = shownStage()?.onHookBaseReward?.[index];
      const slot = this.com.tm(`com_res${number}`);
      if (earned) DI.ModelMgr.ModelBag.setResIcon(slot.tm('icon'), earned.refId, false);
      slot.visible = !!earned;
      slot.tm('title').text = StringUtil.format(
        FW.G_W('{0}/分'),
        won && earned ? perMinute(incomeWithBonus(earned.number, this.bonuses[index])) : 0,
      );
    }
  }

  private async onBtnGetClick(): Promise<void> {
    if (!(await askAboutIntelligence())) return;
    // Read the time before the answer resets it.
    const currentTime = incomeTime();
    const answer = await DI.ModelMgr.ModelStage.requestCmdMainTakeReward();
    // Without an answer the panel stays open for another try. If it was closed during the request,
    // no popup follows.
    if (!answer || !this.isValid) return;
    // The parent owns the popup, since this panel unloads right afterwards.
    this.proxy.parent!.addPanel(StageIncome, { currentTime, cmdGoodsList: answer.items });
    this.unload();
  }
}

const wonStage = () => DI.Ref.getStageRefByRefId(DI.ModelMgr.ModelStage.getCurrentStageRefId() ?? 0);
/**
 * Before the first victory this falls back to the stage being fought, which supplies the kinds of
 * goods for the rates.
 */
const shownStage = () =>
  wonStage() ?? DI.Ref.getStageRefByRefId(DI.ModelMgr.ModelStage.getBattleStageId() ?? 0);

/**
 * Goods without a privilege need no request. A missing answer or an empty effect counts as no
 * bonus.
 */
async function bonusOf(goods: number): Promise<number> {
  const privilege = incomePrivileges[goods];
  if (!privilege) return 0;
  const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey(privilege);
  return answer?.effect[0]?.number ?? 0;
}
