#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "events/season/conversation/ConversationDataManager.h"
#include "ui/binding/ZQUIObject.h"

class ConversationItem;
class ScrollView;
class ZQ_SpriteAtlas;

// Shows a conversation over a season's map like a chat: each tap brings the next line, and a last one the button that ends it.
class ConversationView final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/conversation.prefab";
    using Lines = ConversationDataManager::Lines;
    Task<> StartConversation(Lines lines); // until it is ended or skipped; without lines, at once

    void Bind(Binder& b) override;

private:
    void ShowConversation(std::size_t index);
    void OnClick();
    void OnSkip() { Complete(); }
    void ShowCompletedButton();
    Task<> AdjustPosition();
    void Complete();

    Lines m_lines;
    std::size_t CurrentIndex = 0;
    bool m_ShowCompletedButton = false;
    Completion<bool> m_Completed;

    Ref<Node> m_Content, m_Prefab, m_CompletedButton, continueText;
    Ref<ConversationItem> m_Left, m_Right;
    Ref<ScrollView> m_ScrollRect;
    Ref<ZQ_SpriteAtlas> m_Sprites;
};
