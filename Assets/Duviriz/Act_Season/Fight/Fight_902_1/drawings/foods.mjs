// The food, in layers. Trays, fryer and orders all show these same drawings.
import {
    across, at, byLevel, clip, contact, disc, down, each, edge, faint, gleam, group, line, materials, mottled, oval, path,
    radial, rect, rod, seededRandom, sideOf, star, strewn, times,
} from '../../../../../../art/drawing/index.mjs';
import { grape, marquee, mint, raspberry } from './palette.mjs';

const { gold } = materials;

const stick = course => rod(course, '#f6d8a0', '#9a6a30', 6);
export const hundreds = (places, size = 3) => each(places, ([x, y], index) => at(x, y, line('M-2 0h4', marquee[index % marquee.length], size), 1, index * 47));

// ---- corn dogs. One lies aslant around 0,0, with its stick to the lower left.

const slant = drawing => at(2, -2, drawing, 1, -30);
const crust = 'M-26-17H30C57-17 57 17 30 17H-26C-45 17-45-17-26-17z';

function dog({ top, grain, outline, bubbles = '', extra = '' }) {
    return slant(
        stick('M-64 0h30') +
        at(2, 4, path(crust, outline, faint(0.9), edge(outline, 2))) + path(crust, down(top), edge(outline, 1.8)) +
        path(crust, grain, mottled('.13 .2', 0.45, 6), faint(0.75)) + bubbles + extra + gleam('M-24-10H26', 3.5, 0.45),
    );
}

const crumbs = each([[-30, 3], [-22, -9], [-15, 10], [-7, -3], [0, 11], [5, -11], [13, 4], [20, -7], [27, 11], [34, -4], [40, 6]], ([x, y]) =>
    at(x, y, rect(-5, -3.5, 10, 7, 2.5, down('#ffe9a0, #f5b440'), edge('#a8620e', 1)), 1, x * 11));
const potatoes = each([[-31, -6], [-28, 9], [-14, -10], [-12, 6], [2, -8], [4, 10], [18, -10], [19, 6], [33, -6], [34, 9]], ([x, y]) =>
    at(x, y, rect(-7.5, -6.5, 15, 13, 3, down('#fff0a8, #f8be48'), edge('#ad6a10', 1.2)) + rect(-6, -5, 12, 4, 2, '#fff8d0', faint(0.8)), 1, x * 5));

const fried = { top: '#ffcf7a, #ea962c .5, #b8620f', grain: '#c4701a', outline: '#7c3c08' };
const rawDog = dog({ top: '#fffbe2, #fbeab4 .6, #dfc078', grain: '#fff', outline: '#b08c4a' });
const risingDog = dog({ top: '#fff0b8, #f8cc6c .6, #d6963a', grain: '#eeb450', outline: '#a06a20' });
const goldenDog = lv => dog({ ...fried, extra: ['', crumbs, potatoes][lv - 1] });
const burntDog = dog({ top: '#6a4632, #3a241a .6, #1e120c', grain: '#1a0e08', outline: '#120a06', extra: line('M-18-4l11 5 6-6M8 8l10-4 11 4', '#ff7a2e', 1.8, faint(0.9)) });

// The two sauces run in step, so that both are seen.
const squiggle = 'q7-20 14 0t14 0 14 0 14 0 14 0 14 0';
const sauce = (y, light, dark, width = 7.2) =>
    line(`M-38 ${y}${squiggle}`, dark, width + 3.3) + line(`M-38 ${y}${squiggle}`, light, width) + at(-0.8, -1.7, line(`M-38 ${y}${squiggle}`, '#fff', 1.7, faint(0.75)));
const mustard = lv => slant(sauce(-3, '#ffe431', '#7e4c00') + (lv > 1 ? line('M-28-11h0M-14 10h0M0-12h0M15 10h0M29-11h0M42 6h0', '#3f9632', 4.5) : '') + (lv > 2 ? line('M-32 9h0M-8-13h0M7 12h0M22-12h0M36 10h0', '#fffbe0', 4) : ''));
const ketchup = lv => slant(at(0, 0, sauce(4, '#d8101e', '#56060e', 11), '1 -1') + (lv > 1 ? strewn([[-26, -10, 20], [0, 11, 70], [28, -10, 10]], rect(-4, -2.5, 8, 5, 2, '#c8864a', edge('#6a3a10', 1))) : '') + (lv > 2 ? line('M-13 11h0M14-12h0M42-4h0', '#fff2c0', 4) : ''));

export const sausage = slant(
    stick('M-64 0h30') + at(2, 4, path(crust, '#7c2416', edge('#7c2416', 2)), '1 .82') +
    at(0, 0, path(crust, down('#ffab8a, #e8644a .5, #b03a28'), edge('#84281a', 1.8)) + line('M-18-12l5 10M-2-12l5 10M14-12l5 10', '#a83a26', 2.5) + gleam('M-22-10H24', 3.5, 0.55), '1 .82'),
);

// ---- popcorn. A box stands on 0,0.

const flake = (light, base, outline) =>
    path('M-8 3C-13 0-11-7-6-6-6-12 2-13 4-8 10-10 13-3 9 0 12 6 5 10 1 7-3 11-9 8-8 3z', radial(`${light} .3, ${base}`, 0.4, 0.3, 0.8), edge(outline, 1.1)) +
    disc(1, 1, 2.2, '#e8a028', faint(0.75));
export const white = flake('#fffef4', '#ffeeb0', '#c89436');
export const toffee = flake('#ffd890', '#e8902c', '#8a4a0c');
export const pinkFlake = flake('#ffe2f0', '#ff94c0', '#b0386c');

const heapOf = (...flakes) => {
    const random = seededRandom(5);
    return each([[-98, 2], [-91, 4], [-82, 5], [-73, 6]], ([y, count], row) =>
        times(count, index => at((index - (count - 1) / 2) * 12 + random(-1.5, 1.5), y + random(-2, 2), flakes[(index + row) % flakes.length], 1.05, random(0, 360))));
};

function box(lv, filled) {
    const paper = [raspberry, mint, grape][lv - 1];
    const side = 'M-34-72L-25-4Q0 6 25-4L34-72z';
    const stripes = each([-26, -4, 18], x => path(`M${x}-76h12L${x * 0.72 + 9} 6H${x * 0.72}z`, paper.base));
    const rim = `M-35-72${times(5, () => 'q7 10 14 0')}l-2 8H-33z`;
    const badge = oval(0, -35, 15, 13, lv > 2 ? gold.base : '#fffdf0', edge(paper.outline, 1.3)) + at(0, -35, path(star(5, 9, 4, 1), lv > 2 ? '#fffbe0' : paper.base));
    return (
        contact(3, 0, 36, 12) + (filled ? '' : path('M-34-72Q0-88 34-72 0-60-34-72z', '#8a5a40')) + filled +
        path(side, '#fffbf2') + group(stripes, clip(path(side, '#000'))) + path(side, across('#ffffff50, #ffffff00 .35, #3c0a2a00 .6, #3c0a2a60'), edge(paper.outline, 1.8)) +
        path(rim, '#fffdf6', edge(paper.outline, 1.3)) + badge
    );
}

const popped = lv => [heapOf(white), heapOf(white, toffee), heapOf(white, pinkFlake, toffee)][lv - 1];
const burntCorn = heapOf(flake('#6a5040', '#2e1c12', '#140a06'));
const someCorn = at(0, 0, heapOf(white), '.8 .92');

// ---- candied apples. One stands on 0,0.

const fruit = 'M0-50C12-60 35-54 34-30 33-10 17 1 0-3-17 1-33-10-34-30-35-54-12-60 0-50z';
export const apple = ({ light, base, dark, outline }, over = '') =>
    path(fruit, radial(`${light}, ${base} .5, ${dark}`, 0.35, 0.3, 0.8), edge(outline, 1.8)) + over + oval(0, -49, 9, 3.5, outline, faint(0.55)) + stick('M0-50V-92');

export const green = { light: '#e6ff9c', base: '#9ad83a', dark: '#5c9e1e', outline: '#3a6e10' };
const candy = { light: '#ff8a78', base: '#ea1a30', dark: '#9c0a24', outline: '#650416' };
const shine = gleam('M-24-36q2-11 12-14', 6, 0.85) + disc(-25, -26, 3, '#fff', faint(0.8)) + gleam('M14-8q10-5 12-16', 3, 0.4);
const foot = oval(0, -1, 33, 10, down('#f4384a, #c41028'), edge(candy.outline, 1.6)) + gleam('M-25 1q16 6 34 3', 2, 0.5);
const drizzle = group(line('M-38-40l20 26 12-30 16 34 12-30 16 22', '#ffd66a', 4.5), clip(path(fruit, '#000')));
const bow = at(0, -66, path('M0 0C-8-14-24-10-20 0-24 10-8 12 0 0zM0 0C8-14 24-10 20 0 24 10 8 12 0 0z', gold.base, edge(gold.outline, 1.5)) + disc(0, 0, 4.5, gold.light, edge(gold.outline, 1.3)));

const shadow = contact(2, 0, 36, 12);
const candied = lv => shadow + foot + apple(candy, (lv > 1 ? drizzle : '') + shine) + (lv > 2 ? bow : '');
const dipped = y => apple(green, group(path(`M-40 ${y}Q-20 ${y - 12} 0 ${y - 4}T40 ${y - 2}V10H-40z`, down(`${candy.light}, ${candy.base} .3, ${candy.dark}`)), clip(path(fruit, '#000'))) + shine);
const burntApple = apple({ light: '#7a5040', base: '#3a1c18', dark: '#1c0c0a', outline: '#100604' }, line('M-20-30l10 5 6-8M4-18l12-5 8 5', '#ff7a2e', 1.8));

// White chocolate, and on it hundreds and thousands.
const cap = 'M0-53C13-62 37-55 35-32 34-22 27-18 24-26 20-32 14-28 13-18 10-8 2-10 1-20-2-28-9-28-12-20-17-10-25-14-25-23-27-30-34-20-35-32-37-55-13-62 0-53z';
const sprinkled = [[-24, -40], [-17, -30], [-10, -46], [-3, -35], [4, -48], [9, -34], [17, -44], [25, -36], [-28, -30], [6, -20], [-17, -19], [28, -28], [-10, -33]];
const nuts = strewn([[-20, -42, 20], [0, -40, 70], [20, -40, 120], [-8, -24, 40]], path('M-5 3Q-5-5 0-6 5-5 5 3z', '#e0a050', edge('#7a4410', 1)));
const sprinkles = lv =>
    path(cap, radial('#fff .5, #ffe6f0', 0.4, 0.3, 0.8), edge('#d08aa8', 1.5)) + hundreds(sprinkled, lv > 1 ? 5 : 4) + (lv > 2 ? nuts : '') +
    stick('M0-52V-92') + (lv > 1 ? hundreds([[-30, -38], [14, -52], [-16, -51], [31, -42]], 5) : '');

// ---- candy floss. A cone stands on 0,0.

const sugars = [[['#ffe6f2', '#ff9ccc', '#e45a9c']], [['#ffe6f2', '#ff9ccc', '#e45a9c'], ['#e4f6ff', '#8cd2ff', '#4a9ee0']],
    [['#ffe6f2', '#ff9ccc', '#e45a9c'], ['#fffbe0', '#ffe27a', '#e0a83a'], ['#e4f6ff', '#8cd2ff', '#4a9ee0']]];
const cone = (lv = 1) => path('M-13-44H13L3 2h-6z', sideOf([raspberry, mint, grape][lv - 1]), edge([raspberry, mint, grape][lv - 1].outline, 1.6)) + line('M-10-34l18 8M-7-20l12 6', '#fff', 3.5, faint(0.85));
const puffs = [[-26, -62, 19], [26, -63, 19], [0, -54, 20], [-32, -82, 20], [32, -84, 20], [0, -78, 27], [-22, -102, 20], [21, -104, 20], [0, -114, 21]];
const threads = line('M-44-78q12-14 28-6M-30-104q14-14 30-4M10-70q16 8 30-4M-16-58q12 8 24 1M6-112q12-6 20 6M-14-86q14-12 28 2', '#fff', 3, faint(0.65));

function floss(lv, share = 1) {
    const colours = sugars[lv - 1];
    const tint = y => colours[Math.min(colours.length - 1, Math.floor(((-y - 50) / 66) * colours.length))];
    const cloud = each(puffs, ([x, y, radius]) => disc(x, y, radius + 2, tint(y)[2])) + each(puffs, ([x, y, radius]) => disc(x, y, radius, radial(`${tint(y)[0]}, ${tint(y)[1]}`, 0.35, 0.3, 0.75)));
    return cone(lv) + at(0, -44 * (1 - share), cloud + threads, share);
}

// ---- slush. A cup stands on 0,0.

const ices = [['#aef0ff', '#2fb8f0', '#1478c4'], ['#ffc0dc', '#f4508e', '#b02262']];
function slush(lv, level) {
    const cup = 'M-26-64L-19-3Q0 4 19-3L26-64z';
    const grains = line(times(16, index => `M${((index * 17) % 46) - 23} ${-6 - ((index * 23) % 54)}h0`), '#fff', 3, faint(0.55));
    const fill = lv === 1 ? down(ices[0].join(', ')) : lv === 2 ? down(`${ices[1][1]}, ${ices[1][1]} .4, ${ices[0][1]} .6, ${ices[0][2]}`) : down(`#ffd84a, #ff8a3a .25, ${ices[1][1]} .5, #9064e6 .75, ${ices[0][1]}`);
    const full = level > 50;
    const rim = [ices[0][1], raspberry.base, gold.base][lv - 1];
    const peak = path('M-25-62C-25-80-10-78-8-88-6-97 8-96 8-87 10-78 25-80 25-62 12-56-12-56-25-62z', lv === 1 ? radial('#e8fcff, #7fdcff .6, #2fb8f0', 0.4, 0.3, 0.8) : lv === 2 ? radial('#ffe6f2, #ff8cb8 .6, #f4508e', 0.4, 0.3, 0.8) : radial('#fffbe0, #ffe27a .6, #ffc02e', 0.4, 0.3, 0.8), edge('#4a7ab0', 1.4));
    const dome = path('M-28-63C-28-108 28-108 28-63z', '#f4fbff', faint(0.3)) + line('M-28-63C-28-108 28-108 28-63', '#88a8d0', 1.8) + gleam('M-19-72q3-14 12-18', 3.5, 0.85);
    return (
        contact(2, 0, 28, 10) + path(cup, '#eaf6ffc0') + (level ? group(rect(-30, -level, 60, level + 6, 0, fill) + grains, clip(path(cup, '#000'))) : '') +
        path(cup, 'none', edge('#5a86c0', 1.6)) + gleam('M-18-54l4 40', 3.5, 0.7) +
        (full ? rod('M7-76L17-118', '#fff', raspberry.outline, 5) + line('M9-84l1-4M12-96l1-4M15-108l1-4', raspberry.base, 5) + peak + dome : oval(0, -64, 26, 8, '#ffffff50', edge('#88a8d0', 1.4))) +
        rect(-29, -67, 58, 7, 3.5, full ? rim : '#eaf4ff', edge(full ? '#4a5a90' : '#88a8d0', 1.3))
    );
}

export const foods = {
    dog_raw: rawDog,
    dog_rising: risingDog,
    dog: byLevel(goldenDog),
    dog_burnt: burntDog,
    mustard: byLevel(mustard),
    ketchup: byLevel(ketchup),
    box: byLevel(lv => box(lv, '')),
    box_half: byLevel(lv => box(lv, someCorn)),
    popcorn: byLevel(lv => box(lv, popped(lv))),
    popcorn_burnt: box(1, burntCorn),
    apple: apple(green, shine),
    apple_half: dipped(-18),
    apple_dipped: dipped(-40),
    apple_candied: byLevel(candied),
    apple_burnt: burntApple,
    sprinkles: byLevel(sprinkles),
    cone: byLevel(lv => floss(lv, 0.42)),
    floss_half: byLevel(lv => floss(lv, 0.72)),
    floss: byLevel(lv => floss(lv)),
    cup: byLevel(lv => slush(lv, 0)),
    cup_half: byLevel(lv => slush(lv, 30)),
    slush: byLevel(lv => slush(lv, 62)),
};
