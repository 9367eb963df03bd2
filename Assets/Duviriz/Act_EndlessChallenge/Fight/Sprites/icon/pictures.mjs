// What a star-chef level pays in place of coins: a coin with the show's toque.
import { at, disc, edge, faceOf, gleam, line, materials, path, picture, radial } from '../../../../../../art/drawing/screens.mjs';

const { gold } = materials;
const toque = path('M-12 4v-7C-24-6-20-22-7-19-4-28 8-27 9-19 22-21 23-5 12-3v7z', '#fff', edge('#8a2a6a', 2.4)) + path('M-13 4q13-4 26 0l-1 9q-12-4-24 0z', '#ffdcf6', edge('#8a2a6a', 2.2)) + line('M-5-12v9M5-12v9', '#d8a8d0', 1.8);
const coin = disc(0, 2.5, 28, gold.outline) + disc(0, 0, 28, faceOf(gold), edge(gold.outline, 2.4)) + disc(0, 0, 21.5, radial('#ff8ad8, #d8329c .7, #a81a80', 0.4, 0.3, 0.8), edge(gold.dark, 2)) + gleam('M-22-11q6-10 17-13', 3, 0.9);

export default { icon: picture(64, 64, at(32, 30, coin + at(0, 4, toque, 0.86))) };
