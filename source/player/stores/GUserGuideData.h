#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

enum class GUserGuideState { None = 0, Wait = 1, Doing = 2, Complete = 3 };

// The player's tutorial progress.
class GUserGuideData final : public PlayerStore, public ZQSingleton<GUserGuideData>
{
public:
    GUserGuideData() : PlayerStore("u10.ndb") {}

    Task<bool> Init(); // loads the guide table, once; false when it is missing or broken

    bool HasGuideComplete(int id);
    void SetGuideComplete(int id, GUserGuideState state);
    void SetCurrentGuideId(int id) { GetDataBase().WriteInt("GuideCurrentId", id); }

    // asleep
    void SetAllDone() { GetDataBase().WriteBool("alldone", true); }
    int GetCurrentGuideId(); // -1 when all are done

private:
    bool m_Loaded = false;
};
