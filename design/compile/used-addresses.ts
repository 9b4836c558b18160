import type { Design, Element } from '../element';

/** Addresses of the components that a design's children, lists and loaders show, without duplicates. */
export function usedAddresses(design: Design): string[] {
  const addresses = new Set<string>();
  const visit = (element: Element): void => {
    if (element.kind === 'flow') element.children.forEach(visit);
    else if (element.kind === 'part') element.design.children.forEach(visit);
    else for (const value of Object.values(element.child)) if (isAddress(value)) addresses.add(value);
  };
  design.children.forEach(visit);
  return [...addresses];
}

function isAddress(value: unknown): value is string {
  return typeof value === 'string' && /^ui:\/\/[^/]+\/[^/]+$/.test(value);
}
