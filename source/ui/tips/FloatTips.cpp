/*
 * Shows toasts in two phases. ShowTips loads and instantiates a template and stores the text and
 * options in its component; Started runs later, reads those fields, adjusts the nodes and calls
 * BeginToast. That starts a coroutine of its own, which destroys the node once the named animation
 * state has ended. So the task of ShowTips ends when the toast is set up, not when it has gone.
 */
#include "ui/tips/FloatTips.h"

#include "engine/animation/Animator.h"
#include "engine/drawing/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(FloatTips);
REGISTER_COMPONENT(ZQFloatTipsColor);

namespace
{
constexpr auto ToastSound = Enum_CD11_Sounds_gt::GoalReached;
constexpr const char* PlainTemplate = "Assets/Duviriz/UI_Pub/Prefab/float_tips.prefab";

// The toast has not started yet, so the caller can still set its fields.
template <class T>
Task<T*> MakeToast(std::string address)
{
    const std::shared_ptr<const Template> prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(address);
    if (!prefab) ZQDebug::LogError("资源加载失败=====>" + address);
    // GetOrAdd lets a template come without the component. After a failed load the result is null,
    // and both ShowTips then stop without a toast.
    co_return prefab ? &prefab->Instantiate().GetOrAdd<T>() : nullptr;
}

// The task ends with the animator, so `atEnd` isn't called when a scene change destroys the toast first.
Task<> DestroyAfter(Animator& animator, std::string state, std::function<void()> atEnd)
{
    // The state's name and the callback are parameters by value, because this coroutine goes on
    // after BeginToast has returned.
    co_await animator.Ended(state);
    if (atEnd) atEnd();
    animator.GetNode().Destroy();
}

// Common to all toasts. When `state` has played, `atEnd` is called and the toast is destroyed.
void BeginToast(Node& node, std::string_view textPath, const std::string& msg, int sortOrder, std::string state,
                std::function<void()> atEnd)
{
    if (Canvas* canvas = node.Get<Canvas>(); canvas && sortOrder != 0) canvas->SetOrder(sortOrder);
    ZQKitchenSoundsManager::Play(ToastSound);
    Node* text = node.Find(textPath);
    // An empty message leaves the template's own text in place.
    if (text && !msg.empty()) text->GetOrAdd<ZQUILangText>().SetText(msg);
    DestroyAfter(node.GetOrAdd<Animator>(), std::move(state), std::move(atEnd));
}
} // namespace

Task<> FloatTips::ShowTips(int textId) { return ShowTips(ZQLanguageManager::Instance().GetLanString(textId)); }

Task<> FloatTips::ShowTips(std::string msg, Options options)
{
    const Sprite* icon = nullptr;
    if (!options.iconPath.empty())
    {
        // The icon is loaded before the toast is made, so that no further load lies between
        // instantiating it and setting its fields. If the icon is missing, no toast appears at
        // all.
        icon = co_await ZQAsyncLoader::LoadAssetAsync<Sprite>(options.iconPath);
        if (!icon) co_return ZQDebug::LogError(std::string("资源加载失败=====>") + PlainTemplate);
    }
    FloatTips* toast = co_await MakeToast<FloatTips>(PlainTemplate);
    if (!toast) co_return;
    toast->m_msg = std::move(msg);
    toast->m_options = std::move(options);
    toast->m_icon = icon;
}

void FloatTips::Started()
{
    Node& node = GetNode();
    if (Node* icon = node.Find("bg/content/icon"))
    {
        // Without an icon the node is switched off, so the template's own picture doesn't show.
        icon->SetActive(m_icon);
        if (Image* image = icon->Get<Image>(); image && m_icon)
        {
            image->SetSprite(m_icon);
            image->SetNativeSize();
        }
    }
    if (Node* particle = node.Find("bg/useprops_star")) particle->SetActive(m_options.showParticle);
    BeginToast(node, "bg/content/Text", m_msg, m_options.sortOrder, "tips_in", {});
}

std::string ZQFloatTipsColor::GetPrefabPath(TipsColor color)
{
    const char* name = color == TipsColor::Blue ? "blue" : color == TipsColor::Purple ? "purple" : "black";
    return std::string("Assets/Duviriz/UI_Pub/Prefab/float_tips_") + name + ".prefab";
}

Task<> ZQFloatTipsColor::ShowTips(std::string msg, Options options)
{
    ZQFloatTipsColor* toast = co_await MakeToast<ZQFloatTipsColor>(GetPrefabPath(options.color));
    if (!toast) co_return;
    toast->m_msg = std::move(msg);
    toast->m_options = std::move(options);
}

void ZQFloatTipsColor::Started()
{
    // The canvas keeps the root centred and the animation owns the box's offset, so the box's anchor is what moves.
    if (Node* box = GetNode().Find("bg"); box && m_options.screenPosition)
    {
        // Pixels become fractions of the screen: on 1080 x 2400, the position (540, 600) gives the
        // anchor (0.5, 0.25).
        const Vec2 anchor{m_options.screenPosition->x / Screen::Size().x,
                          m_options.screenPosition->y / Screen::Size().y};
        // Both anchors are the same point, so the box is pinned there and not stretched between
        // two.
        box->SetAnchors({anchor, anchor});
    }
    BeginToast(GetNode(), "bg/Text", m_msg, m_options.sortOrder, "tips_in_lose", m_options.onComplete);
}
