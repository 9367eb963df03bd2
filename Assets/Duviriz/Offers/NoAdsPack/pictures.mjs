// Peace and quiet by the sea: Palette.dark="#1a4a8c" .main="#6fc8ff" .light="#dff4ff" .accent="#ffb03d"
import { arm, cocoa, hands, head, jacket, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import { forbidden, television } from '../../../../art/drawing/emblems.mjs';
import { coconut } from '../../../../art/drawing/meals.mjs';
import { art, clouds, cutOut, foreground, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import {
    at, ballOf, clip, disc, down, each, edge, faint, gleam, group, lettering, line, material, materials, path, placed, radial, rect, rod,
    round, sideOf, solid, star, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { heart } from '../../../../art/drawing/treasure.mjs';

const { green, orange, pine, red, teal, wood, yellow } = materials;

// A palm whose crown leans to the right.
const frond = (turn, length) =>
    at(0, 0, solid(`M0 0Q${length * 0.4} -40 ${length} 16 ${length * 0.7} 10 ${length * 0.62} 28 ${length * 0.5} 10 ${length * 0.4} 24 ${length * 0.28} 6 0 0z`, green, 3) + line(`M8-2Q${length * 0.45}-22 ${length * 0.84} 6`, green.dark, 2.4, faint(0.7)), 1, turn);
const palm = (x, scale) =>
    round(solid(`M${x - 26} 640Q${x + 2} 400 ${x + 10} 170H${x + 36}Q${x + 34} 420 ${x + 28} 640z`, pine, 3.5, sideOf), 6, '#5a2a10') +
    times(9, index => line(`M${x - 14 + index * 3} ${590 - index * 46}q18 8 ${40 - index * 2} 0`, pine.outline, 3, faint(0.5))) +
    at(x + 26, 166, each([[-158, 84], [-112, 92], [-66, 118], [-24, 172], [14, 168], [52, 140], [150, 74]],
        ([turn, length]) => round(frond(turn, length), 4, '#0c4a2a')) +
        placed(disc(0, 0, 15, ballOf(wood), edge(wood.outline, 2.6)), [[-14, 18], [16, 20], [2, 30]]), scale);

const cloth = 'M92 330Q180 372 320 372T548 330Q540 500 320 506T92 330z';
// A point of the lower hem, from its right end (0) to the middle (1).
const hem = share => [[548, 540, 320], [330, 500, 506]].map(([from, by, to]) => (1 - share) ** 2 * from + 2 * share * (1 - share) * by +
    share ** 2 * to);
const mirroredAt = (x, drawing) => drawing + at(2 * x, 0, drawing, '-1 1');
const stripes = times(12, index => rect(92 + index * 40, 300, 20, 220, 0, index % 2 ? yellow.base : orange.base));
const hammock =
    rod('M92 330 34 262M548 330 606 262', '#fff6e4', '#a86a2a', 6) +
    round(path(cloth, '#fff4e0') + group(stripes, clip(path(cloth, '#000'))) +
        path(cloth, down('#ffffff00 .4, #8a3a1a70'), edge('#a8521a', 4)), 9, '#8a2a1a', 0.5) +
    line('M92 330Q180 372 320 372T548 330', '#fff6e4', 9) + line('M92 334Q180 376 320 376T548 334', '#a8521a', 2.5, faint(0.6)) +
    mirroredAt(320, times(7, index => line(`M${hem(0.4 + index / 10).join(' ')}v20`, '#fff6e4', 6)));
const shoe = solid('M-16 20C-20-14-12-34 4-34 22-32 20-6 16 20z', red, 3) + gleam('M-6-22q4-5 9-4', 3);
const resting = round(jacket(), 4) + neckerchief() + head({ mood: { ...moods.joyful, mouth: moods.kind.mouth } });

const beach = material('#fff2c8', '#f6d894', '#dcaa5c', '#9a5f20');
const sand = solid('M18 646Q56 604 150 608 220 570 330 574T500 606Q594 602 624 646z', beach, 3.5);
const starfish = round(solid(star(5, 44, 20, 9), orange, 3, ballOf), 5, '#8a3a0a') +
    times(5, index => at(0, 0, placed(disc(0, 0, 2.6, orange.light), [[0, -12], [0, -21], [0, -29]]), 1, index * 72));

export default {
    art: art(
        disc(320, 300, 300, radial('#fffbe0d0, #fffbe060 .5, #fffbe000')) +
            cutOut(0, 0, palm(56, 0.94) + at(640, 0, palm(56, 0.94), '-1 1')) +
            ground(320, 630, 300) +
            at(0, 0, sticker(
                at(470, 330, shoe, 1.3, -6) + at(514, 322, shoe, 1.3, 12) +
                    at(262, 226, left(arm([84, 96], [96, 40], hands.fist)) + resting +
                        arm([70, 118], [102, 96], hands.fist, at(0, -6, cocoa, 0.72)), 1.2, -7) + hammock,
            )) +
            sand +
            cutOut(324, 566, round(television(teal, lettering('AD', 38, teal.outline)), 3), 1.14, -5) + cutOut(372, 590, forbidden, 0.95) +
            foreground([[136, 604, sticker(coconut), 0.8, -10], [196, 618, starfish, 0.72, 14], [500, 604, sticker(at(0, 0, heart, 1.4)), 1, 10],
                [566, 620, starfish, 0.6, -12]]) +
            twinkles([[160, 130, 1.1], [430, 130, 1.3], [520, 250, 1], [100, 480, 1]]),
    ),
    header: header(clouds),
};
