#pragma once

#include "config/Rules.h"

// A line of dialogue on a season's map.
struct ConversationConfig
{
    int id = 0;
    std::string activityName;
    int taskID = 0;
    int content = 0, name = 0;
    std::string avatar, dialog_bg; // the speaker's portrait and the bubble, among the pictures of the ConversationView
    bool align_left = false;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("activityName", activityName, InTable("PopupDataConfig.resourceName"));
        has.Column("taskID", taskID);
        has.Column("content", content, TextId);
        has.Column("name", name, TextId);
        has.Column("avatar", avatar);
        has.Column("dialog_bg", dialog_bg);
        has.Column("align_left", align_left);
    }
};
