#pragma once

#include <string>

#include "statistics/packs/BackofficeSender.h"

namespace statistics {

// What the back office says of each event in a pack, or of all of them. What it dislikes is said in
// the log.
void ReportBackofficeAnswer(BackofficeSender::Status status, const std::string& answer);

}  // namespace statistics
