import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdGuildLogRspMsg, CmdGuildMailInfoRspMsg } from '#app/generated/messages';
import {
  RequestGuildDeclarationAlter,
  RequestGuildHeadAlter,
  RequestGuildLog,
  RequestGuildMailInfo,
  RequestGuildMailSend,
  RequestGuildNameAlter,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import { change } from './changes';

/** Name, emblem, notice, mail and log of the guild. Changes return whether the server has accepted them. */
export class GuildProfile extends ModelBehavior {
  CmdGuildNameAlterReqMsg(name: string): Promise<boolean> {
    return change(new RequestGuildNameAlter({ name }));
  }

  /** Refreshes no screens. The caller has to reload the guild. */
  async CmdGuildHeadAlterReqMsg(headRefId: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestGuildHeadAlter({ headRefId })));
  }

  CmdGuildDeclarationAlterReqMsg(declaration: string): Promise<boolean> {
    return change(new RequestGuildDeclarationAlter({ declaration }));
  }

  CmdGuildMailInfoReqMsg(): Promise<CmdGuildMailInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildMailInfo());
  }

  /** @param targetPlayerId - 0 for all members */
  async CmdGuildMailSendReqMsg(targetPlayerId: Int64, title: string, content: string): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildMailSend({ targetPlayerId, title, content })));
  }

  CmdGuildLogReqMsg(guildId: Int64): Promise<CmdGuildLogRspMsg | undefined> {
    return DI.Net.send(new RequestGuildLog({ guildId }));
  }
}
