#pragma once

#include <filesystem>
#include <functional>

#include "engine/base/Ref.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"

namespace statistics {

class MobileBackofficeStorage;

// Brings packs to their server, one after the other. Each goes until it is answered, and is on its
// way only once at a time. What the server has taken, or refuses for good, is removed; all else
// waits for the next round.
class BackofficeSender : public engine::Referable {
public:
    using Pack = std::filesystem::path;

    enum class Status {
        NO_INTERNET = 0,  // there was no answer at all
        OK = 200,
        NOT_JSON = 400,
        WRONG_URL = 404,
        INTERNAL_ERROR = 500
    };

    // Where a pack goes and with which headers; without an address, or with one on the way to which
    // others could read along, it stays.
    using Address = std::function<engine::HttpRequest(const Pack& pack)>;
    using Answered = std::function<void(Status status, const std::string& answer)>;
    Address To;
    Answered WhenAnswered;  // may be missing, as those below

    // For testers: somebody who reads each pack first and says what he thinks of it. It stays.
    Address ToReader;
    Answered WhenRead;

    explicit BackofficeSender(MobileBackofficeStorage& storage) : storage(storage) {}

    void SendEvents();  // all that there are
    bool IsBusy() const { return round.IsRunning(); }

private:
    static engine::Routine SendAll(engine::Ref<BackofficeSender> self);
    static engine::HttpCall Send(engine::HttpRequest request, const std::string& text);
    bool TakeAnswer(const Pack& pack, const engine::HttpCall& call);

    MobileBackofficeStorage& storage;
    engine::RoutineHandle round;
};

}  // namespace statistics
