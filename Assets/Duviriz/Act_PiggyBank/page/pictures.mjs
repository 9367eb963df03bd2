// Palette.dark="#7a1f4a" .main="#ff9ab8" .light="#ffe4ec" .accent="#ffb01f"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { at, icon, picture, rimmed } from '../../../../art/drawing/screens.mjs';

const pig = icon('pig-face', 0, -130, 260);
const stage = (width, height) => picture(420, 400, at(210, 380, rimmed(pig + at(0, 10, coinHeap(width, height, 0.9)))), { density: 1.5 });

export default {
    pig_0: stage(90, 30),
    pig_1: stage(200, 50),
    pig_2: stage(300, 80),
    pig_3: stage(390, 130),
    pig_open: stage(400, 240),
    win_pig: picture(120, 110, at(60, 106, rimmed(pig), 0.42)),
};
