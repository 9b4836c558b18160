import type { Connection } from '#sandbox/core/connection';
import type { World } from '#sandbox/core/world';

type Slot = ((event: object) => void) | null;

/**
 * Replaces `WebSocket` if client and server share a process:
 *
 * ```ts
 * vi.stubGlobal('WebSocket', localSocket(world));
 * ```
 */
export function localSocket(world: World): new (address: string) => LocalSocket {
  return class extends LocalSocket {
    constructor(_address: string) {
      super(world);
    }
  };
}

/** The part of the WebSocket interface that clients use. All events are asynchronous. */
class LocalSocket {
  onopen: Slot = null;
  onmessage: Slot = null;
  onerror: Slot = null;
  onclose: Slot = null;
  binaryType = 'arraybuffer';
  readyState = 0;
  readonly bufferedAmount = 0;
  private readonly connection: Connection;

  constructor(world: World) {
    this.connection = world.connect({
      send: bytes => this.later(() => this.onmessage?.({ data: bytes.slice().buffer })),
      // Messages that were sent before must arrive first.
      close: () => queueMicrotask(() => this.close()),
    });
    queueMicrotask(() => {
      if (this.readyState !== 0) return;
      this.readyState = 1;
      this.onopen?.({});
    });
  }

  send(data: ArrayBuffer | Uint8Array): void {
    const bytes = new Uint8Array(data).slice();
    this.later(() => this.connection.receive(bytes));
  }

  close(): void {
    if (this.readyState > 1) return;
    this.readyState = 2;
    queueMicrotask(() => {
      this.readyState = 3;
      this.connection.onClosed();
      this.onclose?.({});
    });
  }

  private later(action: () => void): void {
    queueMicrotask(() => {
      if (this.readyState === 1) action();
    });
  }
}
