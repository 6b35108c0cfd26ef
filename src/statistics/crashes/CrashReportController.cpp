#include "statistics/crashes/CrashReportController.h"

#include <chrono>

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "game/GameSteps.h"
#include "settings/GeneralSettings.h"

namespace statistics {

NAMES(ReportedLog, Error, Assert, Warning, Log, Exception)
FIELDS(CrashReportController, Android_APIKey, iOS_APIKey, AutoDetectErrors, AutoDetectAnrs,
       AutoTrackSessions, NotifyLogLevel, SecondsPerUniqueLog, MaximumBreadcrumbs,
       EnabledBreadcrumbTypes, EnabledErrorTypes)

// Null when all kinds up to the last are chosen.
template <class Kind>
static std::optional<std::vector<Kind>> Chosen(int flags, Kind last) {
    std::vector<Kind> chosen;
    const int count = static_cast<int>(last) + 1;
    for (int kind = 0; kind < count; ++kind) {
        if ((static_cast<unsigned>(flags) >> kind) & 1) {
            chosen.push_back(static_cast<Kind>(kind));
        }
    }
    return std::ssize(chosen) == count ? std::nullopt : std::optional(chosen);
}

std::optional<std::vector<BreadcrumbType>> CrashReportController::GetEnabledBreadcrumbTypes()
    const {
    return Chosen(EnabledBreadcrumbTypes, BreadcrumbType::Manual);
}

std::optional<std::vector<ErrorType>> CrashReportController::GetEnabledErrorTypes() const {
    return Chosen(EnabledErrorTypes, ErrorType::LogError);
}

CrashReporter::Configuration CrashReportController::Configure() const {
    const bool isProduction = core::Settings::Get<settings::GeneralSettings>().IsProductionBuild();
    return {.key = Android_APIKey,
            .autoDetectErrors = AutoDetectErrors,
            .autoDetectAnrs = AutoDetectErrors && AutoDetectAnrs,
            .autoTrackSessions = AutoTrackSessions,
            .secondsPerUniqueLog = SecondsPerUniqueLog,
            .notifyLogLevel = NotifyLogLevel,
            .releaseStage = isProduction ? "production" : "development",
            .maximumBreadcrumbs = MaximumBreadcrumbs,
            .scriptingBackend = "native",
            .runtimeVersion = __VERSION__,
            .apiLevel = "C++20",
            .enabledBreadcrumbTypes = GetEnabledBreadcrumbTypes(),
            .enabledErrorTypes = GetEnabledErrorTypes()};
}

void CrashReportController::Init() const {
    CrashReporter::Start(Configure());
    engine::Log::Info("Crashes are reported");
}

void CrashReportController::Notify(const std::exception& error) const {
    if (CrashReporter* reporter = CrashReporter::Instance()) {
        reporter->Notify(error);
    }
}

// The machine's own time: the player's clock may be put back, and in scripts it stands.
void CrashReportController::LaunchANR(int seconds) const {
    if (CrashReporter* reporter = CrashReporter::Instance()) {
        reporter->LeaveBreadcrumb("ANR was launched");
    }
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds);
    while (std::chrono::steady_clock::now() < end) {
    }
}

static const game::StartStep create(game::GameStart::CreateCrashReports, [](game::Start why) {
    auto* controller = core::Settings::Find<CrashReportController>();
    if (why == game::Start::First && controller) {
        controller->Init();
    }
});

}  // namespace statistics
