// Makes a kitchen's tables and its level template from its kitchen.mjs. What the words in there mean:
//
// devices    what stands on the counter, from left to right
//   look       its picture. Higher levels have their own where there is one: pan_1.svg, pan_2.svg
//   places     how many there are of it at its levels 1, 2 and 3
//   empty      what lies there while no food does
//   holds      where food lies on it, in pixels from its middle
//   makes      the food that a tap takes from it; with `byItself` it waits for none
//   unlockedAt the level of the kitchen that brings it
// foods      all that can lie there. Guests order those that have a name as a `dish`
//   look       its picture; or several with what lies in front of what: [['bun', 0], ['patty', 2]]
//   of         what a dish is put together from
//   price      in coins, at its levels 1, 2 and 3
//   icon       its picture in orders, where that is another one
//   burnsTo    what becomes of it when it is forgotten
//   at         where on the plate its picture lies, in pixels from the middle
//   sound      what is heard when it appears
//   effect     what rises from it
// steps      what a food becomes on a device, and after how many seconds at the device's levels
// upgrades   a device, and the foods whose level rises with it
// paces      how hurried a level is: seconds of patience, seconds until food burns, seconds between guests
// menus      what guests order, each dish by its name, in any order and over and over: 'crepe, crepe coffee'
// levels     one a line. What differs between its three stars is a list
//   guests, seconds       what ends it
//   coins, likes, dishes  the goal
//   hard                  that it is one of the hard ones
//   never                 what loses it: a guest gone Angry, food that is Burnt or in the Trash
//   tips                  upgrades that are praised before it, with the star that is too few: '30_1;40_1'
//   shows                 devices and foods that a hand points at, one after the other, when something is new
//   ready, seated, left   foods and guests that are there when its first star begins, and the patience they have left
import { dirname, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { report } from './files.mjs';
import { drawLevel } from './kitchen_looks.mjs';
import { writeTables } from './kitchen_tables.mjs';

export async function makeKitchens(sources, output) {
    for (const file of sources.filter(file => file.endsWith('/kitchen.mjs')))
        try {
            const { default: kitchen } = await import(pathToFileURL(resolve(file)));
            const folder = dirname(file);
            for (const [name, rows] of Object.entries(writeTables(kitchen)))
                output.writeTable(`${folder}/CD/${name}.json`, rows);
            output.write(`${folder}/GameLv.prefab`, drawLevel(kitchen, folder, sources));
        } catch (error) {
            report(file, error.message);
        }
}
