// The offers' icons at the map's edge, shown at half their size.
import { forbidden, playMark, television } from '../../../../art/drawing/emblems.mjs';
import { cloche } from '../../../../art/drawing/kitchenware.mjs';
import {
    at, down, each, edge, faceOf, faint, lettering, line, materials, mirrored, path, picture, placed, rect, rimmed, solid,
} from '../../../../art/drawing/screens.mjs';
import { bow, chest, crown, gem, gemHeap, gift, heart, ruby } from '../../../../art/drawing/treasure.mjs';
import { balloon, skipToken, tub } from '../../../../art/drawing/wares.mjs';

const { blue, gold, red, teal, yellow } = materials;

// The rim is as wide at any scale.
const badge = (x, y, drawing, scale = 1, turn = 0) => picture(136, 136, rimmed(at(x, y, drawing, scale, turn), '#fff', 3), { density: 1 });

const balloons = placed(balloon(ruby, 'M0 52 32 80'), [[-32, -6, 0.95, -8]]) + placed(balloon(blue, 'M0 52-34 80'), [[34, -8, 0.95, 8]]) +
    placed(balloon(yellow, 'M0 52V92'), [[0, -24]]) + at(0, 72, bow(yellow), 0.62);
const glass = 'M-34-88C-34-62-5-58-5-50-5-42-34-38-34-12H34C34-38 5-42 5-50 5-58 34-62 34-88z';
const sandGlass =
    path(glass, down('#c4f0ff, #6fc4f5'), edge(blue.outline, 4)) +
    path('M-25-72H25C18-60 3-58 3-50V-32Q20-30 28-13H-28Q-20-30-3-32V-50C-3-58-18-60-25-72z', down('#fff3a6, #ffcb3d .5, #f5a017'),
        edge(gold.outline, 2.4)) +
    line('M-24-80q1 8 5 12', '#fff', 5) + mirrored(line('M43-88V-12', red.outline, 11) + line('M43-88V-12', red.base, 6)) +
    each([-104, -14], y => rect(-54, y, 108, 18, 8, faceOf(red), edge(red.outline, 3.5)) + line(`M-44 ${y + 6}h44`, '#fff', 3.5, faint(0.7)));
const house =
    solid('M-44-56 0-96 44-56V0h-88z', red, 3) + line('M-54-52 0-102 54-52', '#14604c', 17) + line('M-54-52 0-102 54-52', '#38b08a', 12) + line('M-54-54 0-104 54-54', '#ffd23e', 3) +
    solid('M-24 0V-34Q-24-60 0-60T24-34V0z', blue, 3) + at(0, -28, lettering('7', 42, '#fff', `stroke="${blue.outline}" stroke-width="8"`));

// A dish that is still to be opened, as the new restaurant is.
const sash = 'M-9 7Q-8-34-4-52H4Q8-34 9 7 0 9-9 7z';
const newDish =
    at(0, 0, cloche, 1.22) + solid(sash, ruby, 2.4) + line('M-4.5 5Q-4-30-1.5-46M4.5 5Q4-30 1.5-46', '#ffe27a', 1.6) +
    mirrored(solid('M2-58Q18-50 31-33L21-33 18-23Q12-40-2-50z', ruby, 2.4)) + at(0, -58, bow(ruby), 1.12);

export default {
    StarterPack: badge(62, 122, gift(ruby) + at(42, -14, heart, 0.86, 10), 1.02),
    LimitedTime: badge(68, 122, sandGlass, 1.08),
    NewRestaurantPack: badge(68, 106, newDish, 1.08),
    NoAdsPack: badge(66, 78, television(teal, lettering('AD', 40, teal.outline)) + at(32, 22, forbidden, 0.86), 1.02),
    SkipAdsPack: badge(68, 68, skipToken, 1.36),
    PermanentPack: badge(64, 126, chest(materials.red, at(0, 2, gemHeap(104, 50, 0.9))) + at(2, -112, crown, 0.66), 0.92),
    EndlessParty: badge(68, 72, balloons, 0.86),
    SevenDayPack: badge(68, 124, house, 1.02),
    FreeCoins: badge(68, 126, tub, '0.37 0.29'),
    FreeDiamonds: badge(68, 66, gem + at(17, 15, playMark, 0.5), 2.2),
};
