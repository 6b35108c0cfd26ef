#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <string>
#include <string_view>

namespace engine {

// Small values that outlive the program: switches, last choices. They reach the disk with Flush().
// Main thread only.
namespace Preferences {

// Reads preferences.json of that folder. Until then, or with an empty name, nothing is stored.
void Open(const std::filesystem::path& folder);

// That folder: whatever else the game writes goes there too.
std::filesystem::path Folder();

std::int64_t GetWhole(std::string_view name, std::int64_t fallback = 0);
double GetReal(std::string_view name, double fallback = 0);
std::string GetText(std::string_view name, std::string_view fallback = "");

void SetWhole(std::string_view name, std::int64_t value);
void SetReal(std::string_view name, double value);
void SetText(std::string_view name, std::string_view value);

bool Has(std::string_view name);
void Delete(std::string_view name);
void DeleteAll();

bool Flush();  // false, with an error in the log, when it can't be written
// Does so when it is called, on any thread, with the values as they are now.
std::function<bool()> PrepareFlush();
void FlushSoon();  // for what needn't survive a kill in this very moment: nobody waits for the disk

}  // namespace Preferences

}  // namespace engine
