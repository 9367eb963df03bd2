// The menu on which the rounds are noted. Its drink is a secret until the last round.
import { heartOutline } from '../../../../art/drawing/treasure.mjs';
import { at, disc, each, edge, faceOf, faint, lettering, line, materials, path, rect } from '../../../../art/drawing/screens.mjs';
import { drinks } from './drinks.mjs';

const { gold, wood } = materials;

// 140 by 140, for nine slices of 50.
const corner = disc(0, 0, 9, faceOf(gold), edge(gold.outline, 2.6)) + disc(0, 0, 3, gold.outline);
export const board =
    rect(3, 7, 134, 132, 24, wood.outline) + rect(3, 3, 134, 130, 24, wood.base, edge(wood.outline, 3.6)) + rect(7, 7, 126, 122, 20, 'none', edge(wood.light, 3)) +
    rect(20, 20, 100, 97, 12, '#fff6e2', edge(wood.outline, 3.4)) + line('M24 26Q24 24 30 24H110', '#e4c08c', 4, faint(0.8)) + each([[17, 17], [123, 17], [17, 119], [123, 119]], ([x, y]) => at(x, y, corner));

// The recipe that is looked for, drawn pale on the board's paper: 820 by 280.
const ink = '#f4e0b8';
const unknown = (glass, x) => at(x, 152, line(glass, ink, 9) + line('M-15-86V-108H15V-86z', ink, 8) + at(0, 34, lettering('?', 84, ink)), 1.1);
const glass = line('M-84-214H84Q92-134 50-96 18-70 18-44V-22H-18V-44Q-18-70-50-96-92-134-84-214zM-60-12Q0-26 60-12 0 4-60-12zM28-214 56-262 84-256', ink, 9) +
    disc(-84, -210, 36, '#fff6e2', edge(ink, 8)) + line('M-84-242V-178M-116-210H-52M-107-233-61-187M-107-187-61-233', ink, 5) + line('M-66-168Q0-182 70-168', ink, 6) + at(0, -128, path(heartOutline, ink), 1.1);
export const recipe =
    unknown(drinks[101].glass, 90) + unknown(drinks[103].glass, 262) + unknown(drinks[104].glass, 434) + line('M164 160h24M176 148v24M336 160h24M348 148v24M520 150h40M520 172h40', ink, 9) + at(700, 274, glass, 0.98);

// What the barkeeper has scribbled beside the rounds: 190 by 340.
const fruitSlice = disc(0, 0, 40, 'none', edge(ink, 8)) + disc(0, 0, 29, 'none', edge(ink, 4)) + line('M0-27V27M-23-14 23 14M-23 14 23-14', ink, 4);
const cherries = line('M-22 26Q-14-14 14-40 20-8 26 22M14-40q22-10 34 6-20 10-34-6z', ink, 6) + disc(-24, 40, 18, ink) + disc(28, 36, 18, ink);
const iceCube = path('M-24-14 0-26 24-14V16L0 28-24 16zM-24-14 0-2 24-14M0-2V28', 'none', edge(ink, 6));
export const scribbles =
    at(62, 62, fruitSlice) + at(142, 128, iceCube, 1, 12) + at(52, 204, cherries, 1, -8) + at(140, 286, path(heartOutline, 'none', edge(ink, 7)), 1.1, 10) +
    line('M148 30l8 16 16 6-16 6-8 16-8-16-16-6 16-6zM48 288l6 12 12 5-12 5-6 12-6-12-12-5 12-5z', ink, 4);
