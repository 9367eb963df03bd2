// A river bank at the water festival, where the boxes stand: Palette.dark="#0c3f7c" .main="#1f8ed8" .light="#d8f6ff" .accent="#ffb84a"
import { box, jokerIn, lidOfBox, limelight, sideOfStage } from '../drawings/editions.mjs';
import { elephant, jar, jarLid, leaves, openJar, violetClay } from '../drawings/water.mjs';

export default {
    curtain: sideOfStage(leaves),
    special: limelight('#fff3a6', '#ffffff'),
    box_base: box(jar()),
    box_base_special: box(jar(violetClay)),
    box_lid: lidOfBox(jarLid()),
    box_lid_special: lidOfBox(jarLid(violetClay)),
    box_open: box(openJar()),
    box_open_special: box(openJar(violetClay)),
    joker: jokerIn(elephant, 100, 118, 0.86),
};
