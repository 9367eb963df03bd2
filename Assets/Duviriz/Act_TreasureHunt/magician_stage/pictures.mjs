// The theatre behind the run, the packs and the rules.
import { at } from '../../../../art/drawing/screens.mjs';
import { emblemOf, stage } from '../drawings/editions.mjs';
import { trick } from '../drawings/magic.mjs';
import { fan, theatreScene } from '../drawings/theatre.mjs';

export default {
    backdrop: stage(theatreScene()),
    emblem: emblemOf(at(0, -262, fan, 1.5) + at(0, 0, trick, 1.12)),
};
