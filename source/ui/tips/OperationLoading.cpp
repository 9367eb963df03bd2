#include "ui/tips/OperationLoading.h"

#include "engine/time/Clock.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "presentation/input/ZQInputController.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(OperationLoading);
PLUG_IN(OperationLoading) { ZQInputController::isEscapeBlocked.Add("OperationLoading", OperationLoading::IsShown); }

namespace
{
constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/operation_loading.prefab";

bool isResourceLoading = false;
bool isWanted = false;     // by the newest caller
std::string wantedMessage; // of the one who came while it was being loaded
int timeoutDuration = 0;   // seconds; 0: none
int waitTime = 0;          // whole seconds that have passed
float tick = 0;            // towards the next
} // namespace

bool OperationLoading::IsShown() { return s_instance && s_instance->GetNode().IsActive(); }

Task<> OperationLoading::Show(int messageId, int timeoutSeconds)
{
    return Show(messageId > 0 ? ZQLanguageManager::Instance().GetLanString(messageId) : "", timeoutSeconds);
}

Task<> OperationLoading::Show(std::string message, int timeoutSeconds)
{
    // While it is being loaded the first caller's words hold, unless he has changed his mind: then this is the first.
    if (isResourceLoading && isWanted) co_return;
    isWanted = true;
    wantedMessage = std::move(message);
    timeoutDuration = timeoutSeconds;
    waitTime = 0;
    if (s_instance) co_return s_instance->SetMessage(wantedMessage);
    if (std::exchange(isResourceLoading, true)) co_return;

    const std::shared_ptr<const Template> made = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Prefab);
    isResourceLoading = false;
    if (!made) co_return ZQDebug::LogError(std::string("资源加载失败=====>") + Prefab);
    if (!isWanted) co_return;
    s_instance = &made->Instantiate().GetOrAdd<OperationLoading>();
    s_instance->SetMessage(wantedMessage);
}

void OperationLoading::Remove()
{
    isWanted = false;
    timeoutDuration = waitTime = 0;
    if (OperationLoading* shown = std::exchange(s_instance, nullptr)) shown->GetNode().Destroy();
}

void OperationLoading::SetMessage(const std::string& message)
{
    Node* box = GetNode().Find("loading_ani/content");
    if (!box) return;
    box->SetActive(!message.empty());
    if (Node* text = box->Find("Text")) text->GetOrAdd<ZQUILangText>().SetText(message);
}

void OperationLoading::Update()
{
    if (timeoutDuration == 0) return;
    if ((tick += Clock::Delta()) > 1)
    {
        waitTime++;
        tick = 0;
    }
    if (waitTime >= timeoutDuration) Remove();
}
