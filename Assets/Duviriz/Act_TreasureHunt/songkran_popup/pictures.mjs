// The choice of a ticket.
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, path, rimmed } from '../../../../art/drawing/screens.mjs';
import { uprightTicket } from '../drawings/editions.mjs';
import { festivalGoer, fountain, waterHeader } from '../drawings/water.mjs';

const emblem = rimmed(at(0, 0, fountain, 0.64), '#fff', 3);

export default {
    header: headerScenery(waterHeader),
    figure: headerFigure(festivalGoer, { width: 340, x: 150 }),
    pattern: patternOf(path('M0-20C11-6 14 2 14 7A14 14 0 0 1-14 7C-14 2-11-6 0-20z', '#fff')),
    ticket_copper: uprightTicket('copper', emblem),
    ticket_silver: uprightTicket('silver', emblem),
    ticket_gold: uprightTicket('gold', emblem),
};
