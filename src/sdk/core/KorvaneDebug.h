#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Event.h"
#include "engine/base/Format.h"

namespace sdk {

enum class KorvaneLogType { Debug, Warning, Error };

class IKorvaneLogger {
public:
    virtual ~IKorvaneLogger() = default;
    virtual bool IsLogTypeAllowed(KorvaneLogType type) const = 0;
    virtual void Log(const std::string& category, const std::string& message) = 0;
    virtual void LogWarning(const std::string& category, const std::string& message) = 0;
    virtual void LogError(const std::string& category, const std::string& message) = 0;
};

// What the SDK says, in lines of a category: "CORE" or "ID". Tokens and codes never stand in them.
// A long message is built only after asking whether anybody wants it.
struct KorvaneDebug {
    static bool IsEnabled();
    static bool IsDebugLogAllowed() { return IsLogTypeAllowed(KorvaneLogType::Debug); }
    static bool IsErrorLogAllowed() { return IsLogTypeAllowed(KorvaneLogType::Error); }
    static bool IsLogTypeAllowed(KorvaneLogType type);

    static void LogDebug(const std::string& category, const std::string& message);
    static void LogWarning(const std::string& category, const std::string& message);
    static void LogError(const std::string& category, const std::string& message);
    static void Log(KorvaneLogType type, const std::string& category, const std::string& message);

    // Throws when there is none.
    static void SetCustomLogger(std::shared_ptr<IKorvaneLogger> logger);
    static void SetDefaultLogger();
};

// Writes into the game's log, in pieces: phones cut long lines.
class KorvaneDefaultLogger : public IKorvaneLogger {
public:
    static constexpr std::size_t MAX_LOG_LENGTH = 900;

    // Each gets the category and the whole message.
    static inline engine::Event<std::string, std::string> LogDebugReceived;
    static inline engine::Event<std::string, std::string> LogWarningReceived;
    static inline engine::Event<std::string, std::string> LogErrorReceived;

    // Where testers play it is always on.
    static bool IsEnabled();
    static void SetEnabled(bool enabled) { isEnabled = enabled; }

    bool IsLogTypeAllowed(KorvaneLogType) const override { return IsEnabled(); }
    void Log(const std::string& category, const std::string& message) override;
    void LogWarning(const std::string& category, const std::string& message) override;
    void LogError(const std::string& category, const std::string& message) override;

private:
    static inline bool isEnabled = false;
};

}  // namespace sdk
