#pragma once

#include "platform/analytics/QTRParam.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

struct CommomRewardData;

// The analytics events of a rewarded ad that its page sends. The manager sends the others.
namespace AdReports
{
const char* EventPageOf(AdPosition position); // the position's name in the events: "vadgem"
// `record` may hold more about the moment, such as the running level.
void ReportButtonShown(AdPosition position, QTRParam record = {});
void ReportReward(AdPosition position, const CommomRewardData& goods);
} // namespace AdReports
