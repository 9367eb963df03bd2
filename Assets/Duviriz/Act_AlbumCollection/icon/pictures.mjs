// The albums on the map, by phase, and their gift bag.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { book, worlds } from '../drawings/book.mjs';
import { giftBags } from '../drawings/treasures.mjs';

const icon = (name, phase) => picture(136, 136, at(68, 72, rimmed(at(0, 0, book(worlds[name], phase), 0.285, -6), '#fff', 3)), { density: 1.5 });

export default {
    spring_1: icon('spring', 1),
    spring_2: icon('spring', 2),
    summer_1: icon('summer', 1),
    summer_2: icon('summer', 2),
    bag: picture(136, 136, at(63, 128, rimmed(giftBags[1], '#fff', 3), 0.4), { density: 1.5 }),
};
