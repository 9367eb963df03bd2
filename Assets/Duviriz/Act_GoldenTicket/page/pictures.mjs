// A funfair at night: Palette.dark="#2c1260" .main="#7a2cb8" .light="#f0b0f8" .accent="#ff6fa0"
import { coin } from '../../../../art/drawing/coins.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { across, at, materials, picture, placed, rect, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { crown, gem, gift, goldStar, openGift, prop } from '../../../../art/drawing/treasure.mjs';
import { fairBehindTheTitle } from '../drawings/fair.mjs';
import { tickets } from '../drawings/pass.mjs';
import { ringmaster } from '../drawings/ringmaster.mjs';

const { gold, navy } = materials;
const stars = placed(goldStar, [[-27, -32, 0.42, -6], [27, -32, 0.42, 8]]); // on a gift box

// What comes with the pass itself.
const activationOf = ticket =>
    picture(180, 180, at(90, 104, rimmed(ticket, '#fff3c8', 3), 0.82, -12) + at(94, 44, crown, 1.1, 6) + twinkles([[28, 46, 1], [156, 92, 0.9]]), { density: 1.5 });

export default {
    backdrop: headerScenery(fairBehindTheTitle),
    figure: headerFigure(ringmaster, { width: 380, x: 140, rim: '#fff3c8' }),
    // What scrolls comes out from under the columns at its sides.
    side_shade: picture(32, 8, rect(0, 0, 32, 8, 0, across('#1a0840b0, #1a084000')), { density: 1 }),
    ticket_gold: picture(208, 120, at(102, 56, tickets.golden), { density: 1.25 }),
    ticket_blue: picture(208, 120, at(102, 56, tickets.blue), { density: 1.25 }),
    ticket_super: picture(208, 120, at(102, 56, tickets.diamond), { density: 1.25 }),
    activation: activationOf(tickets.golden),
    activation_super: activationOf(tickets.diamond),
    // What golden cells hold, where the texts speak of all of them.
    golden_prizes: picture(128, 128, rimmed(at(90, 45, prop(109103), 0.58, 12) + at(41, 51, coin, 1.4, -10) + at(64, 86, gem, 1.4), '#fff3c8', 2.5), { density: 2 }),
    grand_gift: picture(
        200, 210,
        at(98, 200, shade(2, -3, 74) + rimmed(gift(navy) + stars + at(0, -106, crown, 0.84, -7), '#fff3c8', 2.5), 1.44) +
            twinkles([[30, 40, 1.1], [176, 66, 0.9]]),
        { density: 1.5 },
    ),
    grand_gift_open: openGift(navy, gold, at(0, 30, stars) + at(1, -51, crown, 0.8, -7)),
};
