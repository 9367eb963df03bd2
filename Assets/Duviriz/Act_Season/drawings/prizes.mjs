// What the seasons give away, around its foot.
import { clip, disc, each, edge, faceOf, faint, gleam, group, materials, mirrored, at, oval, path, radial, rod, rect, sideOf, solid, star, times } from '../../../../art/drawing/screens.mjs';
import { cream } from './tents.mjs';

const { gold, wood } = materials;

// A striped bucket, 104 wide and 96 high without what is in it.
const sides = 'M-52-96H52L40-6Q39 0 32 0H-32Q-39 0-40-6z';
export const bucket = (cloth, inside) =>
    at(0, -88, inside) + path(sides, cream.light) + group(times(4, index => path(`M${-52 + index * 29.7}-96h15L${-26 + index * 23 + 1} 0h-12z`, faceOf(cloth))) + rect(8, -96, 50, 96, 0, cloth.outline, faint(0.16)), clip(path(sides, '#000'))) +
    path(sides, 'none', edge(cloth.outline, 3)) + path(`M-54-97${'q6.750 12 13.500 0'.repeat(8)}l-2 10H-52z`, '#fffdf6', edge(cloth.outline, 2.2)) + disc(0, -46, 19, faceOf(gold), edge(gold.outline, 2.4)) + path(star(5, 12, 6, 2), '#fff6c0', `transform="translate(0 -46)"`) + gleam('M-42-78l5 52', 4, 0.6);

// 130 wide and 150 high.
export const cup =
    mirrored(rod('M40-128C78-132 74-74 30-74', gold.base, gold.outline, 8)) + solid('M-46-142H46C46-92 30-64 8-58V-34H-8V-58C-30-64-46-92-46-142z', gold, 3, sideOf) + oval(0, -142, 46, 9, gold.dark, edge(gold.outline, 2.6)) +
    path(star(5, 21, 10, 3), '#fff6c0', edge(gold.dark, 2), 'transform="translate(0 -104)"') + gleam('M-34-128q2 28 12 42', 5, 0.8) + solid('M-22-36H22L28-24H-28z', gold, 2.6) + solid('M-36-26H36L42 0H-42z', wood, 2.8) + rect(-18, -19, 36, 12, 3, faceOf(gold), edge(gold.outline, 1.8));
