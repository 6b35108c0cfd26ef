#include "server/Command.h"
#include "server/social/People.h"

namespace server {

using engine::Json;

static Json AddAchievement(Call& call, const ServiceIdentity& player) {
    const Json::Items row{player.id, call.data["id"].Text()};
    const bool isNew =
        call.book->First("SELECT * FROM achievements WHERE person = ? AND id = ?", row).IsNull();
    if (isNew) {
        call.book->Run("INSERT INTO achievements VALUES (?, ?)", row);
    }
    return Json::Object({{"isNew", isNew}});
}

static Json ListAchievements(Call& call, const ServiceIdentity& player) {
    Json list = Json::List();
    for (const Json& row :
         call.book->Ask("SELECT id FROM achievements WHERE person = ?", {player.id})) {
        list.Add(row["id"]);
    }
    return list;
}

// The best one counts.
static Json AddScore(Call& call, const ServiceIdentity& player) {
    call.book->Run(
        "INSERT INTO scores VALUES (?, ?, ?)"
        " ON CONFLICT (person, board) DO UPDATE SET score = max(score, excluded.score)",
        {player.id, call.data["board"].Text(), call.data["score"].Whole()});
    return Json::Object();
}

// What players achieve, and how far they are: "social/games/achievements", "social/games/scores".
static const Command games("social/games", Who::Account, [](Call& call) -> Reply {
    call.book->Make(
        "CREATE TABLE IF NOT EXISTS achievements (person INTEGER, id TEXT,"
        "    PRIMARY KEY (person, id));"
        "CREATE TABLE IF NOT EXISTS scores (person INTEGER, board TEXT, score INTEGER,"
        "    PRIMARY KEY (person, board));");
    const ServiceIdentity player = People(*call.book).DemandSender(call.request);
    if (call.rest == "achievements") {
        const bool isNew = call.request.method == "POST";
        return isNew ? AddAchievement(call, player) : ListAchievements(call, player);
    }
    if (call.rest == "scores") {
        return AddScore(call, player);
    }
    return Reply(404, "the games service keeps no " + call.rest);
});

}  // namespace server
