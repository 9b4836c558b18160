import { messageId } from './message-id';

interface Entry {
  readonly kind: 'request' | 'broadcast' | 'cachePush';
  /** What the client sends under the id; nothing for a broadcast and a push. */
  readonly request: string | undefined;
  /** What it receives. */
  readonly received: string;
}

/** Which messages travel under which ids. */
export class MessageRegistry {
  private readonly entries = new Map<number, Entry>();
  private readonly idsByRequest = new Map<string, number>();

  /** Enters each of the messages under the id that its name gives; records have none. */
  addAll(names: Iterable<string>): void {
    for (const name of names) {
      const [baseName] = /^\w+(?=ReqMsg$)|^\w+(?:BC|CacheAppMsg)$/.exec(name) ?? [];
      if (baseName) this.add(messageId(baseName), baseName);
    }
  }

  /**
   * @param baseName the name of a broadcast or a push, or the name that a request and its answer have in common
   */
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
