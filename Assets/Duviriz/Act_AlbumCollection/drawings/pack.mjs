// A foil pack of cards, 240 by 330 around its middle. Its top tears off along `tear`.
import {
    at, clip, disc, down, each, edge, faceOf, faint, group, line, material, materials, path, placed, radial, rect, rimmed, round, solid, sparkle,
    times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { crown, goldStar } from '../../../../art/drawing/treasure.mjs';
import { cherryCake, milkshake } from '../../../../art/drawing/treats.mjs';
import { mint, rose } from '../../Act_WinStreakCake/drawings/cake.mjs';
import { cupcake } from '../../Act_WinStreakCake/drawings/shop.mjs';
import { burger } from '../../UI_Pub/Loading/dishes.mjs';

const { gold } = materials;
const foils = [
    material('#d8ff9c', '#7ed63c', '#3a9a28', '#1f5c18'),
    material('#b4ecff', '#48b0f4', '#2468cc', '#143878'),
    material('#ecc8ff', '#a85cf0', '#6a2cc4', '#3c1480'),
    material('#ffc0cc', '#fa5680', '#c81e52', '#780c30'),
    material('#fff4a8', '#ffc430', '#e8820c', '#8a4204'),
];
const emblems = [
    at(0, 48, cupcake(rose, mint), 1.34), at(0, 50, milkshake(), 0.8), at(0, 0, cherryCake, 0.95), at(0, 16, burger, 0.95), at(0, 6, crown, 1.5),
];

const crimp = (y, way) => times(40, index => `l6 ${index % 2 ? -way * 7 : way * 7}`);
const teeth = [0, 9, -5, 7, -8, 5, -3, 10, -6, 4, -9, 6, 0]; // the torn edge
const tear = teeth.map((rise, index) => [-120 + index * 20, -122 + rise]);
const torn = each(tear, ([x, y]) => `L${x} ${y}`);
const body = `M-120-122${torn}Q112 20 120 158${crimp(158, 1).replaceAll('l6', 'l-6')}Q-112 20-120-122z`;
const strip = `M-120-165${crimp(-165, -1)}${each([...tear].reverse(), ([x, y]) => `L${x} ${y}`)}z`;

const creases = line('M-104-96q10 60 2 130M102-90q-12 70-2 150M-96 120q30-16 60-14', '#fff', 5, faint(0.34));
const sheen = path('M-130 40 60-170h56L-130 110zM-130 150 130-130v24L-130 178z', '#fff', faint(0.2));
const levelStars = count => placed(at(0, 0, goldStar, 0.74), Array.from({ length: count }, (_, index) => {
    const place = index - (count - 1) / 2;
    return [place * 40, 112 - Math.abs(place) * -4, 1, place * 6];
}));

// Without its stars it is ready for `packSign`.
export function pack(level, hasStars = true) {
    const foil = foils[level - 1];
    const wrapper = path(body, down(`${foil.light}, ${foil.base} .4, ${foil.dark}`)) +
        group(times(9, index => at(0, -8, path('M0 0-16-260H16z', '#fff', faint(0.13)), 1, index * 40)) + sheen + creases +
            rect(-130, 140, 260, 30, 0, foil.dark, faint(0.5)) + line(times(19, index => `M${-108 + index * 12} 143v11`), foil.light, 2, faint(0.6)), clip(path(body, '#000'))) +
        line(body, foil.outline, 4);
    const glass = level === 5 ? foils[2] : foil;
    const window = disc(0, -8, 82, foil.outline) + disc(0, -8, 79, faceOf(gold)) + disc(0, -8, 69, radial(`#fff, ${glass.light} .6, ${glass.base}`), edge(gold.outline, 2)) +
        times(28, index => at(0, -8, disc(0, -74, 2.4, '#fffbe0'), 1, index * (360 / 28)));
    // The cards peep out of the opening, before its far side.
    const cards = each([[-58, -10, '#ffe0c0'], [-20, -4, '#fff6e4'], [24, 3, '#ffe9d0'], [62, 9, '#fffaf0']], ([x, turn, paper]) =>
        at(x, -104, rect(-36, -42, 72, 90, 8, paper, edge('#a86a30', 2.5)) + rect(-29, -35, 58, 60, 5, foil.light, edge(foil.dark, 1.6)), 1, turn));
    return path(`M-118-128H118L104-96H-104z`, foil.outline) + cards + round(wrapper, 9, foil.outline, 0.5) + window +
        at(0, -10, rimmed(emblems[level - 1], '#fffdf6', 3)) +
        (hasStars ? rect(-52 - level * 10, 100, 104 + level * 20, 34, 17, foil.outline, faint(0.55)) + levelStars(level) : '') + twinkles([[-84, -72, 1], [90, 60, 0.8]]);
}

// Lies as it does on the pack; `top` is its middle.
export const top = [0, -146];
export function topStrip(level) {
    const foil = foils[level - 1];
    return at(-top[0], -top[1], round(path(strip, down(`${foil.light}, ${foil.base}`)) +
        group(rect(-130, -170, 260, 26, 0, foil.dark, faint(0.4)) + line(times(19, index => `M${-108 + index * 12}-162v15`), foil.light, 2, faint(0.6)) + path('M20-112 54-172h40L60-112z', '#fff', faint(0.25)), clip(path(strip, '#000'))) +
        line(strip, foil.outline, 4), 5, foil.outline, 0.5));
}

// The closed pack for a reward cell, 128 across: its stars are large enough to be counted.
export const packSign = level =>
    at(0, 0, pack(level, false) + at(...top, topStrip(level)), 0.345, -7) +
    placed(goldStar, Array.from({ length: level }, (_, index) => {
        const place = index - (level - 1) / 2;
        return [place * (level > 3 ? 22 : 25), 44 - Math.abs(place) * 1.5, level > 3 ? 0.5 : 0.56, place * 7];
    }));

const scraps = ['M-20-12 2-20 22-4 8 18-16 14z', 'M-22-4 4-22 18-8 6 4 20 16-8 20z', 'M-16-20 18-14 12 2 22 18-14 12z'];
const scrap = (level, index) => round(solid(scraps[index], foils[level - 1], 2.5), 3) + line('M-10-6 6-12', '#fff', 3, faint(0.7));
export const pieces = level => [
    scrap(level, 0), topStrip(level), at(0, 0, goldStar, 0.86), scrap(level, 1), sparkle(0, 0, 1.9) + disc(0, 0, 5, '#fffbe0'), scrap(level, 2),
];
