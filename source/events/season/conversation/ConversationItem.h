#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class ZQUILangText;
class ZQ_SpriteAtlas;
struct ConversationConfig;

// A line of a conversation: who speaks, in a portrait with a name, and the bubble.
class ConversationItem final : public Component, public ZQUIObject
{
public:
    void Init(const ConversationConfig& line, const ZQ_SpriteAtlas& pictures);
    void PlayLeft() { Play("conversation_left"); }
    void PlayRight() { Play("conversation_right"); }

    void Bind(Binder& b) override;

private:
    void Play(const char* state);

    Ref<Image> m_bg, m_icon;
    Ref<ZQUILangText> m_Name, m_Content;
    Ref<Animator> m_Animator;
};
