#include "statistics/crashes/CrashReporter.h"

#include <execinfo.h>

#include <algorithm>

#include "core/log/BreadcrumbsHelpers.h"
#include "core/log/Secrets.h"
#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/base/Preferences.h"
#include "engine/scene/Time.h"
#include "game/Place.h"
#include "settings/DeploymentSettings.h"
#include "settings/GeneralSettings.h"
#include "statistics/crashes/CrashFile.h"
#include "statistics/crashes/CrashRecord.h"
#include "statistics/crashes/FlightRecorder.h"
#include "ui/windows/UIMainController.h"

namespace statistics {

namespace fs = std::filesystem;
using core::BreadcrumbsHelpers;
using engine::Json;
using engine::LogLevel;

FIELDS(CrashReporter)

static constexpr const char* Folder = "crashReports";
static constexpr const char* Waiting = "waiting";  // in it: what can be sent
static constexpr const char* Sessions = "CrashReporterSessions";

void CrashReporter::Start(const Configuration& configuration) {
    CrashReporter& reporter = CreateInstance(true);
    reporter.configuration = configuration;
    reporter.Begin();
}

// Without a place for saves there is none for reports: then only the steps are noted.
void CrashReporter::Begin() {
    if (configuration.autoTrackSessions) {
        engine::Preferences::SetWhole(Sessions, engine::Preferences::GetWhole(Sessions) + 1);
    }
    FlightRecorder::Begin(configuration.maximumBreadcrumbs, ProgramText());
    TellPlace();
    FollowGame();
    const fs::path data = engine::Preferences::Folder();
    if (data.empty()) {
        return;
    }
    folder = data / Folder;
    run = engine::Crypto::NewSecret().substr(0, 16) + "-";
    std::error_code failure;
    fs::create_directories(folder, failure);
    preparing = SendOldReports().Start();
    if (configuration.autoDetectErrors) {
        catcher = std::make_unique<CrashCatcher>(
            folder / run,
            CrashCatcher::Kinds{.crashes = Reports(ErrorType::NativeCrash),
                                .exceptions = Reports(ErrorType::UnhandledException),
                                .hangs = configuration.autoDetectAnrs && Reports(ErrorType::Anr)});
    }
}

void CrashReporter::FollowGame() {
    listener = engine::Log::AddListener(
        [this](LogLevel level, const std::string& text) { TakeLog(level, text); });
    game::Place::Changed.Add(this, [this](std::string, std::string now) {
        LeaveBreadcrumb("scene " + now, BreadcrumbType::Navigation);
        TellPlace();
    });
    ui::UIMainController::OnWindowOpened.Add(this, [this](ui::UIBaseWindow& window) {
        LeaveBreadcrumb("window " + window.Object().Name(), BreadcrumbType::Navigation);
    });
}

// Which device it is can't be told from it, only whether two reports come from the same.
std::string CrashReporter::ProgramText() const {
    using engine::Device;
    const std::string device = engine::Crypto::Hex(engine::Crypto::Md5("crashes " + Device::Id()));
    return engine::Format("{0} {1}, session {2} on {3}, {4}, {5} MB, {6}, {7}, {8}",
                          core::Settings::Get<settings::GeneralSettings>().GetVersionText(),
                          configuration.releaseStage, engine::Preferences::GetWhole(Sessions),
                          device.substr(0, 8), Device::System(), Device::Memory(),
                          configuration.scriptingBackend, configuration.runtimeVersion,
                          configuration.apiLevel);
}

void CrashReporter::WhenDestroyed() {
    engine::Log::RemoveListener(listener);
    catcher.reset();
}

// --- what is going on

void CrashReporter::EachStep() {
    if (catcher) {
        catcher->Beat();
    }
    if (++steps % engine::Time::StepsPerSecond == 0) {
        TellPlace();
    }
}

void CrashReporter::WhenPaused(bool paused) {
    LeaveBreadcrumb(paused ? "the player leaves" : "the player is back", BreadcrumbType::State);
    if (catcher) {
        catcher->SetResting(paused);
    }
}

void CrashReporter::TellPlace() {
    FlightRecorder::SetPlace(engine::Format("{0} {1} {2}", BreadcrumbsHelpers::GetLevelInfo(),
                                            BreadcrumbsHelpers::QuestsInfo(),
                                            BreadcrumbsHelpers::SceneInfo()));
}

template <class T>
static bool IsAmong(const std::optional<std::vector<T>>& enabled, T one) {
    return !enabled || std::ranges::count(*enabled, one) > 0;
}

void CrashReporter::LeaveBreadcrumb(const std::string& text, BreadcrumbType type) {
    if (IsAmong(configuration.enabledBreadcrumbTypes, type)) {
        FlightRecorder::AddStep(
            engine::Format("{0:F1} {1}", engine::Clock::SinceStart(), core::Secrets::Hide(text)));
    }
}

// --- what is reported

bool CrashReporter::Reports(ErrorType type) const {
    return IsAmong(configuration.enabledErrorTypes, type);
}

bool CrashReporter::ReportsLog(LogLevel level) const {
    constexpr ErrorType Types[] = {ErrorType::LogMessage, ErrorType::LogWarning,
                                   ErrorType::LogError};
    const auto lowest = [&] {
        switch (configuration.notifyLogLevel) {
            case ReportedLog::Log:
                return 0;
            case ReportedLog::Warning:
                return 1;
            case ReportedLog::Assert:
            case ReportedLog::Error:
                return 2;
            default:
                return 3;  // only what is handed to Notify()
        }
    };
    const int index = static_cast<int>(level);
    return index >= lowest() && Reports(Types[index]);
}

void CrashReporter::TakeLog(LogLevel level, const std::string& text) {
    if (ReportsLog(level) && IsNew(text)) {
        Report(level == LogLevel::Error ? "error" : "message", text);
    }
    LeaveBreadcrumb(text, level == LogLevel::Error ? BreadcrumbType::Error : BreadcrumbType::Log);
}

// A fault that comes in each frame mustn't fill the disk.
bool CrashReporter::IsNew(const std::string& text) {
    constexpr int Most = 30;
    std::lock_guard lock(mutex);
    const double now = engine::Clock::SinceStart();
    const auto last = lastReports.find(text);
    if (reports >= Most ||
        (last != lastReports.end() && now - last->second < configuration.secondsPerUniqueLog)) {
        return false;
    }
    lastReports[text] = now;
    return true;
}

void CrashReporter::Notify(const std::exception& error) {
    if (IsNew(error.what())) {
        Report("notified", error.what());
    }
}

void CrashReporter::Report(const char* kind, const std::string& reason) {
    if (folder.empty()) {
        return;
    }
    constexpr int MostCalls = 48;
    std::vector<void*> stack(MostCalls);
    stack.resize(static_cast<std::size_t>(backtrace(stack.data(), MostCalls)));
    std::string shown = core::Secrets::Hide(reason);
    std::ranges::replace(shown, '\n', ' ');
    auto text = std::make_unique<char[][FlightRecorder::MostText]>(1);
    std::string told(text[0], FlightRecorder::Tell(text[0], kind, shown.c_str()));
    const std::string number = std::to_string(++reports);
    worker.Do([file = folder / (run + number + CrashCatcher::Ending), told, stack] {
        CrashFile report(file.c_str());
        report.Add(told);
        report.Add(CrashFile::Stack(stack));
    });
}

// --- what is sent

// A report is read once with the names of its functions. If that was the last thing that a run did,
// it is done without them: no report may end the game.
static void Prepare(const fs::path& report, const fs::path& waiting) {
    const fs::path tried = fs::path(report).replace_extension(".tried");
    const bool isFirst = report != tried;
    std::error_code failure;
    fs::rename(report, tried, failure);
    const Json record =
        CrashRecord::Read(tried, isFirst ? CrashRecord::Names::Look : CrashRecord::Names::Leave);
    const fs::path ready = waiting / (tried.stem().native() + ".json");
    if (engine::Files::Write(ready, Json::List({record}).Write())) {
        fs::remove(tried, failure);
    }
}

// Where nobody answers for long, those that came first are told.
static void PrepareAll(const fs::path& folder, const std::string& run) {
    constexpr std::ptrdiff_t Most = 100;
    const fs::path waiting = folder / Waiting;
    std::ptrdiff_t there = std::ssize(engine::Files::List(waiting, ".json"));
    for (const char* ending : {".tried", CrashCatcher::Ending}) {
        for (const fs::path& report : engine::Files::List(folder, ending)) {
            if (report.filename().native().starts_with(run)) {
                continue;
            }
            if (++there > Most) {
                std::error_code failure;
                fs::remove(report, failure);
            } else {
                Prepare(report, waiting);
            }
        }
    }
}

engine::Routine CrashReporter::SendOldReports() {
    const auto preparing = worker.Do([folder = folder, run = run] { PrepareAll(folder, run); });
    co_await preparing;
    storage = std::make_unique<MobileBackofficeStorage>(Folder);
    sender = std::make_unique<BackofficeSender>(*storage);
    sender->To = [key = configuration.key](const fs::path&) {
        const auto* deployment = core::Settings::Find<settings::DeploymentSettings>();
        return engine::HttpRequest{
            .url = deployment ? deployment->crashReportsLink : "",
            .headers = {"Content-Type: application/json", "X-Api-Key: " + key}};
    };
    sender->SendEvents();
}

}  // namespace statistics
