const thisMachine = /^(localhost|127(\.\d+){3}|\[::1\])$/;

/**
 * Whether nobody else can read what is sent to an address: it travels encrypted or does not leave this machine.
 * Passwords and login tokens go nowhere else.
 */
export function isPrivateAddress(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address, globalThis.location?.href);
    return protocol === 'https:' || protocol === 'wss:' || thisMachine.test(hostname);
  } catch {
    // It is no address. Phones that get no newer system than iOS 16 have no other way to find out.
    return false;
  }
}
