// Palette.dark="#7a1f4a" .main="#ff9ab8" .light="#ffe4ec" .accent="#ffb01f"
// The pig's parts, from the back, and where their middle is from that of `pig_pink_behind_…`: `belly_…` at 0,-104,
// `pig_pink_front_…` at 0,-100, and `heap_…`, which lies at its feet, at 0,-164.
import { header, icing } from '../../../../art/drawing/offers.mjs';
import { piggy, piggyLayers } from '../../../../art/drawing/piggy.mjs';
import { at, material, materials, picture, placed, rimmed } from '../../../../art/drawing/screens.mjs';
import { bow, crown, gem, gemHeap, ruby } from '../../../../art/drawing/treasure.mjs';

const { copper, gold, steel } = materials;
const density = 1.25;

const whole = drawing => picture(420, 400, at(210, 390, rimmed(drawing, '#fffaf0', 4), 1.06), { density });
const front = drawing => picture(420, 200, at(210, 190, drawing, 1.06), { density });

// The more a player pays for it, the finer it is dressed.
const [plain, pretty, royal] = [{ metal: copper }, { metal: steel, jewel: at(0, 0, bow(ruby), 1.15, 24) }, { metal: gold, jewel: at(4, -18, crown, 1.25, 24) }]
    .map(dress => piggyLayers({ girth: 0.6, mouth: 'laugh', ...dress }));
const bellyful = fill => picture(260, 136, at(130, 154, plain.diamonds(fill), 1.06), { density });
const heap = (width, height) => picture(420, 120, at(210, 116, gemHeap(width, height, 0.95, 8)), { density });

export default {
    pig_pink_behind_1: whole(plain.behind),
    pig_pink_behind_2: whole(pretty.behind),
    pig_pink_behind_3: whole(royal.behind),
    pig_pink_front_1: front(plain.front),
    pig_pink_front_2: front(pretty.front),
    pig_pink_front_3: front(royal.front),
    belly_1: bellyful(0.2),
    belly_2: bellyful(0.6),
    belly_3: bellyful(1),
    heap_1: heap(150, 40),
    heap_2: heap(290, 56),
    heap_3: heap(404, 78),
    pig_open: whole(
        piggy({ girth: 1, fill: 1, mouth: 'laugh', isShut: true, isBroken: true }) + at(0, 6, gemHeap(330, 112, 1.05, 8)) +
            placed(gem, [[-146, -190, 0.9, -24], [150, -200, 0.8, 20], [-60, -338, 0.8, -12], [70, -344, 0.7, 24]]),
    ),
    header: header(icing(material('#ffd9e6', '#ff8fb4', '#dc4c80', '#8a1f4e'))),
    // For the win popup, where it is shown as it is.
    win_pig: picture(120, 110, at(60, 106, rimmed(piggy({ girth: 0.5, fill: 0.6, mouth: 'laugh' }), '#fffaf0', 10), 0.3)),
};
