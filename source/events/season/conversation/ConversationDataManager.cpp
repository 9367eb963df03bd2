/*
 * Picks the lines of one season's task out of the conversation table and puts them in speaking
 * order.
 */
#include "events/season/conversation/ConversationDataManager.h"

#include "config/AddressableAssetManager.h"

ConversationDataManager::Lines ConversationDataManager::GetConversationConfigs(const std::string& activityName,
                                                                               int taskId) const
{
    Lines lines;
    // The result points at the table's rows, so it must not outlive them.
    for (const ConversationConfig& line : AddressableAssetManager::Instance().GetRows<ConversationConfig>())
        if (line.activityName == activityName && line.taskID == taskId) lines.push_back(&line);
    std::ranges::sort(lines, {}, &ConversationConfig::id);
    return lines;
}
