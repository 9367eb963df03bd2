// Behind the ladder's five steps in the level popups: the line through the valley by day, at sunset, and in the rain.
import { bunting, cloudBank } from '../../../../../art/drawing/festive.mjs';
import { at, clip, down, edge, glow, group, line, path, picture, placed, rect, times } from '../../../../../art/drawing/screens.mjs';
import { confetti } from '../../../../../art/drawing/treasure.mjs';
import { box } from '../../drawings/box.mjs';
import { track } from '../../drawings/train.mjs';
import { forest, peak } from '../../drawings/valley.mjs';

const strip = view => picture(620, 130, group(view, clip(rect(3, 3, 614, 124, 26, '#000'))) + rect(3, 3, 614, 124, 26, 'none', edge('#ffd98a', 5)) + rect(1, 1, 618, 128, 28, 'none', edge('#173d3870', 2)), { density: 1.5 });
const scene = (sky, clouds, extra = '', sun = '') =>
    rect(0, 0, 620, 80, 0, down(sky)) + sun + placed(cloudBank(clouds), [[250, 24, 0.3], [520, 20, 0.34]]) + placed(peak(), [[70, 70, 0.5], [170, 70, 0.34], [420, 72, 0.42], [560, 72, 0.52]]) +
    path('M0 66Q120 48 260 60T620 54V130H0z', down('#f0a848, #c87440')) + at(0, 70, forest(170, 9, 3, '#4a9a80', '#1c5454', 0.46)) + at(470, 68, forest(150, 8, 6, '#4a9a80', '#1c5454', 0.46)) +
    path('M0 92Q200 74 340 84T620 80V130H0z', down('#d8b048, #7a8838')) + at(310, 104, track(660)) + extra;

export default {
    gift: box,
    head_start: strip(scene('#7ac0f0, #ffe8c0', '#ffffff')),
    head_win: strip(scene('#b07ad0, #ff9a8a .5, #ffd890', '#ffd8d0', bunting([-10, 0], [310, 0], 12, ['#f2564a', '#fff0cc', '#2a8a68', '#ffcb3d'], 11) + bunting([310, 0], [630, 0], 12, ['#f2564a', '#fff0cc', '#2a8a68', '#ffcb3d'], 11) +
        confetti([[60, 40, 20], [160, 60, -30], [260, 36, 50], [380, 50, 10], [470, 34, -50], [580, 60, 30]]), glow(310, 50, 180, 80, '#fff6c8'))),
    head_lose: strip(scene('#6a6a98, #b8b0c8', '#d8d0e0', rect(0, 0, 620, 130, 0, '#20305a50') + line(times(30, index => `M${12 + index * 21} ${(index * 37) % 60 + 6}l-5 16`), '#ffffff70', 2))),
};
