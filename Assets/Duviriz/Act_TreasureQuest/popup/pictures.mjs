// What the entry popup and the rules show: Palette.dark="#3a1d4a" .main="#a8602c" .light="#ffe6b0" .accent="#2fc4b8"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { art, cutOut, foreground, riches } from '../../../../art/drawing/offers.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, path, picture, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { gem as diamond } from '../../../../art/drawing/treasure.mjs';
import { pickaxe } from '../drawings/digging.mjs';
import { explorer, finder, treasureMap } from '../drawings/explorer.mjs';
import { gem, sizeOf } from '../drawings/gems.mjs';
import { growths, mineHeader } from '../drawings/mine.mjs';

const stone = shape => {
    const [width, height] = sizeOf(shape);
    return at(-width / 2, -height / 2, gem(shape));
};

export default {
    header: headerScenery(mineHeader),
    figure: headerFigure(explorer, { width: 340, x: 140, rim: '#fff3c8' }),
    pattern: patternOf(path('M0-19 17-5 0 19-17-5z', '#fff')),
    art: art(
        at(146, 600, growths.teal, 1.55) + at(500, 604, growths.pink, 1.5) +
            cutOut(330, 250, finder(at(0, -26, stone('2x2_A'), 0.72)), 1.5) +
            riches({ width: 580, height: 120 }) +
            foreground([[150, 560, stone('2x2_B'), 0.86, -14], [500, 566, stone('3x2'), 0.78, 10], [330, 592, stone('2x1_A'), 0.9, -6],
                [238, 604, diamond, 1, 8], [424, 610, diamond, 0.9, -12]]) +
            twinkles([[86, 130, 2], [548, 236, 1.8], [232, 520, 1.5], [520, 500, 1.6]]),
    ),
    emblem: picture(300, 330,
        at(150, 170, shade(0, 140, 120, 14) + rimmed(at(0, 46, treasureMap, 1.75, -6) + at(6, -30, pickaxe, 1.7) +
            at(-62, 96, stone('2x2_A'), 0.6, -10) + at(54, 104, stone('2x2_B'), 0.54, 12), '#fff3c8', 4)) +
            twinkles([[46, 70, 1.5], [262, 96, 1.7]]), { density: 1.5 }),
};
