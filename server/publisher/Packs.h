#pragma once

#include <string>
#include <vector>

#include "engine/base/Database.h"
#include "statistics/packs/RecordKind.h"

namespace server {

// Records that the publisher is sent come in packs. A game that hasn't heard the answer sends the
// same pack again: it counts once. The latest records are kept, each with what is wrong in it.
class Packs {
public:
    explicit Packs(engine::Database& book);

    bool IsNew(const std::string& pack);  // from now on it isn't
    void Keep(const std::string& service, const std::string& kind, const engine::Json& record,
              const std::vector<std::string>& faults);

    // The names of members that a record lacks, has beside those of its kind, or has of another
    // type.
    static std::vector<std::string> FaultsOf(const engine::Json& record,
                                             const statistics::RecordKind& kind);

private:
    engine::Database& book;
};

}  // namespace server
