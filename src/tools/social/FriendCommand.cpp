#include <algorithm>
#include <memory>

#include "account/GameServer.h"
#include "engine/script/Script.h"
#include "net/gameserver/GameServerAPI.h"
#include "social/MessagesManager.h"
#include "social/RequestsManager.h"
#include "social/UILivesInboxPopup.h"
#include "social/teams/ChatMessageTypes.h"
#include "ui/windows/UIMainController.h"

// Other players, for scripts: they have devices of their own and speak to the game server as any.

namespace tools {

using account::GameServer;
using account::GameServerAccount;
using engine::Json;
using engine::Script;

namespace {

class Answer : public net::BaseServerResponse {
    REFLECTED(net::BaseServerResponse)
    Json data;
    void Read(const Json& reply) { data = reply["data"]; }
};

FIELDS(Answer)

struct Friend {
    Script& script;
    std::shared_ptr<GameServerAccount> account;

    Json Ask(const std::string& command, const Json& data) const;
};

using Deed = void (*)(const Friend&, const std::string& what);

}  // namespace

Json Friend::Ask(const std::string& command, const Json& data) const {
    const auto answer = std::make_shared<std::optional<Answer>>();
    net::GameServerAPI::CreateInstance(true).Post(
        0,
        std::make_shared<net::GameServerPostRequest<Json, Answer>>(
            command, data, [answer](const Answer& said) { *answer = said; }),
        account);
    script.StepUntil([&] { return answer->has_value(); }, "the game server");
    return (*answer)->data;
}

// They are far enough for everything.
static Friend LogIn(Script& script, const std::string& name) {
    const Json login = Friend{script, nullptr}.Ask(
        "link.login_v2", Json::Object({{"device", "the device of " + name}}));
    const Friend who{script,
                     std::make_shared<GameServerAccount>(login["id"].Text(), login["token"].Text(),
                                                         login["session"].Text())};
    const Json input = Json::Object({{"key", "name"}, {"name", name}});
    const Json user = Json::Object({{"userInputs", Json::List({input})}});
    const Json progress = Json::Object({{"Match3Level", 100}});
    who.Ask("state.save",
            Json::Object({{"state", Json::Object({{"userData", user}, {"progressData", progress}})},
                          {"previous", 0}}));
    return who;
}

// --- lives and letters

static Json SentTo(const std::string& player, bool isPlea) {
    return Json::Object({{"to", Json::List({player})},
                         {"typeId", social::MessagesManager::LIVES_PRODUCT_ID},
                         {"amount", 1},
                         {"requests", isPlea}});
}

static const std::string& Player() {
    return GameServer::Instance().GetActualId();
}

// The player has asked for it.
static void Give(const Friend& who, const std::string&) {
    Friend{who.script, GameServer::Instance().GetAccount()}.Ask("gifts_v2.send",
                                                                SentTo(who.account->Id, true));
    who.Ask("gifts_v2.send", SentTo(Player(), false));
}

static void AskForLife(const Friend& who, const std::string&) {
    who.Ask("gifts_v2.send", SentTo(Player(), true));
}

static void Write(const Friend& who, const std::string& text) {
    const Json letter = Json::Object({{"text", text}, {"args", Json::List()}, {"isLetter", true}});
    who.Ask("gifts_v2.send",
            Json::Object({{"to", Json::List({Player()})}, {"message", letter.Write()}}));
}

// --- in teams

static void Found(const Friend& who, const std::string& team) {
    who.Ask("team.create", Json::Object({{"name", team}}));
}

// From now on they decide who may sit there.
static void Close(const Friend& who, const std::string& team) {
    who.Ask("team.update", Json::Object({{"name", team}, {"tt", 1}}));
}

static void Join(const Friend& who, const std::string& team) {
    constexpr int IsAsked = 1;
    const Json found = who.Ask("team.find", Json::Object({{"teamName", team}}));
    Json seat = Json::Object({{"teamId", found[0]["tid"]}});
    if (who.Ask("team.join", seat).Whole() == IsAsked) {
        seat.Set("subject", social::ChatMessageTypes::JOINED_WANTS_TYPE);
        who.Ask("team.chat.send", seat);
    }
}

static void Leave(const Friend& who, const std::string&) {
    who.Ask("team.exit", Json::Object({{"x", 0}}));
}

// For the table at which their team sits today.
static void Win(const Friend& who, const std::string& points) {
    Json scores = Json::List();
    for (const char* type : {"_team", "_teamChest", "_teamCup"}) {
        scores.Add(Json::Object({{"type", type}, {"value", points}}));
    }
    who.Ask("tournament.score_v2", Json::Object({{"scores", scores}}));
}

static void BeFriendly(Script& script, Script::Words words) {
    static const std::pair<const char*, Deed> deeds[] = {
        {"gives", Give},   {"asks", AskForLife}, {"writes", Write}, {"founds", Found},
        {"closes", Close}, {"joins", Join},      {"leaves", Leave}, {"wins", Win}};
    const auto deed = std::ranges::find_if(
        deeds, [&](const auto& one) { return words.size() > 1 && words[1].text == one.first; });
    if (deed == std::end(deeds)) {
        throw engine::ScriptError("a name, and what they do");
    }
    deed->second(LogIn(script, words[0].text), words.size() > 2 ? words[2].text : "");
    GameServer::Instance().CheckServer();
}

// --- what the player does with it

// Somebody may have sent several things: the first.
static void TakeFrom(Script&, Script::Words words) {
    auto* inbox = ui::MadeWindow<social::UILivesInboxPopup>();
    social::UIRequestItem* theirs = nullptr;
    if (inbox && inbox->IsSeen() && !words.empty()) {
        inbox->RequestsContainer->Foreach([&](social::UIRequestItem& row) {
            const bool isTheirs = row.NameTextElement->text == words[0].text;
            theirs = isTheirs && !theirs ? &row : theirs;
        });
    }
    if (!theirs) {
        throw engine::ScriptError("the inbox has nothing from them");
    }
    theirs->OnButtonClick();
}

static void KeepLife(Script&, Script::Words) {
    using social::MessagesManager;
    const auto* life = MessagesManager::GetRequestProductById(MessagesManager::LIVES_PRODUCT_ID);
    if (!life || !social::RequestsManager::Keep(*life)) {
        throw engine::ScriptError("there is no inbox yet");
    }
}

static const engine::ScriptCommand friendly[] = {
    {"friend NAME DEED WHAT",
     "another player gives a life, asks for one, writes something, founds, closes, joins "
     "or leaves a team, or wins points for it: friend Noor asks, friend Ben joins Teacups",
     BeFriendly},
    {"take-from NAME", "presses the button of what they have sent, in the inbox: take-from Ben",
     TakeFrom},
    {"keep-life", "the game has a life for the player, which waits in the inbox", KeepLife}};

}  // namespace tools
