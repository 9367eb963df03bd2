#pragma once

#include "events/season/conversation/ConversationConfig.h"
#include "framework/core/SingleTon.h"

#include <string>
#include <vector>

// The seasons' conversations: one when the map is first entered, and one after some decoration tasks.
class ConversationDataManager final : public SingleTon<ConversationDataManager>
{
public:
    using Lines = std::vector<const ConversationConfig*>;
    static constexpr int OpeningTask = 9000;

    // By id. None: nobody has anything to say.
    Lines GetConversationConfigs(const std::string& activityName, int taskId) const;
};
