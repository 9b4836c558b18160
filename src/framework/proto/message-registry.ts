import { messageId } from './message-id';

interface Entry {
  readonly kind: 'request' | 'broadcast' | 'cachePush';
  /** The client's message with this id. `undefined` for a broadcast or a push. */
  readonly request: string | undefined;
  /** The server's message with this id. */
  readonly received: string;
}

/** Maps message ids to message names and back. */
export class MessageRegistry {
  private readonly entries = new Map<number, Entry>();
  private readonly idsByRequest = new Map<string, number>();

  /** Registers the messages by the id of their name. Skips nested records, which have no id. */
  addAll(names: Iterable<string>): void {
    for (const name of names) {
      const [baseName] = /^\w+(?=ReqMsg$)|^\w+(?:BC|CacheAppMsg)$/.exec(name) ?? [];
      if (baseName) this.add(messageId(baseName), baseName);
    }
  }

  /** @param baseName name of a broadcast or push, or of a request without its `ReqMsg` */
  add(id: number, baseName: string): void {
    if (baseName.includes('BC')) {
      this.entries.set(id, { kind: 'broadcast', request: undefined, received: baseName });
    } else if (baseName.includes('CacheAppMsg')) {
      this.entries.set(id, { kind: 'cachePush', request: undefined, received: baseName });
    } else {
      const request = `${baseName}ReqMsg`;
      this.entries.set(id, { kind: 'request', request, received: `${baseName}RspMsg` });
      this.idsByRequest.set(request, id);
    }
  }

  idOf(request: string): number | undefined {
    return this.idsByRequest.get(request);
  }

  find(id: number): Entry | undefined {
    return this.entries.get(id);
  }
}
