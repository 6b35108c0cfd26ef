#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Database.h"
#include "engine/script/Script.h"
#include "sdk/core/CoreSDK.h"
#include "tools/LocalServer.h"
#include "tools/store/LocalStore.h"

namespace tools {

using engine::Json;

// The events of each run of the game, by their order. Throws for one with a fault.
static std::map<std::string, std::vector<std::int64_t>> EventsOfRuns() {
    std::map<std::string, std::vector<std::int64_t>> runs;
    engine::Database book(LocalStore::File);
    for (const Json& row :
         book.Ask("SELECT record, faults FROM records WHERE service = 'backoffice'")) {
        const Json event = Json::Parse(row["record"].Text()).value_or(Json());
        if (!row["faults"].Text().empty()) {
            throw engine::ScriptError(event["event_name"].Text() +
                                      " has wrong members: " + row["faults"].Text());
        }
        runs[event["session_id"].Text()].push_back(event["event_order"].Whole());
    }
    return runs;
}

static void DemandAll(engine::Script&, engine::Script::Words words) {
    const auto runs = EventsOfRuns();
    if (std::ssize(runs) != engine::ScriptNumber<int>(words, 0)) {
        throw engine::ScriptError(engine::Format("there are events of {0} runs", runs.size()));
    }
    for (auto [session, orders] : runs) {
        std::ranges::sort(orders);
        for (std::int64_t next = 1; const std::int64_t order : orders) {
            if (order != next++) {
                throw engine::ScriptError(engine::Format("{0} comes in place of event {1} of {2}",
                                                         order, next - 1, orders.size()));
            }
        }
    }
}

static void DemandWords(const std::string& said, engine::Script::Words words) {
    for (const engine::OutlineWord& word : words) {
        if (said.find(word.text) == std::string::npos) {
            throw engine::ScriptError("nobody has said \"" + word.text + "\", but:\n" + said);
        }
    }
}

// The game sends one after the other.
static void DemandOfMaker(engine::Script& script, engine::Script::Words words) {
    script.StepUntil([] { return sdk::CoreSDK::Device().GetNextEvents().empty(); },
                     "what the maker is told");
    engine::Database book(LocalStore::File);
    const Json last = book.First("SELECT data FROM events WHERE name = ? ORDER BY id DESC",
                                 {words.empty() ? "" : words[0].text});
    if (last.IsNull()) {
        throw engine::ScriptError("the maker hasn't heard of that");
    }
    DemandWords(last["data"].Text(), words.subspan(1));
}

static void DemandOfReport(engine::Script&, engine::Script::Words words) {
    DemandWords(LocalServer::Tell({"--accounts", LocalStore::File, "report"}), words);
}

static const engine::ScriptCommand recordsCommands[] = {
    {"records RUNS",
     "the publisher has heard of the game's last so many runs: each event once, none is missing",
     DemandAll},
    {"maker EVENT TEXT ...", "the maker has heard of that event, and the last time it said this",
     DemandOfMaker},
    {"report TEXT ...", "the server's report of levels and live events says this", DemandOfReport}};

}  // namespace tools
