// The balloon that carries the last reward box on its board, which lies at y = 0. It is 324 high.
import { at, clip, down, each, edge, gleam, group, line, materials, path, rect, round, star } from '../../../../art/drawing/screens.mjs';
import { coral, marine, white } from './yacht.mjs';

const { gold, pine, wood } = materials;
const gores = share => `M${-26 * share}-96C${-60 * share}-136 ${-110 * share}-160 ${-110 * share}-216a${110 * share} 104 0 0 1 ${220 * share} 0C${110 * share}-160 ${60 * share}-136 ${26 * share}-96z`;
const envelope = gores(1);
const ropes = 'M-24-94L-44-4M24-94L44-4';

export const balloon =
    line(ropes, gold.outline, 5) + line(ropes, gold.base, 2.6) +
    round(path(envelope, coral.base) + group(each([[0.78, white.light], [0.5, marine.base], [0.2, white.light]], ([share, colour]) => path(gores(share), colour)), clip(path(envelope, '#000'))) + line(envelope, marine.outline, 3.4), 9, '#2a1050') +
    at(0, -214, path(star(5, 30, 15, 4), down(`${gold.light}, ${gold.base} .5, ${gold.dark}`), edge(gold.outline, 2.8))) + gleam('M-88-236q8-44 42-60', 7, 0.7) +
    rect(-28, -101, 56, 11, 5, gold.base, edge(gold.outline, 2.4)) + rect(-56, -6, 112, 9, 4, down(`${pine.light}, ${pine.dark}`), edge(wood.outline, 2.4));
