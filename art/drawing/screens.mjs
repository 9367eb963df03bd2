// What the pictures of dialogs and pages have in common; see "Pictures for screens" in ../README.md.
import { down, each, edge, filter, group, oval, path, radial, sparkle } from './pen.mjs';

export * from './depth.mjs';
export * from './pen.mjs';

// An entry of a pictures.mjs. `options` are `density` and `slice`, as on an <svg>.
export const picture = (width, height, drawing, options = {}) => ({ width, height, drawing, ...options });

export const faceOf = ({ light, base, dark }) => down(`${light}, ${base} .45, ${dark}`);

// A shape in a material: lit from above, and outlined in its own hue.
export const solid = (outline, material, width = 2.5, paint = faceOf) =>
    path(outline, paint(material), edge(material.outline, width));

export const shade = (x, y, rx, ry = rx / 7) => oval(x, y, rx, ry, radial('#3a1a3a80 .45, #3a1a3a00'));
export const twinkles = places => each(places, ([x, y, scale]) => sparkle(x, y, scale));

// A rim around a whole drawing, which lifts it off any background.
export function rimmed(drawing, colour = '#fff', width = 3) {
    const spread = `<feGaussianBlur in="SourceAlpha" stdDeviation="${width * 0.6}"/>`;
    const harden = '<feComponentTransfer result="rim"><feFuncA type="linear" slope="14" intercept="-.5"/></feComponentTransfer>';
    const paint = `<feFlood flood-color="${colour}"/><feComposite in2="rim" operator="in"/>`;
    return group(drawing, filter(12, `${spread}${harden}${paint}<feComposite in="SourceGraphic"/>`));
}

export const lettering = (text, size, fill, ...attributes) =>
    `<text font-family="Baloo 2" font-weight="800" font-size="${size}" text-anchor="middle" y="${size * 0.31}" ` +
    `paint-order="stroke" fill="${fill}" ${attributes.join(' ')}>${text}</text>`;

// Rounds a flat drawing: light falls on its upper left, and its lower right turns away.
export function round(drawing, size = 6, dark = '#4a2a7a', strength = 0.4, shine = 0.45) {
    const crescent = (name, shift, colour, opacity) =>
        `<feGaussianBlur in="SourceAlpha" stdDeviation="${size}"/><feOffset dx="${shift * 0.7}" dy="${shift}" result="${name}-core"/>` +
        `<feComposite in="SourceAlpha" in2="${name}-core" operator="out" result="${name}-edge"/>` +
        `<feFlood flood-color="${colour}" flood-opacity="${opacity}"/><feComposite in2="${name}-edge" operator="in" result="${name}"/>`;
    const layers = ['SourceGraphic', 'shade', 'light'].map(name => `<feMergeNode in="${name}"/>`).join('');
    return group(drawing, filter(60, crescent('shade', -size, dark, strength) + crescent('light', size * 0.8, '#ffffff', shine) + `<feMerge>${layers}</feMerge>`));
}

// A drawing in gold, whatever its colours were.
export const gilded = drawing =>
    round(group(drawing, filter(5, '<feColorMatrix values=".36 .5 .14 0 0 .36 .5 .14 0 0 .36 .5 .14 0 0 0 0 0 1 0"/><feComponentTransfer>' +
        '<feFuncR type="table" tableValues=".5 .78 .96 1 1"/><feFuncG type="table" tableValues=".18 .42 .68 .86 .98"/>' +
        '<feFuncB type="table" tableValues="0 .02 .1 .34 .8"/></feComponentTransfer>')), 7, '#8a3a00', 0.6, 0.7);
