#include "server/crashes/CrashReports.h"

#include <algorithm>
#include <map>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "server/Command.h"
#include "server/Settings.h"

namespace server {

using engine::Json;

CrashReports::CrashReports(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS crashes"
        "    (number INTEGER PRIMARY KEY, id TEXT UNIQUE, came INTEGER, report TEXT)");
}

void CrashReports::Add(const Json& report) {
    book.Run("INSERT OR IGNORE INTO crashes (id, came, report) VALUES (?, ?, ?)",
             {report["id"].Text(), engine::Clock::Now(), report.Write()});
    constexpr int Most = 10'000;
    book.Run("DELETE FROM crashes WHERE number <= (SELECT max(number) FROM crashes) - ?", {Most});
}

// Anybody may have written it: a terminal must not take it for orders.
static std::string Plain(const Json& text) {
    std::string plain = text.Text();
    std::ranges::replace_if(
        plain,
        [](char letter) { return static_cast<unsigned char>(letter) < ' ' || letter == 127; }, ' ');
    return plain;
}

// The same fault, also when it names another level or number.
static std::string FaultOf(const Json& report) {
    std::string fault = Plain(report["kind"]) + ": " + Plain(report["reason"]);
    if (!report["where"].Text().empty()) {
        fault += "\n    in " + Plain(report["where"]);
    }
    std::string same;
    for (const char letter : fault) {
        const bool isDigit = letter >= '0' && letter <= '9';
        if (!isDigit || !same.ends_with('#')) {
            same += isDigit ? '#' : letter;
        }
    }
    return same;
}

static std::string List(const char* title, const Json& lines) {
    std::string text = engine::Format("    {0}\n", title);
    for (const Json& line : lines.GetItems()) {
        text += "        " + Plain(line) + "\n";
    }
    return lines.GetItems().empty() ? "" : text;
}

std::string CrashReports::Tell() const {
    struct Fault {
        int times = 0;
        Json latest;
    };
    std::map<std::string, Fault> faults;
    for (const Json& row : book.Ask("SELECT report FROM crashes ORDER BY number")) {
        const Json report = Json::Parse(row["report"].Text()).value_or(Json());
        Fault& fault = faults[FaultOf(report)];
        ++fault.times;
        fault.latest = report;
    }
    std::vector<std::pair<std::string, Fault>> sorted(faults.begin(), faults.end());
    std::ranges::stable_sort(sorted, std::greater(), [](auto& one) { return one.second.times; });

    std::string text = sorted.empty() ? "Nothing went wrong.\n" : "";
    for (const auto& [name, fault] : sorted) {
        text += engine::Format("{0} x {1}\n    {2}\n    {3}\n", fault.times, name,
                               Plain(fault.latest["place"]), Plain(fault.latest["program"]));
        text += List("stack, the innermost first:", fault.latest["stack"]);
        text += List("last steps:", fault.latest["steps"]) + "\n";
    }
    return text;
}

// --- what games send

static Reply Take(Call& call) {
    const std::string& key = Settings::Get().keyOfCrashes;
    if (key.empty() || call.request.Header("x-api-key") != key) {
        return Reply(401, "no game has that key");
    }
    const auto& reports = call.data.GetItems();
    if (!std::ranges::all_of(reports, [](const Json& one) { return !one["id"].Text().empty(); })) {
        return Reply(400, "those are no reports");
    }
    CrashReports known(*call.book);
    for (const Json& report : reports) {
        known.Add(report);
    }
    return Reply(200, "{}");
}

static const Command crashes("api/crashes", Who::Account, Take);

}  // namespace server
