// Who speaks in the tutorial: a body in one of three poses, and her head, 160 higher. The lids and the open mouth lie over the head.
import { chefBlink, chefCrossed, chefHead, chefRaise, chefTalk, chefThink } from '../../../../art/drawing/chef.mjs';
import { at, picture } from '../../../../art/drawing/screens.mjs';

const body = drawing => picture(360, 240, at(180, 20, drawing), { density: 1.5 });
const face = drawing => picture(200, 280, at(100, 200, drawing), { density: 1.5 });

export default {
    chef_raise: body(chefRaise),
    chef_think: body(chefThink),
    chef_crossed: body(chefCrossed),
    chef_head: face(chefHead),
    chef_blink: face(chefBlink),
    chef_talk: face(chefTalk),
};
