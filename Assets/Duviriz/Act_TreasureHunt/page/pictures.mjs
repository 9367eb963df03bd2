// What the run page of every edition has: Palette.dark="#1d0f4e"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { at, down, edge, gleam, materials, path, picture, placed, rect, rimmed, shade, solid, star, twinkles } from '../../../../art/drawing/screens.mjs';
import { chest, crown, gem, gift, heart, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { board, special, steps, summit, tray } from '../drawings/ladder.mjs';

const riches =
    at(0, 0, coinHeap(270, 62, 0.9, 6)) + at(-84, -22, gift(ruby), 0.72, -8) + at(88, -22, gift(materials.teal), 0.66, 8) +
    at(0, -16, chest(violet, at(0, 12, coinHeap(104, 52, 0.62, 4)) + at(0, -48, crown, 1, -6) +
        placed(gem, [[-40, -8, 0.62, -16], [42, -10, 0.62, 14]])), 1.12) +
    at(-50, -14, gem, 0.86, -12) + at(66, -10, heart, 0.6, 10);

// The joker's box, from the front: he jumps out behind its edge. Its lid hangs at the left.
const { gold, red } = materials;
const jokersBox =
    solid('M-112-150-176-206-188-192-118-126z', gold, 3) +
    path('M-112-146H112L100 0H-100z', down(`${red.light}, ${red.base} .4, ${red.dark}`), edge(red.outline, 3.4)) +
        placed(path('M-14 0 0-18 14 0 0 18z', '#ffd23e', edge('#9c5a08', 2.4)), [[-76, -64], [76, -64]]) +
        path(star(5, 38, 19, 6), gold.base, edge(gold.outline, 3.4), 'transform="translate(0 -62)"') +
        rect(-104, -16, 208, 18, 7, down(`${gold.light}, ${gold.dark}`), edge(gold.outline, 3)) +
    rect(-122, -158, 244, 26, 9, down(`${gold.light}, ${gold.base} .45, ${gold.dark}`), edge(gold.outline, 3.2)) + gleam('M-110-151H40', 4, 0.8);

export default {
    board,
    ...Object.fromEntries(Object.entries(steps).map(([name, drawing]) => [`step_${name}`, picture(150, 54, drawing, { density: 1.5 })])),
    label: picture(60, 60, special, { density: 1.5 }),
    max_normal: picture(190, 96, summit.normal, { density: 1.5 }),
    max_green: picture(190, 96, summit.green, { density: 1.5 }),
    strip: tray,
    jokers_box: picture(328, 232, at(196, 216, shade(0, 0, 124, 13) + rimmed(jokersBox, '#fff3c8', 3)), { density: 1 }),
    loot: picture(300, 200, at(150, 188, shade(0, 0, 140, 12) + rimmed(riches, '#fff3c8', 3)) +
        twinkles([[36, 60, 1.2], [268, 50, 1.4]]), { density: 1.25 }),
};
