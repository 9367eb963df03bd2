// What the races' screens share.
import { across, at, down, edge, faint, path, picture, rect } from '../../../../art/drawing/screens.mjs';

// White, to be tinted. The first, second and third step's tops are at 118, 86 and 64.
const step = (x, width, height) =>
    rect(x - width / 2, -height, width, height, 0, across('#fff .3, #d2d2d2'), edge('#606060', 3)) +
    path(`M${x - width / 2 - 5} ${-height}l12-14H${x + width / 2 - 7}l12 14z`, down('#fff, #ececec'), edge('#606060', 3)) +
    rect(x - width / 2 - 5, -height, width + 10, 11, 3, down('#fff, #dcdcdc'), edge('#606060', 3)) + rect(x - width / 2 + 4, -12, width - 8, 10, 0, '#606060', faint(0.18));
export default { podium: picture(312, 140, at(156, 137, step(-98, 96, 84) + step(98, 96, 62) + step(0, 104, 116)), { density: 1.25 }) };
