#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/script/Script.h"
#include "statistics/crashes/CrashReportController.h"
#include "tools/LocalServer.h"
#include "tools/store/LocalStore.h"

namespace tools {

using engine::Script;
using engine::ScriptCommand;

static void Crash(Script& script, Script::Words) {
    script.HandOver();
    int* volatile nowhere = reinterpret_cast<int*>(64);
    *nowhere = 1;
}

static void Hang(Script& script, Script::Words words) {
    core::Settings::Get<statistics::CrashReportController>().LaunchANR(
        engine::ScriptNumber<int>(words, 0));
    script.Step();
}

static void LogError(Script&, Script::Words words) {
    engine::Log::Error("{0}", words.empty() ? "" : words[0].text);
}

static void DemandReports(Script& script, Script::Words words) {
    script.StepUntil(
        [] {
            auto* reporter = statistics::CrashReporter::Instance();
            return reporter && !reporter->IsSending();
        },
        "the reports of earlier runs");
    const std::string told = LocalServer::Tell({"--accounts", LocalStore::File, "crashes"});
    int faults = 0;  // an empty line follows each
    for (std::size_t at = 0; (at = told.find("\n\n", at)) != told.npos; ++at) {
        ++faults;
    }
    if (faults != engine::ScriptNumber<int>(words, 0)) {
        throw engine::ScriptError(engine::Format("there are {0} faults:\n{1}", faults, told));
    }
    for (const engine::OutlineWord& word : words.subspan(1)) {
        if (told.find(word.text) == std::string::npos) {
            throw engine::ScriptError("nobody has reported \"" + word.text + "\", but:\n" + told);
        }
    }
}

static const ScriptCommand crashCommands[] = {
    {"crash", "the game reads what isn't there, and is started again on the same files", Crash},
    {"hang SECONDS", "the game stands still for so long", Hang},
    {"log-error TEXT", "something goes wrong, as the log has it", LogError},
    {"reported FAULTS TEXT ...",
     "the server knows of so many different faults, and its list of them says this",
     DemandReports}};

}  // namespace tools
