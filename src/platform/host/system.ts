import { VERSION } from 'pixi.js';
import {
  findMiniGameHost,
  findMiniGamePlatform,
  type MiniGamePlatform,
  readHostSystem,
} from './mini-game-host';
import { findNativeShell } from './native-shell';

type OperatingSystem = 'Windows' | 'macOS' | 'iOS' | 'Android' | 'Linux' | 'unknown';

/** Facts about the host, operating system and engine. */
interface SystemFacts {
  engineName: string;
  engineVersion: string;
  platform: 'browser' | 'native' | MiniGamePlatform;
  os: OperatingSystem;
  isMobile: boolean;
  /** The player's language, such as `zh-CN`. */
  language: string;
}

const systemPatterns: [pattern: RegExp, os: OperatingSystem][] = [
  [/android|harmony/i, 'Android'],
  [/iphone|ipad|ipod|\bios\b/i, 'iOS'],
  [/windows/i, 'Windows'],
  [/mac/i, 'macOS'],
  [/linux|x11/i, 'Linux'],
];

function readSystem(): SystemFacts {
  const os = readOperatingSystem();
  return {
    engineName: 'PixiJS',
    engineVersion: VERSION,
    platform: findNativeShell() ? 'native' : (findMiniGamePlatform() ?? 'browser'),
    os,
    isMobile: os === 'iOS' || os === 'Android',
    language: navigator.language ?? 'zh-CN',
  };
}

function readOperatingSystem(): OperatingSystem {
  const shell = findNativeShell();
  if (shell) return shell.os;
  const host = findMiniGameHost();
  const description = (host && readHostSystem(host)?.platform) || navigator.userAgent;
  const os = systemPatterns.find(([pattern]) => pattern.test(description))?.[1] ?? 'unknown';
  // Tablets that request desktop pages claim to be a Mac, but no Mac has a touch screen.
  return os === 'macOS' && navigator.maxTouchPoints > 1 ? 'iOS' : os;
}

/** The environment of this client. Read once at the start. */
export const system = readSystem();
