// The show's badge, and what lies behind the level popups' heads: the stage before, in, and after the light.
import { bulb } from '../../../../../art/drawing/festive.mjs';
import { cloche } from '../../../../../art/drawing/kitchenware.mjs';
import { at, clip, down, edge, glow, group, path, picture, rect, rimmed, times } from '../../../../../art/drawing/screens.mjs';
import { confetti } from '../../../../../art/drawing/treasure.mjs';
import { contestant, kitchenette } from '../../drawings/set.mjs';
import { badge, curtain, spotlight, starChef, valance } from '../../drawings/studio.mjs';

const strip = (floor, extra) =>
    picture(620, 130, group(
        rect(0, 0, 620, 130, 0, down(floor)) + path('M0 92Q310 72 620 92V130H0z', down('#ff9ade, #8a2a9a')) + extra + at(-4, 0, curtain(84, 140, undefined, 3)) + at(624, 0, curtain(84, 140, undefined, 3), '-1 1') + at(0, 0, valance(620, 9, 24)),
        clip(rect(3, 3, 614, 124, 26, '#000'))) + rect(3, 3, 614, 124, 26, 'none', edge('#ffc53d', 6)) + times(20, index => at(38 + index * 28.6, 126, bulb, 0.5)), { density: 1.5 });

const contest =
    at(158, 116, kitchenette('#4ac8f0', 0, contestant('#ffffff', '#ffd6b8', '#8a4e28')), 0.86) + at(474, 116, kitchenette('#ffcb3d', 1, contestant('#ffe0f0', '#c88a5c', '#2c1c1c')), 0.86);

export default {
    icon: picture(96, 96, at(48, 41, rimmed(badge, '#fff', 2.4), 0.86), { density: 3 }),
    head_start: strip('#4a1478, #c42a94', at(244, 0, spotlight('#ffe9a0', -20, 130)) + at(376, 0, spotlight('#9adcff', 20, 130)) + contest + glow(310, 78, 90, 60, '#ffb0e4') + at(310, 80, starChef, 0.6)),
    head_win: strip('#8a1c9a, #ff6ac0', glow(310, 90, 200, 60, '#ffe0f8') + at(240, 0, spotlight('#ffffff', -20, 150)) + at(380, 0, spotlight('#ffffff', 20, 150)) + contest + confetti([[120, 44, 20], [190, 66, -30], [260, 40, 50], [380, 58, 10], [450, 40, -50], [510, 70, 30]])),
    head_lose: strip('#1c0c3a, #4a2468', rect(0, 0, 620, 130, 0, '#1c0c3a60') + at(310, 0, spotlight('#b8a8ff', 0, 140)) + at(310, 110, cloche, 0.8)),
};
