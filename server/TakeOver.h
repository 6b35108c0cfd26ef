#pragma once

#include <filesystem>

namespace server {

// Servers before this one kept their players in accounts.json, and the store its orders in
// store.json. They are taken into the book, once.
void TakeOverOldFiles(const std::filesystem::path& book);

}  // namespace server
