import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { foils, stampedStar, ticket } from '../../../../art/drawing/festive.mjs';
import {
    at, disc, down, edge, faceOf, faint, gleam, line, materials, oval, path, placed, radial, shade, sideOf, solid,
} from '../../../../art/drawing/screens.mjs';
import { gem, goldStar } from '../../../../art/drawing/treasure.mjs';

const { gold, red } = materials;

// A ticket on end, whose star stays upright.
const upright = foil => at(0, 0, ticket(foil, at(0, 0, stampedStar(foil), 1, 90)), 1, -90);
const tall = { gold: upright(foils.gold), blue: upright(foils.blue) };

// The showman's hat stands on its crown, at 0,0, and `inside` comes out of it.
const brim = 'M-206-216A206 54 0 0 0 206-216H140A140 31 0 0 1-140-216z';
const brimEdge = 'M-206-216A206 54 0 0 0 206-216';
const hatOfPlenty = inside =>
    shade(0, 4, 210, 30) +
    oval(0, -216, 206, 52, faceOf(red), edge(red.outline, 5)) + oval(0, -216, 140, 31, down('#4a0c24, #8a1f32'), edge(red.outline, 4)) +
    inside +
    solid('M-142-200-158-24Q0 34 158-24L142-200Q0-150-142-200z', red, 5, sideOf) +
    path('M-142-190-144-170Q0-104 144-170L142-190z', red.outline, faint(0.45)) +
    solid('M-145-168-150-112Q0-52 150-112L145-168Q0-108-145-168z', gold, 4, sideOf) +
    gleam('M-122-70l-5 42', 9, 0.4) +
    at(0, 9, path(brim, red.dark) + line(brimEdge, red.outline, 5)) + path(brim, faceOf(red)) + line(`${brimEdge}M140-216A140 31 0 0 1-140-216`, red.outline, 4) +
    gleam('M-184-196q54 30 128 34', 6) +
    at(0, -106, goldStar, 1.9);

// The hat with all that the fair brings: 560 wide, and 560 high from 0,0.
export const hatFullOfTickets =
    disc(0, -330, 300, radial('#fff3a6c0, #ffd23e60 .5, #ffd23e00')) +
    hatOfPlenty(
        placed(tall.blue, [[-176, -320, 1.12, -44], [176, -326, 1.12, 44]]) +
            placed(tall.gold, [[-108, -372, 1.3, -23], [112, -376, 1.3, 24], [0, -400, 1.5, 1]]) +
            placed(gem, [[-72, -218, 1.5, -14], [76, -220, 1.6, 12], [2, -212, 1.8, 0]]),
    ) +
    at(-190, 20, coinHeap(190, 84, 1.2, 4)) + at(196, 22, coinHeap(200, 76, 1.2, 8)) +
    placed(gem, [[-128, 6, 1.3, -16], [116, 10, 1.2, 18], [262, 2, 1, 10]]);
