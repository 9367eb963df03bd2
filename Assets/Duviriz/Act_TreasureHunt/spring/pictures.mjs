// A street at the spring festival: Palette.dark="#6a0f1c" .main="#d0342c" .light="#ffe6a8" .accent="#ffb02e"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, edge, picture, rect, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import {
    beast, boxBody, cracker, envelope, festivalHeader, festivalScene, garland, hostess, lantern, lid, openBox, royal, scarlet,
} from '../drawings/festival.mjs';
import { limelight } from '../drawings/theatre.mjs';
import { uprightTicket } from '../drawings/tickets.mjs';

const box = (drawing, shadow = shade(110, 226, 92, 12)) => picture(220, 240, shadow + at(110, 226, drawing), { density: 1.25 });
const bouquet = at(0, -166, lantern(scarlet, false), 1.05) + at(-54, -46, cracker, 1, -14) + at(56, -46, envelope, 0.9, 12);
const emblem = rimmed(bouquet, '#fff', 3);

export default {
    backdrop: picture(1600, 1080, festivalScene(), { density: 0.5 }),
    curtain: picture(230, 1080, garland, { density: 0.8 }),
    special: picture(1000, 420, limelight('#ffd23e', '#fff6c0'), { density: 0.5 }),
    box_base: box(boxBody()),
    box_base_special: box(boxBody(royal)),
    box_lid: box(lid(), ''),
    box_lid_special: box(lid(royal), ''),
    box_open: box(openBox()),
    box_open_special: box(openBox(royal)),
    joker: picture(190, 210, at(95, 112, rimmed(beast, '#fff', 3), 0.86), { density: 1.5 }),
    ticket_copper: uprightTicket('copper', emblem),
    ticket_silver: uprightTicket('silver', emblem),
    ticket_gold: uprightTicket('gold', emblem),
    header: headerScenery(festivalHeader),
    figure: headerFigure(hostess, { width: 340, x: 165, rim: '#fff3c8' }),
    pattern: patternOf(disc(0, 0, 19, 'none', edge('#fff', 7)) + rect(-6, -6, 12, 12, 1, '#fff')),
    emblem: picture(300, 330, at(150, 306, shade(0, 0, 116, 14) + rimmed(at(0, -10, bouquet, 1.5), '#fff', 4), 0.98) +
        twinkles([[40, 110, 1.6], [266, 140, 1.8]]), { density: 1.5 }),
};
