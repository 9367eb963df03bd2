// Palette.dark="#7a1f4a" .main="#ff9ab8" .light="#ffe4ec" .accent="#ffb01f"
import { piggy } from '../../../../art/drawing/piggy.mjs';
import { at, picture, placed, rimmed } from '../../../../art/drawing/screens.mjs';
import { gem, gemHeap } from '../../../../art/drawing/treasure.mjs';

const stage = (drawing, scale = 1.06) => picture(420, 400, at(210, 390, rimmed(drawing, '#fffaf0', 4), scale), { density: 1.25 });
const crumb = at(0, -16, gem, 1.3);

export default {
    pig_0: stage(piggy({ girth: 0, fill: 0.05, mouth: 'hungry', above: at(0, -4, gem, 1.1, 14) })),
    pig_1: stage(piggy({ girth: 0.3, fill: 0.35 })),
    pig_2: stage(piggy({ girth: 0.65, fill: 0.65, mouth: 'laugh' })),
    pig_3: stage(piggy({ girth: 1, fill: 1, mouth: 'laugh', isShut: true, above: crumb })),
    pig_open: stage(
        piggy({ girth: 1, fill: 1, mouth: 'laugh', isShut: true, burst: true }) + at(0, 6, gemHeap(330, 112, 1.05, 8)) +
            placed(gem, [[-146, -190, 0.9, -24], [150, -200, 0.8, 20], [-60, -338, 0.8, -12], [70, -344, 0.7, 24]]),
    ),
    // For the win popup, where it is shown as it is.
    win_pig: picture(120, 110, at(60, 106, rimmed(piggy({ girth: 0.5, fill: 0.6, mouth: 'laugh' }), '#fffaf0', 10), 0.3)),
};
