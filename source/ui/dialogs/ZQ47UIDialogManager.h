#pragma once

#include "ui/dialogs/ZQUIDialogManager.h"

// The game's conveniences over the dialog manager.
class ZQ47UIDialogManager final : public ZQUIDialogManager
{
public:
    // asleep
    static bool ExistDisplayedDialog() { return IsAnyDialogShow(); }
    static void ShowLoading() { ShowDialogLoading(); }
    static void HideLoading() { HideDialogLoading(); }
    // Puts a dialog of a kept class into the cache, so that its first ShowDialog needs no loading. Does nothing when the
    // class has been cached before.
    template <class T>
    static void CachedDialog(Node& node)
    {
        CacheOn(node, ClassName(typeid(T)), Make<T>);
    }
    template <class T>
    static Task<> CachedDialog(std::string asset = T::Prefab)
    {
        return Preload(ClassName(typeid(T)), std::move(asset), Make<T>);
    }
};
