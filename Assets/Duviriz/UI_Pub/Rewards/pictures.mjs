// The kit's gift boxes, opened.
import { material, materials, placed } from '../../../../art/drawing/screens.mjs';
import { goldStar, openGift, violet } from '../../../../art/drawing/treasure.mjs';

const { blue, gold, green, red } = materials;
const rose = material('#ffa8d0', '#f470ae', '#e8438c', '#86144e');
const pearl = material('#ffffff', '#efe6ff', '#cdb4f4', '#5a2ca0');

export default {
    gift1_open: openGift(green),
    gift2_open: openGift(blue),
    gift3_open: openGift(violet),
    gift4_open: openGift(red),
    gift5_open: openGift(rose),
    gift6_open: openGift(pearl, gold, placed(goldStar, [[-27, 0, 0.4, -6], [27, 0, 0.4, 8]])),
};
