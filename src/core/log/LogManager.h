#pragma once

#include <filesystem>
#include <fstream>
#include <functional>
#include <string>
#include <thread>
#include <vector>

#include "core/log/LogSettings.h"
#include "engine/scene/Routine.h"

namespace core {

// Writes down what the game says: log0.txt is this session, log1.txt the one before. When the
// player reports a problem, all of it goes to the server.
class LogManager : public engine::Component {
    REFLECTED(engine::Component)

    using Callback = std::function<void(const std::vector<std::string>& answers)>;

    // The one that woke last; null when there is none.
    static LogManager* Instance() { return instance; }

    // The callback gets what the server answered for each file; it may be left out.
    void UploadToServer(const std::string& server, const std::string& userId,
                        Callback callback = nullptr);

    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    static std::filesystem::path Folder();
    static std::filesystem::path File(int session);

    void MoveOldFiles();
    void Write(engine::LogLevel type, const std::string& message);
    engine::Routine Upload(std::string server, std::string userId, Callback callback);

    static inline engine::Ref<LogManager> instance;

    engine::Ref<LogSettings> settings;
    std::ofstream stream;
    int listener = 0;
};

}  // namespace core
