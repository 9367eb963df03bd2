// What the run page of every edition has: Palette.dark="#1d0f4e"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { at, materials, picture, placed, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { chest, crown, gem, gift, heart, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { board, special, steps, summit, tray } from '../drawings/ladder.mjs';

const riches =
    at(0, 0, coinHeap(270, 62, 0.9, 6)) + at(-84, -22, gift(ruby), 0.72, -8) + at(88, -22, gift(materials.teal), 0.66, 8) +
    at(0, -16, chest(violet, at(0, 12, coinHeap(104, 52, 0.62, 4)) + at(0, -48, crown, 1, -6) +
        placed(gem, [[-40, -8, 0.62, -16], [42, -10, 0.62, 14]])), 1.12) +
    at(-50, -14, gem, 0.86, -12) + at(66, -10, heart, 0.6, 10);

export default {
    board,
    ...Object.fromEntries(Object.entries(steps).map(([name, drawing]) => [`step_${name}`, picture(150, 54, drawing, { density: 1.5 })])),
    label: picture(60, 60, special, { density: 1.5 }),
    max_normal: picture(190, 96, summit.normal, { density: 1.5 }),
    max_green: picture(190, 96, summit.green, { density: 1.5 }),
    strip: tray,
    loot: picture(300, 200, at(150, 188, shade(0, 0, 140, 12) + rimmed(riches, '#fff3c8', 3)) +
        twinkles([[36, 60, 1.2], [268, 50, 1.4]]), { density: 1.5 }),
};
