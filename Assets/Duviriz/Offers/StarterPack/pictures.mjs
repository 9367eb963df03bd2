// A warm welcome: Palette.dark="#0f4a5c" .main="#35c8b8" .light="#c4f5e4" .accent="#ff8a3d"
import { coin, coinStack, flatCoin } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods, spoon } from '../../../../art/drawing/cook.mjs';
import { art, cutOut, foreground, header, icing, riches, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, placed, round, twinkles } from '../../../../art/drawing/screens.mjs';
import { chest, gem, gemHeap, gift, heart, prop, ruby, violet } from '../../../../art/drawing/treasure.mjs';

const welcome = cook({ mood: moods.glad, lean: 4, behind: arm([80, 104], [110, 62], hands.open) +
    left(arm([78, 112], [104, 78], hands.fist, spoon)) });
const treasure = at(0, 2, gemHeap(104, 54, 0.78)) + at(0, -52, heart, 0.95, 4) + placed(coin, [[-42, -18, 0.5, -20], [44, -16, 0.5, 20]]);

export default {
    art: art(
        cutOut(322, 228, welcome, 1.42) +
            cutOut(116, 552, round(gift(violet), 5), 1.55, -9) + cutOut(530, 548, round(gift(ruby), 5), 1.5, 8) +
            riches({ width: 580, height: 120 }) +
            cutOut(322, 622, round(chest(materials.teal, treasure), 5), 1.86) +
            foreground([
                [146, 590, sticker(prop(109101)), 0.78, -6], [500, 586, sticker(prop(109122)), 0.86, 4],
                [218, 636, coinStack(4), 1.1], [434, 638, coinStack(3), 1.1], [72, 614, gem, 1.1, -16], [580, 616, gem, 1, 14],
                [376, 624, flatCoin, 1.1, 6], [296, 622, coin, 1, -12],
            ]) +
            placed(coin, [[62, 300, 0.9, -24], [566, 330, 0.8, 20], [42, 424, 0.6, 16]]) + placed(gem, [[112, 376, 0.8, -20], [590, 250, 0.7, 18]]) +
            twinkles([[96, 264, 1], [540, 214, 1.3], [250, 470, 1.2], [410, 452, 1], [604, 466, 1.1]]),
    ),
    header: header(icing(materials.orange)),
};
