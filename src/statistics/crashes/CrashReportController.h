#pragma once

#include <exception>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "statistics/crashes/CrashReporter.h"

namespace statistics {

// What is reported when something goes wrong, and how much is told with it.
class CrashReportController : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* NAME = "CrashReportController";
    static constexpr const char* File = "settings:CrashReportController";

    // The game's, to whoever receives the reports.
    std::string Android_APIKey;
    std::string iOS_APIKey;

    bool AutoDetectErrors = true;
    bool AutoDetectAnrs = true;  // only together with AutoDetectErrors
    bool AutoTrackSessions = true;
    ReportedLog NotifyLogLevel = ReportedLog::Exception;
    int SecondsPerUniqueLog = 5;  // the same message is reported once in that time
    int MaximumBreadcrumbs = 25;
    // Bit 0 stands for the first of their kinds; -1: all.
    int EnabledBreadcrumbTypes = -1;
    int EnabledErrorTypes = -1;

    void Init() const;
    CrashReporter::Configuration Configure() const;

    // Null when all are.
    std::optional<std::vector<BreadcrumbType>> GetEnabledBreadcrumbTypes() const;
    std::optional<std::vector<ErrorType>> GetEnabledErrorTypes() const;

    void Notify(const std::exception& error) const;

    // For testers: the game stands still for so long.
    void LaunchANR(int seconds) const;
};

}  // namespace statistics
