/*
 * Loads the template before it touches the picture, so the old content stays up during the wait.
 */
#include "ui/widgets/StandIn.h"

#include "engine/scene/Template.h"
#include "framework/assets/ZQAsyncLoader.h"

Task<> ShowStandIn(Ref<Image> picture, std::string address)
{
    const auto standIn = address.empty() ? nullptr : co_await ZQAsyncLoader::LoadAssetAsync<Template>(address);
    // The picture may have gone during the load.
    if (!picture) co_return;
    picture->GetNode().DestroyChildren();
    picture->SetEnabled(!standIn);
    if (standIn) standIn->Instantiate(&picture->GetNode());
}
