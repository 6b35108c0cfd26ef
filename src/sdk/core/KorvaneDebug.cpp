#include "sdk/core/KorvaneDebug.h"

#include <stdexcept>

#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "sdk/core/KorvaneSettings.h"

namespace sdk {

static std::shared_ptr<IKorvaneLogger>& Logger() {
    static std::shared_ptr<IKorvaneLogger> logger = std::make_shared<KorvaneDefaultLogger>();
    return logger;
}

bool KorvaneDebug::IsEnabled() {
    return IsDebugLogAllowed() || IsErrorLogAllowed();
}

bool KorvaneDebug::IsLogTypeAllowed(KorvaneLogType type) {
    return Logger()->IsLogTypeAllowed(type);
}

void KorvaneDebug::LogDebug(const std::string& category, const std::string& message) {
    Log(KorvaneLogType::Debug, category, message);
}
void KorvaneDebug::LogWarning(const std::string& category, const std::string& message) {
    Log(KorvaneLogType::Warning, category, message);
}
void KorvaneDebug::LogError(const std::string& category, const std::string& message) {
    Log(KorvaneLogType::Error, category, message);
}

void KorvaneDebug::Log(KorvaneLogType type, const std::string& category,
                       const std::string& message) {
    if (!IsLogTypeAllowed(type)) {
        return;
    }
    switch (type) {
        case KorvaneLogType::Debug:
            return Logger()->Log(category, message);
        case KorvaneLogType::Warning:
            return Logger()->LogWarning(category, message);
        case KorvaneLogType::Error:
            return Logger()->LogError(category, message);
    }
}

void KorvaneDebug::SetCustomLogger(std::shared_ptr<IKorvaneLogger> logger) {
    if (!logger) {
        throw std::invalid_argument("Argument cannot be null");
    }
    Logger() = std::move(logger);
}

void KorvaneDebug::SetDefaultLogger() {
    Logger() = std::make_shared<KorvaneDefaultLogger>();
}

// --- the usual one

bool KorvaneDefaultLogger::IsEnabled() {
    return isEnabled || !KorvaneSettings::Instance().isProduction;
}

static bool IsInsideLetter(char byte) {
    return (byte & 0xC0) == 0x80;
}

static void WriteInPieces(engine::LogLevel level, const std::string& category,
                          std::string message) {
    while (message.size() > KorvaneDefaultLogger::MAX_LOG_LENGTH) {
        std::size_t cut = KorvaneDefaultLogger::MAX_LOG_LENGTH;
        while (IsInsideLetter(message[cut])) {
            --cut;
        }
        engine::Log::Write(
            level, engine::Format("[KORVANE_{0}] {1} ...", category, message.substr(0, cut)));
        message = "... " + message.substr(cut);
    }
    engine::Log::Write(level, engine::Format("[KORVANE_{0}] {1}", category, message));
}

void KorvaneDefaultLogger::Log(const std::string& category, const std::string& message) {
    if (IsEnabled()) {
        LogDebugReceived(category, message);
        WriteInPieces(engine::LogLevel::Info, category, message);
    }
}

void KorvaneDefaultLogger::LogWarning(const std::string& category, const std::string& message) {
    if (IsEnabled()) {
        LogWarningReceived(category, message);
        WriteInPieces(engine::LogLevel::Warning, category, message);
    }
}

void KorvaneDefaultLogger::LogError(const std::string& category, const std::string& message) {
    if (IsEnabled()) {
        LogErrorReceived(category, message);
        WriteInPieces(engine::LogLevel::Error, category, message);
    }
}

static const engine::BeginAnew sdkLog([] {
    KorvaneDebug::SetDefaultLogger();
    KorvaneDefaultLogger::SetEnabled(false);
    KorvaneDefaultLogger::LogDebugReceived.Clear();
    KorvaneDefaultLogger::LogWarningReceived.Clear();
    KorvaneDefaultLogger::LogErrorReceived.Clear();
});

}  // namespace sdk
