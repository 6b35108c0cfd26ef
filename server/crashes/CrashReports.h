#pragma once

#include <string>

#include "engine/base/Database.h"

namespace server {

// What went wrong on players' devices. A report that comes again, since the game hadn't heard the
// answer, counts once.
class CrashReports {
public:
    explicit CrashReports(engine::Database& book);

    void Add(const engine::Json& report);

    // To be read on the terminal: what happened most often comes first. Each with the stack, the
    // last steps and the place of its latest report.
    std::string Tell() const;

private:
    engine::Database& book;
};

}  // namespace server
