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

/** What the guild says of itself, and what is told within it. Changes give whether they were carried out. */
export class GuildProfile extends ModelBehavior {
  CmdGuildNameAlterReqMsg(name: string): Promise<boolean> {
    return change(new RequestGuildNameAlter({ name }));
  }

  /** The caller asks for the guild again, too. */
  async CmdGuildHeadAlterReqMsg(headRefId: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestGuildHeadAlter({ headRefId })));
  }

  CmdGuildDeclarationAlterReqMsg(declaration: string): Promise<boolean> {
    return change(new RequestGuildDeclarationAlter({ declaration }));
  }

  CmdGuildMailInfoReqMsg(): Promise<CmdGuildMailInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildMailInfo());
  }

  /** @param targetPlayerId - 0 for everybody */
  async CmdGuildMailSendReqMsg(targetPlayerId: Int64, title: string, content: string): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildMailSend({ targetPlayerId, title, content })));
  }

  CmdGuildLogReqMsg(guildId: Int64): Promise<CmdGuildLogRspMsg | undefined> {
    return DI.Net.send(new RequestGuildLog({ guildId }));
  }
}
