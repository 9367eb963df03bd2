// A street at the spring festival, where the boxes stand: Palette.dark="#6a0f1c" .main="#d0342c" .light="#ffe6a8" .accent="#ffb02e"
import { box, jokerIn, lidOfBox, limelight, sideOfStage } from '../drawings/editions.mjs';
import { beast, boxBody, garland, lid, openBox, royal } from '../drawings/festival.mjs';

export default {
    curtain: sideOfStage(garland),
    special: limelight('#ffd23e', '#fff6c0'),
    box_base: box(boxBody()),
    box_base_special: box(boxBody(royal)),
    box_lid: lidOfBox(lid()),
    box_lid_special: lidOfBox(lid(royal)),
    box_open: box(openBox()),
    box_open_special: box(openBox(royal)),
    joker: jokerIn(beast, 95, 112, 0.86),
};
