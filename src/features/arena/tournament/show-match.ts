/*
 * Draws one match into a row, for past matches as well as for bets. `showGuess` builds on
 * `showMatch` and adds the chips. Both take the same options, through which a window learns that a
 * replay was started.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdJiuZhouBattleReport, CmdJiuZhouMyGuess } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { chipIcon } from './chips';
import { openCard } from './open-card';

interface Options {
  /** Kind of battle for which the players' cards are opened. Default: `jiuzhou`. */
  fightType?: number;
  /**
   * Called right after the report is requested, without waiting for it.
   */
  onReplay?: () => void;
}

/** Shows the players, the round and the winner of a match. */
export function showMatch(
  row: Component,
  match: CmdJiuZhouMyGuess | CmdJiuZhouBattleReport,
  { fightType = enumBattleType.jiuzhou, onReplay }: Options = {},
): void {
  // The two kinds of messages name their avatar fields differently; the `in` check below tells
  // them apart.
  const { leftId, leftName, leftAvatarFrameId, rightId, rightName, rightAvatarFrameId } = match;
  const [leftAvatar, rightAvatar] =
    'leftAvatarId' in match
      ? [match.leftAvatarId, match.rightAvatarId]
      : [match.leftAvatar, match.rightAvatar];
  const sides = [
    { id: leftId, name: leftName, avatar: leftAvatar, frame: leftAvatarFrameId },
    { id: rightId, name: rightName, avatar: rightAvatar, frame: rightAvatarFrameId },
  ];
  // Position 0 is the left player: it fills `com_player1` and wins if `win` is 1. A `win` of 0
  // marks nobody.
  sides.forEach(({ id, name, avatar, frame }, at) => {
    const fighter = row.tm(`com_player${at + 1}`);
    void fighter.tm('com_player1', ViewNewPlayerHeadItem).updateHead2(avatar, frame);
    fighter.tm('lb_name').text = name;
    fighter.setSelectedPage('胜利', match.win === at + 1);
    fighter.setClick(() => openCard(id, fightType));
  });
  const { ModelArenaJiuZhou } = DI.ModelMgr;
  // Rounds count from 1 and names from 0, so round 3 takes index 2. The lower limit makes round 0
  // use the first name instead of index -1.
  row.tm('lb_group').text = FW.G_W(ModelArenaJiuZhou.stageRoundNames[Math.max(match.round - 1, 0)]);
  row.tm('btn_report').visible = false;
  // Without a report there is nothing to replay.
  row.tm('btn_replay').visible = !!match.reportId;
  row.tm('btn_replay').setClick(() => {
    void ModelArenaJiuZhou.cmdGetBattleReport(match.reportId);
    onReplay?.();
  });
}

/** Shows a match that the player has bet on, with the chips that he won or lost. */
export function showGuess(row: Component, guess: CmdJiuZhouMyGuess, options?: Options): void {
  const { chipChange } = guess;
  showMatch(row, guess, options);
  // A bet without a change shows no score. A gain of 210 gives 增加 and "+210"; a loss brings its
  // own minus sign.
  row.setSelectedPage('分数', chipChange === 0 ? '不显示' : chipChange > 0 ? '增加' : '减少');
  row.tm('lb_score').text = chipChange > 0 ? `+${chipChange}` : String(chipChange);
  row.tm('icon').icon = chipIcon();
}
