/*
 * Fills one chat row with the pictures and texts of a config line and plays its entrance. Init has
 * to come before PlayLeft or PlayRight, because it is what binds the animator.
 */
#include "events/season/conversation/ConversationItem.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "events/season/conversation/ConversationConfig.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

REGISTER_COMPONENT(ConversationItem);

void ConversationItem::Bind(Binder& b)
{
    b.Node("bg", m_bg);
    b.Node("icon", m_icon);
    b.Node("icon/name/Text", m_Name);
    b.Node("bg/Text", m_Content);
    b.Node("", m_Animator);
}

void ConversationItem::Init(const ConversationConfig& line, const ZQ_SpriteAtlas& pictures)
{
    // Binding comes first, as the lines below write through the references it fills.
    BindNodeAndEvent(*this, GetNode());
    m_bg->SetSprite(pictures.GetSprite(line.dialog_bg));
    m_icon->SetSprite(pictures.GetSprite(line.avatar));
    m_Name->OnSetLanCfgId(line.name);
    m_Content->OnSetLanCfgId(line.content);
}

void ConversationItem::Play(const char* state) { m_Animator->Play(state); }
