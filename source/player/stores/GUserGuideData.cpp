/*
 * Loads the guide table and keeps the state of each guide in the store under its id.
 */
#include "player/stores/GUserGuideData.h"

#include "config/CD2_1_Guide_Helper.h"
#include "framework/assets/ZQAsyncLoader.h"

namespace
{
std::string GuideKey(int id) { return "G_" + std::to_string(id); }
} // namespace

Task<bool> GUserGuideData::Init()
{
    if (m_Loaded) co_return true;
    const auto table =
        co_await ZQAsyncLoader::LoadAssetAsync<TableAsset<CD2_1_Guide>>("Assets/Duviriz/CD/Assets/CD2_1_Guide.asset");
    CD2_1_Guide_Helper::Instance().CacheData(table);
    // A failed load leaves this false, so the next Init tries again.
    m_Loaded = table != nullptr;
    co_return m_Loaded;
}

bool GUserGuideData::HasGuideComplete(int id)
{
    constexpr int Complete = static_cast<int>(GUserGuideState::Complete);
    // The common mark overrules the single states; otherwise Wait and Doing count as not complete.
    return GetDataBase().ReadBool("alldone") || GetDataBase().ReadInt(GuideKey(id)) == Complete;
}

void GUserGuideData::SetGuideComplete(int id, GUserGuideState state)
{
    GetDataBase().WriteInt(GuideKey(id), static_cast<int>(state));
}
