/*
 * Draws a voyage into its list row, without keeping any state of its own. A voyage that hasn't
 * started gets a plain start button; a started one gets progress, crew and a button that either
 * claims the reward or offers to pay for completion. Rows are reused and redrawn while time
 * passes, so each path sets the button's pages and title again.
 */
import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { getPayCompleteCost, isComplete, isNotStarted, secondsLeft, type Voyage } from './voyage-state';

/** Fills the row of a voyage. */
export function showVoyage(row: Component, voyage: Voyage): void {
  const { ref } = voyage;
  const { ModelBag, ModelStage } = DI.ModelMgr;
  const hasNotStarted = isNotStarted(voyage);
  row.setSelectedPage('品质', String(ref.precious));
  row.setSelectedPage('远征中', !hasNotStarted);
  row.tm('text_title').text = ref.taskName;
  const [price] = ref.cost;
  ModelBag.setResIcon(row.tm('loader_resIcon'), price.refId, false);
  // The discounted price can be a fraction: 5 with a discount of 100 per mille gives 4.5, shown as
  // 5.
  row.tm('text_cost').text = String(Math.round(ModelStage.taskMeetLostNum(price.number)));
  fillCell(row.tm('com_item'), ref.reward[0]);
  if (hasNotStarted) showButton(row.tm('btn_get', Component), '接取');
  else showJourney(row, voyage);
}

/**
 * Without a cost the caption goes to title2; showSpeedUp uses title and an icon instead.
 */
function showButton(button: Component, title: string, isReady = false): void {
  button.setSelectedPage('消耗', '无');
  button.setSelectedPage('按钮颜色', isReady ? '绿' : '黄');
  button.tm('title2').text = FW.G_W(title);
}

function showJourney(row: Component, voyage: Voyage): void {
  const { time } = voyage.ref;
  const left = secondsLeft(voyage);
  const bar = row.tm('progress_time', ProgressBar);
  bar.max = time;
  // With a duration of 1800 and 600 seconds left, the bar stands at 1200 of 1800.
  bar.value = time - left;
  row.tm('text_time').text = TimeUtil.timeSec2HMSStr(left);
  if (isComplete(voyage)) showButton(row.tm('btn_get', Component), '领取奖励', true);
  else showSpeedUp(row.tm('btn_get', Component), left);
  const crew = row.tm('list_hero', List);
  crew.init(undefined, showSailor);
  crew.update(voyage.cmdVoyageVO.monsterIds);
}

function showSpeedUp(button: Component, left: number): void {
  // The price falls into a row by remaining seconds, so it can change while the voyage runs. If no
  // row matches, the button shows neither number nor icon.
  const price = getPayCompleteCost(left)?.[0];
  button.setSelectedPage('按钮颜色', '黄');
  button.setSelectedPage('消耗', '有');
  button.tm('icon').icon = price ? DI.ModelMgr.ModelBag.getResIconById(price.refId) : '';
  button.tm('title').text = price ? StringUtil.format(FW.G_W('{0}加速'), price.number) : FW.G_W('加速');
}

function showSailor(_index: number, cell: Component, heroId: Int64): void {
  cell.tm('com_hero', ViewHeroItem).updateByVo(DI.ModelMgr.ModelHero.getCmdHeroByUid(heroId));
  cell.setSelectedPage('任务中', '是');
}
