// A magician's theatre: Palette.dark="#1d0f4e" .main="#5a2ab0" .light="#e6c8ff" .accent="#ff5f9c"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, path, picture, rimmed, shade, star, twinkles } from '../../../../art/drawing/screens.mjs';
import { coveredHat, golden, joker, magician, openHat, rabbit, sparks, wand } from '../drawings/magic.mjs';
import { curtain, fan, limelight, theatreHeader, theatreScene } from '../drawings/theatre.mjs';
import { uprightTicket } from '../drawings/tickets.mjs';

const box = (drawing, shadow = shade(110, 228, 92, 12)) => picture(220, 240, shadow + at(110, 228, drawing, 0.96), { density: 1.25 });
const trick = openHat() + at(0, -122, rabbit, 1.12);
const emblem = rimmed(at(-6, 0, trick, 0.68) + at(74, -50, wand, 1, 24), '#fff', 3) + at(74, -50, sparks, 1, 24);
const figure = headerFigure(magician, { width: 340, x: 165, rim: '#ffd8f0' });

export default {
    backdrop: picture(1600, 1080, theatreScene(), { density: 0.5 }),
    curtain: picture(230, 1080, curtain(), { density: 0.8 }),
    special: picture(1000, 420, limelight(), { density: 0.5 }),
    box_base: box(coveredHat()),
    box_base_special: box(coveredHat(golden.felt, golden.band, golden.cloth)),
    box_open: box(openHat()),
    box_open_special: box(openHat(golden.felt, golden.band, '#ffffff')),
    joker: picture(190, 210, at(95, 112, rimmed(joker, '#fff', 3), 0.68), { density: 1.5 }),
    ticket_copper: uprightTicket('copper', emblem),
    ticket_silver: uprightTicket('silver', emblem),
    ticket_gold: uprightTicket('gold', emblem),
    header: headerScenery(theatreHeader),
    figure: { ...figure, drawing: figure.drawing + at(260, 169, sparks, 0.9) },
    pattern: patternOf(path(star(5, 20, 10, 3), '#fff')),
    emblem: picture(300, 330, at(150, 306, shade(0, 0, 116, 14) + rimmed(at(0, -262, fan, 1.5) + at(0, 0, trick, 1.12), '#fff', 4), 0.98) +
        twinkles([[40, 110, 1.6], [266, 140, 1.8]]), { density: 1.5 }),
};
