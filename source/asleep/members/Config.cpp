/*
 * Looks up configuration rows and gives a fallback when none matches.
 */
#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/ZQPADManager.h"

const ZQGooglePlayAssetPackCfg* ZQPADManager::GetPackFromBundle(std::string_view bundle) const
{
    const auto has = [bundle](const ZQGooglePlayAssetPackCfg& pack) {
        return std::ranges::find(pack.AssetBundles, bundle) != pack.AssetBundles.end();
    };
    // The first pack that lists the bundle wins. The result points into m_PADPackList, so it is
    // valid only while that list stays unchanged.
    const auto found = std::ranges::find_if(m_PADPackList, has);
    return found == m_PADPackList.end() ? nullptr : &*found;
}

int CD0_GConfig_Helper::GetCfgP1ValueByK(Key k) const
{
    const CD0_GConfig* row = GetCD0_GConfigByK(k);
    return row ? row->p1_vint() : 0;
}

int CD0_GConfig_Helper::Get_NewWorldId() const
{
    constexpr int DefaultWorldId = 10001;
    const CD0_GConfig* row = GetCD0_GConfigByK(Key::LatestEnabledWorldId);
    // The default replaces a missing row only; a row that holds 0 gives 0.
    return row ? row->p1_vint() : DefaultWorldId;
}
