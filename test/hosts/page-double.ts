import { vi } from 'vitest';
import type { ChannelDouble } from './channel-double';

/**
 * Serves scripts to `document`, by the beginning of their addresses. Each function returns the globals that its script
 * sets. A script that returns `undefined` never loads; unknown addresses fail.
 */
export function serveScripts(scripts: Readonly<Record<string, () => object | undefined>>): void {
  vi.stubGlobal('document', {
    ...document,
    createElement: () => ({ remove() {} }),
    body: {
      append(script: HTMLScriptElement) {
        const address = Object.keys(scripts).find(start => script.src.startsWith(start));
        const globals = address && scripts[address]();
        if (globals) for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
        if (globals) queueMicrotask(() => script.onload?.({} as Event));
        if (!address) queueMicrotask(() => script.onerror?.({} as Event));
      },
    },
  });
}

/** Build settings of a web page with one channel script. */
export const webSettings = { scripts: [{ address: 'https://channel.example/sdk.js' }] };

/** A page whose channel script sets these globals. */
export function webPage(globals: (channel: ChannelDouble) => object): (channel: ChannelDouble) => object {
  return channel => {
    serveScripts({ [webSettings.scripts[0].address]: () => globals(channel) });
    return {};
  };
}
