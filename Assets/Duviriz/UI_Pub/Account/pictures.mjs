import { head } from '../../../../art/drawing/cook.mjs';
import { bin, cloud, phone } from '../../../../art/drawing/emblems.mjs';
import { at, oval, picture } from '../../../../art/drawing/screens.mjs';

export default {
    save_phone: picture(128, 128, at(63, 64, phone(oval(0, 44, 44, 22, '#8fd65a') + at(0, 12, head(), 0.25)), 1.22)),
    save_cloud: picture(128, 128, at(62, 68, cloud, 1.12), { density: 3 }),
    save_bin: picture(128, 128, at(64, 66, bin, 1.22)),
};
