// What the fair lives on: the hen and her eggs, the maize for its popcorn, and the wheel of fortune.
import {
    across, at, ballOf, clip, contact, disc, down, each, edge, faint, group, line, material, materials, mix, oval, path, placed, polar,
    radial, rod, rect, seededRandom, sideOf, star, times,
} from '../../../../art/drawing/index.mjs';
import { bulb } from '../../../../art/drawing/festive.mjs';
import { cream, grape, lagoon, raspberry, sunny } from './tents.mjs';

const { gold, green, orange, red, straw } = materials;
const feather = material('#fffdf4', '#fff1dc', '#e8c4a0', '#8a5a3c');

// ---- the hen, in parts around the middle of her body. She sits 150 wide and 150 high.

export const hen = (plumage = feather, comb = red) => ({
    tail: each([[-58, 1], [-34, 0.92], [-12, 0.8]], ([turn, size]) => at(-44, -12, path('M0 8C-14-10-20-40-8-54 8-44 16-16 12 8z', down(`${plumage.light}, ${plumage.base} .5, ${plumage.dark}`), edge(plumage.outline, 2.2)), size, turn)),
    body: path('M-58-20C-54 6-40 34 0 36 40 36 60 12 56-14 52-34 34-34 20-26 0-14-30-12-58-20z', radial(`${plumage.light}, ${plumage.base} .6, ${plumage.dark}`, 0.5, 0.3, 0.75), edge(plumage.outline, 2.4)) +
        line('M-22 18q6 6 12 0M2 24q6 6 12 0M24 14q6 6 12 0M6 8q5 5 10 0', plumage.dark, 2.2),
    wing: path('M-26-8C-8-18 22-14 26 2 22 20-4 24-14 16-8 16-4 14-4 12-16 14-24 8-24 4-18 4-14 2-14 0-22 0-26-4-26-8z', down(`${plumage.light}, ${plumage.base} .5, ${plumage.dark}`), edge(plumage.outline, 2.2)),
    // Around the place where her neck begins.
    head: path('M-4-56q-4-20 8-18 2-10 12-6 8-6 14 2 10 0 8 18z', ballOf(comb), edge(comb.outline, 2)) +
        path('M-24 14C-20-10-22-34-14-50-6-70 34-70 38-44 40-26 32-12 34 14 20 28-10 28-24 14z', radial(`${plumage.light}, ${plumage.base} .65, ${plumage.dark}`, 0.45, 0.3, 0.75), edge(plumage.outline, 2.4)) +
        path('M36-46 60-36 36-26z', down(`${orange.light}, ${orange.base}`), edge(orange.outline, 2)) + line('M38-36h14', orange.outline, 1.5) + path('M36-28q10 2 8 16-10 2-12-12z', ballOf(comb), edge(comb.outline, 1.8)) +
        oval(20, -42, 6, 7.5, '#3a1c14') + disc(18, -45, 2.4, '#fff') + oval(8, -30, 7, 4.5, '#ff7a8a', faint(0.45)) + line('M14-54q6-5 12-1', plumage.outline, 2.2),
});

const twigs = (width, top) => {
    const random = seededRandom(9);
    return times(34, () => {
        const [x, y] = [random(-width / 2, width / 2), random(top, top + 26)].map(Math.round);
        return line(`M${x - 14} ${y + Math.round(random(-4, 4))}q14 ${Math.round(random(2, 8))} 28 ${Math.round(random(-4, 4))}`, [straw.light, straw.base, straw.dark][Math.floor(random(0, 3))], 3);
    });
};
export const nest = contact(0, 2, 86, 18) + path('M-78-30Q-74 6 0 8 74 6 78-30 40-14 0-14T-78-30z', sideOf(straw), edge(straw.outline, 2.4)) + twigs(128, -20) + line('M-78-30Q-40-14 0-14T78-30', straw.light, 4);
export const egg = (shell = feather) => contact(0, 20, 16, 5) + path('M0-22C14-22 17-2 17 5A17 16 0 0 1-17 5C-17-2-14-22 0-22z', radial(`#ffffff, ${shell.base} .6, ${shell.dark}`, 0.36, 0.3, 0.8), edge(shell.outline, 2)) + oval(-6, -8, 3, 5, '#fff', faint(0.9)) + placed(disc(0, 0, 1.4, shell.dark), [[5, -4], [9, 6], [-2, 8], [3, 12], [-9, 5]]);

// ---- the maize, 130 high when it is ripe

const leaf = (length, lean) => path(`M0 0Q${lean * 0.4} ${-length * 0.8} ${lean} ${-length}Q${lean * 0.5 + 9} ${-length * 0.5} 6 0z`, across(`${green.light}, ${green.base} .5, ${green.dark}`), edge(green.outline, 1.8));
const cob = (() => {
    const shape = 'M-12 16V-12C-12-32 12-32 12-12V16Q0 24-12 16z';
    const grains = times(9, row => times(4, column => oval(-9 + column * 6, -26 + row * 5.4, 3.3, 2.8, column % 2 ? '#ffe27a' : '#ffd03a', edge('#c8860c', 0.8))));
    return path(shape, '#f0a820') + group(grains, clip(path(shape, '#000'))) + line(shape, '#96600a', 2) + path('M-15 20C-20 2-12-6-8-8-8 6-4 14 0 22zM15 20C20 2 12-6 8-8 8 6 4 14 0 22z', down(`${green.light}, ${green.base}`), edge(green.outline, 1.8));
})();
const mound = oval(0, 2, 34, 11, '#6e3c24') + oval(0, -1, 30, 8, '#9a5c38');
export const maize = [
    mound + leaf(26, -18) + leaf(24, 16) + leaf(32, 2),
    mound + at(0, 0, leaf(50, -34)) + at(0, -6, leaf(46, 32)) + rod('M0 0V-62', green.base, green.outline, 5) + at(0, -30, leaf(40, -26)) + at(0, -36, leaf(40, 26)) + at(0, -56, leaf(22, 4)),
    mound + leaf(56, -40) + leaf(52, 38) + rod('M0 0V-96', green.base, green.outline, 6) + at(0, -34, leaf(50, -38)) + at(0, -46, leaf(50, 36)) + at(14, -50, cob, 0.95, 16) + at(-15, -68, cob, 0.9, -18) +
        at(0, -94, line('M0 0V-20M0-4l-10-13M0-4l10-13M0-8l-5-14M0-8l5-14', '#a8700c', 4) + line('M0 0V-20M0-4l-10-13M0-4l10-13M0-8l-5-14M0-8l5-14', '#ffd97a', 2.2)),
];
export const sheaf = at(-15, 4, cob, 1.35, -20) + at(16, 2, cob, 1.45, 16);

// Lies flat, 460 by 220 around its middle: two rows of soil in a low fence.
export const bed = (soil = '#b8744a', fence = cream) => {
    const outline = 'M-190-92H214Q222-92 218-84L196 92Q194 100 186 100H-214Q-222 100-218 92L-200-84Q-198-92-190-92z';
    const row = (y, left, right) => oval((left + right) / 2, y + 7, (right - left) / 2, 20, mix(soil, '#3a1c20', 0.35)) + oval((left + right) / 2, y, (right - left) / 2, 16, mix(soil, '#ffe0b0', 0.18));
    const post = ([x, y]) => rect(x - 5, y - 26, 10, 30, 3, sideOf(fence), edge(fence.outline, 1.6)) + disc(x, y - 29, 5, fence.light, edge(fence.outline, 1.4));
    const rail = (course, width) => line(course, fence.outline, width + 3.4) + line(course, fence.base, width);
    return at(0, 8, path(outline, '#30402c', faint(0.2))) + path(outline, down(`${mix(soil, '#ffe0b0', 0.1)}, ${soil}`), edge(mix(soil, '#3a1c20', 0.45), 3)) + row(-34, -186, 194) + row(44, -200, 186) +
        rail('M-196-104H216M-196-114H216', 4) + each([[-196, -92], [-112, -92], [-28, -92], [56, -92], [140, -92], [216, -92]], post);
};

// ---- the wheel of fortune: a disc of 184 on a stand of 230

const fields = ([first, second, third, fourth]) => times(8, index => {
    const [[x, y], [u, v]] = [polar(84, index * 45 - 22.5), polar(84, index * 45 + 22.5)].map(point => point.map(Math.round));
    const { light, base, outline } = [first, second, third, fourth][index % 4];
    return path(`M0 0L${x} ${y}A84 84 0 0 1 ${u} ${v}z`, radial(`${light}, ${base}`, 0.5, 0.5, 0.8), edge(outline, 1.5));
});
const prizes = at(0, 0, each([0, 90, 180, 270], turn => at(0, 0, path('M-11-66h22l9 11L0-38-20-55z', '#5fd8ff', edge('#124a9e', 1.8)) + path('M-11-66h22l-5 11h-12z', '#d9faff'), 1, turn)) + each([45, 135, 225, 315], turn => at(0, 0, disc(0, -55, 13, ballOf(gold), edge(gold.outline, 1.8)) + at(0, -55, path(star(5, 8, 4, 1), '#fff6c0')), 1, turn)));
export const fortuneDisc = (colours = [raspberry, cream, lagoon, sunny], rim = grape) =>
    disc(0, 0, 91, rim.outline) + disc(0, 0, 89, down(`${rim.light}, ${rim.base} .5, ${rim.dark}`)) + fields(colours) + prizes + times(16, index => at(...polar(86.5, index * 22.5).map(Math.round), index % 2 ? disc(0, 0, 3, gold.base) : bulb, 0.65)) +
    disc(0, 0, 19, ballOf(gold), edge(gold.outline, 2.2)) + path(star(5, 12, 6, 1.5), rim.base, edge(rim.outline, 1.4));
const fortuneAxle = -150;
export const fortuneStand = (frame = grape, trim = raspberry) =>
    contact(0, 0, 96, 20) + rod(`M-66-6L-8 ${fortuneAxle}M66-6L8 ${fortuneAxle}`, frame.base, frame.outline, 11) + path('M-84-16H84L92 4Q0 16-92 4z', down(`${trim.light}, ${trim.base}`), edge(trim.outline, 2.2)) + times(7, index => disc(-66 + index * 22, -4, 4, '#fffbe0', edge(trim.outline, 1.2))) +
    rod(`M0-16V${fortuneAxle}`, frame.dark, frame.outline, 9);
// Over the disc: what points at the won field.
export const fortunePointer = at(0, fortuneAxle - 92, path('M-15-14h30L0 20z', down(`${sunny.light}, ${sunny.base}`), edge(sunny.outline, 2.2)) + disc(0, -16, 11, ballOf(raspberry), edge(raspberry.outline, 2)));

// ---- the same things for the evening market: a golden hen on a pillow, and mint for the tea

export const goldenPlumage = material('#fffbe0', '#ffe08a', '#eca840', '#8a5210');
export const pillow = (cloth, trim) =>
    contact(0, 2, 86, 18) + path('M-78-22Q-88-44-66-38 0-26 66-38 88-44 78-22 92 14 62 6 0 18-62 6-92 14-78-22z', down(`${cloth.light}, ${cloth.base} .5, ${cloth.dark}`), edge(cloth.outline, 2.4)) + line('M-72-20Q0-4 72-20', trim.base, 5) +
    each([[-76, -34], [76, -34], [-74, 6], [74, 6]], ([x, y]) => disc(x, y, 5.5, ballOf(trim), edge(trim.outline, 1.6)));

const fresh = material('#c8f8a4', '#5ccc6a', '#2a9a58', '#14603c');
const mintLeaf = path('M0 2C-9-2-15-10-13-17-19-21-16-29-11-31-12-38-5-43 0-48 5-43 12-38 11-31 16-29 19-21 13-17 15-10 9-2 0 2z', down(`${fresh.light}, ${fresh.base} .45, ${fresh.dark}`), edge(fresh.outline, 2)) +
    line('M0-3V-40M0-14l-8-7M0-14l8-7M0-25l-6-6M0-25l6-6', fresh.outline, 1.4, faint(0.55));
const stalk = height => rod(`M0 0V${-height}`, fresh.dark, fresh.outline, 3.4);
const blossom = each([[-5, 0], [5, 0], [0, -7], [-3, -13], [3, -13], [0, -19]], ([x, y]) => disc(x, y, 4, '#f0dcff', edge('#8a5ab8', 1.2)));
export const mint = [
    mound + placed(mintLeaf, [[-4, -2, 0.5, -38], [4, -2, 0.5, 38], [0, -4, 0.42]]),
    mound + stalk(30) + placed(mintLeaf, [[-4, -4, 0.72, -72], [4, -4, 0.72, 72], [-4, -16, 0.72, -42], [4, -16, 0.72, 42], [0, -26, 0.74]]),
    mound + stalk(70) + placed(mintLeaf, [[-5, -6, 0.86, -78], [5, -6, 0.86, 78], [-5, -24, 0.88, -54], [5, -24, 0.88, 54], [-4, -44, 0.82, -38], [4, -44, 0.82, 38], [0, -58, 0.7, -8]]) + placed(blossom, [[0, -92, 0.9], [-27, -62, 0.7, -24], [27, -62, 0.7, 24]]),
];
export const mintBunch = at(0, 24, placed(mintLeaf, [[-4, -4, 1.1, -56], [4, -4, 1.1, 56], [-3, -8, 1.2, -26], [3, -8, 1.2, 26], [0, -8, 1.3]]) + line('M-6 0l-4 14M6 0l4 14M0 0v15', fresh.outline, 6) + line('M-6 0l-4 14M6 0l4 14M0 0v15', fresh.base, 3) + rect(-14, -8, 28, 11, 5, down(`${red.light}, ${red.base}`), edge(red.outline, 2)), 0.92);
