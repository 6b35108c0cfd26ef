#include <map>

#include "engine/base/Clock.h"
#include "server/Command.h"
#include "server/publisher/Packs.h"
#include "statistics/tracker/TrackerKinds.h"

// The publisher's tracker: who plays, what they pay, and the steps of their life. Players' builds
// ask it at "tracker/api/user/bulk/event", all others at "api/user/bulk/event". What is sent to
// "api/testtracker/bulk/event" is only commented on.

namespace server {

using engine::Json;
using Faults = std::vector<std::string>;

static const std::map<std::string, const statistics::RecordKind*>& Kinds() {
    static const std::map<std::string, const statistics::RecordKind*> kinds{
        {"session", &statistics::TrackerSignInEventParams},
        {"event", &statistics::TrackerUpdateEventParams},
        {"deposit", &statistics::TrackerDepositEventParams}};
    return kinds;
}

static Faults FaultsOf(const Json& record, const statistics::RecordKind& kind) {
    Faults faults = Packs::FaultsOf(record, kind);
    const auto look = [&faults](const Json& part, const statistics::RecordKind& its) {
        for (const std::string& fault : Packs::FaultsOf(part, its)) {
            faults.push_back(std::string(its.name) + "." + fault);
        }
    };
    const Json& user = record["u"];
    look(user, statistics::TrackerUserDTO);
    look(user["ci"], statistics::TrackerClient);
    look(user["pci"], statistics::TrackerClient);
    for (const Json& payment : record["d"].GetItems()) {
        look(payment, statistics::TrackerUserDepositDTO);
    }
    return faults;
}

static Json Comment(const Json& record, const Faults& faults) {
    Json errors = Json::List();
    for (const std::string& fault : faults) {
        errors.Add(fault);
    }
    return Json::Object({{"Acknowledged", faults.empty()},
                         {"Timestamp", engine::Clock::Now() * 1000},
                         {"Errors", errors},
                         {"Warnings", Json::List()},
                         {"Request", record.Write()}});
}

// Null: there is no such kind.
static const statistics::RecordKind* KindAskedFor(const Call& call) {
    const auto kind = Kinds().find(call.rest.substr(call.rest.rfind('/') + 1));
    return kind == Kinds().end() ? nullptr : kind->second;
}

static Reply Refuse(const statistics::RecordKind* kind) {
    return kind ? Reply(400, "that is no list of records") : Reply(404, "there is no such list");
}

static Reply Take(Call& call) {
    const statistics::RecordKind* kind = KindAskedFor(call);
    if (!kind || !call.data.IsList()) {
        return Refuse(kind);
    }
    Packs packs(*call.book);
    if (packs.IsNew(call.request.body)) {
        for (const Json& record : call.data.GetItems()) {
            packs.Keep("tracker", kind->name, record, FaultsOf(record, *kind));
        }
    }
    return {
        200,
        Json::Object({{"acknowledged", true}, {"timestamp", engine::Clock::Now() * 1000}}).Write()};
}

static Reply CommentOn(Call& call) {
    const statistics::RecordKind* kind = KindAskedFor(call);
    if (!kind || !call.data.IsList()) {
        return Refuse(kind);
    }
    Json comments = Json::List();
    for (const Json& record : call.data.GetItems()) {
        comments.Add(Comment(record, FaultsOf(record, *kind)));
    }
    return {200, comments.Write()};
}

static const Command commands[] = {{"api/user", Who::Account, Take},
                                   {"tracker/api", Who::Account, Take},
                                   {"api/testtracker", Who::Account, CommentOn}};

}  // namespace server
