#include "ui/tips/FloatTips.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(FloatTips);
REGISTER_COMPONENT(ZQFloatTipsColor);

namespace
{
constexpr auto ToastSound = Enum_CD11_Sounds_gt::GoalReached;
constexpr const char* PlainTemplate = "Assets/Duviriz/UI_Pub/Prefab/float_tips.prefab";

// A new toast, not yet started: its words can still be set.
template <class T>
Task<T*> MakeToast(std::string address)
{
    const std::shared_ptr<const Template> made = co_await ZQAsyncLoader::LoadAssetAsync<Template>(address);
    if (!made) ZQDebug::LogError("资源加载失败=====>" + address);
    co_return made ? &made->Instantiate().GetOrAdd<T>() : nullptr;
}

// Ends with the toast, so that `atEnd` isn't called when its scene goes before.
Task<> GoAfter(Animator& animator, std::string state, std::function<void()> atEnd)
{
    co_await animator.Ended(state);
    if (atEnd) atEnd();
    animator.GetNode().Destroy();
}

// What all toasts do when they appear; `atEnd` is called when the state has been played, and the toast is gone after it.
void BeginToast(Node& node, std::string_view textPath, const std::string& msg, int sortOrder, std::string state,
                std::function<void()> atEnd)
{
    if (Canvas* canvas = node.Get<Canvas>(); canvas && sortOrder != 0) canvas->SetOrder(sortOrder);
    ZQKitchenSoundsManager::Play(ToastSound);
    Node* text = node.Find(textPath);
    if (text && !msg.empty()) text->GetOrAdd<ZQUILangText>().SetText(msg);
    GoAfter(node.GetOrAdd<Animator>(), std::move(state), std::move(atEnd));
}
} // namespace

Task<> FloatTips::ShowTips(std::string msg, Options options)
{
    const Sprite* icon = nullptr;
    if (!options.iconPath.empty())
    {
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
    if (m_options.screenPosition) GetNode().SetPosition(*m_options.screenPosition);
    BeginToast(GetNode(), "bg/Text", m_msg, m_options.sortOrder, "tips_in_lose", m_options.onComplete);
}
