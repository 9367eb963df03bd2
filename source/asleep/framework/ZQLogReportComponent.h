#pragma once

#include "engine/scene/Component.h"
#include "engine/time/Task.h"
#include "framework/util/LockedQueue.h"

#include <string>

// Posts the batches of ZQLogReport, one at a time. It survives scene changes, and its end stops the reporter.
class ZQLogReportComponent final : public Component
{
public:
    // What a form says besides its batch.
    struct Sender
    {
        std::string m_key, m_Tag;
        int m_VersionCode = 0, m_SoVersionCode = 0;
        bool m_DebugMode = false;
        std::string URL;
    };

    void SetSender(Sender sender) { m_sender = std::move(sender); }
    // Called by the reporter's thread.
    void UploadLogs(std::string jsondata);

    void Started() override;
    void Update() override;
    void Destroyed() override;

private:
    Task<> Post();
    Task<> PostFirst();

    Sender m_sender;
    std::string m_Device;
    LockedQueue<std::string> m_MessageQueue;
    std::string m_LastLogJsonData;
    float m_UploadTime = 0; // until it looks at the queue again
    bool m_Posting = false;
};
