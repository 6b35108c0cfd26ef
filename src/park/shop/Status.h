#pragma once

namespace park {

// Of something that coins can buy for the park. Files and saves have them as numbers.
enum class Status { unlocked, locked, bought };

}  // namespace park
