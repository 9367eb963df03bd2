// The food, in layers. Grill, basket, tub and order all show these same drawings.
import {
    across, at, byLevel, clip, contact, disc, down, each, edge, faint, gleam, group, line, materials, mottled, oval, path, polar, radial,
    rect, rod, seededRandom, sideOf, star, strewn, times, wavyDisc,
} from '../../../../art/drawing/index.mjs';

const { blue, gold, navy, red } = materials;

// ---- patties. The top of one lies around 0,0.

function pattyOf({ top, side, grain, outline, marks }) {
    const face = wavyDisc(48, { waves: 13, depth: 0.05 });
    const layer = (y, fill, ...attributes) => at(0, y, path(face, fill, ...attributes), '1 .84');
    const stripes = marks ? line('M-38 2l24-19M-24 14l39-31M-2 17l34-27M22 15l17-13', marks, 4.5, faint(0.85)) : '';
    return (
        each([13, 7], y => layer(y, outline, edge(outline, 3))) + each([13, 7], y => layer(y, side)) + layer(12, outline, mottled('.22 .3', 0.44), faint(0.6)) +
        layer(0, radial(top, 0.4, 0.35, 0.7), edge(outline, 1.2)) + layer(0, grain, mottled('.2 .34', 0.47, 9)) +
        stripes + gleam('M-40-6q7-10 22-14', 2.5, 0.4)
    );
}

export const rawPatty = pattyOf({ top: '#ff9d9a, #ee666e', side: '#d24c5a', grain: '#ffd3cc', outline: '#a02e44' });
const searedPatty = pattyOf({ top: '#e8987a, #c86a52', side: '#9c4f34', grain: '#f2b898', outline: '#74321e', marks: '#b05c40' });
const patty = pattyOf({ top: '#b8683a, #8a4420', side: '#6e3216', grain: '#cf8450', outline: '#451c0a', marks: '#4a1e0a' });
const burntPatty =
    pattyOf({ top: '#4a3a3a, #2a2024', side: '#20181c', grain: '#665658', outline: '#120c10', marks: '#120c10' }) +
    line('M-28-4l14 5 6-7M6 9l12-5 12 4', '#ff7a2e', 1.8, faint(0.9));

export const cheese = path('M-50 0L-6-20 50-2q0 8-5 13-4 3-7-1-12 2-22 8-8 12-14 10t-10-11q-16-6-28-7-6 9-10 3t-4-13z', down('#ffe566, #ffb81f'), edge('#c9800a', 1.3));

// ---- buns. A burger stands on 0,0.

const crustOf = lv => (lv > 2 ? ['#ffcf7a', '#e88a26', '#b4560f'] : ['#ffdf9a', '#f5a940', '#d47a1e']);

const heel = lv =>
    path('M-46-8v8c0 26 92 26 92 0v-8z', across(`${crustOf(lv)[1]}, ${crustOf(lv)[0]} .25, ${crustOf(lv)[2]}`), edge('#96500f', 1.6)) +
    oval(0, -8, 46, 19, radial('#fff6d8 .6, #ffe0a0 .88, #f0b45a'), edge('#b8701c', 1.3)) + oval(0, -8, 38, 14, '#f0c478', mottled('.25 .4', 0.44));

const seeds = [[-28, -16, -40], [-17, -27, -20], [-2, -32, 10], [14, -28, 30], [28, -17, 50], [-13, -12, 20], [2, -19, -30], [16, -10, -10], [-1, -4, 15], [-27, -3, 10], [31, -3, -30]];
const flag = rod('M2-32v-22', '#fff0d0', '#96703f', 2) + path('M4-57l24 7-24 8z', blue.base, edge(blue.outline, 1.3)) + at(11, -50, path(star(5, 4, 1.8, 0), '#fff'));

function crown(lv) {
    const [light, base, dark] = crustOf(lv);
    const sesame = each(seeds.slice(0, lv > 1 ? seeds.length : 7), ([x, y, turn]) => at(x, y, oval(0, 0, 3.4, 1.9, '#fff8e0', edge(dark, 0.5)), 1, turn));
    return (
        path('M-47-4C-47-52 47-52 47-4 47 17-47 17-47-4z', radial(`${light}, ${base} .55, ${dark}`, 0.36, 0.25, 0.8), edge('#96500f', 1.6)) +
        line('M-40 2q40 15 80 0', '#ffdf9a', 2.5, faint(0.6)) + gleam('M-37-17q5-11 16-16', 4, 0.55) + sesame + (lv > 2 ? flag : '')
    );
}

// ---- toppings

// Lettuce is pale and frilly, tomato dark with bright seeds, so that who can't tell red from green can still tell them apart.
export const tomatoSlice =
    oval(0, 5, 29, 15, '#8a0c18', edge('#5e0810', 1.5)) + oval(0, 0, 29, 15, '#c8161f', edge('#6e0a12', 1.5)) + oval(0, 0, 24.5, 11.7, '#dc3a28', edge('#ffc4ae', 1.3)) +
    times(5, index => {
        const [x, y] = polar(14, index * 72 + 20);
        return oval(x, y * 0.48, 7, 3.8, '#980e1c') + oval(x - 2.2, y * 0.48, 1.9, 1.3, '#fff0a0') + oval(x + 2.4, y * 0.48 + 0.4, 1.9, 1.3, '#fff0a0');
    });

export const onionRing = oval(0, 2, 19, 9, 'none', edge('#7a2f8f', 6.5)) + oval(0, 0, 19, 9, 'none', edge('#c777d9', 5)) + oval(0, 0, 18, 8, 'none', edge('#fdeeff', 2));
export const pickle = oval(0, 3, 14, 8, '#3f6e1c', edge('#2c5212', 1.2)) + oval(0, 0, 14, 8, '#c9dc6a', edge('#4f8220', 2.2)) + line('M-5 0h0M1-2h0M4 2h0', '#f6fbc8', 2.5);

export function leaf(radius, seed, colours = '#f4ffd0 .4, #b8ec74 .72, #6cc038') {
    const veins = times(9, index => {
        const [x, y] = polar(radius * 0.82, index * 40 + seed);
        return `M${x * 0.3} ${y * 0.17}L${x} ${y * 0.58}`;
    });
    const frill = wavyDisc(radius, { waves: 15, depth: 0.25, seed });
    return at(0, 3.5, path(frill, '#5cae34', edge('#2a6a1a', 1.9))) + path(frill, radial(colours), edge('#37841f', 1.7)) + line(veins, '#7cbc40', 1.6, faint(0.8));
}

const lettuce = lv =>
    (lv > 1 ? at(0, -7, leaf(59, 8, '#dcf8a4 .5, #8cd04c'), '1 .66') : '') + at(0, -11, leaf(57, 3), '1 .7') +
    (lv > 2 ? strewn([[-36, 3], [0, 9], [36, 3]], pickle, 0.9) : '');

const ketchup = path('M-30-24q30 8 60 0-2 9-9 8v7a4.5 4.5 0 0 1-9 0v-4q-14 3-24 0v8a4.5 4.5 0 0 1-9 0v-11q-8-1-9-8z', '#e8201c', edge('#8a0f18', 1.2));
const tomato = lv =>
    (lv > 2 ? ketchup : '') + strewn([[-30, -37], [30, -37], [0, -30]], tomatoSlice) +
    (lv > 1 ? each([-33, 33], x => at(x, -41, onionRing)) : '');

// ---- fries. A bunch stands on 0,0.

function bunch({ light, base, outline }, extra = () => '') {
    const random = seededRandom(4);
    const stick = (x, y, length) =>
        at(x, y, rect(-4.5, -length, 9, length, 2, across(`${light} .5, ${base} .55`), edge(outline, 1.2)) + extra(length, random), 1, x * 0.5 + random(-5, 5));
    return each([[7, -6, 56], [8, 0, 46], [6, 6, 36]], ([count, y, length]) => times(count, index => stick((index - (count - 1) / 2) * 8.5, y, length + random(-7, 7))));
}

const golden = { light: '#ffe566', base: '#f7b526', outline: '#b8740c' };
const herbs = (length, random) => line(times(2, index => `M${random(-2, 2)} ${5 + index * 9 - length + random(0, 5)}h0`), '#3f9632', 2.4);
const crinkles = length => line(times(5, index => `M-3.5 ${6 + index * 7 - length}l7-2`), '#e07a12', 2);
const fries = lv => bunch(golden, [undefined, herbs, crinkles][lv - 1]);

function carton(lv) {
    const material = [red, red, navy][lv - 1];
    const side = 'M-42-20q42 26 84 0L31 34q-31 10-62 0z';
    const stripes = lv === 2 ? group(line('M-29-20l7 60M0-20v60M29-20l-7 60', '#fff6f0', 9), clip(path(side, '#000'))) : '';
    const badge = disc(0, 15, 14, lv > 2 ? gold.base : '#fff6f0', edge(material.outline, 1.2)) + at(0, 15, path(star(5, 10, 4.5), material.base));
    return path(side, sideOf(material)) + stripes + path(side, 'none', edge(material.outline, 1.8)) + badge;
}

// ---- milkshakes. A glass stands on 0,0.

const tumbler = 'M-28-78C-30-46-22-30-13-16q13 6 26 0C22-30 30-46 28-78z';
const flavourOf = lv => across(['#ff9cc0, #ffd0e0 .25, #f0679c', '#ff8fb8, #ffc8dc .25, #e85590', '#b88af0, #e2ccff .25, #8f5ad9'][lv - 1]);

function glass(lv, level = 0) {
    const syrup = lv > 1 ? line('M-30-62q30 18 60-6M-26-44q26 16 52-6M-20-28q20 12 40-6', lv > 2 ? '#fff0f8' : '#d92662', 4, faint(0.8)) : '';
    const filling = level ? group(rect(-30, -14 - level, 60, level + 6, 0, flavourOf(lv)) + group(syrup, clip(rect(-30, -14 - level, 60, 80, 0, '#000'))), clip(path(tumbler, '#000'))) : '';
    const outline = edge('#5f86b8', 1.8);
    return (
        contact(2, 1, 30, 11) + oval(0, -2, 22, 9, '#dff2ff', outline) + rect(-6, -18, 12, 17, 5, '#eef9ff', outline) +
        path(tumbler, '#dff2ffb3') + filling + path(tumbler, 'none', outline) + line('M-3-62l1 42M12-64l-6 42', '#fff', 1.5, faint(0.5)) + gleam('M-20-66q2 20 9 36', 4, 0.75) +
        oval(0, -78, 28, 10, level > 60 ? flavourOf(lv) : '#eef9ffcc', lv > 2 ? edge(gold.dark, 3) : outline)
    );
}

const straw = rod('M10-80l12-32', '#fff', '#1c6f9a', 5) + line('M10-80l12-32', '#2fc0e8', 5, 'stroke-dasharray="4 6" stroke-linecap="butt"');
const whip = each(['M-24-80c-4-14 52-14 48 0-4 9-44 9-48 0z', 'M-17-89c-2-12 36-12 34 0-4 7-30 7-34 0z', 'M-9-97c0-11 18-11 18 0-3 5-15 5-18 0z'], tier =>
    path(tier, radial('#fff .5, #f8e0e0', 0.38, 0.25, 0.8), edge('#c9979c', 1.3)));
const cherry = line('M-2-108q0-8 7-11', '#4f8220', 2) + disc(-2, -105, 7, radial('#ff7d72, #d9122e .7', 0.35, 0.3, 0.8), edge('#8a0f22', 1.2));
const sprinkles = each([[-16, -80, '#3fb4f5'], [-4, -77, '#ffc42e'], [12, -79, '#ff5f8f'], [-8, -89, '#6cc548'], [7, -88, '#3fb4f5']], ([x, y, colour]) => line(`M${x} ${y}l3 ${x % 3}`, colour, 2.6));

export const foods = {
    patty_raw: rawPatty,
    patty_seared: searedPatty,
    patty_done: patty,
    patty_burnt: burntPatty,
    bun_bottom: byLevel(heel),
    patty: byLevel(lv => at(0, -26, patty + (lv > 1 ? cheese : ''), '1 .86')),
    bun_top: byLevel(lv => at(0, -43, crown(lv))),
    lettuce: byLevel(lettuce),
    tomato: byLevel(tomato),
    fries_raw: bunch({ light: '#fffbe6', base: '#f3e6b4', outline: '#c4ac6a' }),
    fries: byLevel(fries),
    fries_burnt: bunch({ light: '#6e4428', base: '#402414', outline: '#1e0f08' }),
    carton: byLevel(carton),
    glass: byLevel(lv => glass(lv)),
    glass_half: byLevel(lv => glass(lv, 34)),
    shake: byLevel(lv => glass(lv, 64) + straw + whip + (lv > 1 ? cherry : '') + (lv > 2 ? sprinkles : '')),
};
