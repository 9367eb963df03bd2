// Behind the ladder's five steps in the level popups: a strip of sea on a bright day, at a feast, and under rain.
import { bunting, cloudBank } from '../../../../../art/drawing/festive.mjs';
import { at, clip, down, edge, glow, group, line, picture, placed, rect, times } from '../../../../../art/drawing/screens.mjs';
import { confetti } from '../../../../../art/drawing/treasure.mjs';
import { boxes } from '../../drawings/boxes.mjs';
import { beach, isle, palm, sea } from '../../drawings/sea.mjs';
import { white } from '../../drawings/yacht.mjs';

const strip = view => picture(620, 130, group(view, clip(rect(3, 3, 614, 124, 26, '#000'))) + rect(3, 3, 614, 124, 26, 'none', edge(white.light, 5)) + rect(1, 1, 618, 128, 28, 'none', edge('#0a3d6b60', 2)), { density: 1.5 });
const scene = (sky, clouds, extra = '', sun = '') =>
    rect(0, 0, 620, 60, 0, down(sky)) + sun + placed(cloudBank(clouds), [[90, 26, 0.36], [330, 20, 0.26], [540, 28, 0.4]]) + at(200, 48, isle(180, 26, '#5ab0c8', '#a8e4ec')) + at(440, 48, isle(120, 20, '#5aa8d0', '#a8e0f0')) +
    sea(48, 130, { width: 640, left: -10 }) + at(30, 100, beach(110) + at(-4, -8, palm, 0.34) + at(16, -6, palm, '-.24 .24')) + extra;

export default {
    ...boxes,
    head_start: strip(scene('#5cc4fa, #e4fbff', '#ffffff')),
    head_win: strip(scene('#ffb46a, #fff0b0', '#fff6e4', bunting([-10, 0], [310, 0], 12, ['#ff6f5e', '#ffffff', '#ffd23f', '#2468b8'], 11) + bunting([310, 0], [630, 0], 12, ['#ff6f5e', '#ffffff', '#ffd23f', '#2468b8'], 11) +
        confetti([[60, 44, 20], [160, 66, -30], [260, 36, 50], [380, 58, 10], [470, 34, -50], [580, 70, 30]]), glow(310, 46, 190, 90, '#fffbe0'))),
    head_lose: strip(scene('#5a7aa8, #a8c4dc', '#d4e0ee', rect(0, 0, 620, 130, 0, '#1c3a6a50') + line(times(30, index => `M${12 + index * 21} ${(index * 37) % 60 + 6}l-5 16`), '#ffffff70', 2))),
};
