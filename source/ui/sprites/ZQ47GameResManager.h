#pragma once

#include "framework/assets/ZQGameResManager.h"
#include "framework/core/Singletons.h"

#include <memory>

// The game's one template loader, which its UI root hands to the dialog manager.
class ZQ47GameResManager final : public ZQGameResManager
{
public:
    static std::shared_ptr<ZQ47GameResManager> Instance()
    {
        auto& instance = Singletons::The<std::shared_ptr<ZQ47GameResManager>>();
        if (!instance) instance = std::make_shared<ZQ47GameResManager>();
        return instance;
    }
};
