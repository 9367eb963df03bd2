// What the entry popup and the rules show: Palette.dark="#3a1d4a" .main="#a8602c" .light="#ffe6b0" .accent="#2fc4b8"
import { art, cutOut, foreground, riches } from '../../../../art/drawing/offers.mjs';
import { at, picture, rimmed, twinkles } from '../../../../art/drawing/screens.mjs';
import { gem as diamond } from '../../../../art/drawing/treasure.mjs';
import { pickaxe } from '../drawings/digging.mjs';
import { finder, treasureMap } from '../drawings/explorer.mjs';
import { gem, sizeOf } from '../drawings/gems.mjs';
import { growths } from '../drawings/mine.mjs';

const stone = shape => {
    const [width, height] = sizeOf(shape);
    return at(-width / 2, -height / 2, gem(shape));
};

export default {
    art: art(
        at(146, 600, growths.teal, 1.55) + at(500, 604, growths.pink, 1.5) +
            cutOut(330, 250, finder(at(0, -26, stone('2x2_A'), 0.72)), 1.5) +
            riches({ width: 580, height: 120 }) +
            foreground([[150, 560, stone('2x2_B'), 0.86, -14], [500, 566, stone('3x2'), 0.78, 10], [330, 592, stone('2x1_A'), 0.9, -6],
                [238, 604, diamond, 1, 8], [424, 610, diamond, 0.9, -12]]) +
            twinkles([[86, 130, 2], [548, 236, 1.8], [232, 520, 1.5], [520, 500, 1.6]]),
    ),
    // A ribbon covers its lower end.
    emblem: picture(300, 330,
        at(150, 150, rimmed(at(0, 34, treasureMap, 1.75, -6) + at(8, -26, pickaxe, 1.62) + at(-96, 54, stone('2x2_A'), 0.62, -10) +
            at(98, 52, stone('2x2_B'), 0.6, 12) + at(-8, 72, stone('3x2'), 0.5, -4), '#fff3c8', 4)) +
            twinkles([[46, 50, 1.5], [262, 66, 1.7]]), { density: 1.5 }),
};
