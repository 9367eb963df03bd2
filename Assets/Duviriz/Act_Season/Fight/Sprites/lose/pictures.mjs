// The stalls of a season's ground in the rain, for its lost levels.
import { stall } from '../../../../../../art/drawing/emblems.mjs';
import { bunting } from '../../../../../../art/drawing/festive.mjs';
import { at, clip, down, edge, faint, group, line, oval, picture, rect, seededRandom, times } from '../../../../../../art/drawing/screens.mjs';

const random = seededRandom(5);
const rain = line(times(70, () => `M${random(10, 640).toFixed()} ${random(-10, 110).toFixed()}l-7 20`), '#d8ecff', 2.4, faint(0.6));
const puddle = (x, width) => oval(x, 116, width, 6, down('#b8d8f0, #6a90b4'), edge('#4a6a8c', 1.6));

export default {
    head_lose: picture(620, 130, group(
        rect(0, 0, 620, 130, 0, down('#50688c, #9ab4cc')) + rect(0, 96, 620, 34, 0, down('#7a9a7c, #56785e')) +
            bunting([-10, 8], [630, 8], 40, ['#c8506a', '#d8b04a', '#3f9a94', '#e8e0d0'], 13) +
            at(150, 66, stall, 0.78) + at(310, 62, stall, 0.9) + at(470, 66, stall, 0.78) + puddle(230, 34) + puddle(396, 42) + puddle(64, 30) + rain,
        clip(rect(3, 3, 614, 124, 26, '#000'))) + rect(3, 3, 614, 124, 26, 'none', edge('#e8c47a', 6)), { density: 1 }),
};
