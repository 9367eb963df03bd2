/*
 * Mirrors the log manager's list as lines in a scroll view. ShowLogs subscribes to new records and
 * rebuilds the lines from those already collected; from then on each new record adds one line
 * through AddLogRecord. The nodes must have been bound by Created before that.
 */
#include "asleep/testers/GM_LogPanel.h"

#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(GM_LogPanel);

void GM_LogPanel::Bind(Binder& b)
{
    b.Node("ScrollView", m_ScrollRect);
    b.Node("error", _error_LogTextPrefab);
    b.Node("warning", _warning_LogTextPrefab);
    b.Node("info", _info_LogTextPrefab);
    b.Button("clear", this, &GM_LogPanel::ClearLogs);
}

void GM_LogPanel::Created() { BindNodeAndEvent(*this, GetNode()); }

void GM_LogPanel::ShowLogs()
{
    GMLogManager::Instance().LogAddedDelegate = {this, &GM_LogPanel::AddLogRecord};
    // Records that came before the panel listened are only in the manager's list, so the lines are
    // built from it.
    LayoutLogs();
}

void GM_LogPanel::LayoutLogs()
{
    m_ScrollRect->Content()->DestroyChildren();
    for (const LogData& data : GMLogManager::Instance().GetLogs()) AddLogRecord(data);
}

// The game's log has no kind of its own for exceptions: they come as errors.
void GM_LogPanel::AddLogRecord(const LogData& data)
{
    const Ref<Node>& look = data.logType == LogLevel::Error     ? _error_LogTextPrefab
                            : data.logType == LogLevel::Warning ? _warning_LogTextPrefab
                                                                : _info_LogTextPrefab;
    Node& line = look->Copy(m_ScrollRect->Content());
    line.SetActive(true);
    if (auto* text = line.GetBelow<Text>()) text->SetText(data.msg);
}

void GM_LogPanel::ClearLogs()
{
    // Lines and list go together; otherwise the next ShowLogs would bring the cleared lines back.
    m_ScrollRect->Content()->DestroyChildren();
    GMLogManager::Instance().ClearLog();
}
