// What the seasons give away, around its foot.
import {
    clip, disc, edge, faceOf, faint, gleam, group, material, materials, mirrored, at, oval, path, rod, rect, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';
import { cream } from './tents.mjs';

const { gold, wood } = materials;
const fire = material('#ffe27a', '#ff9a2e', '#f2564a', '#8a1f22');

// A striped bucket, 104 wide and 96 high without what is in it.
const sides = 'M-52-96H52L40-6Q39 0 32 0H-32Q-39 0-40-6z';
export const bucket = (cloth, inside) =>
    at(0, -88, inside) + path(sides, cream.light) + group(times(4, index => path(`M${-52 + index * 29.7}-96h15L${-26 + index * 23 + 1} 0h-12z`, faceOf(cloth))) + rect(8, -96, 50, 96, 0, cloth.outline, faint(0.16)), clip(path(sides, '#000'))) +
    path(sides, 'none', edge(cloth.outline, 3)) + path(`M-54-97${'q6.750 12 13.500 0'.repeat(8)}l-2 10H-52z`, '#fffdf6', edge(cloth.outline, 2.2)) + disc(0, -46, 19, faceOf(gold), edge(gold.outline, 2.4)) + path(star(5, 12, 6, 2), '#fff6c0', `transform="translate(0 -46)"`) + gleam('M-42-78l5 52', 4, 0.6);

// 130 wide and 150 high.
export const cup =
    mirrored(rod('M40-128C78-132 74-74 30-74', gold.base, gold.outline, 8)) + solid('M-46-142H46C46-92 30-64 8-58V-34H-8V-58C-30-64-46-92-46-142z', gold, 3, sideOf) + oval(0, -142, 46, 9, gold.dark, edge(gold.outline, 2.6)) +
    path(star(5, 21, 10, 3), '#fff6c0', edge(gold.dark, 2), 'transform="translate(0 -104)"') + gleam('M-34-128q2 28 12 42', 5, 0.8) + solid('M-22-36H22L28-24H-28z', gold, 2.6) + solid('M-36-26H36L42 0H-42z', wood, 2.8) + rect(-18, -19, 36, 12, 3, faceOf(gold), edge(gold.outline, 1.8));

// A market's jar, 110 wide and 100 high without what is in it.
export const jug = (glaze, inside) =>
    at(0, -92, inside) + mirrored(rod('M34-84C62-84 62-48 44-42', glaze.base, glaze.outline, 6)) + solid('M-34-96H34L28-82C62-60 58-6 24 0H-24C-58-6-62-60-28-82z', glaze, 2.8, sideOf) + rect(-39, -101, 78, 12, 6, faceOf(gold), edge(gold.outline, 2.2)) +
    path('M-50-52Q0-34 50-52L49-30Q0-12-49-30z', faceOf(gold), edge(gold.outline, 1.8)) + times(5, index => path('M0-9L7 0 0 9-7 0z', glaze.base, edge(glaze.outline, 1.3), `transform="translate(${-36 + index * 18} ${-32 - 6 * ((index - 2) / 2) ** 2})"`)) + gleam('M-34-70q-8 8-10 14', 5, 0.6);

export const flame = solid('M0 34C-26 34-30 8-16-8-14 2-8 4-6 0-12-18 0-34 10-38 6-24 26-14 26 8 26 26 14 34 0 34z', fire, 2.4) + path('M0 30C-14 30-14 12-4 2 0 10 4 8 6 2 16 14 14 30 0 30z', '#fff2a8');
