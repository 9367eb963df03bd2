// What the cook wears at events, and her figures for their headers. Hats sit on a head, coats under a chin, as in cook.mjs.
import {
    across, at, ballOf, disc, each, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, picture,
    placed, rect, rimmed, rod, sideOf, solid, star,
} from './screens.mjs';

const { gold, navy, red, straw, teal } = materials;
const white = material('#ffffff', '#fbf8ff', '#d9d2ec', '#7d6f9e');

// Cut off at the waist by the header's lower edge. `drawing` is around the middle of her face.
export const headerFigure = (drawing, { width = 340, x = width / 2, rim = '#fff', scale = 0.84 } = {}) =>
    picture(width, 262, at(x, 133, rimmed(drawing, rim, 3), scale), { density: 1.5 });

// ---- hats

export const topHat = (felt = red, band = gold) =>
    at(0, -60,
        solid('M-44 4-53-74Q0-92 53-74L44 4Q0 20-44 4z', felt, 2.6, sideOf) +
        oval(0, -76, 53, 10, felt.light, edge(felt.outline, 2.4)) +
        solid('M-48-24Q0-8 48-24L44 4Q0 20-44 4z', band, 2.2, sideOf) +
        solid('M-82-4Q-84-16-68-14-40-4 0 4 40-4 68-14 84-16 82-4 60 22 0 24-60 22-82-4z', felt, 2.6) +
        gleam('M-70-6q30 16 60 18', 3) + gleam('M-40-62l4 30', 5, 0.4) +
        at(0, -4, path(star(5, 15, 7.5, 3), '#fff6c0', edge(band.outline, 2))), 1, -7);

const blossom = each([0, 72, 144, 216, 288], turn => at(0, 0, oval(0, -12, 8.5, 11, '#ff8cb4', edge('#a8345e', 1.8)), 1, turn)) +
    disc(0, 0, 6.5, gold.base, edge(gold.outline, 1.6));

export const sunHat = (ribbon = teal) =>
    at(0, -58,
        solid('M-104 12C-104-2-70-22 0-22S104-2 104 12Q96 20 78 13 0-8-78 13-96 20-104 12z', straw, 2.6) +
        line('M-92 7Q-50-12 0-12T92 7M-76-3Q-40-17 0-17T76-3', straw.dark, 1.8, 'stroke-dasharray="7 5"') +
        solid('M-54-12C-56-66-30-78 0-78S56-66 54-12Q0-26-54-12z', straw, 2.6, ballOf) +
        line('M-46-42q46-16 92 0M-36-60q36-12 72 0M-18-75q2 24-2 52M18-75q-2 24 2 52', straw.dark, 1.8, 'stroke-dasharray="7 5"') +
        solid('M-55-28Q0-44 55-28L54-10Q0-24-54-10z', ribbon, 2.2) +
        at(38, -26, blossom), 1, -4);

export const headphones = (shell = material('#ff9ad8', '#ff4fb4', '#c41f8c', '#6e0a50'), light = '#6ff0ff') =>
    rod('M-68-4C-74-104 74-104 68-4', shell.base, shell.outline, 9) + line('M-58-46Q-40-78 0-79', '#fff', 3, faint(0.6)) +
    mirrored(rect(56, -22, 24, 52, 12, faceOf(shell), edge(shell.outline, 2.6)) + rect(72, -15, 12, 38, 6, light, edge(shell.outline, 2.2)));

export const mortarboard = (felt = navy) =>
    solid('M-50-86h100l2 30Q0-38-52-56z', felt, 2.6, sideOf) +
    path('M0-64-88-92v7L0-56l88-29v-7z', felt.outline) +
    solid('M0-128 88-94 0-64-88-94z', felt, 2.6) + gleam('M-72-94 0-121', 3, 0.5) +
    disc(0, -97, 6, gold.base, edge(gold.outline, 2)) + rod('M2-97Q50-92 66-84L68-52', gold.base, gold.outline, 3.4) +
    solid('M61-54h14l5 26q-12 6-24 0z', gold, 2) + line('M65-46l-2 17M70-46v19M73-46l3 17', gold.outline, 1.4);

// A delivery rider's, with its visor up.
export const helmet = (shell = red) =>
    line('M-62 2Q-44 52-10 62M62 2Q44 52 10 62', '#3a1c3a', 4) +
    solid('M-72-8C-84-88-44-122 0-122S84-88 72-8Q62-36 44-42H-44Q-62-36-72-8z', shell, 2.8, ballOf) +
    solid('M-13-121Q0-125 13-121L11-44H-11z', white, 2) + gleam('M-52-66q8-28 30-38', 6, 0.7) +
    solid('M-54-44Q0-62 54-44L60-30Q0-48-60-30z', material('#d8f6ff', '#8ad4f0', '#4a9cc8', '#1c4a6e'), 2.4);

export const sweatband = (cloth = white, stripe = red) =>
    solid('M-65-30Q0-66 65-30L64-10Q0-46-64-10z', cloth, 2.4) + line('M-64-20Q0-56 64-20', stripe.base, 5);

export const sunVisor = (cloth = white, trim = teal) =>
    solid('M-65-34Q0-72 65-34L64-16Q0-52-64-16z', cloth, 2.4) + line('M-64-28Q0-64 64-28', trim.base, 4) +
    solid('M-58-26Q0-60 58-26 80-14 84 0 44-22 0-22T-84 0Q-80-14-58-26z', cloth, 2.4) + gleam('M-50-24q22-12 46-13', 3);

// ---- clothes

const collar = mirrored(solid('M0 66 24 54l8 14-18 16z', white, 2));
const bowTie = cloth => mirrored(solid('M0 76 22 64q4 12 0 25z', cloth, 2.2)) + disc(0, 76, 6.5, cloth.base, edge(cloth.outline, 2.2));

// A showman's coat with gold braid.
export const showCoat = (cloth = red, tie = navy) =>
    solid('M-24 60C-50 62-50 84-46 122L-58 172Q0 188 58 172L46 122C50 84 50 62 24 60z', cloth, 2.6,
        ({ light, base, dark }) => across(`${dark}, ${base} .25, ${light} .5, ${base} .75, ${dark}`)) +
    rod('M-56 168Q0 183 56 168', gold.base, gold.outline, 5) +
    path('M-20 62h40L0 126z', white.base, edge(cloth.outline, 2)) +
    mirrored(solid('M18 58 34 62 30 92 0 136V122z', gold, 2.2)) +
    placed(disc(0, 0, 4, gold.light, edge(gold.outline, 1.6)), [[-15, 144], [15, 144], [-15, 160], [15, 160]]) +
    collar + bowTie(tie);
export const epaulettes = mirrored(oval(42, 72, 17, 8, faceOf(gold), edge(gold.outline, 2.2)) + line('M30 78v9M36 80v9M42 80v10M48 79v9M54 77v8', gold.base, 4));

export const shirt = (cloth, print = '') =>
    solid('M-24 60C-48 64-48 84-44 170h88C48 84 48 64 24 60z', cloth, 2.5) + print +
    path('M-15 60h30L0 84z', '#ffd6b8', edge(cloth.outline, 2)) + mirrored(solid('M0 86 13 57l17 6-10 22z', cloth, 2.2)) +
    line('M0 88v80', cloth.outline, 2, faint(0.6));

// Pleated, over a shirt.
export const skirt = cloth =>
    solid('M-45 118H45L60 170Q0 184-60 170z', cloth, 2.5) + line('M-28 122-37 174M-10 122-13 177M10 122 13 177M28 122 37 174', cloth.outline, 2, faint(0.45)) +
    rect(-47, 113, 94, 10, 5, cloth.dark, edge(cloth.outline, 2.2));
