#include "services/Phone.h"

#include "engine/base/Log.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Scene.h"

void Phone::SendMessage(std::string_view node, std::string_view method, const std::string& text)
{
    const Node* listener = Scene::Current().Root().Child(node);
    if (!listener || !ComponentClass::Call(*listener, method, text))
        Log::Warning("Nobody hears the phone's " + std::string(method) + " for " + std::string(node));
}
