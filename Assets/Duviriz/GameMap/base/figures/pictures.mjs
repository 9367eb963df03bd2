// The parts of the animated figures. The templates beside this file tell where each part turns.
import { at, oval, picture, radial } from '../../../../../art/drawing/screens.mjs';
import { accordionist, cat, note, singer, waiter } from './people.mjs';

const part = ([left, top, width, height], drawing) => picture(width, height, at(-left, -top, drawing, 0.3), { density: 2 });

export default {
    shadow: picture(64, 24, oval(32, 12, 32, 12, radial('#2a304870 .4, #2a304800')), { density: 1 }),
    accordionist_body: part([-16, 15, 32, 52], accordionist.body),
    accordionist_head: part([-30, -49, 60, 69], accordionist.head),
    accordionist_bellows: part([-14, 24, 28, 24], accordionist.bellows),
    accordionist_left: part([-27, 18, 23, 31], accordionist.left),
    accordionist_right: part([4, 18, 23, 31], accordionist.right),
    cat_tail: part([8, 16, 27, 35], cat.tail),
    cat_body: part([-19, 10, 38, 41], cat.body),
    cat_paw: part([-11, 31, 12, 20], cat.paw),
    cat_head: part([-23, -28, 46, 44], cat.head),
    cat_asleep: part([-23, -28, 46, 44], cat.asleep),
    note: part([-9, -9, 16, 17], note),
    singer_body: part([-25, 15, 50, 52], singer.body),
    singer_head: part([-32, -37, 64, 68], singer.head),
    singer_guitar: part([-19, 13, 57, 40], singer.guitar),
    singer_hand: part([-24, 18, 24, 30], singer.hand),
    waiter_body: part([-27, 15, 43, 52], waiter.body),
    waiter_head: part([-27, -30, 54, 50], waiter.head),
    waiter_arm: part([5, -2, 49, 37], waiter.arm),
    waiter_taco: part([18, -15, 31, 20], waiter.taco),
};
