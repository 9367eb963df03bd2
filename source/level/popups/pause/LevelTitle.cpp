/*
 * Writes the running level's name into a label, with one text for Main and Pink levels and another
 * for all other types.
 */
#include "level/popups/pause/LevelTitle.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/win/ZQ_FightHelper.h"
#include "map/progress/MapLevelConfig.h"
#include "ui/language/ZQUILangText.h"

void LevelTitle::Show(ZQUILangText& label, Texts texts)
{
    const auto [world, kitchen, level, star] = TheLevel().CurrentLevel();
    const LevelType type = TheLevel().LevelTypeD();
    if (type != LevelType::Main && type != LevelType::Pink)
    {
        const auto* number = eventLevels.Find(NameOf(type));
        label.OnSetLanCfgId(texts.ofEvent);
        // An event that has registered no number under its type's name shows the run's own level
        // number.
        return label.OnSetText(number ? (*number)() : level);
    }
    const MapLevelConfig* place = ZQ_FightHelper::MapLevelOfRun();
    label.OnSetLanCfgId(texts.ofMap);
    // The map's number takes precedence over the run's, which stands in when no map level is
    // found.
    label.OnSetText(place ? place->level : level, star);
}
