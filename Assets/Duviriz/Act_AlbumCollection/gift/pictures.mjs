// The gift bag by its three prices.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { giftPiles } from '../drawings/treasures.mjs';

export default Object.fromEntries(giftPiles.map((drawing, index) => [`bag_${index + 1}`, picture(440, 430, at(210, 388, drawing), { density: 1.5 })]));
