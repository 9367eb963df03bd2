/*
 * Runs a Driver in a forked child and talks with it over a socket pair. In the child, the
 * constructor never returns: it stays in Serve() until the requests end, then exits. While it
 * works on a request, the child can send logs, prints and snapshots; the reply comes last.
 * Receive() gathers all this until a message has none of those keys. If the channel ends first, it
 * reaps the child and tells how that ended.
 */
#include "GameProcess.h"

#include "Driver.h"
#include "Fork.h"
#include "TemporaryFolder.h"
#include "engine/assets/Sprite.h"
#include "engine/base/Log.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"

#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstring>
#include <iostream>

namespace
{
using Message = DriverLine::Json;
using Status = GameProcess::Reply::Status;

std::string Serialize(const Message& message)
{
    // Invalid UTF-8 is replaced instead of throwing, which would end the child in Serve(). Line
    // breaks within strings are escaped, so a message stays on one line, as ReadMessage() needs.
    return message.dump(-1, ' ', false, Message::error_handler_t::replace);
}

// A peer that is gone is noticed at the next read.
void Send(std::FILE* channel, const Message& message)
{
    const std::string text = Serialize(message) + "\n";
    // The stream is open for reading only, so writing goes past it to the descriptor. Without
    // MSG_NOSIGNAL, a dead peer would end this process with SIGPIPE.
    send(fileno(channel), text.data(), text.size(), MSG_NOSIGNAL);
}

std::optional<Message> ReadMessage(std::FILE* channel)
{
    std::string text;
    for (int letter; (letter = std::getc(channel)) != '\n'; text += static_cast<char>(letter))
        if (letter == EOF) return std::nullopt;
    return Message::parse(text);
}

std::string WorldText(const Driver& driver) { return nlohmann::json(driver.WorldNow()).dump(); }
World WorldIn(const Message& message) { return nlohmann::json::parse(message["world"].get<std::string>()); }

// Only the Driver's own two exceptions become replies. Any other reaches the noexcept of Serve(),
// so the child is terminated and the parent reports a crash.
Message RunInChild(Driver& driver, const std::string& text, std::FILE* parent)
{
    const auto failure = [](Status status, const std::exception& error) {
        return Message{{"status", status}, {"answer", {{"ok", false}, {"why", error.what()}}}};
    };
    try
    {
        const DriverLine line = driver.Run(text);
        for (const Message& printed : line.printed) Send(parent, {{"print", Serialize(printed)}});
        return {{"status", Status::Ok}, {"answer", line.answer}};
    }
    catch (const DriverLine::Failure& error)
    {
        return failure(Status::Failed, error);
    }
    catch (const DriverLine::Mistake& error)
    {
        return failure(Status::Mistake, error);
    }
}

// The child's life: answers requests until the parent has no more. An exception must not unwind into the frames that it
// has inherited from the parent.
void Serve(const World& world, const std::string& dataFolder, std::FILE* parent) noexcept
{
    const Log::Listener log(
        [parent](LogLevel level, std::string_view text) { Send(parent, {{"log", text}, {"level", level}}); });
    Driver driver(world, dataFolder);
    const auto takeSnapshot = [&](const std::string& folder) {
        const std::string copy = TemporaryFolder::MakeIn(folder);
        TemporaryFolder::CopyPlayer(dataFolder, copy);
        Send(parent, {{"snapshot", copy}, {"world", WorldText(driver)}});
    };
    while (const std::optional<Message> request = ReadMessage(parent))
    {
        const std::string snapshotFolder = (*request)["snapshots"];
        // Done once: later requests keep the folder of the first that named one.
        if (!Files::afterChange && !snapshotFolder.empty())
        {
            takeSnapshot(snapshotFolder);
            Files::afterChange = [=] { takeSnapshot(snapshotFolder); };
        }
        Message reply = RunInChild(driver, (*request)["line"], parent);
        const bool hasQuit = Device::TakeQuitApp();
        // Comes before the world is read, so that the reply holds the state after quitting.
        if (hasQuit) driver.GetGame().Quit();
        reply["hasQuit"] = hasQuit;
        reply["world"] = WorldText(driver);
        Send(parent, reply);
    }
}
} // namespace

GameProcess::GameProcess(const World& world, const std::string& dataFolder)
{
    Sprite::Exists("/"); // loads the list of all sprites, which each child would else do anew
    std::cout.flush();   // else the child would print it again
    std::fflush(nullptr);
    int ends[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) != 0 || (m_child = Fork()) < 0)
        throw std::system_error(errno, std::generic_category(), "can't start the game");
    const bool isChild = m_child == 0;
    // Each process closes the end that it doesn't use. If the child kept the parent's, it would
    // wait on after the parent's death; if the parent kept the child's, a crash would leave it
    // waiting in Receive().
    close(ends[isChild ? 0 : 1]);
    m_replies = fdopen(ends[isChild ? 1 : 0], "r");
    if (!isChild) return;

    close(STDIN_FILENO); // exit() would move the parent's position in it
    Serve(world, dataFolder, m_replies);
    std::exit(EXIT_SUCCESS);
}

GameProcess::~GameProcess()
{
    // It is 0 once Receive() has reaped the child, and kill() with 0 would hit the whole process
    // group.
    if (m_child > 0)
    {
        kill(m_child, SIGKILL);
        waitpid(m_child, nullptr, 0);
    }
    std::fclose(m_replies);
}

GameProcess::Reply GameProcess::Run(const std::string& line, const std::string& snapshotFolder)
{
    Send(m_replies, {{"line", line}, {"snapshots", snapshotFolder}});
    Reply reply = Receive();
    if (!reply.world) reply.status = Status::Crashed; // even if it exited with 0
    return reply;
}

GameProcess::Reply GameProcess::Finish()
{
    // Closes one direction only: the child's ReadMessage() meets the end and Serve() returns,
    // while its last logs still arrive.
    shutdown(fileno(m_replies), SHUT_WR);
    return Receive();
}

GameProcess::Reply GameProcess::Receive()
{
    Reply reply;
    while (const std::optional<Message> received = ReadMessage(m_replies))
    {
        const Message& message = *received;
        if (message.contains("log"))
        {
            const std::string text = message["log"];
            const LogLevel level = message["level"];
            Log::Write(level, text);
            // The game only warns of an exception in a task that nobody awaits, but a story must fail on it.
            if (level == LogLevel::Error || text.starts_with("A task failed")) reply.errors.push_back(text);
        }
        else if (message.contains("print"))
            reply.printed.push_back(message["print"]);
        else if (message.contains("snapshot"))
            reply.snapshots.push_back({message["snapshot"], WorldIn(message)});
        else
        {
            reply.status = message["status"];
            reply.answer = message["answer"];
            reply.hasQuit = message["hasQuit"];
            reply.world = WorldIn(message);
            return reply;
        }
    }
    int status = 0;
    // Clears m_child, or the destructor could kill another process that has been given the same
    // number since.
    waitpid(std::exchange(m_child, 0), &status, 0);
    const std::string how =
        WIFSIGNALED(status) ? strsignal(WTERMSIG(status)) : "exit status " + std::to_string(WEXITSTATUS(status));
    // Exit status 0 is Ok for Finish(), which asked for the end; Run() turns it into a crash. The
    // answer is filled in either way, so only the status counts.
    reply.status = status == 0 ? Status::Ok : Status::Crashed;
    reply.answer = {{"ok", false}, {"why", "the game crashed: " + how}};
    return reply;
}
