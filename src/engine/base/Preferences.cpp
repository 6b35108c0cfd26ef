#include "engine/base/Preferences.h"

#include <mutex>
#include <optional>

#include "engine/base/BeginAnew.h"
#include "engine/base/ValueFile.h"
#include "engine/base/Worker.h"

namespace engine {

namespace {

ValueFile preferences;

// What was prepared for the disk, and which of it has been written last.
std::mutex writing;
int prepared = 0;
int written = 0;

std::optional<Worker> background;  // as soon as somebody needs it

}  // namespace

void Preferences::Open(const std::filesystem::path& folder) {
    background.reset();  // which finishes what it has begun
    preferences.Open(folder.empty() ? folder : folder / "preferences.json");
}

std::filesystem::path Preferences::Folder() {
    return preferences.file.parent_path();
}

std::int64_t Preferences::GetWhole(std::string_view name, std::int64_t fallback) {
    return preferences.values[name].Whole(fallback);
}
double Preferences::GetReal(std::string_view name, double fallback) {
    return preferences.values[name].Real(fallback);
}
std::string Preferences::GetText(std::string_view name, std::string_view fallback) {
    return preferences.values[name].Text(fallback);
}

void Preferences::SetWhole(std::string_view name, std::int64_t value) {
    preferences.values.Set(name, value);
}
void Preferences::SetReal(std::string_view name, double value) {
    preferences.values.Set(name, value);
}
void Preferences::SetText(std::string_view name, std::string_view value) {
    preferences.values.Set(name, value);
}

bool Preferences::Has(std::string_view name) {
    return preferences.values.Has(name);
}
void Preferences::Delete(std::string_view name) {
    preferences.values.Remove(name);
}
void Preferences::DeleteAll() {
    preferences.values = Json::Object();
}

bool Preferences::Flush() {
    return PrepareFlush()();
}

std::function<bool()> Preferences::PrepareFlush() {
    return [now = preferences, number = ++prepared] {
        std::lock_guard lock(writing);
        if (number < written) {
            return true;  // what is there is newer
        }
        written = number;
        return now.Write();
    };
}

void Preferences::FlushSoon() {
    if (!background) {
        background.emplace();
    }
    background->Do(PrepareFlush());
}

static const BeginAnew preferences([] { Preferences::Open(""); });

}  // namespace engine
