// The album itself, closed and open, and what shows that a part of it is complete. Loose things are drawn around their middle.
import { ware } from '../../../../art/drawing/things.mjs';
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, oval, path, placed, polar,
    radial, rect, rimmed, round, solid, sparkle, star, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { bow, crown, goldStar, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { back } from './frame.mjs';

const { gold, green, ivory, pink, red, yellow } = materials;
const leaf = (x, y, turn, scale = 1) => at(x, y, solid('M0 0Q10-22 0-44-10-22 0 0z', green, 2) + line('M0-4v-30', green.light, 1.6), scale, turn);
const flower = (petal, size = 1) => at(0, 0, times(5, index => at(0, 0, oval(0, -13, 10, 12.5, ballOf(petal), edge(petal.outline, 1.6)), 1, index * 72)) + disc(0, 0, 7, yellow.base, edge(yellow.outline, 1.6)), size);

const shell = at(0, 0, solid('M0 20-24-2Q-26-24-10-24 0-32 10-24 26-24 24-2z', pink, 2) + line('M0 18-14-18M0 18V-24M0 18 14-18', pink.dark, 1.8));
const seaStar = path(star(5, 24, 11, 5), faceOf(materials.orange), edge(materials.orange.outline, 2)) + times(5, index => disc(...polar(11, index * 72), 2, '#fff3dc'));

// What differs between the two albums: covers of phase 1 and 2, the picture in their window, its short form for a `sign`, and what
// lies on their corners.
export const worlds = {
    spring: {
        covers: [material('#ffc0d8', '#ff85b2', '#dc4a84', '#8a2256'), violet],
        view: disc(0, 0, 100, down('#8fdcff, #e8fbe0 .7')) + path('M-100 30Q-40-6 20 22T100 16V100H-100z', '#8fd86a') + path('M-100 56Q-20 26 100 54V100H-100z', '#6cbc4e'),
        things: ware('cupcake', 0, -4, 158) + ware('strawberry', -70, 48, 82, -12) + ware('honey-pot', 72, 46, 80),
        sign: ware('cupcake', 0, 0, 66),
        corner: leaf(6, 0, -70, 0.9) + leaf(0, 6, 160, 0.9) + flower(pink, 1.1),
        second: leaf(0, 0, 40, 0.8) + flower(material('#fff', '#fff4f8', '#ffc4dc', '#b8486c'), 0.8),
    },
    summer: {
        covers: [material('#a8ecff', '#40bcf0', '#1c7cc8', '#10487e'), material('#ffc09a', '#ff7a5a', '#d8403c', '#84182a')],
        view: disc(0, 0, 100, down('#ffb46a, #ffe9a0 .5')) + disc(34, -34, 26, '#fffbd8') + rect(-100, 14, 200, 90, 0, down('#2cb4e0, #6fe0e0')) + path('M-100 54Q-20 34 100 50V100H-100z', '#ffe0a0'),
        things: ware('ice-cream', 0, -2, 162) + ware('watermelon', -72, 52, 82, -12) + ware('tropical-drink', 74, 34, 96),
        sign: ware('ice-cream', 0, 0, 68),
        corner: at(0, 0, seaStar, 1.15, 14),
        second: at(0, 0, shell, 0.95, -10),
    },
};

const cardsBehind = each([[-96, -178, -16], [-28, -202, -4], [48, -196, 8], [112, -168, 20]], ([x, y, turn]) => at(x, y, back, 0.5, turn));

// About 400 by 440. In its second phase the album is dressed in gold.
export function book({ covers, view, things, corner, second }, phase) {
    const cover = covers[phase - 1];
    const trim = phase === 1 ? ivory : gold;
    const clasp = at(150, 10, rect(-22, -17, 44, 34, 9, faceOf(gold), edge(gold.outline, 2.8)) + disc(4, 0, 8, ballOf(ruby), edge(gold.outline, 2)));
    return (
        cardsBehind +
        rect(-158, -196, 322, 414, 22, cover.outline) + rect(-148, -186, 306, 392, 12, down('#fff6e0, #e8cfa0'), edge('#9a6a3a', 2.5)) +
        line(times(5, index => `M${150 + index * 0}-180M-140 ${194 + index * 3 - 6}H150`), '#c8a070', 1.4) + line('M152-176V190M156-176V190', '#c8a070', 1.4) +
        round(rect(-166, -206, 316, 404, 22, down(`${cover.light}, ${cover.base} .4, ${cover.dark}`), edge(cover.outline, 4)), 9, cover.outline, 0.55) +
        rect(-168, -206, 42, 404, 18, faceOf(cover), edge(cover.outline, 3.5)) + each([-150, -50, 50, 142], y => rect(-169, y, 44, 15, 5, faceOf(gold), edge(gold.outline, 2))) +
        rect(-112, -190, 246, 372, 16, 'none', edge(trim.base, 5)) + rect(-103, -181, 228, 354, 11, 'none', edge(trim.light, 2), 'stroke-dasharray="1 8"') +
        at(11, -22, disc(0, 4, 112, cover.outline, faint(0.5)) + disc(0, 0, 112, faceOf(gold), edge(gold.outline, 3)) + group(view, clip(disc(0, 0, 98, '#000'))) +
            disc(0, 0, 98, 'none', edge(gold.outline, 2.5)) + times(32, index => disc(...polar(105, index * 11.25), 2.8, '#fffbe0')) + at(0, 6, rimmed(things, '#fffdf6', 3.4), 0.98)) +
        at(11, 134, placed(goldStar, phase === 1 ? [[-42, 4, 1, -10], [0, -4, 1.2], [42, 4, 1, 10]] : [[-72, 8, 0.8, -14], [-38, 0, 1, -7], [0, -5, 1.25], [38, 0, 1, 7], [72, 8, 0.8, 14]])) +
        at(122, -180, corner) + at(-100, 176, corner, 0.9) + at(126, 172, second) + at(-104, -180, second) + clasp +
        (phase === 2 ? at(11, -148, crown, 1.5) : '') + twinkles([[-70, -150, 1.3], [96, -96, 1], [-84, 90, 0.9]])
    );
}

// The same for buttons: little but the cover's colour and the cake or ice on it. About 116 by 126.
export function bookSign({ covers, sign }, phase) {
    const cover = covers[phase - 1];
    return (
        each([[-24, -42, -14], [6, -48, 2], [34, -40, 16]], ([x, y, turn]) => at(x, y, back, 0.2, turn)) +
        rect(-46, -40, 98, 102, 9, cover.outline) + rect(-42, -38, 92, 94, 5, down('#fff6e0, #e8cfa0'), edge('#9a6a3a', 2)) +
        round(rect(-50, -46, 94, 98, 10, down(`${cover.light}, ${cover.base} .4, ${cover.dark}`), edge(cover.outline, 3.4)), 4, cover.outline, 0.5) +
        rect(-50, -46, 15, 98, 7, faceOf(cover), edge(cover.outline, 3)) + each([-30, 30], y => rect(-51, y, 17, 8, 3, faceOf(gold), edge(gold.outline, 1.6))) +
        disc(5, 4, 34, faceOf(gold), edge(gold.outline, 2.4)) + disc(5, 4, 27, radial('#fff .2, #ffe9f2'), edge(gold.outline, 1.6)) + at(5, 0, rimmed(sign, '#fff', 2.4)) +
        (phase === 2 ? at(5, -44, crown, 0.72) : '')
    );
}

// The page of a set: a leaf of the album on those below it, 1190 by 600 from its upper left corner.
const washi = (x, y, turn, colour) => at(x, y, rect(-62, -17, 124, 34, 2, colour, faint(0.85)) + times(6, index => path(`M${-58 + index * 21}-17h10l-12 34h-10z`, '#fff', faint(0.4))), 1, turn);
const tabs = each([[64, '#ff8ab0'], [150, '#ffb84a'], [236, '#8fd65a'], [322, '#58c4f0'], [408, '#a888f0']], ([y, colour]) =>
    rect(1140, y, 48, 74, 14, colour, edge('#8a5a30', 2.5)) + rect(1164, y + 10, 8, 54, 4, '#fff', faint(0.45)));
export const openPage =
    tabs + rect(18, 26, 1140, 568, 26, '#5a2a1a', faint(0.3)) + rect(14, 14, 1148, 574, 26, '#c88a50', edge('#8a5a30', 3)) +
    rect(20, 10, 1136, 568, 24, '#f0d8b0', edge('#b88850', 2.5)) + rect(14, 4, 1136, 566, 24, '#f8e6c4', edge('#b88850', 2.5)) +
    rect(8, 2, 1134, 558, 24, down('#fffaf0, #fff0d8 .6, #ffe6c0'), edge('#b88850', 3)) +
    rect(26, 20, 1098, 522, 16, 'none', edge('#eac490', 3), 'stroke-dasharray="12 9"') +
    rect(8, 2, 60, 558, 24, radial('#8a5a3000, #8a5a3000')) +
    times(12, row => times(23, column => ((row + column) % 2 ? '' : disc(60 + column * 46, 54 + row * 42, 2.6, '#eccb9c', faint(0.7))))) +
    each([70, 190, 310, 430], y => disc(24, y + 30, 9, '#b88850') + line(`M24 ${y + 30}h-26`, '#8c9db6', 10) + line(`M24 ${y + 28}h-26`, '#eaf1fa', 5)) +
    washi(92, 30, -9, '#8fe0d0') + washi(1062, 28, 8, '#ff9cc0') + washi(1072, 544, -7, '#ffd257');

// ---- signs

export const seal =
    path(star(12, 47, 39, 5), '#1f5c18', 'transform="translate(0 3)"') + path(star(12, 46, 39, 5), faceOf(green), edge(green.outline, 2.8)) + disc(0, 0, 31, 'none', edge('#e2ffd0', 2.2), 'stroke-dasharray="1 6"') +
    line('M-16 1-4 14 18-12', green.outline, 15) + line('M-16 1-4 14 18-12', '#fff', 9);

export const rewardBox = (paper = red) =>
    round(solid('M-44-14h88l-5 52q-1 7-8 7h-62q-7 0-8-7z', paper, 2.8), 5, '#5a0020') + rect(-11, -14, 22, 59, 1, faceOf(gold), edge(gold.outline, 2.2)) +
    round(rect(-50, -32, 100, 24, 7, faceOf(paper), edge(paper.outline, 2.8)), 4, '#5a0020') + rect(-12, -32, 24, 24, 1, faceOf(gold), edge(gold.outline, 2.2)) + at(0, -34, bow(gold), 1.1) +
    gleam('M-42-26h22', 3, 0.8) + at(28, 22, goldStar, 0.36);

export const albumStar = at(0, 0, goldStar, 1.12) + gleam('M-13-9Q-7-14-3-20', 4, 0.9) + sparkle(21, -19, 0.6);
