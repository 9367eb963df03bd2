/*
 * Picks the id or the name column that fits the build's channel. Both switches treat the two
 * Google Play channels as one, and a channel without a case of its own gets the cn_android id. The
 * result refers into the row, so it must not outlive it.
 */
#include "platform/analytics/CD19_Statistics.h"

#include "config/ZQGameConfigManager.h"

const std::string& CD19_Statistics::GetEventID() const
{
    switch (ZQGameConfigManager::Instance().Channel())
    {
    case CHANNEL::ZQ_GOOGLEPLAY:
    case CHANNEL::ZQ_GOOGLEPLAY_PAD: return oversea_android_event_id;
    case CHANNEL::ZQ_IOS: return oversea_ios_event_id;
    case CHANNEL::ZQ_IOS_CN: return cn_ios_event_id;
    default: return cn_android_event_id;
    }
}

const std::string& CD19_Statistics::GetEventName() const
{
    switch (ZQGameConfigManager::Instance().Channel())
    {
    case CHANNEL::ZQ_GOOGLEPLAY:
    case CHANNEL::ZQ_GOOGLEPLAY_PAD: return oversea_android_name;
    case CHANNEL::ZQ_IOS: return oversea_ios_name;
    case CHANNEL::ZQ_IOS_CN: return cn_ios_name;
    default: return cn_android_event_id;
    }
}
