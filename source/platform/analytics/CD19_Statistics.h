/*
 * Holds one row of the statistics table: a numbered event with its ids and names. Describe ties
 * each member to the column of the same name, and the two getters then choose among the channel
 * columns. They return references into the row, not copies.
 */
#pragma once

#include "config/Rules.h"
#include "platform/analytics/Enum_CD19_Statistics.h"

// The id and the name of a statistics event in each channel's analytics.
struct CD19_Statistics
{
    int id = 0;
    std::string oversea_android_name, oversea_android_event_id;
    std::string oversea_ios_name, oversea_ios_event_id;
    std::string cn_ios_name, cn_ios_event_id;
    std::string cn_android_event_id; // also serves as the name
    // Zero until it is filled in; no enumerator has that value, as they start at 10001.
    Enum_CD19_Statistics_event_description event_description{};
    // Not split by channel, and not returned by the getters.
    std::string firebaseEventId, gravityEngineId;

    // For this build's channel.
    const std::string& GetEventID() const;
    const std::string& GetEventName() const;

    // A new column needs a line here as well as a member.
    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("oversea_android_name", oversea_android_name);
        has.Column("oversea_android_event_id", oversea_android_event_id);
        has.Column("oversea_ios_name", oversea_ios_name);
        has.Column("oversea_ios_event_id", oversea_ios_event_id);
        has.Column("cn_ios_name", cn_ios_name);
        has.Column("cn_ios_event_id", cn_ios_event_id);
        has.Column("cn_android_event_id", cn_android_event_id);
        has.Key("event_description", event_description);
        has.Column("firebaseEventId", firebaseEventId);
        has.Column("gravityEngineId", gravityEngineId);
    }
};
