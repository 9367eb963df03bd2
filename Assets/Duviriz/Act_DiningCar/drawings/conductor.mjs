// The cook as the dining train's conductor.
import { arm, cook, hands, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import { at, ballOf, disc, edge, gleam, line, material, materials, mirrored, oval, path, placed, rect, solid, star } from '../../../../art/drawing/screens.mjs';
import { cherryCake } from '../../../../art/drawing/treats.mjs';
import { cream, livery } from './train.mjs';

const { gold, red } = materials;
const white = material('#ffffff', '#fbf8ff', '#d9d2ec', '#7d6f9e');

const cap = at(0, -56,
    solid('M-58 0-62-52Q-58-70 0-74 58-70 62-52L58 0Q0-18-58 0z', livery, 2.8) + oval(0, -58, 58, 14, livery.light, edge(livery.outline, 2.4)) + gleam('M-46-40l3 24', 5, 0.4) +
    solid('M-60-14q60-20 120 0l1 18q-61-19-122 0z', red, 2.6) + line('M-60-10q60-19 120 0M-61 2q61-18 122 0', gold.base, 3) +
    solid('M-56 8Q0-12 56 8 56 28 42 25 0 10-42 25-56 28-56 8z', livery, 2.6, ({ base, dark }) => `${dark || base}`) + gleam('M-40 13q38-11 76-1', 3, 0.45) +
    at(0, -27, path(star(5, 18, 9, 2.5), gold.base, edge(gold.outline, 2.4)) + path(star(5, 10, 5, 1.5), '#fff6c0')), 1, 4);

const coat =
    solid('M-24 60C-48 64-48 84-46 172h92C48 84 48 64 24 60z', livery, 2.6) + path('M-15 60h30L0 106z', white.base, edge(livery.outline, 2)) +
    mirrored(solid('M13 58 32 64 30 92 0 122V106z', cream, 2.2)) + placed(disc(0, 0, 4.4, ballOf(gold), edge(gold.outline, 1.6)), [[-14, 128], [14, 128], [-14, 146], [14, 146]]) +
    rect(-46, 158, 92, 9, 2, gold.base, edge(gold.outline, 1.8));

const sleeve = [livery, gold];
export const conductor = cook({
    hat: cap, clothes: coat + neckerchief(red), mood: moods.glad, lean: -3,
    behind: left(at(116, 18, cherryCake, 0.92) + arm([86, 126], [114, 74], hands.open, '', ...sleeve)) + arm([80, 122], [106, 66], hands.open, '', ...sleeve),
});
// Waving from the platform.
export const waving = cook({
    hat: cap, clothes: coat + neckerchief(red), mood: moods.joyful, lean: 3,
    behind: left(arm([80, 124], [54, 140], hands.fist, '', ...sleeve)) + arm([92, 108], [104, 40], hands.open, '', ...sleeve),
});
