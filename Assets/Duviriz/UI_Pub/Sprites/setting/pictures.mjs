// How many taps throw food away.
import { pointer } from '../../../../../art/drawing/chef.mjs';
import { at, edge, lettering, picture } from '../../../../../art/drawing/screens.mjs';

const taps = count =>
    picture(76, 82,
        '<shape name="disc" light="#7fd2ff" dark="#3a9bf0" edge="#1c5fb0"/>' + at(29, 17, pointer, 0.38) +
            at(55, 56, lettering(`×${count}`, 28, '#fff', edge('#a82628', 5.6))));

export default { '2_icon': taps(2), '3_icon': taps(3) };
