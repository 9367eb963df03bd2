// Shapes, paints and filters as SVG text. A drawing is a string, and drawings are joined with +, from back to front.
import { fingerprint } from '../files.mjs';

// ---- definitions

const definitions = new Map();

// A definition is named after its content: equal ones are shared, and those of two kitchens can't collide.
function define(tag, attributes, content) {
    const id = `def-${fingerprint(tag, attributes, content).slice(0, 10)}`;
    definitions.set(id, `<${tag} id="${id}" ${attributes}>${content}</${tag}>`);
    return `url(#${id})`;
}

// Only the definitions that a drawing uses, so that its text, and with it its cache key, depends on nothing else.
export function definitionsOf(drawing) {
    const idsIn = text => text.match(/def-[0-9a-f]{10}/g) ?? [];
    const used = new Set(idsIn(drawing));
    for (const id of used) idsIn(definitions.get(id)).forEach(inner => used.add(inner));
    return Array.from(used, id => definitions.get(id)).join('');
}

// ---- repeating and placing

export const each = (list, draw) => list.map(draw).join('');
export const times = (count, draw) => each(Array.from({ length: count }), (_, index) => draw(index));
export const group = (drawing, ...attributes) => `<g ${attributes.join(' ')}>${drawing}</g>`;

// Places a drawing that was made around 0,0. `scale` is a number or 'x y', and `turn` is in degrees, clockwise.
export const at = (x, y, drawing, scale = 1, turn = 0) =>
    group(drawing, `transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})"`);

export const mirrored = drawing => drawing + at(0, 0, drawing, '-1 1');

// Copies of a drawing. Each place is [x, y, scale, turn], of which the last two may be left out.
export const placed = (drawing, places) => each(places, ([x, y, scale, turn]) => at(x, y, drawing, scale, turn));

// Pieces of one size, like a topping. Each place is [x, y] or [x, y, turn].
export const strewn = (places, drawing, scale = 1) => each(places, ([x, y, turn]) => at(x, y, drawing, scale, turn));

// The point at an angle that runs clockwise from the top.
export function polar(radius, degrees) {
    const angle = (degrees * Math.PI) / 180;
    return [radius * Math.sin(angle), -radius * Math.cos(angle)];
}

// Returns a generator of numbers between `low` and `high`, the same ones in every build.
export function seededRandom(seed) {
    const next = () => (seed = (seed * 48271 + 11) % 2147483647) / 2147483647;
    next();
    next(); // the first values of a small seed are small
    return (low = 0, high = 1) => low + next() * (high - low);
}

// ---- colours

const channelsOf = colour => {
    const digits = colour.length === 4 ? colour.replace(/\w/g, '$&$&') : colour;
    return [1, 3, 5].map(start => parseInt(digits.slice(start, start + 2), 16));
};

// The colour that lies `share` of the way from one to the other.
export function mix(from, to, share) {
    const target = channelsOf(to);
    const channels = channelsOf(from).map((value, index) => Math.round(value + (target[index] - value) * share));
    return `#${each(channels, value => value.toString(16).padStart(2, '0'))}`;
}

// Stops are written '#fff, #ffe8c4 .4, #5b321600': evenly spread unless an offset follows.
const stops = list =>
    each(list.split(', '), (stop, index, all) => {
        const [colour, offset = index / (all.length - 1)] = stop.split(' ');
        const opacity = colour.length === 9 ? parseInt(colour.slice(7), 16) / 255 : 1;
        return `<stop offset="${offset}" stop-color="${colour.slice(0, 7)}" stop-opacity="${opacity}"/>`;
    });

export const down = list => define('linearGradient', 'x2="0" y2="1"', stops(list));
export const across = list => define('linearGradient', 'x2="1"', stops(list));
export const radial = (list, x = 0.5, y = 0.5, radius = 0.5) =>
    define('radialGradient', `cx="${x}" cy="${y}" r="${radius}"`, stops(list));
export const pattern = (width, height, tile) =>
    define('pattern', `width="${width}" height="${height}" patternUnits="userSpaceOnUse"`, tile);

// ---- attributes, which follow a shape's fill

export const edge = (colour, width = 2) => `stroke="${colour}" stroke-width="${width}"`;
export const faint = opacity => `opacity="${opacity}"`;
// For fills that reach out of the picture or a clip: no layer is needed, and the renderer has been seen to fail on an empty one.
export const sheer = opacity => `fill-opacity="${opacity}"`;
export const dashed = (dash, gap) => `stroke-dasharray="${dash} ${gap}"`;
export const clip = shape => `clip-path="${define('clipPath', '', shape)}"`;

// `reach` is how far the effect may leave the shape's box, in percent of its size.
export function filter(reach, effect) {
    const region = `x="${-reach}%" y="${-reach}%" width="${100 + 2 * reach}%" height="${100 + 2 * reach}%"`;
    return `filter="${define('filter', `color-interpolation-filters="sRGB" ${region}`, effect)}"`;
}

export const blur = (size, reach = 40) => filter(reach, `<feGaussianBlur stdDeviation="${size}"/>`);
export const dropShadow = (colour = '#5b3216', drop = 4, size = 3, opacity = 0.35) =>
    filter(30, `<feDropShadow dx="0" dy="${drop}" stdDeviation="${size}" flood-color="${colour}" flood-opacity="${opacity}"/>`);

// Keeps random patches of a shape: the lace of fried batter, a crust, the veins of marble. `cover` is from 0 to 1.
export const mottled = (frequency = '.11 .19', cover = 0.5, seed = 4) =>
    filter(0,
        `<feTurbulence type="fractalNoise" baseFrequency="${frequency}" numOctaves="2" seed="${seed}"/>` +
        `<feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 7 0 0 0 ${-7 * (1 - cover)}"/>` +
        '<feComposite in="SourceGraphic" operator="in"/>');

// ---- shapes

const shape = (tag, geometry, fill, attributes) => `<${[tag, geometry, `fill="${fill}"`, ...attributes].join(' ')}/>`;

export const rect = (x, y, width, height, radius, fill, ...attributes) =>
    shape('rect', `x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}"`, fill, attributes);
export const oval = (x, y, rx, ry, fill, ...attributes) =>
    shape('ellipse', `cx="${x}" cy="${y}" rx="${rx}" ry="${ry}"`, fill, attributes);
export const disc = (x, y, radius, fill, ...attributes) => oval(x, y, radius, radius, fill, ...attributes);
export const path = (outline, fill, ...attributes) => shape('path', `d="${outline}"`, fill, attributes);
export const line = (course, colour, width, ...attributes) => path(course, 'none', edge(colour, width), ...attributes);

// A line with an outline: a handle, a straw, a pipe.
export const rod = (course, colour, outline, width) => line(course, outline, width + 3.5) + line(course, colour, width);

// The outline of a polygon with rounded corners.
export function rounded(points, radius) {
    const toward = ([x, y], [u, v]) => {
        const share = Math.min(0.5, radius / Math.hypot(u - x, v - y));
        return `${x + (u - x) * share} ${y + (v - y) * share}`;
    };
    const corner = (point, index) =>
        `${index ? 'L' : 'M'}${toward(point, points.at(index - 1))}` +
        `Q${point.join(' ')} ${toward(point, points[(index + 1) % points.length])}`;
    return `${each(points, corner)}z`;
}

export const star = (tips, outer, inner, radius = 2) =>
    rounded(Array.from({ length: tips * 2 }, (_, index) => polar(index % 2 ? inner : outer, (index * 180) / tips)), radius);

export const sparkle = (x, y, scale = 1) => at(x, y, path('M0-14Q2-2 14 0 2 2 0 14-2 2-14 0-2-2 0-14z', '#fff'), scale);
