#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

enum class GUserGuideState { None = 0, Wait = 1, Doing = 2, Complete = 3 };

// Which lessons the player has had.
class GUserGuideData final : public PlayerStore, public ZQSingleton<GUserGuideData>
{
public:
    GUserGuideData() : PlayerStore("u10.ndb") {}

    Task<> Init(); // loads the lessons themselves, once

    bool HasGuideComplete(int id);
    void SetGuideComplete(int id, GUserGuideState state);
    void SetAllDone() { GetDataBase().WriteBool("alldone", true); }
    int GetCurrentGuideId(); // -1 when all are done
    void SetCurrentGuideId(int id) { GetDataBase().WriteInt("GuideCurrentId", id); }

private:
    bool m_Loaded = false;
};
