/*
 * Adds the analytics tables to the catalogue and gives the driver three commands over the events
 * that ReadLog returns. All three filter through SentEvents, which reads the log afresh on each
 * call. One prints the matches, one fails when there are none, and one compares their number.
 */
#include "config/AddressableAssetManager.h"
#include "engine/base/Format.h"
#include "framework/driver/DriverLine.h"
#include "platform/analytics/CD19_Statistics.h"
#include "platform/analytics/QtrProConfig.h"
#include "services/PelmarSDK.h"

namespace
{
// The events that the line names from its argument `first` on: NAME [MEMBER=VALUE...].
std::vector<DriverLine::Json> SentEvents(const DriverLine& line, std::size_t first)
{
    std::vector<DriverLine::Json> events;
    for (auto [name, params] : libmediation::PelmarSDK::Instance().ReadLog())
    {
        // A numbered event is known by its name without the once-only digit: "event 1_PaidUser" is PaidUser.
        if (name.starts_with("event ")) name.erase(0, name.find('_') + 1);
        // A line that ends before `first` names no event, so every event passes. Testing the name
        // before the parse skips the JSON of other events.
        if (line.Has(first) && name != line[first]) continue;
        const auto body = DriverLine::Json::parse(params.empty() ? "{}" : params);
        // An event like error_info nests its members in an object "error", so MEMBER=VALUE is
        // compared there.
        if (line.Matches(body.value("error", DriverLine::Json()).is_object() ? body["error"] : body, first + 1))
            events.push_back({{"name", name}, {"body", body}});
    }
    return events;
}

void SeeAnalytics(DriverLine& line) { line.printed = SentEvents(line, 0); }

void ExpectAnalytics(DriverLine& line)
{
    if (!SentEvents(line, 0).empty()) return;
    // Searches again by the name alone, so that the failure tells a wrong name from wrong members.
    const auto namesakes = SentEvents(DriverLine({line[0]}), 0);
    DriverLine::Fail(namesakes.empty() ? "no event has this name" : "the last one was " + namesakes.back().dump());
}

void ExpectAnalyticsCount(DriverLine& line)
{
    // Argument 0 is the count, so the name starts at 1.
    const auto count = std::ssize(SentEvents(line, 1));
    if (count != line.Int(0)) DriverLine::Fail(Format("{0} such events were sent", count));
}
} // namespace

PLUG_IN(Analytics)
{
    AddToCatalogue<CD19_Statistics, QtrProConfig>();
    driverCommands.Add("see analytics", {"[NAME] [MEMBER=VALUE...]", SeeAnalytics});
    driverCommands.Add("expect analytics", {"NAME [MEMBER=VALUE...]", ExpectAnalytics});
    driverCommands.Add("expect analytics-count", {"COUNT NAME [MEMBER=VALUE...]", ExpectAnalyticsCount});
}
