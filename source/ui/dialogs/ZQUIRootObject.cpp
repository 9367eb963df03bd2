/*
 * Connects the dialog manager to the scene's nodes, camera and loader when the UI root is created,
 * then passes it the frame time on each update. The game's variant runs the same setup, swaps in
 * its own loader afterwards, and turns a standard exception from the update into a log line.
 * Failures of tasks that nobody awaits go through a separate handler, requested at creation.
 */
#include "ui/dialogs/ZQUIRootObject.h"

#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/sprites/ZQ47GameResManager.h"

namespace
{
// While it lives, exceptions from tasks that nobody awaits go to the game's log.
struct UnobservedTaskHandler
{
    UnobservedTaskHandler() { RunningTask::unseenError = Report; }
    ~UnobservedTaskHandler() { RunningTask::unseenError = nullptr; }

    static void Report(std::exception_ptr failure)
    {
        try
        {
            std::rethrow_exception(failure);
        }
        catch (const std::exception& error)
        {
            // Rethrowing is what gives the exception its type back, and with it the message.
            ZQDebug::LogWarning(std::string("A task failed: ") + error.what());
        }
        catch (...)
        {
            ZQDebug::LogWarning("A task failed");
        }
    }
};
} // namespace

void ZQUIRootObject::Describe(Description<ZQUIRootObject>& is)
{
    is.Field("dialogs", &ZQUIRootObject::m_DialogParentObj);
    is.Field("mask", &ZQUIRootObject::m_DialogMaskObj);
    is.Field("loading", &ZQUIRootObject::m_DialogLoadingObj);
    is.Field("camera", &ZQUIRootObject::m_UICamera);
}
REGISTER_COMPONENT(ZQUIRootObject);
REGISTER_COMPONENT(ZQ47UIRoot);

void ZQUIRootObject::Created()
{
    Singletons::The<UnobservedTaskHandler>();
    ZQUIDialogManager::SetUICamera(m_UICamera);
    ZQUIDialogManager::SetDialogParent(m_DialogParentObj);
    ZQUIDialogManager::SetDialogMaskObject(m_DialogMaskObj);
    ZQUIDialogManager::SetDialogLoadingObject(m_DialogLoadingObj);
    ZQUIDialogManager::SetGameResManager(std::make_shared<ZQGameResManager>());
}

void ZQUIRootObject::Update() { ZQUIDialogManager::OnUpdate(Clock::Delta()); }

void ZQ47UIRoot::Created()
{
    // The base sets the plain loader, so the game's loader has to follow or it would be
    // overwritten.
    ZQUIRootObject::Created();
    ZQUIDialogManager::SetGameResManager(ZQ47GameResManager::Instance());
}

void ZQ47UIRoot::Update()
{
    try
    {
        ZQUIRootObject::Update();
    }
    catch (const std::exception& error)
    {
        // Only this frame's remaining dialog work is lost; the next frame updates again.
        // Exceptions not derived from std::exception still pass through.
        ZQDebug::LogError(std::string("A dialog failed: ") + error.what());
    }
}
