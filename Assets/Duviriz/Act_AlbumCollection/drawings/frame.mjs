// What a card is made of, around its picture. A card is 200 by 264, and drawn around its middle.
import {
    at, ballOf, disc, down, each, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, placed, radial, rect,
    round, solid, star, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { heartOutline, ruby } from '../../../../art/drawing/treasure.mjs';

const { gold } = materials;
const sheet = (fill, border, width = 3) =>
    rect(-98, -126, 200, 264, 21, '#3a1a3a', faint(0.28)) + rect(-100, -132, 200, 264, 20, fill, edge(border, width));

// Under the picture, which covers all but the strip for the name.
export const front =
    sheet(down('#ffffff, #fff3dc .7, #ffdfae'), '#c98a48') + rect(-95, -127, 190, 254, 16, 'none', edge('#fff', 3)) +
    rect(-94, -124, 188, 192, 17, '#c98a48', faint(0.35)) +
    rect(-90, 67, 180, 58, 14, down('#ffe3b4, #fff0d2'), edge('#e0ac68', 1.8));

// Where a card is missing: a pocket.
export const pocket =
    sheet(down('#f4f0ff, #d9cff2'), '#9a88c8') + rect(-89, -121, 178, 242, 14, down('#a999d8, #c9bcec'), edge('#8a78bc', 1.6)) +
    rect(-88, -120, 176, 20, 10, down('#4a2a8a60, #4a2a8a00')) + rect(-79, -111, 158, 170, 10, 'none', edge('#f4f0ff', 2.4), 'stroke-dasharray="9 8"', faint(0.85)) +
    each([[-52, -80, 0.5], [54, -64, 0.34]], ([x, y, scale]) => at(x, y, path(star(5, 29, 15, 5), '#f4f0ff', faint(0.45)), scale)) +
    rect(-84, 66, 168, 55, 12, down('#e6defa, #f4f0ff'), edge('#9a88c8', 1.6));

// Pales a pocket, so that those of golden cards stand out.
export const veil = rect(-100, -132, 200, 264, 20, '#efeafc', faint(0.38));

// The back: a cloche in a medal, on lozenges.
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

// A golden ring, which lies over the picture, the pocket and the back. The name goes on its plate.
const ring = 'M-84-142H84Q110-142 110-116V116Q110 142 84 142H-84Q-110 142-110 116V-116Q-110-142-84-142zM-80-126Q-95-126-95-111V56Q-95 71-80 71H80Q95 71 95 56V-111Q95-126 80-126z';
const boss = disc(0, 0, 11, ballOf(gold), edge(gold.outline, 2.2)) + disc(0, 0, 6, ballOf(ruby), edge(gold.outline, 1.4)) + disc(-2, -2.4, 1.8, '#fff');
const leafage = mirrored(solid('M14-138Q34-164 62-146 42-142 40-134zM18-138Q24-158 40-162 36-148 34-138z', gold, 2.2));
export const goldRing =
    leafage + path(ring, '#5a2a00', 'fill-rule="evenodd"', faint(0.35), 'transform="translate(2 6)"') +
    round(path(ring, down('#fff6b8, #ffcf3e .3, #f0a01a .62, #ffe27a .8, #d8860c'), 'fill-rule="evenodd"', edge(gold.outline, 3)), 4, '#9a4a00', 0.5) +
    rect(-92, 69, 184, 59, 13, down('#fffbe0, #ffe9a0'), edge('#b8700c', 2.2)) + rect(-87, 74, 174, 49, 9, 'none', edge('#fff', 2), faint(0.9)) +
    line('M-82-134H82M-104-106V60', '#fffbe0', 3, faint(0.9)) + placed(boss, [[-99, -131], [99, -131], [-99, 131], [99, 131]]) +
    solid('M-24-134-32-160-14-150 0-168 14-150 32-160 24-134z', gold, 2.4) + placed(disc(0, 0, 4, ballOf(gold), edge(gold.outline, 1.6)), [[-32, -161], [0, -168], [32, -161]]) +
    path('M0-154l7 8-7 9-7-9z', ballOf(ruby), edge(ruby.outline, 1.4)) + twinkles([[-104, -88, 0.9], [104, 30, 1], [62, 138, 0.6], [88, -138, 0.7]]);

export const levelStar = lit => {
    const metal = lit ? gold : material('#f4f0ea', '#d4ccc4', '#a49a94', '#6e645e');
    return at(0, 1.6, path(star(5, 16, 8.6, 3), metal.outline, edge(metal.outline, 3))) + solid(star(5, 14.5, 7.8, 2.6), metal, 2) + path('M-4-9 0-13 3-6-8-2q0-4 4-7z', '#fff', faint(0.7));
};

export const burst = path(star(14, 39, 32, 4), '#8a1428', 'transform="translate(0 3)"') + path(star(14, 39, 32, 4), down('#ff8a7a, #ee3b45 .5, #c81c3c'), edge('#8a1428', 2.6)) +
    disc(0, 0, 27, 'none', edge('#ffd6c8', 2), 'stroke-dasharray="1 6"') + gleam('M-24-16q6-10 16-13', 4, 0.7);
