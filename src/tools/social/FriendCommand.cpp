#include <memory>

#include "account/GameServer.h"
#include "engine/script/Script.h"
#include "net/gameserver/GameServerAPI.h"
#include "social/MessagesManager.h"
#include "social/RequestsManager.h"
#include "social/UILivesInboxPopup.h"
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

}  // namespace

static Json Ask(Script& script, std::shared_ptr<GameServerAccount> who, const std::string& command,
                const Json& data) {
    const auto answer = std::make_shared<std::optional<Answer>>();
    net::GameServerAPI::CreateInstance(true).Post(
        0,
        std::make_shared<net::GameServerPostRequest<Json, Answer>>(
            command, data, [answer](const Answer& said) { *answer = said; }),
        std::move(who));
    script.StepUntil([&] { return answer->has_value(); }, "the game server");
    return (*answer)->data;
}

static std::shared_ptr<GameServerAccount> LogIn(Script& script, const std::string& name) {
    const Json login =
        Ask(script, nullptr, "link.login_v2", Json::Object({{"device", "the device of " + name}}));
    auto account = std::make_shared<GameServerAccount>(login["id"].Text(), login["token"].Text(),
                                                       login["session"].Text());
    const Json input = Json::Object({{"key", "name"}, {"name", name}});
    const Json user = Json::Object({{"userInputs", Json::List({input})}});
    Ask(script, account, "state.save",
        Json::Object({{"state", Json::Object({{"userData", user}})}, {"previous", 0}}));
    return account;
}

static void BeFriendly(Script& script, Script::Words words) {
    const std::string what = words.size() > 1 ? words[1].text : "";
    const bool writes = what == "writes" && words.size() > 2;
    if (!writes && what != "gives" && what != "asks") {
        throw engine::ScriptError("a name, then gives, asks, or writes and a text");
    }
    Json sent = Json::Object({{"to", Json::List({GameServer::Instance().GetActualId()})},
                              {"typeId", writes ? 0 : social::MessagesManager::LIVES_PRODUCT_ID},
                              {"amount", writes ? 0 : 1},
                              {"requests", what == "asks"}});
    if (writes) {
        const Json letter =
            Json::Object({{"text", words[2].text}, {"args", Json::List()}, {"isLetter", true}});
        sent.Set("message", letter.Write());
    }
    Ask(script, LogIn(script, words[0].text), "gifts_v2.send", sent);
    GameServer::Instance().CheckServer();
}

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
    {"friend NAME WHAT", "another player gives a life, asks for one, or writes: friend Noor asks",
     BeFriendly},
    {"take-from NAME", "presses the button of what they have sent, in the inbox: take-from Ben",
     TakeFrom},
    {"keep-life", "the game has a life for the player, which waits in the inbox", KeepLife}};

}  // namespace tools
