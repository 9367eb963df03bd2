// What all cards share.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { back, burst, front, goldRing, levelStar, missing, veil } from '../drawings/frame.mjs';

const sheet = drawing => picture(212, 276, at(106, 138, drawing), { density: 1.5 });

export default {
    card_front: sheet(front),
    card_lock: sheet(missing),
    card_back: sheet(back),
    card_mask: sheet(veil),
    card_gold: picture(236, 300, at(118, 158, goldRing, 0.91), { density: 1.5 }),
    star_on: picture(34, 34, at(17, 17, levelStar(true))),
    star_off: picture(34, 34, at(17, 17, levelStar(false))),
    new: picture(84, 84, at(42, 41, burst), { density: 1.5 }),
};
