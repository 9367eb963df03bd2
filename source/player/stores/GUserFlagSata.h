/*
 * Stores flags under the names of their enum values, so renaming a value would lose what is
 * stored, while level marks have keys made of four numbers.
 */
#pragma once

#include "config/Enum_CD0_GEnum_flags.h"
#include "engine/base/Format.h"
#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

// Integer flags and level-finished marks. Not part of the cloud save.
class GUserFlagSata final : public PlayerStore, public ZQSingleton<GUserFlagSata>
{
public:
    GUserFlagSata() : PlayerStore("uflag.ndb") {}

    // asleep
    int GetFlag(Enum_CD0_GEnum_flags flags, int flagDefault)
    {
        return GetDataBase().ReadInt(NameOf(flags), flagDefault);
    }
    // Writes 0 instead of deleting the key, so GetFlag then returns 0 and not flagDefault.
    void ClearFlag(Enum_CD0_GEnum_flags flags) { SetFlag(flags, 0); }
    bool IsLevelFinished(int worldId, int kitchenId, int levelId, int starLevel)
    {
        return GetDataBase().ReadBool(Format("finished_{0}_{1}_{2}_{3}", worldId, kitchenId, levelId, starLevel));
    }
    void SetFlag(Enum_CD0_GEnum_flags flags, int flag) { GetDataBase().WriteInt(NameOf(flags), flag); }
};
