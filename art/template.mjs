// Writes the game's templates; source/engine/README.md describes their format.
export const element = (kind, attributes, children = []) => ({ kind, attributes, children });
export const node = (name, attributes, children) => element('node', { name, ...attributes }, children);
export const sprite = (name, address, attributes) => element('sprite', { name, sprite: address, ...attributes });

export function write({ kind, attributes, children }, indent = '') {
    const given = Object.entries(attributes).filter(([, value]) => value !== undefined);
    const start = `${indent}<${kind}${given.map(([name, value]) => ` ${name}="${value}"`).join('')}`;
    if (!children.length) return `${start}/>\n`;
    return `${start}>\n${children.map(child => write(child, `${indent}  `)).join('')}${indent}</${kind}>\n`;
}
