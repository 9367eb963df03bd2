// The show's stage: curtains, lamps, and what stands before the cameras. Things stand on 0,0.
import { audience, bulb } from '../../../../art/drawing/festive.mjs';
import { cloche } from '../../../../art/drawing/kitchenware.mjs';
import {
    across, at, disc, down, each, edge, faceOf, gleam, glow, line, material, materials, mirrored, oval, path, placed, polar,
    radial, rect, rod, round, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';
import { cherryCake } from '../../../../art/drawing/treats.mjs';
import { magenta, night } from './chefs.mjs';

const { gold, iron, steel } = materials;
const linen = material('#ffffff', '#fbf8ff', '#d9d2ec', '#7d6f9e');

// ---- the golden star that wears a toque, around its middle, 150 across

const hat = at(0, -6,
    round(solid('M-24 0C-52-4-50-38-26-36-20-54 20-54 26-36 50-38 52-4 24 0z', linen, 2.6), 4) + solid('M-26-4Q0-11 26-4l1 16Q0 5-27 12z', linen, 2.4, ({ light, dark }) => across(`${dark}, ${light} .25, ${light} .6, ${dark}`)));
const faceOnStar = mirrored(oval(15, -4, 5.5, 8, '#5a2408') + disc(13.5, -7, 2.2, '#fff') + oval(27, 8, 7, 5, '#ff7a5ca0')) + path('M-10 8q10 4 20 0Q8 20 0 20T-10 8z', '#a82a2a', edge('#5a2408', 1.8));
export const starChef =
    at(0, 5, path(star(5, 72, 39, 13), gold.dark, edge(gold.outline, 4))) + path(star(5, 72, 39, 13), radial(`${gold.light}, ${gold.base} .6, ${gold.dark}`, 0.42, 0.36, 0.7), edge(gold.outline, 3.6)) +
    gleam('M-54-16l30-4M-12-52l4-9', 5, 0.85) + at(0, 4, faceOnStar) + at(0, -41, hat, 1.12);

// What the show gives for a level: a medal with the star, 90 across.
export const badge =
    mirrored(solid('M6 18 30 54 18 52 10 62-4 30z', magenta, 2.4)) +
    at(0, 3, path(star(14, 42, 37, 4), magenta.outline, edge(magenta.outline, 3))) + path(star(14, 42, 37, 4), faceOf(gold), edge(gold.outline, 2.4)) +
    disc(0, 0, 30, radial(`${magenta.light}, ${magenta.base} .6, ${magenta.dark}`, 0.4, 0.3, 0.8), edge(gold.outline, 2.4)) + at(0, 4, starChef, 0.37);

// ---- the studio's things

// 110 wide and 190 high, looking to the left.
export const camera =
    rod('M0-84-34 0M0-84 34 0M0-84V-6', iron.light, iron.outline, 5) + placed(disc(0, -5, 7, iron.base, edge(iron.outline, 2.2)), [[-34, 0], [0, 0], [34, 0]]) + rect(-16, -96, 32, 16, 4, faceOf(steel), edge(steel.outline, 2.2)) +
    rect(-38, -150, 84, 54, 9, down('#7a5ac8, #43289a'), edge('#1e0f52', 3)) + rect(-60, -138, 26, 32, 5, sideOf(iron), edge(iron.outline, 2.4)) + oval(-60, -122, 7, 18, '#9be8ff', edge(iron.outline, 2.2)) + gleam('M-62-130v9', 2.4, 0.9) +
    placed(disc(0, 0, 17, iron.base, edge(iron.outline, 2.6)) + disc(0, 0, 10, steel.base, edge(iron.outline, 2)) + disc(0, 0, 3.5, iron.base), [[-8, -164], [28, -164]]) + disc(34, -138, 5, '#ff3a4a', edge('#7a0c1c', 1.8)) + glow(34, -138, 12, 12, '#ff7a7a') + gleam('M-30-143h44', 3, 0.6) +
    at(4, -120, path(star(5, 11, 5.5, 1.5), '#ffd23f'));

// A lamp that hangs from y = 0 and throws its beam at an angle.
export const spotlight = (colour, turn, reach = 620) =>
    at(0, 16, path(`M-14 20L${-reach * 0.24} ${reach}H${reach * 0.24}L14 20z`, down(`${colour}b0, ${colour}30 .6, ${colour}00`)) + rod('M0-18V-4', iron.light, iron.outline, 5) + solid('M-14-6h28l6 28h-40z', iron, 2.4) + oval(0, 22, 20, 6, '#fffbe0', edge(iron.outline, 2.2)), 1, turn);

// Heavy folds that hang at a stage's side: from x = 0 to `width`, and `height` long.
export function curtain(width, height, cloth = magenta, folds = 5) {
    const fold = width / folds;
    return times(folds, index => path(`M${index * fold} 0H${(index + 1) * fold}Q${(index + 1.1) * fold} ${height * 0.6} ${(index + 0.9 - index * 0.06) * fold} ${height}Q${(index + 0.5) * fold} ${height + 16} ${(index - index * 0.06) * fold} ${height}Q${(index + 0.1) * fold} ${height * 0.6} ${index * fold} 0z`,
        across(`${cloth.dark}, ${cloth.base} .35, ${cloth.light} .5, ${cloth.base} .65, ${cloth.outline}`), edge(cloth.outline, 2)));
}

export const valance = (width, count, drop, cloth = magenta) =>
    times(count, index => path(`M${(index * width) / count} 0h${width / count}q4 ${drop} ${-width / count / 2} ${drop}T${(index * width) / count} 0z`, down(`${cloth.dark}, ${cloth.base} .6, ${cloth.light}`), edge(cloth.outline, 2.4)) +
        line(`M${((index + 0.08) * width) / count} ${drop * 0.66}q${width / count * 0.42} ${drop * 0.5} ${width / count * 0.84} 0`, gold.base, 5));

const sign = at(0, 0, path(star(5, 190, 98, 22), night.outline, edge(gold.outline, 26)) + path(star(5, 190, 98, 22), down('#5a1c8a, #c42a94'), edge(gold.base, 16)) +
    times(20, index => {
        const [outer, inner] = [polar(184, Math.floor(index / 4) * 72), polar(96, Math.floor(index / 4) * 72 + 36)];
        const next = polar(184, (Math.floor(index / 4) + 1) * 72);
        const [[x, y], [u, v], share] = index % 4 < 2 ? [outer, inner, (index % 4) / 2] : [inner, next, (index % 4 - 2) / 2];
        return at((x + (u - x) * share) * 0.985, (y + (v - y) * share) * 0.985, bulb, 1.15);
    }));

// 1600 by 1080, of which phones show the middle 720.
export const stage = () =>
    rect(-20, -20, 1640, 1120, 0, down('#2a0a4e, #7a1c8a .45, #e0489c .72')) +
    times(18, index => path('M800 420L760-700H840z', '#ff9ade1c', `transform="rotate(${index * 20 + 10} 800 420)"`)) +
    glow(800, 420, 520, 420, '#ff8ad0') + at(800, 430, sign, 1.25) +
    path('M-20 760Q800 690 1620 760V1100H-20z', down('#a83aa8, #5a1c84 .5, #2c0c52')) + path('M200 800Q800 730 1400 800L1500 930Q800 1010 100 930z', down('#ff9ade, #b03ab0'), edge('#ffd23f', 8)) + path('M320 820Q800 770 1280 820L1330 880Q800 930 270 880z', '#ffffff30') +
    times(17, index => at(130 + index * 83.5, 934 + Math.sin((index / 16) * Math.PI) * 39, bulb, 1)) +
    each([[420, '#ff9ade', 16], [620, '#ffe9a0', 6], [980, '#ffe9a0', -6], [1180, '#9adcff', -16]], ([x, colour, turn]) => at(x, 150, spotlight(colour, turn, 760))) +
    at(-40, 120, curtain(300, 780)) + at(1640, 120, curtain(300, 780), '-1 1') + rect(-20, -20, 1640, 170, 0, night.outline) + at(-20, 120, valance(1640, 10, 88)) + rect(-20, 108, 1640, 20, 0, faceOf(gold), edge(gold.outline, 3)) +
    at(-20, 1085, audience({ width: 1640, rows: 3, haze: '#3a1066', far: 0.55, near: 0.35, size: 1.5, seed: 5 }));
// Seen from the front: the jury's desk with its dishes, 420 wide.
export const desk =
    solid('M-210-92H210L190 0H-190z', magenta, 3.4) + rect(-222, -106, 444, 20, 9, faceOf(gold), edge(gold.outline, 3)) + gleam('M-208-101H120', 3, 0.8) +
    each([-126, 0, 126], x => at(x, -44, path(star(5, 28, 14, 4), down('#fff6c0, #ffcb3d'), edge(gold.outline, 2.6)))) + line('M-200-72H200M-192-14H192', gold.base, 3.4) + times(16, index => at(-188 + index * 25, -96, bulb, 0.55));
export const laidDesk = at(-134, -150, cherryCake) + at(118, -110, cloche, 1.05) + desk;

// The show's cup: the star on a golden stem, 150 high.
export const cup =
    rect(-34, -16, 68, 16, 5, faceOf(magenta), edge(magenta.outline, 2.8)) + solid('M-20-16Q-8-30-8-50H8Q8-30 20-16z', gold, 2.6) + at(0, -96, path(star(5, 62, 34, 10), faceOf(gold), edge(gold.outline, 3.4))) + at(0, -94, path(star(5, 36, 19, 6), '#fff6c0')) + gleam('M-44-112l22-3', 4, 0.8);

// For a header, 1600 by 272.
export const smallStage =
    rect(0, 0, 1600, 272, 0, down('#3a0f66, #a82494 .6, #ff7ac8')) + glow(800, 250, 620, 220, '#ffb0e4') +
    each([[250, '#ffe9a0', -20], [420, '#9adcff', 12], [1180, '#9adcff', -12], [1350, '#ffe9a0', 20]], ([x, colour, turn]) => at(x, 26, spotlight(colour, turn, 300))) +
    rect(0, 18, 1600, 14, 0, faceOf(iron), edge(iron.outline, 2)) + line(times(40, index => `M${index * 40} 30l20-10 20 10`), iron.outline, 2) +
    at(-10, 0, curtain(190, 290)) + at(1610, 0, curtain(190, 290), '-1 1') + at(0, 268, audience({ width: 1600, rows: 2, haze: '#5a1484', far: 0.75, near: 0.6, size: 1.1, seed: 9 }));
