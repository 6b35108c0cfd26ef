#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/ValueFile.h"

namespace engine {

// Keeps tokens and the like in a file that only the player's own account can read. Never log them.
class ProtectedStore {
public:
    explicit ProtectedStore(const std::filesystem::path& file) { stored.Open(file); }

    std::optional<std::string> Get(std::string_view name) const;

    // They are on the disk when these return; false when they can't be written.
    bool Set(std::string_view name, std::string_view value);
    bool Delete(std::string_view name);

private:
    ValueFile stored{.access = FileAccess::OwnerOnly};
};

}  // namespace engine
