// The offers' icons at the map's edge, shown at half their size.
import { coin, coinHeap } from '../../../../art/drawing/coins.mjs';
import { playMark, stall, television } from '../../../../art/drawing/emblems.mjs';
import { at, icon, lettering, materials, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { chest, gem, gemHeap, gift, heart, pot, ruby, violet } from '../../../../art/drawing/treasure.mjs';

const badge = drawing => picture(136, 136, rimmed(drawing, '#fff', 4), { density: 1 });
const mark = at(0, -30, lettering('?', 52, '#fff', 'stroke="#421a82" stroke-width="7"'));

export default {
    StarterPack: badge(at(68, 122, gift(ruby), 1.08)),
    LimitedTime: badge(icon('hourglass-not-done', 68, 68, 116)),
    NewRestaurantPack: badge(at(68, 70, stall, 1.15)),
    NoAdsPack: badge(at(68, 76, television(materials.teal, ''), 1.05)),
    SkipAdsPack: badge(at(68, 76, television(violet, playMark), 1.05)),
    PermanentPack: badge(at(64, 124, chest(materials.wood, gemHeap(100, 40, 0.8)), 0.9)),
    EndlessParty: badge(icon('party-popper', 68, 68, 116)),
    SevenDayPack: badge(icon('spiral-calendar', 68, 68, 116)),
    Energy: badge(at(68, 70, heart, 2)),
    MoreCoins: badge(at(68, 122, pot(ruby, coinHeap(100, 40, 0.7)), 0.92)),
    FreeCoins: badge(at(68, 76, television(materials.teal, at(0, 0, coin, 0.9)), 1.05)),
    FreeDiamonds: badge(at(68, 76, television(violet, gem), 1.05)),
    MysteryGift: badge(at(68, 122, gift(violet) + mark, 1.08)),
    PiggyBank: badge(icon('pig-face', 68, 68, 112)),
};
