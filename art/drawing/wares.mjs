// Things that offers are made of. Those that stand have their foot at 0,0.
import { coin, coinHeap } from './coins.mjs';
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed,
    radial, rect, round, rounded, sideOf, solid, times,
} from './screens.mjs';
import { goldStar, heart, ruby } from './treasure.mjs';

const { blue, gold, green, ivory, red, steel, teal } = materials;

// A sand-glass in which coins run out. It stands on 0,0 and is 480 high.
const bulbs = 'M-122-428C-122-318-18-296-14-240-18-184-122-162-122-52H122C122-162 18-184 14-240 18-296 122-318 122-428z';
const cap = round(
    rect(-158, -24, 316, 52, 18, faceOf(gold), edge(gold.outline, 4)) + rect(-146, -14, 292, 10, 5, '#fff', faint(0.55)) +
        placed(disc(0, 0, 9, ballOf(ruby), edge(ruby.outline, 2.4)), [[-120, 12], [-60, 12], [0, 12], [60, 12], [120, 12]]),
    6, '#7a3400',
);
const post = round(rect(128, -446, 20, 412, 8, sideOf(gold), edge(gold.outline, 3.5)) + solid('M122-252h32v24h-32z', gold, 3), 4, '#7a3400');
export const sandGlass =
    mirrored(post) +
    path(bulbs, radial('#fff6d8 .2, #ffd6b0 .7, #e88a6a', 0.4, 0.3, 0.8)) +
    group(
        path('M-130-330Q0-356 130-330V-240H-130z', '#f5a017') + at(0, -262, coinHeap(250, 92, 0.92, 5)) +
            placed(coin, [[0, -232, 0.34], [2, -212, 0.38, 20], [-2, -190, 0.42, -20], [1, -166, 0.46, 12]]) +
            at(0, -44, coinHeap(250, 100, 0.92, 9)),
        clip(path(bulbs, '#000')),
    ) +
    path(bulbs, radial('#ffffff00 .6, #8a2a5a70', 0.45, 0.45, 0.62), edge('#a8405a', 4)) +
    gleam('M-98-404q-4 60 40 92M-98-88q6-36 34-58', 12, 0.75) + gleam('M104-396q0 26-10 44', 6, 0.6) +
    at(0, -452, cap) + at(0, -26, cap);

const arrow = x => rounded([[x, -17], [x + 20, 0], [x, 17]], 4);
export const skipMark = (colour, outline) => path(`${arrow(-23)}${arrow(-4)}`, colour, edge(outline, 2.4)) +
    rect(15, -17, 7, 34, 3, colour, edge(outline, 2.4));

// Skips one ad.
export const skipToken =
    disc(2, 4, 42, teal.outline) + disc(0, 0, 42, faceOf(gold), edge(gold.outline, 3)) + disc(0, 0, 33, faceOf(teal), edge(gold.outline, 2.4)) +
    skipMark('#fff', teal.outline) + gleam('M-34-14a36 36 0 0 1 20-20', 4, 0.9);

// A heart in a returning arrow: the player may go on after a mistake.
const returning = 'M40-24A47 47 0 1 0 46 12';
export const secondChance =
    line(returning, green.outline, 20) + path('M56-48l2 42-40-9z', green.base, edge(green.outline, 3)) + line(returning, faceOf(green), 14) +
    gleam('M-43-18a47 47 0 0 1 34-29', 3.5) + at(0, 3, heart, 1.12);

export const stopwatch =
    rect(-5, -42, 10, 12, 1, steel.base, edge(steel.outline, 2)) + rect(-12, -48, 24, 10, 4, faceOf(gold), edge(gold.outline, 2.2)) +
    disc(0, 0, 36, faceOf(blue), edge(blue.outline, 2.5)) + disc(0, 0, 27, '#fffdf6', edge(blue.outline, 2)) +
    path('M0 0v-23a23 23 0 0 1 20 34z', '#ffd9a0') + times(4, index => at(0, 0, line('M0-23v4', blue.outline, 2.5), 1, index * 90)) +
    line('M0 0l14 8M0 0v-15', red.dark, 4.5) + disc(0, 0, 4, red.outline);

export const flame =
    path('M-2-29C10-20 9-10 14-5 17-8 17-12 16-16 25-6 27 4 24 13 20 25 9 29 0 29-14 29-25 20-25 6-25-5-17-10-16-19-12-17-9-13-8-9-3-14 0-21-2-29z', down('#ffb52e, #ff6a2a .6, #e8322a'), edge('#a8240f', 2.6)) +
    path('M1-8C9 0 14 6 12 15 10 22 5 25 0 25-8 25-13 20-12 13-11 8-7 6-6 1-3 3-2 5-1 7 2 3 3-2 1-8z', down('#fff3a0, #ffc93d')) +
    gleam('M-19 4q0-5 4-9', 3, 0.7);

// A tub of popcorn that is all coins, 250 wide and 290 high without what is in it.
const tubOutline = 'M-126-290h252L92-12Q90 0 78 0H-78q-12 0-14-12z';
export const tub =
    at(0, -270, coinHeap(262, 130, 1, 6)) +
    round(path(tubOutline, ivory.light) +
        group(times(4, index => path(`M${-126 + index * 72}-290h36L${-66 + index * 52 - 4} 0h-26z`, faceOf(red))), clip(path(tubOutline, '#000'))) +
        path(tubOutline, 'none', edge(red.outline, 4)), 10, '#5a0c2a', 0.5) +
    path('M-126-290q16 20 32 0 16 20 32 0 16 20 31 0 16 20 31 0 16 20 31 0 16 20 32 0 16 20 31 0 16 20 32 0l-3 16H-123z', '#fffdf6',
        edge(red.outline, 3)) +
    disc(0, -136, 58, faceOf(gold), edge(gold.outline, 4)) + disc(0, -136, 47, faceOf(red), edge(gold.outline, 2.6)) + at(0, -136, goldStar, 1.25);

export const bolt = round(path(rounded([[10, -58], [-30, 8], [-4, 8], [-14, 58], [32, -14], [6, -14], [24, -58]], 4),
    radial('#fffbd0, #ffd23f .6, #ff9a1f'), edge('#a8520a', 4)), 4, '#a03a00');
// A heart full of energy.
export const strongHeart = round(heart, 3, '#6a0a3a', 0.5) + at(0, 0, bolt, 0.27);
export const balloon = (colour, string = 'M0 52Q-14 90 4 130') =>
    line(string, '#fff', 2.4, faint(0.9)) + solid('M-8 58 0 44 8 58z', colour, 2.4) +
    round(oval(0, 0, 38, 48, ballOf(colour), edge(colour.outline, 3)), 5, '#3a0a5a') + gleam('M-22-16q3-16 16-20', 7, 0.85);

// A stack of pancakes on a plate, 190 wide and 150 high.
const crumb = material('#ffe2a0', '#f7b95a', '#cf7c28', '#8a4714');
const pancake = (y, shift) =>
    path(`M${shift - 72} ${y}q-4 24 12 26h120q16-2 12-26z`, '#ffe9b8', edge(crumb.outline, 3)) +
    oval(shift, y, 72, 23, radial(`${crumb.light}, ${crumb.base} .6, ${crumb.dark}`, 0.42, 0.35, 0.7), edge(crumb.outline, 3));
const syrup = 'M-54-106C-52-128 52-128 54-106 60-98 54-86 50-74 46-62 36-64 36-78 32-90 22-88 18-78V-50Q12-38 4-50V-82C-4-90-14-86-18-78-22-62-36-62-38-78-42-90-58-92-54-106z';
export const pancakes =
    round(oval(0, -14, 98, 25, '#fff', edge('#7a8db2', 3)), 5) + oval(0, -17, 78, 17, '#dfe7f5') +
    each([[2, -34], [-3, -58], [3, -82], [0, -106]], ([shift, y]) => round(pancake(y, shift), 4, '#7a2a00')) +
    round(solid(syrup, material('#d87a3a', '#a84a1c', '#74290c', '#4a1806'), 3), 3, '#2a0a00') + gleam('M-40-110q16-10 36-11', 4, 0.7) +
    round(solid(rounded([[-24, -124], [4, -134], [28, -124], [28, -112], [0, -102], [-24, -112]], 5),
        material('#fffbd0', '#ffe680', '#f0b83a', '#a86a10'), 2.6), 3, '#a05a00');
