#include "player/stores/GUserGuideData.h"

#include "config/CD2_1_Guide_Helper.h"
#include "framework/assets/ZQAsyncLoader.h"

namespace
{
std::string KeyOf(int id) { return "G_" + std::to_string(id); }
} // namespace

Task<> GUserGuideData::Init()
{
    if (m_Loaded) co_return;
    const std::string address = "Assets/Duviriz/CD/Assets/CD2_1_Guide.asset";
    const auto table = co_await ZQAsyncLoader::LoadAssetAsync<Table>(address);
    CD2_1_Guide_Helper::Instance().CacheData(std::dynamic_pointer_cast<const TableAsset<CD2_1_Guide>>(table));
    m_Loaded = table != nullptr;
}

bool GUserGuideData::HasGuideComplete(int id)
{
    constexpr int Complete = static_cast<int>(GUserGuideState::Complete);
    return GetDataBase().ReadBool("alldone") || GetDataBase().ReadInt(KeyOf(id)) == Complete;
}

void GUserGuideData::SetGuideComplete(int id, GUserGuideState state)
{
    GetDataBase().WriteInt(KeyOf(id), static_cast<int>(state));
}

int GUserGuideData::GetCurrentGuideId()
{
    return GetDataBase().ReadBool("alldone") ? -1 : GetDataBase().ReadInt("GuideCurrentId");
}
