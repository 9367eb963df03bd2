// A warm welcome: Palette.dark="#0f4a5c" .main="#35c8b8" .light="#c4f5e4" .accent="#ff8a3d"
import { coin, coinHeap, coinStack, flatCoin } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods, spoon } from '../../../../art/drawing/cook.mjs';
import { cutOut, foreground, ground, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, picture, placed, round, twinkles } from '../../../../art/drawing/screens.mjs';
import { chest, gem, gemHeap, gift, heart, prop, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { secondChance } from '../../../../art/drawing/wares.mjs';

const welcome = cook({ mood: moods.glad, lean: 4, behind: arm([80, 104], [106, 56], hands.open) +
    left(arm([78, 112], [98, 76], hands.fist, spoon)) });
const treasure = at(0, 2, gemHeap(104, 54, 0.78)) + at(0, -52, heart, 0.95, 4) + placed(coin, [[-42, -18, 0.5, -20], [44, -16, 0.5, 20]]);

export default {
    // Between two trays, which cover its sides.
    art: picture(500, 560,
        ground(250, 524, 240) + cutOut(250, 196, welcome, 1.2) +
            cutOut(92, 462, round(gift(violet), 5), 1.22, -8) + cutOut(408, 460, round(gift(ruby), 5), 1.2, 8) +
            at(250, 536, coinHeap(420, 84, 1, 8)) +
            cutOut(250, 524, round(chest(materials.teal, treasure), 5), 1.5) +
            foreground([
                [112, 506, sticker(prop(109101)), 0.66, -6], [392, 502, sticker(secondChance), 0.66, 6],
                [166, 540, coinStack(4), 0.9], [340, 540, coinStack(3), 0.9], [70, 530, gem, 0.9, -16], [436, 530, gem, 0.86, 14],
                [294, 532, flatCoin, 0.9, 6], [232, 530, coin, 0.84, -12],
            ]) +
            twinkles([[76, 216, 1], [430, 190, 1.2], [196, 396, 1], [326, 384, 0.9]]), { density: 1.5 }),
};
