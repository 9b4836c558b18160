const thisMachine = /^(localhost|127(\.\d+){3}|\[::1\])$/;

/**
 * Whether nobody else can read what is sent to an address: it travels encrypted or does not leave this machine.
 * Passwords and login tokens go nowhere else.
 */
export function isPrivateAddress(address: string): boolean {
  const base = globalThis.location?.href;
  if (!URL.canParse(address, base)) return false;
  const { protocol, hostname } = new URL(address, base);
  return protocol === 'https:' || protocol === 'wss:' || thisMachine.test(hostname);
}
