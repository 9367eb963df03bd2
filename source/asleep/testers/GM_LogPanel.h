#pragma once

#include "asleep/testers/GMLogManager.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/ScrollView.h"
#include "ui/binding/ZQUIObject.h"

// Shows the collected log, each line in the look of its kind.
class GM_LogPanel final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override;

    void ShowLogs();
    void AddLogRecord(const LogData& data);
    void ClearLogs();

private:
    void LayoutLogs();

    Ref<ScrollView> m_ScrollRect;
    Ref<Node> _error_LogTextPrefab, _warning_LogTextPrefab, _info_LogTextPrefab;
};
