// Things that stand for a feature, on a button or in its dialog. Each is drawn around its middle, and is about 100 across.
import {
    at, ballOf, clip, disc, down, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, polar, rect,
    rod, rounded, sideOf, solid, times,
} from './screens.mjs';
import { gem, goldStar } from './treasure.mjs';

const { blue, china, gold, green, ivory, navy, orange, red, steel, wood, yellow } = materials;

const stripe = index => solid(`M${-40 + index * 16}-42h16L${-31.2 + index * 20.8}-14a10.4 10 0 0 1-20.8 0z`, index % 2 ? ivory : red, 0);

export const stall =
    rect(-41, -20, 82, 60, 4, faceOf(ivory), edge(wood.outline, 2.5)) +
    rect(-33, -18, 66, 42, 3, down('#2c1260, #7a3cd0'), edge(wood.outline, 2)) +
    at(0, 10, gem, 0.66) +
    rect(-43, 26, 86, 18, 3, faceOf(wood), edge(wood.outline, 2.5)) +
    rect(-48, 22, 96, 9, 4, faceOf(materials.pine), edge(wood.outline, 2.5)) +
    times(5, stripe) +
    line(`M-40-42h80l12 28${'a10.4 10 0 0 1-20.8 0'.repeat(5)}z`, red.outline, 2.5) +
    rect(-43, -47, 86, 8, 4, faceOf(gold), edge(gold.outline, 2.2));

const continents =
    'M-44-22q10-18 26-18 10 4 2 12t-2 14q-4 8-12 6 2 8 12 8t8 14q-4 8-8 20-8-4-8-18-12-4-12-16-8-6-6-22z' +
    'M6-36q18-10 34 10l6 22q-8 4-12-2-2 10 0 16-2 16-14 22-6-8-4-20-14 0-14-12 2-10 14-10 0-6-8-6-8-10-2-20z';

export const globe =
    disc(0, 0, 44, ballOf(blue)) +
    group(solid(continents, green, 1.8) + path('M44-20A46 46 0 0 1-26 36 44 44 0 0 0 44-20', '#12306e', faint(0.25)), clip(disc(0, 0, 44, '#000'))) +
    disc(0, 0, 44, 'none', edge(blue.outline, 2.5)) +
    gleam('M-34-14q6-16 22-21', 4, 0.7);

// Its point is at 0,0.
export const pin = solid('M0 0C-6-10-16-18-16-29a16 16 0 0 1 32 0C16-18 6-10 0 0z', red, 2.4, ballOf) + disc(0, -29, 6.5, '#fff', edge(red.outline, 1.6));

const buckle = rect(-4.5, -14, 9, 26, 3, wood.dark, edge(wood.outline, 1.6)) + rect(-7, -3, 14, 11, 3, 'none', edge(gold.outline, 5)) + rect(-7, -3, 14, 11, 3, 'none', edge(gold.base, 2.6));
const knapsackBody =
    mirrored(rect(28, 4, 20, 34, 8, faceOf(wood), edge(wood.outline, 2.4))) +
    solid('M-32-26h64q6 30 6 56 0 16-16 16h-44q-16 0-16-16 0-26 6-56z', orange, 2.5, sideOf) +
    rect(-23, 17, 46, 22, 7, faceOf(materials.yellow), edge(orange.outline, 2)) +
    line('M-16 24h32', orange.outline, 1.6, 'stroke-dasharray="3 4"');

export const knapsack =
    rod('M-13-36c0-16 26-16 26 0', wood.base, wood.outline, 5) +
    knapsackBody +
    solid('M-22-38h44q14 0 14 16v8q0 20-20 20h-32q-20 0-20-20v-8q0-16 14-16z', red) +
    gleam('M-28-22q0-9 9-10', 3.5) + mirrored(at(19, 2, buckle)) + at(0, -18, goldStar, 0.36);

export const openKnapsack =
    solid('M-32-26q-6-32 16-32h32q22 0 16 32z', material(red.dark, red.dark, red.outline, red.outline)) +
    knapsackBody +
    oval(0, -25, 33, 10, down('#42200e, #7a4424'), edge(orange.outline, 6.5)) + oval(0, -25, 33, 10, 'none', edge(orange.light, 3));

const teeth = Array.from({ length: 8 }, (_, index) => [[33, -16], [46, -10], [46, 10], [33, 16]].map(([radius, turn]) => polar(radius, index * 45 + turn))).flat();
const gearOutline = `${rounded(teeth, 3)}M-14 0a14 14 0 1 0 28 0 14 14 0 1 0-28 0z`;
export const gear =
    at(0, 4, path(gearOutline, blue.outline, edge(blue.outline, 3))) +
    path(gearOutline, down('#fff, #dcebfb'), edge(blue.outline, 3)) + disc(0, 0, 22, 'none', edge(steel.base, 3));

const cloudOutline = 'M-30 28a21 21 0 0 1-5-41 27 27 0 0 1 50-10 20 20 0 0 1 24 14 19 19 0 0 1-5 37z';
export const cloud =
    path(cloudOutline, down('#fff, #f0f9ff .5, #b6dcfa'), edge('#4a8fd6', 2)) +
    line('M15-23q-5 2-7 6M-35-13q5 0 8 2', '#a6cff2', 2) +
    mirrored(line('M8 5q5-7 10 0', '#2a4a86', 2.6) + oval(23, 12, 5.5, 3.4, '#ff9aaa', faint(0.8))) +
    line('M-5 12q5 6 10 0', '#2a4a86', 2.4);

// `screen` is drawn around the middle, and cut off at 48 by 82.
export const phone = screen =>
    rect(-27, -47, 58, 97, 11, navy.outline) +
    rect(-29, -49, 58, 97, 11, faceOf(navy), edge(navy.outline, 2)) +
    group(rect(-24, -42, 48, 82, 0, down('#8fe0ff, #fff1c8')) + screen + path('M-24-42h34L-24 6z', '#fff', faint(0.22)), clip(rect(-24, -42, 48, 82, 6, '#000'))) +
    rect(-9, -44, 18, 6, 3, navy.dark);

export const bin =
    solid('M-31-22h62L25 40q-1 7-8 7h-34q-7 0-8-7z', steel, 2.5, sideOf) +
    line('M-15-8l2 42M0-8v42M15-8l-2 42', steel.dark, 4.5) +
    at(0, -27, rod('M-10-10c0-12 20-12 20 0', steel.base, steel.outline, 4) + solid('M-31-2q4-10 31-10T31-2z', steel, 2.4, sideOf) + rect(-37, -3, 74, 9, 4.5, faceOf(steel), edge(steel.outline, 2.4)), 1, -8);

// `screen` is drawn around the middle of the glass.
export const television = (casing, screen) =>
    mirrored(rod('M4-34 20-54', steel.base, steel.outline, 2.5) + disc(21, -55, 4.5, ballOf(gold), edge(gold.outline, 1.8)) + rod('M32 34l5 12', wood.base, wood.outline, 6)) +
    rect(-54, -36, 108, 76, 15, faceOf(casing), edge(casing.outline, 2.5)) +
    rect(-46, -28, 74, 60, 12, down('#e6fbff, #6fd0ff'), edge(casing.outline, 2.5)) +
    at(-9, 2, screen) + gleam('M-39-10q0-11 11-11', 3.5, 0.9) +
    placed(disc(0, 0, 6, ballOf(gold), edge(gold.outline, 1.8)), [[41, -16], [41, 1]]) +
    line('M36 17h10M36 23h10', casing.outline, 2.2);

export const playMark = solid(rounded([[-13, -19], [20, 0], [-13, 19]], 6), orange, 2.4);

export const shield =
    solid('M0-50Q20-36 42-36C44 8 30 36 0 50-30 36-44 8-42-36-20-36 0-50z', gold) +
    solid('M0-40Q16-29 34-28C34 6 24 28 0 41-24 28-34 6-34-28-16-29 0-40z', blue, 2) +
    path('M0-39Q16-28 33-27C33 6 24 27 0 40z', blue.outline, faint(0.2)) +
    rod('M-15 0-4 12 17-13', '#fff', blue.outline, 8);

export const rocket =
    solid('M-13 40Q-18 62 0 86 18 62 13 40z', orange, 2) + path('M-7 40Q-9 54 0 68 9 54 7 40z', '#fff3a6') +
    mirrored(solid('M18 2q22 12 20 46-8-12-24-14z', red, 2.2)) +
    solid('M-13 34h26l2 9h-30z', steel, 2, sideOf) +
    solid('M0-62C28-38 28 4 17 36h-34C-28 4-28-38 0-62z', china, 2.2, sideOf) +
    solid('M0-62Q15-49 20-30-0-24-20-30-15-49 0-62z', red, 2.2, sideOf) +
    disc(0, -6, 13, faceOf(gold), edge(gold.outline, 2)) + disc(0, -6, 9, ballOf(blue), edge(gold.outline, 1.4)) + gleam('M-5-8q1-3 4-4', 2, 0.9) +
    rect(-2.5, 18, 5, 28, 2.5, red.base, edge(red.outline, 2));

export const lightBulb =
    solid('M-13 22h26l-3 22q-10 7-20 0z', steel, 2.4, sideOf) + line('M-12 30h24M-11 37h22', steel.outline, 2.2) +
    solid('M-14 24C-14 8-32 2-32-20a32 32 0 0 1 64 0C32 2 14 8 14 24z', yellow, 2.8, ballOf) +
    line('M-7 22-12-10q6 7 12 0 6 7 12 0L7 22', '#d9780a', 3) + gleam('M-22-22q2-13 13-18', 4.5, 0.85);

// A sign of prohibition, 68 across.
export const forbidden = rod('M-30 0a30 30 0 1 0 60 0 30 30 0 1 0-60 0M-21-21 21 21', red.base, red.outline, 8) + gleam('M-28-12q5-12 16-16', 2.5);
