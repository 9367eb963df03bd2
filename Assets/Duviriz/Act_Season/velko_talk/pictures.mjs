// Who talks over the seasons' maps, and the bubbles.
import { bubbles, portrait } from '../drawings/talk.mjs';
import { moods } from '../../../../art/drawing/cook.mjs';
import { saffron } from '../drawings/bazaar.mjs';
import { greeting } from '../drawings/market_people.mjs';
import { host, mira, oneBalloon, toni, velko } from '../drawings/people.mjs';
import { grape, lagoon, raspberry, sunny } from '../drawings/tents.mjs';

export default {
    velko: portrait(velko(moods.kind), raspberry),
    velko_happy: portrait(velko(moods.joyful), raspberry),
    mira: portrait(mira(), lagoon),
    mira_happy: portrait(mira(moods.joyful), lagoon),
    toni: portrait(toni(moods.joyful, oneBalloon), sunny),
    cook: portrait(host(), grape),
    cook_happy: portrait(host(moods.joyful), grape),
    leyla: portrait(greeting, saffron),
    ...bubbles,
};
