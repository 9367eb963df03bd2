// The gift bag by its three prices, and the shop around it.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { boutique } from '../drawings/rooms.mjs';
import { giftBags } from '../drawings/treasures.mjs';

export default {
    ...Object.fromEntries(giftBags.map((drawing, index) => [`bag_${index + 1}`, picture(340, 360, at(158, 348, drawing), { density: 1.5 })])),
    backdrop: picture(1600, 1080, boutique(), { density: 0.5 }),
};
