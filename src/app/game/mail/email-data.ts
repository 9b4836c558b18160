import type { CmdMailVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** Same values as the protocol's `CmdMailState`. */
export enum eEMAIL_STATE {
  UNREAD = 0,
  READ = 1,
  /** The attached goods were claimed. */
  RECEIVE = 2,
  DELETE = 3,
}

enum eEMAIL_TYPE {
  NORMAL = 1,
  SYSTEM = 2,
}

enum eEMAIL_READ_STATE {
  READ = 0,
  UNREAD = 1,
}

enum eEMAIL_RECEIVE_STATE {
  ALREADY = 0,
  NOT_YET = 1,
}

enum eEMAIL_ACCESSORY_STATE {
  NONE = 0,
  HAVE = 1,
}

/** A mail. The object stays the same when the server sends a newer record. */
export class EmailData {
  constructor(public vo: CmdMailVO) {}

  get emailId(): Int64 {
    return this.vo.id;
  }

  get readType(): eEMAIL_READ_STATE {
    return this.vo.state === eEMAIL_STATE.UNREAD ? eEMAIL_READ_STATE.UNREAD : eEMAIL_READ_STATE.READ;
  }

  get receiveType(): eEMAIL_RECEIVE_STATE {
    const isTaken = this.vo.state === eEMAIL_STATE.RECEIVE;
    return isTaken ? eEMAIL_RECEIVE_STATE.ALREADY : eEMAIL_RECEIVE_STATE.NOT_YET;
  }

  /** Whether the mail has goods attached that can still be claimed. */
  get accessoryType(): eEMAIL_ACCESSORY_STATE {
    const { type, attachment } = this.vo;
    const isWaiting = type === eEMAIL_TYPE.NORMAL && !!attachment.trim() && !!this.receiveType;
    return isWaiting ? eEMAIL_ACCESSORY_STATE.HAVE : eEMAIL_ACCESSORY_STATE.NONE;
  }

  /** Higher for mails with unclaimed goods, then for unread ones. */
  get priority(): number {
    return 8 * this.accessoryType + 4 * this.receiveType + 2 * this.readType;
  }

  setState(state: eEMAIL_STATE): void {
    this.vo.state = state;
  }
}
