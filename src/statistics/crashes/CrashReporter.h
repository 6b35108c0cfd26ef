#pragma once

#include <exception>
#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/base/Log.h"
#include "engine/base/Worker.h"
#include "statistics/crashes/CrashCatcher.h"
#include "statistics/packs/BackofficeSender.h"
#include "statistics/packs/MobileBackofficeStorage.h"

namespace statistics {

enum class BreadcrumbType { Navigation, Request, Process, Log, User, State, Error, Manual };

enum class ErrorType {
    Anr,
    AppHang,
    OutOfMemory,
    NativeCrash,
    UnhandledException,
    LogMessage,
    LogWarning,
    LogAssertion,
    LogError
};

// As the game's data has them. Only the order of the names is told, not how bad each is.
enum class ReportedLog { Error, Assert, Warning, Log, Exception };

// Leaves a report on this device when the game crashes, hangs or logs an error, and sends those of
// earlier runs. Nothing of that happens on the main thread but to note what is going on.
class CrashReporter : public core::MonoSingleton<CrashReporter> {
    REFLECTED(core::MonoSingleton<CrashReporter>)

    struct Configuration {
        std::string key;  // by which the server knows the game
        bool autoDetectErrors = true;
        bool autoDetectAnrs = true;
        bool autoTrackSessions = true;
        int secondsPerUniqueLog = 5;
        ReportedLog notifyLogLevel = ReportedLog::Exception;
        std::string releaseStage;
        int maximumBreadcrumbs = 25;
        std::string scriptingBackend, runtimeVersion, apiLevel;
        // Without a list all are there.
        std::optional<std::vector<BreadcrumbType>> enabledBreadcrumbTypes;
        std::optional<std::vector<ErrorType>> enabledErrorTypes;
    };

    static void Start(const Configuration& configuration);

    void Notify(const std::exception& error);
    void LeaveBreadcrumb(const std::string& text, BreadcrumbType type = BreadcrumbType::Manual);

    // Those of earlier runs are on their way.
    bool IsSending() const { return preparing.IsRunning() || (sender && sender->IsBusy()); }

    void EachStep() override;
    void WhenPaused(bool paused) override;
    void WhenDestroyed() override;

private:
    void Begin();
    void FollowGame();
    std::string ProgramText() const;
    bool Reports(ErrorType type) const;
    bool ReportsLog(engine::LogLevel level) const;
    void TakeLog(engine::LogLevel level, const std::string& text);
    bool IsNew(const std::string& text);
    void Report(const char* kind, const std::string& reason);
    void TellPlace();
    engine::Routine SendOldReports();

    Configuration configuration;
    std::filesystem::path folder;  // empty: nothing is kept
    std::string run;               // how the names of this run's reports begin
    std::unique_ptr<CrashCatcher> catcher;
    int listener = 0;
    int steps = 0;

    std::mutex mutex;                           // everybody logs
    std::map<std::string, double> lastReports;  // when each text was reported
    std::atomic<int> reports = 0;

    engine::RoutineHandle preparing;
    std::unique_ptr<MobileBackofficeStorage> storage;
    std::unique_ptr<BackofficeSender> sender;
    engine::Worker worker;
};

}  // namespace statistics
