/*
 * Keeps a log file for each session and sends the files to a server on request. WhenCreated finds
 * the settings, moves the older files up by one number and then enables the component, which opens
 * log0.txt and listens to the log. Each message goes through Write, which filters by type. Upload
 * reads the files back from the same folder and sends them one after another.
 */
#include "core/log/LogManager.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/net/Http.h"

namespace core {

namespace fs = std::filesystem;
using engine::Log;

FIELDS(LogManager)

fs::path LogManager::Folder() {
    return engine::Preferences::Folder() / "Logs";
}

fs::path LogManager::File(int session) {
    return Folder() / engine::Format("log{0}.txt", session);
}

void LogManager::WhenCreated() {
    instance = this;
    settings = Settings::Find<LogSettings>();
    // Without settings no file is touched and the component stays disabled. The files have to move
    // before log0.txt is opened for this session.
    if (settings) {
        MoveOldFiles();
    }
    SetEnabled(settings && settings->enable);
}

void LogManager::MoveOldFiles() {
    // Takes the errors of all these calls without looking at them: a session whose file doesn't
    // exist is simply passed over.
    std::error_code missing;
    fs::create_directories(Folder(), missing);
    // The highest number goes first, or log0 would replace log1 before that had moved. With a
    // count of 2, log1 becomes log2 and then log0 becomes log1. With 0 nothing moves, and the new
    // session writes on in the same file.
    for (int session = settings->sessionsCount - 1; session >= 0; --session) {
        fs::rename(File(session), File(session + 1), missing);
    }
}

void LogManager::WhenEnabled() {
    // Appending keeps what this session has written when the component is disabled and enabled
    // again.
    stream.open(File(0), std::ios::app);
    // Only what this thread says: others may speak while the file is being closed.
    listener = Log::AddListener([this, own = std::this_thread::get_id()](auto type, auto& message) {
        if (std::this_thread::get_id() == own) {
            Write(type, message);
        }
    });
}

void LogManager::WhenDisabled() {
    // The listener goes first, so that no message is written to a closed stream.
    Log::RemoveListener(listener);
    stream.close();
}

void LogManager::Write(engine::LogLevel type, const std::string& message) {
    if (settings && std::ranges::count(settings->supportLogTypes, type)) {
        // Indexed by the value of the level, so the order must match that of LogLevel. The flush
        // below lets Upload read the newest messages while the stream is still open.
        constexpr const char* Names[] = {"Info", "Warning", "Error"};
        // An empty line parts the messages, which may have several lines themselves.
        stream << engine::Format("{0}\t{1} {2}\n\n", engine::Clock::SinceStart(),
                                 Names[static_cast<int>(type)], message)
               << std::flush;
    }
}

void LogManager::UploadToServer(const std::string& server, const std::string& userId,
                                Callback callback) {
    // When disabled nothing is sent, and the callback isn't called either.
    if (IsEnabled()) {
        Upload(server, userId, std::move(callback)).Start();
    }
}

// The strings are taken by value because the routine outlives the call that started it.
engine::Routine LogManager::Upload(std::string server, std::string userId, Callback callback) {
    std::vector<std::string> answers;
    for (const fs::path& file : engine::Files::List(Folder(), "")) {
        std::string bytes = engine::Files::Read(file).value_or("");
        if (bytes.empty()) {
            continue;
        }
        std::string name = file.filename();
        // The server's address has to end with a slash, as the path is put right behind it.
        std::string address = engine::Format("{0}v2/send/log/{1}_{2}", server, userId, name);
        engine::HttpCall call = engine::Http::Send({"PUT", address, {}, bytes});
        Log::Info("Start loading logs on server {0}", name);
        co_await call;
        // Only a call without any status counts as failed. The body of any other answer is kept,
        // whatever its status, so there may be fewer answers than files.
        if (call.Status() == 0) {
            Log::Warning("{0} didn't reach the server: {1}", name, call.Error());
            continue;
        }
        answers.push_back(call.Body());
        Log::Info("End loading logs on server \n {0}", call.Body());
    }
    if (callback) {
        callback(answers);
    }
    Log::Info("All logs loaded on server");
}

}  // namespace core
