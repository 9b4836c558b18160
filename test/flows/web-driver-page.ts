/*
 * Lets a `PagePlayer` play in Firefox or WebKit by translating page methods into WebDriver
 * commands. `open` starts the browser's process, obtains a `Send` function from one of the two
 * connections and prepares the window before a page object exists. From then on the page needs
 * only `send`, whether it leads to Firefox's socket or to WebKit's HTTP driver. Commands have to
 * be awaited one after another, because the socket connection matches answers to commands by their
 * order alone.
 */
import { once } from 'node:events';
import { writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { findFirefox, findWebKitDriver } from '../../tools/browser.mjs';
import { BrowserProcess } from './browser-process';
import type { PlayedPage } from './page-player';

/**
 * The same size as the viewport of `Player`, so both kinds of page show the same layout.
 */
const width = 720;
const height = 1280;

/** Milliseconds between attempts to connect to a starting browser, and the maximum number of attempts. */
const startInterval = 50;
const startAttempts = 1200;

/** Script timeout in milliseconds. */
const scriptTimeout = 300_000;

/** WebDriver's key codes. */
const specialKeys: Record<string, string> = { ControlOrMeta: '\uE009', Enter: '\uE007' };

/** Uses any free port and sends no requests to Mozilla. */
const firefoxSettings = `
user_pref("marionette.port", 0);
user_pref("app.normandy.enabled", false);
user_pref("datareporting.policy.dataSubmissionEnabled", false);
user_pref("network.captive-portal-service.enabled", false);
user_pref("network.connectivity-service.enabled", false);
user_pref("services.settings.server", "data:,");
`;

/** WebDriver commands: names in Firefox's own protocol and their HTTP paths. */
const commands = {
  'WebDriver:SetTimeouts': 'timeouts',
  'WebDriver:SetWindowRect': 'window/rect',
  'WebDriver:Navigate': 'url',
  'WebDriver:ExecuteAsyncScript': 'execute/async',
  'WebDriver:PerformActions': 'actions',
  'WebDriver:TakeScreenshot': 'screenshot',
};
/**
 * Sends a command and resolves with its bare result, or rejects with the browser's message. Both
 * connections return this type, which hides their protocols from the page.
 */
type Send = (command: keyof typeof commands, values?: object) => Promise<unknown>;

/**
 * A page in Firefox or WebKit. Playwright can't drive the versions that Linux distributions build. Methods are those of
 * a Playwright page.
 */
export class WebDriverPage implements PlayedPage {
  readonly mouse = {
    // The pointer has to move first, because a press happens wherever the pointer is. Fractions
    // are rounded: x = 100.5 taps at 101.
    click: (x: number, y: number): Promise<unknown> =>
      this.act('pointer', [
        { type: 'pointerMove', x: Math.round(x), y: Math.round(y) },
        { type: 'pointerDown', button: 0 },
        { type: 'pointerUp', button: 0 },
      ]),
  };

  readonly keyboard = {
    // Holds all keys of a shortcut together and releases them in reverse. 'ControlOrMeta+A'
    // becomes Control down, a down, a up, Control up, so the modifier is still held while the
    // letter is pressed.
    press: (shortcut: string): Promise<unknown> => {
      const keys = shortcut.split('+').map(key => specialKeys[key] ?? key.toLowerCase());
      const down = keys.map(value => ({ type: 'keyDown', value }));
      const up = keys.map(value => ({ type: 'keyUp', value }));
      return this.act('key', [...down, ...up.reverse()]);
    },
    type: async (text: string): Promise<void> => {
      // The loop goes through code points, so a character made of two UTF-16 units stays one key.
      // Waiting for each press keeps the order of the text.
      for (const key of text) await this.keyboard.press(key);
    },
  };

  private constructor(
    private readonly process: BrowserProcess,
    private readonly send: Send,
  ) {}

  static openFirefox(address: string): Promise<WebDriverPage> {
    return WebDriverPage.open(address, async process => {
      // Firefox reads this file when it starts, so it has to be in the profile before `run`.
      writeFileSync(join(process.folder, 'user.js'), firefoxSettings);
      process.run(findFirefox()!, '--marionette', '--no-remote', '--kiosk', '--profile', process.folder);
      const portFile = join(process.folder, 'MarionetteActivePort');
      // With port 0 Firefox picks a port and writes it to this file. Retrying covers both a file
      // that isn't there yet and a connection that is refused.
      return retry(async () => connectMarionette(Number(await readFile(portFile, 'utf8'))));
    });
  }

  static openWebKit(address: string): Promise<WebDriverPage> {
    return WebDriverPage.open(address, async process => {
      // The driver is told its port on the command line, so a free one has to be found first.
      const port = await findFreePort();
      process.run(findWebKitDriver()!, `--port=${port}`);
      return connectWebKit(port);
    });
  }

  /**
   * Holds what both browsers have in common. If any step fails, the process is stopped before the
   * error goes on, because the caller gets no page that it could close.
   */
  private static async open(
    address: string,
    startBrowser: (process: BrowserProcess) => Promise<Send>,
  ): Promise<WebDriverPage> {
    const process = await BrowserProcess.start(width, height);
    try {
      const send = await startBrowser(process);
      // WebDriver's default of 30 seconds could end an `evaluate` call that waits for many slow
      // frames.
      await send('WebDriver:SetTimeouts', { script: scriptTimeout });
      await send('WebDriver:SetWindowRect', { x: 0, y: 0, width, height });
      await send('WebDriver:Navigate', { url: address });
      return new WebDriverPage(process, send);
    } catch (error) {
      await process.stop();
      throw error;
    }
  }

  close(): Promise<void> {
    return this.process.stop();
  }

  /**
   * Runs an expression in the page and waits for its promise. WebDriver passes a callback as the
   * script's last argument, and the script ends when it is called. Because `eval` runs inside an
   * async function, even a syntax error becomes a rejection and reaches `finish` as text.
   */
  async evaluate<Result>(expression: string): Promise<Result> {
    const script = `
      const finish = arguments[arguments.length - 1];
      const run = async () => window.eval(${JSON.stringify(expression)});
      run().then(value => finish({ value }), error => finish({ error: String(error) }));`;
    const answer = await this.send('WebDriver:ExecuteAsyncScript', { script, args: [] });
    const { value, error } = answer as { value: Result; error?: string };
    // Turns the page's error into a rejection, as in Playwright. `waitFor` relies on this to try
    // again while a page loads.
    if (error) throw new Error(error);
    return value;
  }

  waitForTimeout(time: number): Promise<void> {
    return sleep(time);
  }

  /**
   * WebDriver returns the PNG as base64 text.
   */
  async screenshot(): Promise<Buffer> {
    return Buffer.from((await this.send('WebDriver:TakeScreenshot')) as string, 'base64');
  }

  private act(type: string, actions: object[]): Promise<unknown> {
    // The type also serves as the id of the input device. A constant id makes successive commands
    // use the same mouse or keyboard.
    return this.send('WebDriver:PerformActions', { actions: [{ type, id: type, actions }] });
  }
}

/** Connects to WebKit's driver over HTTP. The driver starts the browser. */
async function connectWebKit(port: number): Promise<Send> {
  // Without values this is a GET request without a body, as WebDriver requires for the status and
  // for screenshots. The other commands pass values and become POST requests.
  const request = async (path: string, values?: object): Promise<unknown> => {
    const response = await fetch(`http://127.0.0.1:${port}/${path}`, {
      method: values ? 'POST' : 'GET',
      body: JSON.stringify(values),
    });
    // WebDriver wraps results and errors alike in `value`, so it is unpacked before the status is
    // checked.
    const { value } = await response.json();
    if (!response.ok) throw new Error(value.message || value.error);
    return value;
  };
  // The request fails until the driver listens, so its first answer means that a session can be
  // created.
  await retry(() => request('status'));
  const browserOptions = { args: ['--automation', '--full-screen'] };
  const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': browserOptions } };
  const { sessionId } = (await request('session', { capabilities })) as { sessionId: string };
  return (command, values) => request(`session/${sessionId}/${commands[command]}`, values);
}

/** Connects to Firefox over a socket. A message is JSON after its length. */
async function connectMarionette(port: number): Promise<Send> {
  const socket = connect(port, '127.0.0.1');
  const messages = readMessages(socket);
  // The first message names the browser.
  await messages.next();
  const send = async (command: string, values = {}): Promise<unknown> => {
    // The array holds the message type (0 for a command), an id, the name and the parameters. The
    // id can stay 1 because only one command is under way at a time.
    const message = JSON.stringify([0, 1, command, values]);
    // The length counts bytes, not characters: '确' is one character but three bytes in UTF-8.
    socket.write(`${Buffer.byteLength(message)}:${message}`);
    const { value: answer } = await messages.next();
    const [, , error, result] = answer;
    if (error) throw new Error(error.message || error.error);
    // Some commands wrap their result in `value` and others return it directly.
    return result?.value ?? result;
  };
  await send('WebDriver:NewSession');
  return send;
}

/** Yields Firefox's messages one at a time. */
async function* readMessages(socket: Socket): AsyncGenerator {
  // Collects data until a message is complete, since a socket may split it anywhere. For
  // `13:[1,1,null,{}]` the colon is at index 2, so `start` is 3 and 3 + 13 = 16 bytes are needed.
  // Without a colon, `start` is 0 and the loop waits for more.
  let received = Buffer.alloc(0);
  for await (const data of socket) {
    received = Buffer.concat([received, data]);
    const start = received.indexOf(':') + 1;
    if (!start || received.length < start + Number(received.subarray(0, start - 1))) continue;
    // Takes everything after the colon as one message. That holds because the next answer comes
    // only after the next command.
    yield JSON.parse(String(received.subarray(start)));
    received = Buffer.alloc(0);
  }
}

async function findFreePort(): Promise<number> {
  // Port 0 makes the system choose. The server exists only to learn that number and is closed to
  // free it for the driver.
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return port;
}

/** Retries while the browser is starting. */
async function retry<Result>(attempt: () => Promise<Result>): Promise<Result> {
  for (let left = startAttempts; ; left--) {
    try {
      return await attempt();
    } catch (error) {
      // The last error is thrown after 1200 pauses of 50 ms, which is a minute plus the time of
      // the attempts themselves.
      if (!left) throw error;
      await sleep(startInterval);
    }
  }
}
