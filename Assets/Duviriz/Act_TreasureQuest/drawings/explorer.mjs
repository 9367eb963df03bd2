// The cook on a treasure hunt underground.
import { arm, cook, hands, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import {
    at, ballOf, disc, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, radial, rect, solid,
} from '../../../../art/drawing/screens.mjs';
import { uprightPickaxe } from './digging.mjs';

const { gold, iron, red, straw, wood, yellow } = materials;
const khaki = material('#ffe9bc', '#e6c07e', '#b98a48', '#6e4a1c');

// A hard hat with its lamp lit.
const hardHat = at(0, -58,
    solid('M-70 8C-74-56-40-76 0-76S74-56 70 8Q0-20-70 8z', yellow, 2.8, ballOf) +
        solid('M-12-76Q0-80 12-76L14-8Q0-11-14-8z', yellow, 2.4) + gleam('M-50-28q8-24 28-32', 6, 0.75) +
        solid('M-76 12Q-80-2-66-4 0-26 66-4 80-2 76 12 0-16-76 12z', yellow, 2.8) +
        disc(0, -30, 44, radial('#fffbe0d0, #fff3a050 .4, #fff3a000')) +
        disc(0, -28, 21, iron.base, edge(iron.outline, 2.8)) +
            disc(0, -28, 15, radial('#fff, #fff6b0 .5, #ffcb3d', 0.45, 0.4, 0.6), edge('#8f560a', 2)) + gleam('M-7-34q3-4 8-4', 2.6, 0.9),
    1, -5);

const vest =
    solid('M-24 60C-48 64-48 84-45 172h90C48 84 48 64 24 60z', khaki, 2.6) +
    line('M0 92v78', khaki.outline, 2, faint(0.6)) + mirrored(solid('M0 90 14 58l18 7-12 26z', khaki, 2.2)) +
    mirrored(rect(11, 104, 24, 22, 4, faceOf(khaki), edge(khaki.outline, 2)) +
        path('M11 108q0-4 4-4h16q4 0 4 4v6q-12 5-24 0z', khaki.light, edge(khaki.outline, 2)) + disc(23, 114, 2, gold.dark)) +
    line('M-34 66 36 132', wood.outline, 10) + line('M-34 66 36 132', wood.base, 6.4) +
    rect(-46, 140, 92, 13, 4, faceOf(wood), edge(wood.outline, 2.2)) + rect(-10, 137, 20, 19, 4, faceOf(gold), edge(gold.outline, 2.2)) +
        rect(-5, 142, 10, 9, 2, wood.dark);

const pickInHand = at(0, -14, uprightPickaxe, 0.98);

// With a find held up in her other hand.
export const finder = find =>
    cook({
        hat: hardHat, clothes: vest + neckerchief(red), mood: moods.glad, lean: -3,
        behind: at(-118, 10, find) + left(arm([84, 122], [108, 60], hands.open, '', khaki, wood)) +
            arm([84, 126], [114, 92], hands.fist, pickInHand, khaki, wood),
    });

// Rolled up, with a cross where the treasure lies.
export const treasureMap =
    solid('M-70-44Q-30-56 0-46T70-48L74 42Q36 54 4 44T-72 48z', straw, 3) +
    line('M-50 22q14-30 34-20t30-12 26-10', '#b4552a', 4, 'stroke-dasharray="7 7"') + line('M38-28l18 16M56-28 38-12', '#d8323c', 6.5) +
    path('M-52-22l10-14 10 14zM-36-20l8-12 8 12z', '#8fae5a', edge('#5c7a2c', 2)) +
    oval(20, 28, 16, 7, '#7cc4d8', edge('#3a7c94', 2));
