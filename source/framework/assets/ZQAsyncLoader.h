#pragma once

#include "engine/assets/Assets.h"
#include "engine/assets/Sprite.h"
#include "engine/scene/Template.h"
#include "engine/tables/Table.h"
#include "engine/time/Task.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

// The loader of each asset type. It returns null when the address holds no such asset.
template <class T>
struct AssetKind;

template <>
struct AssetKind<std::string>
{
    static std::optional<std::string> Load(const std::string& address) { return Assets::LoadText(address); }
};
template <>
struct AssetKind<Template>
{
    static std::shared_ptr<const Template> Load(const std::string& address) { return Assets::LoadTemplate(address); }
};
template <>
struct AssetKind<Sprite>
{
    static const Sprite* Load(const std::string& address) { return Sprite::Load(address); }
};
template <>
struct AssetKind<Table>
{
    static std::shared_ptr<Table> Load(const std::string& address) { return TableKind::Load(address); }
};
template <class Row>
struct AssetKind<TableAsset<Row>>
{
    static std::shared_ptr<TableAsset<Row>> Load(const std::string& address)
    {
        return std::dynamic_pointer_cast<TableAsset<Row>>(TableKind::Load(address));
    }
};

// A nullable handle to an asset of type T.
template <class T>
using Loaded = decltype(AssetKind<T>::Load({}));

template <class T>
struct ZQLoaderResultData
{
    std::string Key;
    Loaded<T> Result{};
};
// A missing asset counts as a success with a null result, so check both.
template <class T>
struct ZQLoaderResult
{
    bool Success = true;
    std::optional<ZQLoaderResultData<T>> ResultData;
};
template <class T>
struct ZQLoaderResultList
{
    bool Success = true;
    std::vector<ZQLoaderResultData<T>> Result; // in the order of the addresses
};

// Loads assets by address: `co_await ZQAsyncLoader::LoadAssetAsync<Template>(address)`. A missing asset is logged and
// returned as null; nothing here throws.
class ZQAsyncLoader
{
public:
    template <class T>
    static Task<Loaded<T>> LoadAssetAsync(std::string address)
    {
        co_return AssetKind<T>::Load(address);
    }

    // Loads in order, and calls `progress` after each asset.
    template <class T>
    static Task<std::vector<ZQLoaderResultData<T>>>
    LoadAssetListAsync(std::vector<std::string> addresses,
                       std::function<void(int index, int count, const ZQLoaderResultData<T>&)> progress = {})
    {
        std::vector<ZQLoaderResultData<T>> loaded;
        for (const std::string& address : addresses)
        {
            loaded.emplace_back().Key = address;
            loaded.back().Result = co_await LoadAssetAsync<T>(address);
            if (progress)
                progress(static_cast<int>(loaded.size()) - 1, static_cast<int>(addresses.size()), loaded.back());
        }
        co_return loaded;
    }

    // Drops the caller's handle, and unloads what no handle refers to any more.
    template <class Handle>
    static void ReleaseAsset(Handle& asset)
    {
        if (std::exchange(asset, {})) Assets::ForgetUnused();
    }

    static bool IsAddressableResourceExists(const std::string& address) { return Assets::Exists(address); }

    // asleep
    // Instantiates a template under the parent and passes on its T, added if missing; null when the template is missing.
    template <class T>
    static Task<> LoadComponent(std::string address, Ref<Node> parent, std::function<void(T*)> completed = {})
    {
        const Loaded<Template> asset = co_await LoadAssetAsync<Template>(std::move(address));
        T* component = asset ? &asset->Instantiate(parent).template GetOrAdd<T>() : nullptr;
        if (completed) completed(component);
    }
    // Passes the template itself, without instantiating it.
    static Task<> LoadComponent(std::string address, std::function<void(const Loaded<Template>&)> completed)
    {
        completed(co_await LoadAssetAsync<Template>(std::move(address)));
    }
    // An empty address loads nothing and is no error.
    template <class T>
    static Task<> LoadAssetAsyncCB(std::string address, std::function<void(const ZQLoaderResult<T>&)> completed)
    {
        ZQLoaderResult<T> result;
        result.ResultData.emplace();
        if (!address.empty()) result = co_await LoadAssetAsyncTask<T>(std::move(address));
        completed(result);
    }
    // `extra` runs after the last asset, and `completed` only once it calls `proceed`.
    template <class T>
    static Task<> LoadAssetListAsyncCB(std::vector<std::string> addresses,
                                       std::function<void(const ZQLoaderResultList<T>&)> completed,
                                       std::function<void(int index, int count)> progress = {},
                                       std::function<void(std::function<void()> proceed)> extra = {})
    {
        const auto report = [&](int index, int count, const ZQLoaderResultData<T>&) {
            if (progress) progress(index, count);
        };
        ZQLoaderResultList<T> list;
        list.Result = co_await LoadAssetListAsync<T>(std::move(addresses), report);
        if (extra)
            extra([completed, list] { completed(list); });
        else
            completed(list);
    }
    template <class T>
    static Task<ZQLoaderResult<T>> LoadAssetAsyncTask(std::string address)
    {
        ZQLoaderResult<T> result;
        result.ResultData.emplace().Key = address;
        result.ResultData->Result = co_await LoadAssetAsync<T>(std::move(address));
        co_return result;
    }
};
