// What a card is made of, around its picture. A card is 200 by 264, and drawn around its middle.
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, polar,
    radial, rect, round, solid, star, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { padlock } from '../../../../art/drawing/tokens.mjs';
import { heartOutline, ruby } from '../../../../art/drawing/treasure.mjs';

const { gold } = materials;
const sheet = (fill, border, width = 3) =>
    rect(-98, -126, 200, 264, 21, '#3a1a3a', faint(0.28)) + rect(-100, -132, 200, 264, 20, fill, edge(border, width));

// Under the picture, which covers all but the strip for the name.
export const front =
    sheet(down('#ffffff, #fff3dc .7, #ffdfae'), '#c98a48') + rect(-95, -127, 190, 254, 16, 'none', edge('#fff', 3)) +
    rect(-94, -124, 188, 192, 17, '#c98a48', faint(0.35)) +
    rect(-90, 67, 180, 58, 14, down('#ffe3b4, #fff0d2'), edge('#e0ac68', 1.8));

// The album's emblem, and the back of a card that is dealt: the emblem in a medal, on lozenges.
const cloche =
    oval(0, 26, 44, 9, faceOf(gold), edge(gold.outline, 2.6)) + round(solid('M-36 22C-36-28 36-28 36 22q-36 10-72 0z', gold, 2.6, ballOf), 5, '#8a3a00') +
    disc(0, -20, 7, ballOf(gold), edge(gold.outline, 2.2)) + gleam('M-24 8q3-14 16-19', 5, 0.9) + at(0, 6, path(heartOutline, '#fffbe6'), 0.42);
const lozenge = (x, y, index) => path(`M${x} ${y - 15}l13 15-13 15-13-15z`, index % 2 ? '#ff9cb4' : '#fff0c0', faint(0.24));
const lozenges = times(7, column => times(8, row => lozenge(-78 + column * 26, -105 + row * 30, column + row)));
export const back =
    sheet(down('#ff7a94, #e0365e .6, #a81c4c'), '#6e0c34') + lozenges + rect(-94, -126, 188, 252, 15, 'none', edge(gold.base, 4)) + rect(-85, -117, 170, 234, 10, 'none', edge('#ffe9a0', 1.6), faint(0.8)) +
    each([[-80, -112], [80, -112], [-80, 112], [80, 112]], ([x, y]) => path(`M${x} ${y - 13}l11 13-11 13-11-13z`, faceOf(gold), edge(gold.outline, 1.8))) +
    disc(0, 0, 62, gold.outline) + disc(0, 0, 60, faceOf(gold)) + disc(0, 0, 52, radial('#ff8aa4, #c82856 .7, #8a1440', 0.45, 0.35, 0.7), edge(gold.outline, 2)) +
    times(24, index => at(0, 0, disc(0, -56, 2, '#fffbe0'), 1, index * 15)) + at(0, -4, cloche, 1.02) +
    each([-88, 88], y => at(0, y, path(star(5, 12, 6, 2), '#ffe9a0'))) + gleam('M-84-108q2-12 14-14', 4, 0.5);

// Where a card is missing: a back that one would like to turn. The stars tell what it is worth.
const leaf = path('M0 11C-8 3-7-7 0-13 7-7 8 3 0 11z', faceOf(gold), edge(gold.outline, 1.8)) + line('M0 7V-6', '#fffbe0', 1.4, faint(0.8));
const twig = 'M4 70A70 70 0 0 0 66-22';
const laurel = mirrored(line(twig, gold.outline, 4) + line(twig, gold.base, 1.8) + times(6, index => {
    const along = 168 - index * 17;
    return at(...polar(76, along), leaf, 0.95, along - 62) + at(...polar(62, along - 8), leaf, 0.7, along - 114);
}));
const medal =
    disc(0, 3, 57, '#2a1060', faint(0.4)) + disc(0, 0, 56, faceOf(gold), edge(gold.outline, 2.6)) + disc(0, 0, 47, radial('#ffb0c8, #ee4a78 .6, #b01c50', 0.42, 0.34, 0.75), edge(gold.outline, 2.2)) +
    times(20, index => at(0, 0, disc(0, -51.5, 1.9, '#fffbe0'), 1, index * 18)) + at(0, -2, cloche, 0.94);
const clover = times(4, index => at(0, 0, path('M0 0Q5-7.500 0-15-5-7.500 0 0z', '#fff'), 1, index * 90));
const clovers = times(5, column => times(7, row => at(column * 38 + (row % 2) * 19 - 76, row * 37 - 112, clover)));
const flourish = at(0, 0, line('M0 22Q0 0 22 0M7 26Q8 8 26 7', '#ffe9a0', 3) + disc(9, 9, 4.5, ballOf(gold), edge(gold.outline, 1.6)));
const smallLock = disc(0, 1.5, 17, '#2a1060', faint(0.4)) + disc(0, 0, 16, '#fffdf6', edge('#7a5cc0', 2.4)) + at(0, -1, padlock, 0.24);
export const missing =
    sheet(down('#fffdf6, #f6e6ff'), '#7a5cc0') + rect(-91, -123, 182, 246, 14, down('#c8a8ff, #9a74ee .45, #6a44c8'), edge('#5a38b0', 1.8)) +
    group(clovers, faint(0.17), clip(rect(-90, -122, 180, 244, 13, '#000'))) + rect(-84, -116, 168, 232, 10, 'none', edge('#ffe9a0', 1.8), faint(0.7)) +
    placed(flourish, [[-84, -116], [84, -116, '-1 1'], [-84, 116, '1 -1'], [84, 116, '-1 -1']]) + disc(0, -44, 88, radial('#fff6d090 .4, #fff6d000')) + at(0, -46, laurel + medal) +
    line('M-40 98Q-20 86 0 98 20 110 40 98', '#ffe9a0', 3, faint(0.8)) + at(0, 97, path(heartOutline, '#ffe9a0'), 0.34) + at(66, -97, smallLock);

// Pales it, so that golden cards stand out.
export const veil = rect(-100, -132, 200, 264, 20, '#f6f0ff', faint(0.3));

// A golden ring, which lies over the card, and over its back.
const ring = 'M-84-142H84Q110-142 110-116V116Q110 142 84 142H-84Q-110 142-110 116V-116Q-110-142-84-142zM-80-126Q-95-126-95-111V111Q-95 126-80 126H80Q95 126 95 111V-111Q95-126 80-126z';
const boss = disc(0, 0, 11, ballOf(gold), edge(gold.outline, 2.2)) + disc(0, 0, 6, ballOf(ruby), edge(gold.outline, 1.4)) + disc(-2, -2.4, 1.8, '#fff');
const leafage = mirrored(solid('M14-138Q34-164 62-146 42-142 40-134zM18-138Q24-158 40-162 36-148 34-138z', gold, 2.2));
export const goldRing =
    leafage + path(ring, '#5a2a00', 'fill-rule="evenodd"', faint(0.35), 'transform="translate(2 6)"') +
    round(path(ring, down('#fff6b8, #ffcf3e .3, #f0a01a .62, #ffe27a .8, #d8860c'), 'fill-rule="evenodd"', edge(gold.outline, 3)), 4, '#9a4a00', 0.5) +
    line('M-82-134H82M-104-106V96', '#fffbe0', 3, faint(0.9)) + placed(boss, [[-99, -131], [99, -131], [-99, 131], [99, 131]]) +
    solid('M-24-134-32-160-14-150 0-168 14-150 32-160 24-134z', gold, 2.4) + placed(disc(0, 0, 4, ballOf(gold), edge(gold.outline, 1.6)), [[-32, -161], [0, -168], [32, -161]]) +
    path('M0-154l7 8-7 9-7-9z', ballOf(ruby), edge(ruby.outline, 1.4)) + twinkles([[-104, -88, 0.9], [104, 30, 1], [62, 138, 0.6], [88, -138, 0.7]]);

export const levelStar = lit => {
    const metal = lit ? gold : material('#ffffff', '#e6e0f2', '#b8aed0', '#6a5a8c');
    return at(0, 1.6, path(star(5, 16, 8.6, 3), metal.outline, edge(metal.outline, 3))) + solid(star(5, 14.5, 7.8, 2.6), metal, 2) + path('M-4-9 0-13 3-6-8-2q0-4 4-7z', '#fff', faint(0.7));
};

export const burst = path(star(14, 39, 32, 4), '#8a1428', 'transform="translate(0 3)"') + path(star(14, 39, 32, 4), down('#ff8a7a, #ee3b45 .5, #c81c3c'), edge('#8a1428', 2.6)) +
    disc(0, 0, 27, 'none', edge('#ffd6c8', 2), 'stroke-dasharray="1 6"') + gleam('M-24-16q6-10 16-13', 4, 0.7);
