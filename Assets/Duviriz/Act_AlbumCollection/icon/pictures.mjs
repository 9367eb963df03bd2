// The albums on the map, by phase, and their gift bag.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { bookSign, worlds } from '../drawings/book.mjs';
import { giftBags } from '../drawings/treasures.mjs';

const icon = (name, phase) => picture(136, 136, at(69, 72, rimmed(at(0, 0, bookSign(worlds[name], phase), 1, -5), '#fff', 3), 0.85), { density: 1.5 });

export default {
    spring_1: icon('spring', 1),
    spring_2: icon('spring', 2),
    summer_1: icon('summer', 1),
    summer_2: icon('summer', 2),
    bag: picture(136, 136, at(64, 130, giftBags[1], 0.385), { density: 1.5 }),
};
