#include <algorithm>

#include "server/Command.h"
#include "server/Settings.h"
#include "server/publisher/Packs.h"
#include "statistics/backoffice/EventKinds.h"

// The publisher's back office: what happens in each run of the game, event by event.

namespace server {

using engine::Json;
using Faults = std::vector<std::string>;

// Two kinds have one name. What the event has too little or too much is told of that which it is
// most like.
static Faults FaultsOf(const Json& event) {
    Faults least{"event_name"};
    bool isKnown = false;
    for (const statistics::EventKind* kind : statistics::EventKinds) {
        if (event["event_name"].Text() == kind->name) {
            Faults faults = Packs::FaultsOf(event, *kind);
            least = isKnown && least.size() <= faults.size() ? least : std::move(faults);
            isKnown = true;
        }
    }
    return least;
}

static Json Judge(const Json& event, const Faults& faults) {
    Json names = Json::List();
    std::ranges::for_each(faults, [&](const std::string& fault) { names.Add(fault); });
    return Json::Object({{"event_name", event["event_name"]},
                         {"status", faults.empty()},
                         {"client_ts", event["client_ts"]},
                         {"InvalidFields", names},
                         {"ErrorMessage", ""}});
}

static const Command takeEvents("backoffice/events", Who::Account, [](Call& call) -> Reply {
    const std::string& token = Settings::Get().tokenOfBackoffice;
    if (token.empty() || call.request.Header("authorization") != "Bearer " + token) {
        return {401, "the token is wrong"};
    }
    if (!call.data.IsList()) {
        return {400, "that is no list of events"};
    }
    Packs packs(*call.book);
    const bool isNew = packs.IsNew(call.request.body);
    Json answer = Json::List();
    for (const Json& event : call.data.GetItems()) {
        const Faults faults = FaultsOf(event);
        if (isNew) {
            packs.Keep("backoffice", event["event_name"].Text(), event, faults);
        }
        answer.Add(Judge(event, faults));
    }
    return {200, answer.Write()};
});

}  // namespace server
