#include "server/publisher/Packs.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "engine/base/Text.h"

namespace server {

using engine::Json;

Packs::Packs(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS packs (hash TEXT PRIMARY KEY);"
        "CREATE TABLE IF NOT EXISTS records (id INTEGER PRIMARY KEY, service TEXT, kind TEXT,"
        "    came INTEGER, record TEXT, faults TEXT);");
}

bool Packs::IsNew(const std::string& pack) {
    const std::string hash = engine::Crypto::Hex(engine::Crypto::Md5(pack));
    const bool isNew = book.First("SELECT hash FROM packs WHERE hash = ?", {hash}).IsNull();
    if (isNew) {
        book.Run("INSERT INTO packs VALUES (?)", {hash});
    }
    return isNew;
}

void Packs::Keep(const std::string& service, const std::string& kind, const Json& record,
                 const std::vector<std::string>& faults) {
    book.Run("INSERT INTO records (service, kind, came, record, faults) VALUES (?, ?, ?, ?, ?)",
             {service, kind, engine::Clock::Now(), record.Write(), engine::Join(faults, " ")});
    constexpr int Most = 100'000;
    book.Run("DELETE FROM records WHERE id <= ?", {book.LastId() - Most});
}

// A slot takes whatever its name says.
static bool Fits(const Json& value, const Json& usual, const std::string& member) {
    const auto letter = [](const Json& one) { return one.IsNumber() ? '0' : one.Write().front(); };
    const auto isFlag = [](const Json& one) { return one == Json(true) || one == Json(false); };
    const bool isSlot = member.find("_value") != member.npos;
    return letter(value) == letter(usual) || (isFlag(value) && isFlag(usual)) ||
           (isSlot && letter(value) == '"');
}

std::vector<std::string> Packs::FaultsOf(const Json& record, const statistics::RecordKind& kind) {
    std::vector<std::string> faults;
    const Json usual = Json::Object(kind.members);
    for (const auto& [member, value] : usual.GetMembers()) {
        if (!record.Has(member) || !Fits(record[member], value, member)) {
            faults.push_back(member);
        }
    }
    for (const auto& [member, value] : record.GetMembers()) {
        if (!usual.Has(member)) {
            faults.push_back(member);
        }
    }
    return faults;
}

}  // namespace server
