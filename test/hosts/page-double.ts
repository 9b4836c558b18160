import { vi } from 'vitest';
import type { ChannelDouble } from './channel-double';

/**
 * Scripts that a page can load, by the beginnings of their addresses. Each gives the globals that it sets; one that
 * gives nothing never arrives, and any other address fails.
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

/** The build of a web page whose channel has one script. */
export const webSettings = { scripts: [{ address: 'https://channel.example/sdk.js' }] };

/** A page for which the channel serves that script. It sets these globals. */
export function webPage(globals: (channel: ChannelDouble) => object): (channel: ChannelDouble) => object {
  return channel => {
    serveScripts({ [webSettings.scripts[0].address]: () => globals(channel) });
    return {};
  };
}
