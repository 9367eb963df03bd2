// The choice of a ticket.
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, path, rimmed, star } from '../../../../art/drawing/screens.mjs';
import { uprightTicket } from '../drawings/editions.mjs';
import { magician, sparks, trick, wand } from '../drawings/magic.mjs';
import { theatreHeader } from '../drawings/theatre.mjs';

const emblem = rimmed(at(-6, 0, trick, 0.68) + at(74, -50, wand, 1, 24), '#fff', 3) + at(74, -50, sparks, 1, 24);
const figure = headerFigure(magician, { width: 340, x: 165, rim: '#ffd8f0' });

export default {
    header: headerScenery(theatreHeader),
    figure: { ...figure, drawing: figure.drawing + at(260, 169, sparks, 0.9) },
    pattern: patternOf(path(star(5, 20, 10, 3), '#fff')),
    ticket_copper: uprightTicket('copper', emblem),
    ticket_silver: uprightTicket('silver', emblem),
    ticket_gold: uprightTicket('gold', emblem),
};
