/*
 * Turns the address of a chat link into an action: the event name picks a handler, and the handler
 * parses the rest of the address itself. Handlers that ask the server wait for its answer and stop
 * quietly if there is none. The two that join a guild or a star group close the chat after opening
 * the new screen.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EquipInfoState } from '#app/enum/equip';
import { Equip } from '#app/game/equip/equip';
import { RequestGetBattleReport } from '#app/generated/requests';
import { closeIfOpen } from '#app/utils/close-if-open';
import { FW } from '#framework/fw';
import { parseInt64 } from '#framework/proto/int64';

/**
 * The empty tuple declares that the event is sent without arguments.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player opens the replay of a shared battle. */
    [DIEventType.LOOK_BATTLE_REPORT]: [];
  }
}

/** Handlers of chat links by event name. The argument is the part after the plus sign. */
const openers: Readonly<Record<string, (argument: string) => unknown>> = {
  equip(id) {
    const equip = Equip.preview(Number(id));
    DI.CtrlMgr.CtrlEquip.EquipInfo.load({ equip, state: EquipInfoState.onlyShown });
  },

  good(argument) {
    // `200001*10` gives the id 200001 and the number 10. If the pattern doesn't match, both are
    // undefined and nothing opens.
    const [, resId, num] = /^(\d+)\*(\d+)/.exec(argument) ?? [];
    if (resId) DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: Number(resId), num: Number(num) }, '简略');
  },

  battleHorse(argument) {
    // Expects two ids, the owner's first: `1,2` means horse 2 of player 1.
    const ids = argument.split(',').map(parseInt64);
    if (ids.length !== 2) return;
    const [playerId, uniqueId] = ids;
    DI.CtrlMgr.CtrlBattleHorse.openBattleHorseInfo({ playerId, uniqueId });
  },

  async battle(argument) {
    // The id ends at the first white space, and anything after it is ignored.
    const [battleId] = argument.match(/^\S+/) ?? [];
    if (!battleId) return;
    // Sent before the request, so listeners hear of it even if no report arrives.
    DI.DIEvent.dispatchEvent(DIEventType.LOOK_BATTLE_REPORT);
    const answer = await DI.Net.send(new RequestGetBattleReport({ battleId }));
    if (!answer) return;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, justWatch: true });
    DI.CtrlMgr.CtrlTaskShow?.closeTaskShowMian();
  },

  async noticeGuild(argument) {
    const guildId = parseInt64(argument);
    if (!guildId) return;
    await FW.Task.delayFrame(2);
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildApplyJoinReqMsg(guildId);
    if (!answer) return;
    // Without automatic admission the player isn't a member yet, so the chat stays open and no
    // guild screen is loaded.
    if (!answer.autoPass) {
      DI.showTipFW('申请已发送');
      return;
    }
    await FW.Task.delayFrame(2);
    await DI.CtrlMgr.getCtrlGuild(guild => guild.GuildMain.load());
    closeChat();
  },

  async noticeStar(argument) {
    const teamId = parseInt64(argument);
    if (!teamId) return;
    await FW.Task.delayFrame(2);
    const answer = await DI.ModelMgr.ModelStars.requestStarJoinGroup(teamId);
    if (!answer) return;
    await FW.Task.delayFrame(2);
    await DI.CtrlMgr.getCtrlStarHoroscope(stars => stars.openLayerStarBattle());
    closeChat();
  },
};

/** Links allowed in text that players type. Shares and notices can contain all. */
export const typedLinks = ['equip', 'good'];

/** @param target - link address in a message: `event:good+200001*10` */
export async function followChatLink(target: string): Promise<void> {
  // `event:good+200001*10` gives `good` and `200001*10`. An address of another form leaves the
  // event name empty, which has no handler.
  const [, event = '', argument = ''] = /event:(\w+)\+(.*)/.exec(target) ?? [];
  // Checks own keys only, because a name such as `constructor` would otherwise find an inherited
  // function.
  if (Object.hasOwn(openers, event)) await openers[event](argument);
}

function closeChat(): void {
  closeIfOpen(DI.CtrlMgr.CtrlChatNew.ChatMainNew);
}
