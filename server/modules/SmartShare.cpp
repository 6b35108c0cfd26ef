#include "engine/base/Crypto.h"
#include "server/modules/ModuleUsers.h"

namespace server {

using engine::Json;

static void MakeTable(const Call& call) {
    call.book->Make("CREATE TABLE IF NOT EXISTS short_links (code TEXT PRIMARY KEY, data TEXT);");
}

static const Command shareCommands[] = {
    {"smart-share.generateShortLink", Who::Module,
     [](Call& call) -> Reply {
         MakeTable(call);
         Json link = call.data;
         link.Set("f", ModuleUsers::IdIn(call));
         const std::string code = engine::Crypto::NewSecret().substr(0, 10);
         call.book->Run("INSERT INTO short_links VALUES (?, ?)", {code, link.Write()});
         return Json(code);
     }},
    {"smart-share.getShortLinkData", Who::Module,
     [](Call& call) -> Reply {
         MakeTable(call);
         const Json row = call.book->First("SELECT data FROM short_links WHERE code = ?",
                                           {call.data["shl"].Text()});
         if (row.IsNull()) {
             throw Refusal(1, "nobody has made this link");
         }
         return Json::Parse(row["data"].Text()).value_or(Json());
     }},
    // Phones that have opened a link and then installed the game are known again; here nobody is.
    {"smart-share.check", Who::Module, [](Call&) -> Reply { return Json::List(); }}};

// Where a shared link leads.
static const Command showLink("smart-share", Who::Anybody, [](Call&) {
    return Reply(200,
                 "<!doctype html><meta charset='utf-8'><title>Velmora</title>"
                 "<h1>Somebody keeps a place for you in the queue.</h1>"
                 "<p>Copy the address of this page, and start the game with it:</p>"
                 "<pre>./play --link 'ADDRESS'</pre>");
});

}  // namespace server
