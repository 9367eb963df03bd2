// Palette.dark="#3a0f5c" .main="#a04af0" .light="#ecd2ff" .accent="#ffc53d"
import { art, ground, header, icing, sticker } from '../../../../art/drawing/offers.mjs';
import { at, lettering, materials, picture, rimmed, twinkles } from '../../../../art/drawing/screens.mjs';
import { confetti, gemHeap, gift, giftBox, giftLid, heart, violet } from '../../../../art/drawing/treasure.mjs';

const mark = at(0, -30, lettering('?', 52, '#fff', 'stroke="#421a82" stroke-width="7"'));
const sealed = gift(violet) + mark;
const open = at(0, -56, gemHeap(84, 44, 0.7)) + at(0, -84, heart, 0.8) + giftBox(violet) + mark + at(58, -88, giftLid(violet), 1, 34);

export default {
    art: art(ground(320, 634, 290) + at(320, 630, sticker(at(0, 0, sealed, 5))) + twinkles([[90, 330, 1.6], [560, 200, 1.3]])),
    header: header(icing(materials.lilac)),
    box: picture(300, 320, at(150, 300, rimmed(at(0, 0, sealed, 2.5))), { density: 1.5 }),
    box_open: picture(300, 320, at(140, 300, rimmed(at(0, 0, open, 2))) + confetti([[60, 60, 20], [180, 30, -30], [110, 40, 60]]), { density: 1.5 }),
};
