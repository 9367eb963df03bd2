// What the fairground is made of: round tents, drums, flags, and the three looks of each of its places.
import {
    across, at, ballOf, contact, disc, down, edge, line, material, materials, oval, path, rod, times,
} from '../../../../art/drawing/index.mjs';
import { bulb } from '../../../../art/drawing/festive.mjs';
import { picture } from '../../../../art/drawing/screens.mjs';
import { weathered } from './wear.mjs';

const { gold } = materials;
export const raspberry = material('#ffb0c8', '#ff5f8f', '#d2346c', '#86194a');
export const lagoon = material('#a4f0ec', '#35bfc4', '#1c8a98', '#125866');
export const grape = material('#dcc0ff', '#a66cf0', '#7440c4', '#472084');
export const sunny = material('#fff3a8', '#ffcf3a', '#ec9c1c', '#96600a');
export const cream = material('#fffdf4', '#fff0d8', '#e6c8a4', '#8c6248');

// Runs along the front of a circle that lies flat, from its left end to its right.
export const flatness = 0.24;
export const rimPoint = (radius, share) => {
    const angle = (share - 0.5) * Math.PI;
    return [radius * Math.sin(angle), radius * flatness * Math.cos(angle)].map(value => Number(value.toFixed(1)));
};
export const frontArc = (radius, back = false) => `a${radius} ${radius * flatness} 0 0 ${back ? 1 : 0} ${back ? -2 * radius : 2 * radius} 0`;

// A drum: its top is around 0,0, and its side reaches lower.
export const drum = (radius, height, { light, base, dark, outline }, top = down(`${base}, ${light}`)) =>
    path(`M${-radius} 0v${height}${frontArc(radius)}v${-height}z`, across(`${base}, ${light} .22, ${base} .55, ${dark}`), edge(outline, 2)) +
    oval(0, 0, radius, radius * flatness, top, edge(outline, 2));

// A round tent roof whose rim is around 0,0, with a valance.
export function canopy(radius, rise, [first, second], { count = 11, drop = 15, lit = true } = {}) {
    const rib = ([x, y]) => `Q${(x * 0.42).toFixed(1)} ${(-rise * 0.32 + y * 0.3).toFixed(1)} ${x} ${y}`;
    const back = ([x, y]) => `Q${(x * 0.42).toFixed(1)} ${(-rise * 0.32 + y * 0.3).toFixed(1)} 0 ${-rise}`;
    const ends = index => [rimPoint(radius, index / count), rimPoint(radius, (index + 1) / count)];
    const gore = index => {
        const [from, to] = ends(index);
        const { light, base, outline } = index % 2 ? second : first;
        return path(`M0 ${-rise}${rib(from)}L${to}${back(to)}z`, down(`${light}, ${base} .7`), edge(outline, 1.2));
    };
    const scallop = index => {
        const [[x, y], [u, v]] = ends(index);
        const { base, dark, outline } = index % 2 ? first : second;
        return path(`M${x} ${y}L${u} ${v}v${drop * 0.5}q${(x - u) / 2} ${drop} ${x - u} ${y - v}z`, down(`${base}, ${dark}`), edge(outline, 1.3));
    };
    const whole = `M0 ${-rise}${rib([-radius, 0])}${frontArc(radius)}${back([radius, 0])}z`;
    return (
        times(count, gore) + path(whole, across('#ffffff44, #ffffff00 .35, #4a104000 .5, #4a104078')) + line(whole, first.outline, 2) +
        times(count, scallop) + line(`M${-radius} 0${frontArc(radius)}`, gold.outline, 6) + line(`M${-radius} 0${frontArc(radius)}`, gold.base, 3.2) +
        (lit ? times(count + 1, index => at(...rimPoint(radius, index / count), bulb, 0.8)) : '')
    );
}

export const banner = (colour = raspberry) => rod('M0 0v-34', cream.base, cream.outline, 2) + path('M2-34q12-5 20 1t16 1q-6 8-18 9T2-15z', down(`${colour.light}, ${colour.base}`), edge(colour.outline, 1.5));
export const limpFlag = rod('M0 0l3-30', cream.base, cream.outline, 2) + path('M4-30q9 3 6 12l-5 8q3-9-3-14z', '#b88a90', edge('#6a4450', 1.4));
export const finial = disc(0, -4, 7, ballOf(gold), edge(gold.outline, 1.6));

// The three looks of a place. `draw` is given one of them, and leaves out what isn't mounted or lit yet; `clutter` lies before it.
// The shadow is as wide as the place, or has feet at the given distances from its middle.
export function states(width, draw, clutter, feet = [0]) {
    const reach = feet.length > 1 ? 56 : width / 2;
    const shadow = feet.map(x => contact(x, 0, reach, reach * 0.2)).join('');
    return {
        old: shadow + weathered(draw('old')) + clutter.old,
        clean: shadow + weathered(draw('clean'), 0, 0.55) + clutter.clean,
        new: shadow + draw('new'),
        base: shadow + draw('base'), // the new look without what moves
    };
}

// ---- pictures of what stands on 0,0

// With room for [left, top, width, height] around that point.
export const boxed = ([left, top, width, height], drawing, options) => picture(width, height, at(-left, -top, drawing), options);

// The foot is at 0.5,0.15 of the picture.
export const standing = (width, height, drawing, options) => picture(width, height, at(width / 2, Math.round(height * 0.85), drawing), options);
