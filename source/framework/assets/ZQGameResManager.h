#pragma once

#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"

// The dialog manager's asset loader. A subclass can override where templates come from.
class ZQGameResManager
{
public:
    virtual ~ZQGameResManager() = default;
    virtual Task<std::shared_ptr<const Template>> LoadPrefab(std::string asset)
    {
        co_await NextFrame(); // so that a loading overlay is on screen first
        co_return co_await LoadAssetAsync<Template>(std::move(asset));
    }

    template <class T>
    static Task<Loaded<T>> LoadAssetAsync(std::string key)
    {
        if (!key.empty()) co_return AssetKind<T>::Load(key);
        ZQDebug::LogError("ZQGameResManager LoadAssetAsync key is null!");
        co_return Loaded<T>{};
    }
    static bool IsAddressableResourceExists(const std::string& key)
    {
        if (key.empty()) ZQDebug::LogError("ZQGameResManager IsAddressableResourceExists key is null!");
        return !key.empty() && ZQAsyncLoader::IsAddressableResourceExists(key);
    }

    // asleep
    // Warms the cache: loads the asset and drops the handle.
    template <class T>
    static void LoadAssetBackgroundAsync(std::string key)
    {
        LoadAssetAsync<T>(std::move(key));
    }
};
