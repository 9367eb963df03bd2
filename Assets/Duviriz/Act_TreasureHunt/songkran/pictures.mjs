// A river bank at the water festival: Palette.dark="#0c3f7c" .main="#1f8ed8" .light="#d8f6ff" .accent="#ffb84a"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, path, picture, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { limelight } from '../drawings/theatre.mjs';
import { uprightTicket } from '../drawings/tickets.mjs';
import { elephant, festivalGoer, jar, jarLid, leaves, openJar, splash, sunny, waterHeader, waterScene } from '../drawings/water.mjs';

const box = (drawing, shadow = shade(110, 226, 92, 12)) => picture(220, 240, shadow + at(110, 226, drawing), { density: 1.25 });
const fountain = at(0, -128, splash, 1.1) + openJar();
const emblem = rimmed(at(0, 0, fountain, 0.72), '#fff', 3);

export default {
    backdrop: picture(1600, 1080, waterScene(), { density: 0.5 }),
    curtain: picture(230, 1080, leaves, { density: 0.8 }),
    special: picture(1000, 420, limelight('#fff3a6', '#ffffff'), { density: 0.5 }),
    box_base: box(jar()),
    box_base_special: box(jar(sunny)),
    box_lid: box(jarLid(), ''),
    box_lid_special: box(jarLid(sunny), ''),
    box_open: box(openJar()),
    box_open_special: box(openJar(sunny)),
    joker: picture(190, 210, at(100, 118, rimmed(elephant, '#fff', 3), 0.86), { density: 1.5 }),
    ticket_copper: uprightTicket('copper', emblem),
    ticket_silver: uprightTicket('silver', emblem),
    ticket_gold: uprightTicket('gold', emblem),
    header: headerScenery(waterHeader),
    figure: headerFigure(festivalGoer, { width: 340, x: 150 }),
    pattern: patternOf(path('M0-20C11-6 14 2 14 7A14 14 0 0 1-14 7C-14 2-11-6 0-20z', '#fff')),
    emblem: picture(300, 330, at(150, 306, shade(0, 0, 116, 14) + rimmed(at(0, 0, fountain, 1.14), '#fff', 4), 0.98) +
        twinkles([[40, 110, 1.6], [266, 140, 1.8]]), { density: 1.5 }),
};
