// Assembles the asset packs that ZQGooglePADCfg.json lists. A pack is a folder packs/NAME with a copy of all that lies
// below its bundles, authored or made, and an atlas of its own. Its file "version" changes with its content, which
// tells the game that an installed copy is out of date.
import { existsSync, readFileSync } from 'node:fs';
import { findFiles, fingerprint, reportFatal } from './files.mjs';

export const packList = 'Assets/GameCfg/Resources/ZQGooglePADCfg.json';

export function readPacks() {
    const { assetList = [] } = existsSync(packList) ? JSON.parse(readFileSync(packList, 'utf8')) : {};
    return assetList.map(({ PackName, AssetBundles }) => {
        const bundles = AssetBundles.map(bundle => `Assets/Duviriz/${bundle}/`);
        for (const bundle of bundles) if (!existsSync(bundle)) reportFatal(packList, `${PackName}: there is no folder ${bundle}`);
        return {
            name: PackName,
            folder: `packs/zq_remote_pack_${PackName}`,
            files: bundles.flatMap(bundle => findFiles(bundle, /./)),
            holds: address => bundles.some(bundle => address.startsWith(bundle)),
        };
    });
}

export function assemblePacks(packs, sources, output) {
    for (const { folder, files, holds } of packs) {
        for (const made of output.written().filter(holds)) output.write(`${folder}/${made}`, readFileSync(output.path(made)));
        for (const file of files.filter(file => !sources.includes(file))) output.write(`${folder}/${file}`, readFileSync(file));
        const content = output.written().filter(file => file.startsWith(`${folder}/`));
        output.write(`${folder}/version`, fingerprint(...content.sort().flatMap(file => [file, readFileSync(output.path(file))])));
    }
}
