// What is bought, picked and baked: each thing is drawn around its middle, and is about 100 across.
import {
    across, at, ballOf, clip, disc, down, edge, faceOf, faint, gleam, group, line, material, materials, oval, path, placed, polar, radial, rect, rod,
    round, seededRandom, sideOf, solid, times,
} from './screens.mjs';

const { china, gold, orange, pine, pink, red, steel, wood } = materials;
const leaf = material('#c4f48a', '#74c83c', '#3c8f2a', '#1f5c1c');
const plum = material('#dcb0ff', '#9a4ce0', '#6420a8', '#3c0e6c');
const crust = material('#ffdf9c', '#f0ac50', '#c4702a', '#7c3c10');
const cocoa = material('#c07a48', '#8a4a24', '#5c2a12', '#38160a');
const shaded = (drawing, size = 5, dark = '#7a1c3a') => round(drawing, size, dark, 0.38, 0.12);

// ---- fruit

// Two berries as toppings: 30 and 20 across.
export const strawberry =
    path('M0-11c7-4 15-1 14 8-1 8-8 16-14 18-6-2-13-10-14-18-1-9 7-12 14-8z', radial('#ff7d72, #f0283c .5, #c0122e', 0.35, 0.3, 0.8), edge('#9c0f26', 1.2)) +
    line('M-7 1v1M0 2v1M7 0v1M-3 8v1M4 7v1M3-4v1M9-5v1', '#ffe9a0', 1.7) +
    path('M0-7l-4 2-1-4-6-1 5-3-1-4 6 2 3-4 2 5 6 0-3 4 2 4z', '#5cc232', edge('#2c7a18', 1)) +
    gleam('M-10-2q0-3 2-4', 2, 0.75);

export const blueberry =
    disc(0, 0, 9, radial('#9db2ff, #5560d8 .5, #33309a', 0.35, 0.3, 0.75), edge('#28237a', 1)) +
    oval(2, -3, 3, 2.2, '#2b2680') + disc(-4, -3.5, 1.6, '#fff', faint(0.8));

const largeStrawberry = at(0, 0, strawberry, 2.9);
export const blueberries = solid('M-6-30Q-30-52-46-34-34-18-6-30zM4-30Q22-54 40-40 32-20 4-30z', leaf, 3) + placed(blueberry, [[-21, 2, 2.6], [22, 0, 2.6, 20], [1, 23, 2.8, -20]]);
export const tangerine =
    shaded(solid('M0-34C34-40 50-14 46 10 42 36 20 44 0 43-20 44-42 36-46 10-50-14-34-40 0-34z', orange, 3.2, ballOf), 6, '#8a2a00') +
    placed(disc(0, 0, 1.7, orange.dark, faint(0.6)), [[-22, 14], [-8, 28], [12, 20], [28, 10], [22, -8], [-30, -4], [0, 6]]) +
    solid('M2-32C10-52 34-52 42-44 34-28 16-24 2-32z', leaf, 2.8) + rod('M0-32l-3-10', wood.base, wood.outline, 4) + gleam('M-32-10q6-14 17-16', 5, 0.75);

const spikes = solid('M0-12C-10-22-30-24-38-20-30-30-18-32-12-30-18-38-22-46-20-50-10-46-4-40 0-34 4-40 10-46 20-50 22-46 18-38 12-30 18-32 30-30 38-20 30-24 10-22 0-12z', leaf, 3);
const rind = 'M0-18C26-20 32 2 30 18 28 40 14 48 0 48-14 48-28 40-30 18-32 2-26-20 0-18z';
export const pineapple =
    shaded(path(rind, ballOf(material('#ffe67a', '#fcb81c', '#d87c0a', '')), edge('#8c4c04', 3.2)), 5, '#8a3a00') +
    group(line(times(6, index => `M${-60 + index * 18}-20l50 70M${60 - index * 18}-20l-50 70`), '#b8660a', 2.4, faint(0.75)), clip(path(rind, '#000'))) + spikes + gleam('M-20 0q2-8 8-10', 4.5, 0.7);

export const kiwi =
    disc(0, 0, 45, ballOf(material('#b88a58', '#8e6234', '#5c3c1c', '')), edge('#4a2c12', 3.2)) + disc(0, 0, 38, radial('#f0ffc0 .2, #a8e04a .45, #6cbc2c')) +
    times(16, index => at(0, 0, line('M0-16V-33', '#d8f88a', 2, faint(0.7)) + oval(0, -20, 1.8, 3.4, '#28321a'), 1, index * 22.5)) + oval(0, 0, 11, 10, '#f6ffdc') + gleam('M-30-14q5-12 15-17', 4.5, 0.7);

const cube = path('M-24-8 0-20 24-8V20L0 34-24 20z', '#a8ecff', edge('#1a7aa8', 3)) + path('M-24-8 0-20 24-8 0 4z', '#f2feff') + path('M0 4 24-8V20L0 34z', '#5cc8ee') + line('M-24-8 0 4 24-8M0 4V34', '#1a7aa8', 2) + gleam('M-17 4v10', 4, 0.95);
export const ice = placed(cube, [[-20, -16, 0.9, -8], [23, -14, 0.86, 10], [2, 12, 1.02]]);

export const grapes =
    rod('M2-34Q0-44 8-50', wood.base, wood.outline, 4.5) + solid('M2-34C-6-54-34-50-42-40-32-24-12-22 2-34z', leaf, 2.8) +
    placed(disc(0, 0, 13.5, ballOf(plum), edge(plum.outline, 2.6)) + gleam('M-6-4q1-4 4-5', 3, 0.8), [[-28, -14], [0, -20], [28, -14], [-15, 6], [14, 6], [0, 0], [-1, 26], [-16, 22, 0.8], [15, 22, 0.8], [0, 42, 0.72]]);

export const cherries =
    line('M-22 14Q-14-22 14-44M24 18Q26-18 14-44', leaf.outline, 6) + line('M-22 14Q-14-22 14-44M24 18Q26-18 14-44', leaf.base, 3) + solid('M14-44C-4-54-24-48-30-38-16-28 4-30 14-44z', leaf, 2.6) +
    placed(disc(0, 0, 20, ballOf(red), edge(red.outline, 3)) + line('M-7-13q7 5 13 0', red.outline, 2, faint(0.6)) + gleam('M-11-3q1-8 7-9', 4, 0.85), [[-23, 24], [24, 28]]);
export const apple =
    shaded(solid('M0-26C14-40 46-34 44-2 42 28 22 46 8 42 2 40-2 40-8 42-22 46-42 28-44-2-46-34-14-40 0-26z', red, 3.2, ballOf), 6) + line('M-10-27q10 8 20 0', red.outline, 2.6) + rod('M0-26Q0-40 6-48', wood.base, wood.outline, 4) + solid('M5-36C12-50 30-50 38-44 32-30 16-28 5-36z', leaf, 2.6) + gleam('M-31-8q2-12 11-15', 5.5, 0.8);
export const pear =
    shaded(solid('M0-40C16-40 18-22 22-10 30 4 40 12 36 28 30 48-30 48-36 28-40 12-30 4-22-10-18-22-16-40 0-40z', material('#f4fba0', '#c4dc3c', '#8aa41c', '#4c6008'), 3.2, ballOf), 6, '#3c5a00') + rod('M0-40Q0-48 6-52', wood.base, wood.outline, 4) + solid('M4-42C12-54 28-52 34-46 28-36 14-34 4-42z', leaf, 2.6) + gleam('M-22 8q-4 8-2 16', 5, 0.75);
const citrus = (peel, dark) => shaded(path('M-48 2C-42-4-40-8-34-16-14-38 20-38 36-14 40-8 44-4 48 0 44 6 40 10 34 18 14 38-20 36-36 16-40 10-42 6-48 2z', ballOf(peel), edge(peel.outline, 3.2)), 6, dark) + placed(disc(0, 0, 1.6, peel.dark, faint(0.6)), [[-14, 14], [4, 20], [18, 10], [8, -2], [-22, 2], [24, -6]]) + gleam('M-26-8q8-12 20-12', 5, 0.8);
export const lemon = at(0, 0, citrus(material('#fff8a0', '#ffdc2c', '#e4a40c', '#8c5c04'), '#9a5a00'), 1, -18);
export const lime = at(0, 0, citrus(material('#d8f88c', '#86cc34', '#4c9420', '#245c10'), '#1c5a00'), 1, -18);

// ---- vegetables

export const carrot =
    solid('M0-20C-16-34-28-44-24-50-14-50-8-44-4-38-6-50 2-56 8-50 10-46 8-40 8-36 14-44 24-48 28-42 28-34 12-26 0-20z', leaf, 3) +
    shaded(solid('M-22-18C-14-32 14-32 22-18 24 4 8 36 0 52-8 36-24 4-22-18z', orange, 3.4, sideOf), 5, '#8a2a00') +
    line('M-20-6q8 3 14 0M20 4q-7 4-14 2M-13 16q6 3 11 0M9 28q-4 2-8 1', orange.outline, 2.6, faint(0.75)) + gleam('M-12-16q-3 10 0 18', 4.5, 0.7);

const calyx = solid('M0-30C-6-38-22-40-32-34-24-30-18-28-14-24-18-20-20-14-18-8-10-10-4-16 0-22 4-16 10-10 18-8 20-14 18-20 14-24 18-28 24-30 32-34 22-40 6-38 0-30z', leaf, 2.8) + rod('M0-30Q0-42 7-46', leaf.base, leaf.outline, 4.5);
export const tomato =
    shaded(solid('M0-28C26-38 48-20 47 6 46 32 24 44 0 43-24 44-46 32-47 6-48-20-26-38 0-28z', material('#ff9474', '#f43c30', '#be1424', '#780c1c'), 3.4, ballOf), 7) + calyx + gleam('M-34-2q2-14 12-19', 6, 0.8) + disc(-33, 9, 2.6, '#fff', faint(0.7));

const pea = disc(0, 0, 11.5, ballOf(material('#e4ffa4', '#9ce04c', '#58a428', '')), edge('#347014', 2.4)) + gleam('M-5-3q1-4 4-4', 2.8, 0.9);
export const peaPod = at(0, 0,
    rod('M-46 0h-10', leaf.base, leaf.outline, 4) + solid('M-50 0C-34-30 30-32 54-4 30 30-32 28-50 0z', leaf, 3.2) + path('M-42 0C-28-19 26-20 44-3 26 17-28 17-42 0z', down('#2c7a1c, #58a82c'), edge(leaf.outline, 2)) +
    placed(pea, [[-25, 0, 0.82], [-3, 0, 1.04], [21, -1, 0.92]]) + path('M-50 0C-32 26 30 30 54-4 30 14-30 16-50 0z', down(`${leaf.light}, ${leaf.base}`), edge(leaf.outline, 2.8)) + solid('M-44-3C-54-14-52-20-48-22-42-18-38-12-36-8z', leaf, 2.2), 1, -24);

const ruffle = radius => `M${times(18, index => `${index ? 'Q' + polar(radius * 1.12, index * 20 - 10).join(' ') + ' ' : ''}${polar(radius, index * 20).join(' ')}`)}z`;
export const lettuce =
    [[46, leaf], [35, material('#dcfa9c', '#a4dc54', '#64ac30', '#347418')], [23, material('#f6ffc8', '#d0f080', '#94c848', '#5c9428')]].map(([radius, tone], index) => shaded(solid(ruffle(radius), tone, 3 - index * 0.4), 4, '#1c5a1c')).join('') +
    line('M0 10V-12M0 6-12-6M0 4 11-6M-26 22-36 28M26 22 36 28M-28-20-37-25M28-20 37-25', '#fbffe4', 3, faint(0.85));
export const onion =
    rod('M0-32-3-48M2-32 10-46', leaf.light, leaf.outline, 4.5) + shaded(solid('M0-36C6-22 44-16 44 10 42 34 18 42 0 42-18 42-42 34-44 10-44-16-6-22 0-36z', material('#ffe6b0', '#f0b058', '#c47830', '#7c4414'), 3.2, ballOf), 6) +
    line('M-2-26C-26-6-26 24-8 40M2-26C26-6 26 24 8 40M0-26V40', '#a8602a', 2.2, faint(0.6)) + line('M-8 43l-3 6M0 43v7M8 43l3 6', '#a8703c', 2.6) + gleam('M-32 4q2-10 10-14', 4.5, 0.7);
export const cucumber = at(-7, -4,
    rect(-50, -17, 100, 34, 17, down(`${leaf.base}, ${leaf.dark}`), edge(leaf.outline, 3.2)) + line('M-36-8h50M-30 6h60', leaf.light, 3, faint(0.7)) +
    placed(disc(0, 0, 22, leaf.dark, edge(leaf.outline, 3)) + disc(0, 0, 17.5, radial('#fbffd8 .3, #d4f4a0')) + times(7, index => oval(...polar(9, index * 51), 1.6, 2.6, '#a4c464')), [[26, 20], [40, 26, 0.86]]), 1, -18);
export const broccoli =
    solid('M-14 2h28l-5 34q2 12 8 12h-34q6 0 8-12z', material('#e4f8b0', '#b4dc74', '#7cac44', '#3c6c1c'), 3, sideOf) + rod('M-8 14-24 0M8 14 24 0', '#b4dc74', '#3c6c1c', 8) +
    shaded(placed(disc(0, 0, 19, ballOf(leaf), edge(leaf.outline, 3)), [[-30, -6], [30, -6], [-18, -26], [18, -26], [0, -10, 1.1]]), 3, '#0c4a1c') + placed(disc(0, 0, 2.6, leaf.light), [[-34, -10], [-20, -30], [-8, -18], [6, -12], [16, -32], [30, -12], [-26, -2], [24, 0], [2, -24]]);

// ---- baked and sweet

const confetti = (count, inner, outer, seed = 5) => {
    const random = seededRandom(seed);
    return times(count, index => at(...polar(random(inner, outer), index * (360 / count) + random(-8, 8)), line('M-3.5 0h7', ['#fff', '#ffe14a', '#5ad4ff', '#a8f06a'][index % 4], 4), 1, random(0, 180)));
};
export const doughnut =
    disc(0, 4, 46, ballOf(crust), edge(crust.outline, 3.4)) +
    shaded(solid('M0-44C26-46 45-26 44-2 42 8 38 10 36 20 28 34 20 30 10 38 0 42-6 36-16 36-28 34-30 24-38 18-46 8-44-6-42-12-36-34-18-44 0-44z', pink, 3), 5, '#a01c5a') +
    disc(0, -2, 14.5, crust.dark, edge(crust.outline, 3)) + path('M-13 2a13 13 0 0 0 26 0q-13 8-26 0z', crust.light) + confetti(17, 22, 35) + gleam('M-34-12q6-18 20-22', 5, 0.8);

const chip = solid('M-7 3Q-7-6 1-6 8-5 7 3 0 8-7 3z', cocoa, 2);
export const cookie =
    shaded(solid('M2-45C20-46 32-36 40-24 50-8 46 12 38 24 26 40 12 46-4 45-22 44-36 34-43 18-48 0-44-18-34-30-24-42-12-44 2-45z', crust, 3.4, ballOf), 6, '#8a3a0a') +
    placed(chip, [[-20, -20, 1.2, 12], [12, -26, 1.1, -20], [28, -2, 1.25, 30], [-2, 2, 1.3], [-28, 10, 1.1, 40], [14, 24, 1.2, -14], [-12, 30, 1]]) + line('M-2-14l5 3M20 12l4-4M-30-6l4 4M-14 16l5 1', crust.dark, 3);

export const cupcake =
    solid('M-33 6h66l-9 38q-1 5-6 5h-36q-5 0-6-5z', material('#b8f4f0', '#4cc8d0', '#1c8c9c', '#0c5468'), 3.2, sideOf) + line('M-20 10l5 36M-7 10l2 37M7 10l-2 37M20 10l-5 36', '#fff', 3, faint(0.6)) +
    shaded(solid('M-40 6C-48-8-34-18-28-18-32-32-16-38-12-36-12-48 6-50 6-40 18-42 24-30 20-24 34-28 38-14 34-10 46-8 46 8 36 10 20 16-20 16-40 6z', pink, 3.2), 5, '#a01c5a') +
    line('M-26-16q20 10 44 4M-12-34q12 7 26 4', pink.dark, 3, faint(0.7)) + at(0, -44, disc(0, 0, 9, ballOf(red), edge(red.outline, 2.6)) + gleam('M-4-3q1-3 4-3', 2.6)) + placed(line('M-3 0h6', '#fff', 3.6), [[-26, 0, 1, 30], [-6, -8, 1, -30], [16, 2, 1, 60], [28, -4], [2, -24, 1, 20]]);

export const milk =
    path('M-28-44h56l-7 86q-1 6-8 6h-26q-7 0-8-6z', '#e8f8ff', edge('#5a90b4', 3.4)) + path('M-24-26h48l-5 66q-1 4-6 4h-26q-5 0-6-4z', across('#e4ecf8, #ffffff .3, #ffffff .6, #ccd8ec')) + oval(0, -26, 24, 5.5, '#fff', edge('#c4d4e8', 1.6)) +
    oval(0, -44, 28, 6, '#f4fcff', edge('#5a90b4', 3)) + gleam('M-17-16l4 44', 5, 1);
export const egg = shaded(solid('M0-44C22-44 38-10 38 12 38 34 20 46 0 46-20 46-38 34-38 12-38-10-22-44 0-44z', material('#fff4e4', '#f8d4ac', '#dca074', '#94583a'), 3.2, ballOf), 6, '#8a3a1a') + gleam('M-20-8q4-14 12-18', 6, 0.85);
const yolk = solid('M-30-12C-26-34 6-40 20-28 40-28 46-2 34 8 36 28 8 38-6 28-28 34-40 8-30-12z', china, 2.6) + shaded(disc(0, -2, 15, ballOf(gold), edge(gold.outline, 2.4)), 3, '#a85000') + gleam('M-8-7q3-5 7-5', 3.4, 0.9);
export const friedEgg =
    rod('M34 26 54 44', wood.base, wood.outline, 11) + disc(-4, 3, 45, '#20212c') + disc(-4, -2, 45, faceOf(steel), edge('#2c3450', 3.2)) + disc(-4, -1, 38, radial('#5a5e78, #34364a'), edge('#20212c', 2)) + at(-5, 0, yolk, 0.86);
const rasher = 'M-50-16Q-38-34-25-18T0-18 25-18 50-22V12Q38 30 25 14T0 14-25 14-50 18z';
export const bacon = at(0, 0, shaded(path(rasher, '#e8505a', edge('#841a2a', 3.2)), 4) + line('M-46-7Q-36-22-25-7T0-7 25-7 46-11', '#ffe0c8', 9) + line('M-46 8Q-36-6-25 8T0 8 25 8 46 4', '#ffc8b0', 5), 1, -20);

export const croissant = at(0, 4,
    shaded(solid('M-50 22C-54 0-44-16-28-24-20-38 20-38 28-24 44-16 54 0 50 22 46 30 36 28 32 20 28 8 20 4 10 4H-10C-20 4-28 8-32 20-36 28-46 30-50 22z', crust, 3.4, ballOf), 6, '#8a3a0a') +
    line('M-30-22Q-34-4-26 9M-14-33Q-20-12-12 4M14-33Q20-12 12 4M30-22Q34-4 26 9', crust.outline, 3, faint(0.75)) + gleam('M-22-22q3-4 7-5M-5-27h10M18-26q4 2 6 5', 4.5, 0.7), 1.04);

const pot = material('#ffd08a', '#e8923c', '#b05c1c', '#6c3408');
export const honeyPot =
    shaded(solid('M-30-26C-50-14-48 38-28 44H28C48 38 50-14 30-26z', pot, 3.4, sideOf), 5, '#6a2a00') + oval(0, -28, 33, 9, pot.light, edge(pot.outline, 3)) + oval(0, -29, 26, 6, '#a8500c') +
    path('M-26-29q26 12 52 0 4 4 0 10-3 12-9 12t-8-9q-5-2-9 2-2 16-9 16t-9-16q-7-2-10-6z', down('#ffe27a, #ffb01c'), edge('#b8660a', 2.2)) +
    rod('M10-30 24-52', pine.base, wood.outline, 5) + rect(-23, 10, 46, 22, 7, '#fff6dc', edge(pot.outline, 2.2)) + path('M-7 16 0 12l7 4v8l-7 4-7-4z', gold.base, edge(gold.outline, 1.8)) + gleam('M-34-6q-2 12 1 24', 4, 0.6);

export const juice =
    rod('M8-18 22-54 34-56', pink.base, pink.outline, 5) + path('M-28-30h56l-8 70q-1 8-9 8h-22q-8 0-9-8z', '#e8f8ffb0') + path('M-26-18h52l-6 56q-1 6-6 6h-28q-5 0-6-6z', down('#ffd84a, #ff9c2a .6, #ff5f5a')) +
    placed(rect(-8, -8, 16, 16, 4, '#ffffff80', edge('#fff', 1.8)), [[-10, -8, 1, 14], [9, 2, 0.9, -16]]) + path('M-28-30h56l-8 70q-1 8-9 8h-22q-8 0-9-8z', 'none', edge('#5a90b4', 3.4)) +
    at(-26, -30, disc(0, 0, 17, orange.base, edge(orange.outline, 3)) + disc(0, 0, 12.5, '#fff0c8') + times(6, index => at(0, 0, path('M0-1.5-4-10Q0-12.5 4-10z', '#ffb02c'), 1, index * 60))) + gleam('M-18-6l4 42', 4.5, 0.9);

export const teacup =
    line('M-12-34q-6-7 0-14M2-32q-6-8 0-17M16-34q-6-7 0-14', '#fff', 4.5, faint(0.85)) + rod('M30-8c22-4 20 26-6 26', china.base, china.outline, 7) + oval(0, 38, 46, 9, faceOf(china), edge(china.outline, 3)) +
    solid('M-36-18h72C36 14 24 36 0 36S-36 14-36-18z', china, 3.2, sideOf) + oval(0, -18, 36, 8.5, '#8a4a20', edge(china.outline, 3)) + line('M-30 2q30 16 60 0', pink.base, 4) + gleam('M-25-4q2 14 9 22', 4, 0.9);

export const herb =
    rod('M0 48V-20', leaf.dark, leaf.outline, 4) + placed(solid('M0 0C-12-8-34-8-42-24-28-38-6-28 0 0z', leaf, 3) + line('M-4-5-28-22', leaf.light, 2.4), [[0, 40, 0.9, -8], [0, 14], [0, 40, '-.9 .9', 8], [0, 14, '-1 1']]) + solid('M0-4C-20-16-14-44 0-50 14-44 20-16 0-4z', leaf, 3) + line('M0-10V-38', leaf.light, 2.4);

export const shortcake =
    solid('M-46 4 40-16 48 2V34L-46 42z', material('#fff0c0', '#fcd27c', '#e0a040', '#94581a'), 3.2) + path('M-46 18 48 12v8L-46 28z', '#fff', edge('#e8c8c8', 1)) + placed(path('M-5 0a5 5 0 0 1 10 0z', red.base), [[-30, 27], [-8, 25.5], [14, 23.5], [34, 21.5]]) +
    shaded(solid('M-46 4C-40-16 8-30 34-28 46-26 50-12 48 2 40 10 34 0 26 2 18 12 12 4 4 6-6 16-12 8-20 9-30 18-40 14-46 4z', china, 3), 4, '#a07a9a') + at(8, -32, strawberry, 1.25, 6);

const cone = path('M-24 2 0 52 24 2z', crust.base, edge(crust.outline, 3.2)) + line('M-15 4 7 36M0 4 14 24M15 4-7 36M0 4-14 24', crust.dark, 2.4);
export const softIce =
    cone + shaded(solid('M-32 4C-40-10-26-18-24-16-30-28-14-34-12-32-14-44-2-52 6-54 2-46 12-42 12-34 26-32 28-20 24-16 38-14 38 0 32 6 20 12-20 12-32 4z', china, 3.2), 5, '#a07a9a') + line('M-24-12q22 8 44-4M-12-30q12 5 22-2', '#d8c8e0', 3.4) + gleam('M-22-4q6 3 12 4', 3.6, 1);
export const shavedIce =
    solid('M-30 2h60l-8 38q-2 8-10 8h-24q-8 0-10-8z', material('#c8f4ff', '#5cc8ec', '#2484b8', '#0e4a74'), 3.2, sideOf) + line('M-16 8l4 34M0 8v36M16 8l-4 34', '#fff', 3, faint(0.55)) +
    shaded(solid('M-38 2C-40-26-22-48 0-48S40-26 38 2Q0 14-38 2z', china, 3.2), 5, '#6a8ac0') + path('M-33-14C-26-38-14-47 0-47S28-36 33-14Q24-2 18-12 10 4 2-10-8 6-14-10-24 2-33-14z', down('#ff7a9c, #f0345c'), edge('#b01c48', 2.2)) + at(0, -48, disc(0, 0, 8, ballOf(red), edge(red.outline, 2.4))) + gleam('M-22-26q6-10 13-13', 4.5, 0.75);
export const soda =
    rod('M4-34 12-56 26-58', '#fff', red.outline, 5) + solid('M-28-28h56l-7 70q-1 6-7 6h-28q-6 0-7-6z', red, 3.4, sideOf) + path('M-26-6h52l-3 28h-46z', '#fff8ea') + disc(0, 8, 9, red.base) + rect(-33, -36, 66, 11, 5, faceOf(china), edge(china.outline, 3)) + gleam('M-18-20l2 12', 4, 0.8);
export const watermelon = at(0, -12,
    path('M-50-12A50 50 0 0 0 50-12z', leaf.base, edge(leaf.outline, 3.4)) + path('M-43-12A43 43 0 0 0 43-12z', '#f6ffd8') + path('M-38-12A38 38 0 0 0 38-12z', down('#ff8a7c, #f0344a')) + placed(path('M0-4Q4 2 0 4-4 2 0-4z', '#3a141c'), [[-22, -2, 1.1], [-4, 0, 1.1], [14, -2, 1.1], [-13, 11, 1.1], [6, 13, 1.1], [26, 0, 0.9]]) + gleam('M-32-6h8', 3.5, 0.7), 1.06, -10);
export const sandwich = at(0, 0,
    solid('M-46 26 40 14 46 24-40 38z', crust, 3) + path('M-50 20Q-40 12-30 18T-8 14 14 10 36 6 48 10L42 20-44 32z', leaf.light, edge(leaf.outline, 2.4)) + path('M-46 12 44 0v9l-88 13z', red.base, edge(red.outline, 2)) + path('M-46 6 44-6v9l-88 13z', gold.base, edge(gold.outline, 2)) +
    shaded(solid('M-48 2 26-38Q34-42 38-34L48-12Q50-6 44-5L-42 10Q-52 10-48 2z', material('#fff4d8', '#fcdca4', '#e4a85c', '#94581c'), 3.2), 4, '#8a3a0a') + line('M-38 0 30-35', crust.base, 5), 1);
export const hotDog = at(0, 0,
    shaded(rect(-46, -4, 92, 32, 16, faceOf(crust), edge(crust.outline, 3.4)), 5, '#8a3a0a') + shaded(rect(-54, -16, 108, 26, 13, faceOf(material('#ff9a78', '#dc5438', '#a42c1c', '#641410')), edge('#641410', 3.2)), 4) +
    line('M-42-3Q-35-14-28-3T-14-3 0-3 14-3 28-3 42-3', '#7a5200', 7.5) + line('M-42-3Q-35-14-28-3T-14-3 0-3 14-3 28-3 42-3', '#ffd83c', 4.5) + path('M-46 10q46 12 92 0v4q0 14-16 14h-60q-16 0-16-14z', down(`${crust.light}, ${crust.base}`), edge(crust.outline, 3)), 1, -14);
export const fries =
    times(11, index => at((index - 5) * 6.4, 4, rect(-4.5, -48 + ((index * 7) % 5) * 4, 9, 50, 2, '#ffd23f', edge('#b8740c', 2.2)) + rect(-2, -44 + ((index * 7) % 5) * 4, 3, 40, 1, '#fff0a0'), 1, (index - 5) * 2.6)) +
    solid('M-38-6Q0 16 38-6L28 46Q0 54-28 46z', red, 3.4, sideOf) + disc(0, 26, 11, '#fff8ea') + path('M0 18l2.4 5.2 5.6.6-4.2 3.8 1.2 5.6-5-3-5 3 1.2-5.6-4.2-3.8 5.6-.6z', red.base);
export const waffle =
    shaded(disc(0, 2, 46, ballOf(crust), edge(crust.outline, 3.4)), 6, '#8a3a0a') + group(times(7, row => times(7, column => rect(column * 14 - 48, row * 14 - 46, 10, 10, 2.5, crust.dark, faint(0.8)))), clip(disc(0, 2, 40, '#000'))) +
    path('M-26-8C-30-26 6-34 20-20 34-16 32 4 22 8 22 20 10 20 8 10-4 18-10 14-12 8-22 10-28 2-26-8z', down('#c8702a, #8a3c10'), edge('#5c240a', 2.4)) + solid('M-12-14 8-18 12 0-8 4z', material('#fffbd0', '#ffe27a', '#f0b83c', '#a86c10'), 2.6) + gleam('M-16-10q3-8 10-10', 3.4, 0.7);

// By the names under which things.mjs lists them.
export const groceries = {
    strawberry: largeStrawberry, blueberries, tangerine, pineapple, ice, grapes, cherries, pear, lemon, lime, carrot, tomato, onion, cucumber, broccoli, doughnut, cookie, cupcake, egg, bacon,
    croissant, herb, shortcake, watermelon, sandwich, waffle, 'honey-pot': honeyPot, 'tropical-drink': juice, 'hot-beverage': teacup, 'soft-ice-cream': softIce, 'shaved-ice': shavedIce,
    'cup-with-straw': soda, 'hot-dog': hotDog, 'french-fries': fries, 'kiwi-fruit': kiwi, 'red-apple': apple, 'pea-pod': peaPod, 'leafy-green': lettuce, 'glass-of-milk': milk, cooking: friedEgg,
};
