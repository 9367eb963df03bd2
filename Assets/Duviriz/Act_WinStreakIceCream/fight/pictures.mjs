// The cone on the tag beside the level popups, with none to three scoops before the pale rest, and the mark of a won one.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { cone, coneWith, promisedScoops, scoops } from '../drawings/cone.mjs';

const whole = promisedScoops([0.94, 0.74, 0.5], 0.34);
const tag = count => picture(120, 120, at(60, 72, whole + coneWith(count), '0.31 .15'), { density: 1.5 });

export default {
    bql_0: tag(0),
    bql_1: tag(1),
    bql_2: tag(2),
    bql_3: tag(3),
    ice_cream_icon: picture(96, 96, rimmed(at(47, 56, cone, '0.26 .15', 8) + at(48, 55, scoops[1].drawing, 0.31, 4), '#fff', 2.4), { density: 1.5 }),
};
