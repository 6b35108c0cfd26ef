/*
 * Writes a pack record by record and later turns it into a whole JSON list under its final name.
 * Add puts a record into unwritten, and Write appends that to the file; length counts the bytes of
 * complete writes, so a failed one can be cut back. The static Finish needs only a path, so it
 * serves packs of this run and those of an earlier one alike. Whether bytes are encrypted is told
 * from the file name each time.
 */
#include "statistics/packs/GrowingPack.h"

#include <fstream>

#include "core/util/DateTimeUtils.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "statistics/packs/SerializeHelper.h"

namespace statistics {

namespace Files = engine::Files;
namespace fs = std::filesystem;
using engine::Json;

static constexpr const char* BINARY_EXTENSION = ".dat";
static constexpr const char* JSON_EXTENSION = ".json";

static bool IsEncrypted(const fs::path& file) {
    // Searches the whole name, as a growing pack ends in ".dat.growing" and its extension would be
    // just ".growing".
    return file.filename().native().find(BINARY_EXTENSION) != std::string::npos;
}

static std::string Encode(const fs::path& file, const std::string& text) {
    return IsEncrypted(file) ? SerializeHelper::Encrypt(text) : text;
}

std::string GrowingPack::Read(const fs::path& pack) {
    const std::string bytes = Files::Read(pack).value_or("");
    return IsEncrypted(pack) ? SerializeHelper::Decrypt(bytes) : bytes;
}

// "12_24_2026_18_05_59_1234": the local time, to a ten-thousandth of a second.
static std::string NameOf(double moment) {
    const auto seconds = static_cast<std::int64_t>(moment);
    // A moment of 1000.25 gives 1000 seconds and a fraction of 2500.
    const int fraction = static_cast<int>((moment - static_cast<double>(seconds)) * 10'000);
    const auto local =
        core::DateTimeUtils::UnixTimeToDateTime(seconds + engine::Clock::ZoneOffset(seconds));
    const auto day = std::chrono::floor<std::chrono::days>(local);
    const std::chrono::year_month_day date(day);
    const std::chrono::hh_mm_ss time(local - day);
    return engine::Format("{0:D2}_{1:D2}_{2:D4}_{3:D2}_{4:D2}_{5:D2}_{6:D4}",
                          static_cast<unsigned>(date.month()), static_cast<unsigned>(date.day()),
                          static_cast<int>(date.year()), time.hours().count(),
                          time.minutes().count(), time.seconds().count(), fraction);
}

// Two packs may begin at the same moment.
GrowingPack::GrowingPack(const fs::path& folder, bool isEncrypted) {
    constexpr double Tick = 0.0001;
    fs::path finished;
    double moment = engine::Clock::ExactNow();
    do {
        finished = folder / (NameOf(moment) + (isEncrypted ? BINARY_EXTENSION : JSON_EXTENSION));
        file = finished;
        file += Ending;
        // Both names are tested, since a pack bears one while it grows and the other once
        // finished; a taken name moves on by one tick.
        moment += Tick;
    } while (fs::exists(finished) || fs::exists(file));
}

void GrowingPack::Add(const Json& record) {
    // Both must be empty: after a failed first write length is still 0, but unwritten already
    // begins with '['.
    const bool isFirst = length == 0 && unwritten.empty();
    unwritten += (isFirst ? '[' : ',') + record.Write() + '\n';
    Write();
}

// What doesn't fit on the disk waits here for the next time.
bool GrowingPack::Write() {
    const std::string bytes = Encode(file, unwritten);
    std::error_code failure;
    fs::create_directories(file.parent_path(), failure);
    std::ofstream stream(file, std::ios::app | std::ios::binary);
    stream << bytes;
    stream.close();
    if (!stream) {
        // Part of the bytes may have arrived. Without the cut, the retry would append the whole
        // text behind that fragment.
        fs::resize_file(file, length, failure);
        return false;
    }
    length += bytes.size();
    unwritten.clear();
    return true;
}

bool GrowingPack::Finish() {
    if (!unwritten.empty() && !Write()) {
        return false;
    }
    Finish(file);
    // The static Finish doesn't report a failed write, but it removes the growing file only when
    // the finished one is written or there was no whole line. A file still there means failure.
    return !fs::exists(file);
}

std::vector<Json> GrowingPack::Finish(const fs::path& growing) {
    std::string text = Read(growing);
    // Without any newline rfind gives npos, and npos + 1 wraps to 0, which leaves the text empty.
    text.resize(text.rfind('\n') + 1);
    std::error_code failure;
    if (text.empty()) {
        fs::remove(growing, failure);
        return {};
    }
    // The last newline makes room for the bracket: "[{..}\n,{..}\n" becomes "[{..}\n,{..}]".
    text.back() = ']';
    fs::path finished = growing;
    // Takes off only ".growing", so "x.json.growing" becomes "x.json".
    finished.replace_extension();
    if (Files::Write(finished, Encode(finished, text))) {
        fs::remove(growing, failure);
    }
    return Json::Parse(text).value_or(Json()).GetItems();
}

}  // namespace statistics
