#include "server/social/Photos.h"

#include "engine/base/Crypto.h"
#include "engine/base/Format.h"

namespace server {

using engine::Json;
using engine::Crypto::FromBase64;

static void MakeTable(const Call& call) {
    call.book->Make(
        "CREATE TABLE IF NOT EXISTS photos (id INTEGER PRIMARY KEY AUTOINCREMENT,"
        "    person INTEGER, image TEXT, message TEXT);");
}

Json PostPhoto(const Call& call, const ServiceIdentity& person) {
    const std::string image = call.data["image"].Text();
    if (!FromBase64(image).value_or("").starts_with("\x89PNG")) {
        throw Refusal(324, "there is no picture");
    }
    MakeTable(call);
    call.book->Run("INSERT INTO photos (person, image, message) VALUES (?, ?, ?)",
                   {person.id, image, call.data["message"].Text()});
    return Json::Object({{"id", std::to_string(call.book->LastId())}});
}

static const Command showPhoto("social/photo", Who::Account, [](Call& call) -> Reply {
    MakeTable(call);
    const Json row =
        call.book->First("SELECT image FROM photos WHERE id = ?", {Json(call.rest).Whole()});
    return row.IsNull() ? Reply(404, "") : Reply(200, FromBase64(row["image"].Text()).value());
});

// The game's own page there. Who can read it is online.
static const Command showPage("social/page", Who::Account, [](Call& call) {
    MakeTable(call);
    std::string page =
        "<!doctype html><meta charset='utf-8'><title>Velmora</title>"
        "<h1>Velmora</h1><p>Nora is out feeding the ducks.</p>";
    for (const Json& row : call.book->Ask("SELECT id FROM photos ORDER BY id DESC LIMIT 10")) {
        page += engine::Format("<p><img src='photo/{0}' width='600'></p>", row["id"].Text());
    }
    return Reply(200, page);
});

}  // namespace server
