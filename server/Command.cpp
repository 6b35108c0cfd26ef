#include "server/Command.h"

#include "engine/base/Crypto.h"
#include "engine/base/Log.h"
#include "server/Settings.h"
#include "server/TestOrders.h"

namespace server {

using engine::Json;

static engine::Registry<std::string, const Command*>& Commands() {
    static engine::Registry<std::string, const Command*> commands("the server's command");
    return commands;
}

Reply::Reply(Json data)
    : WebReply{200, Json::Object({{"status", "ok"}, {"data", std::move(data)}}).Write()} {}

Reply::Reply(const Refusal& refusal)
    : WebReply{200, Json::Object({{"status", "error"},
                                  {"code", refusal.code},
                                  {"gameErrorMessage", refusal.what()}})
                        .Write()} {}

Command::Command(const std::string& name, Who who, Run run, const engine::Claim& claim)
    : who(who), run(run), known(Commands().Add(name, this, claim)) {}

std::optional<WebReply> Command::Answer(const WebRequest& request) {
    std::string path = request.path.substr(request.path.starts_with("/v2/") ? 4 : 1);
    std::string name = path.substr(0, path.find('/'));
    std::string rest = name == path ? "" : path.substr(name.size() + 1);

    auto* command = Commands().Find(name);
    auto run = [&]() -> Reply {
        return command ? (*command)->Try({request, rest})
                       : Reply(404, "there is no command " + name);
    };
    return Settings::Get().test ? TestOrders::Answer(name, request, run) : run();
}

static bool IsSigned(const WebRequest& request) {
    using namespace engine::Crypto;
    return request.Header("x-signature") == ToBase64(HmacSha1(request.body, Settings::Get().key));
}

Reply Command::Try(Call call) const {
    try {
        std::string error;
        call.data = Json::Parse(call.request.body, error).value_or(Json());
        if (who == Who::Anybody) {
            return run(call);
        }
        bool hasData = call.request.body != "{}";
        if ((hasData || who == Who::Game) && !IsSigned(call.request)) {
            throw Refusal(4, "the signature is wrong");
        }
        Accounts accounts(Settings::Get().accounts);
        call.accounts = &accounts;
        if (who == Who::Player) {
            std::string authorization = call.request.Header("authorization");
            call.player = authorization.starts_with("Session ")
                              ? accounts.WithSession(authorization.substr(8))
                              : nullptr;
            if (!call.player) {
                return Reply(401, "nobody is logged in with that session");
            }
        }
        return run(call);
    } catch (const Refusal& refusal) {
        return refusal;
    } catch (const std::exception& error) {
        engine::Log::Error("{0}: {1}", call.request.path, error.what());
        return Reply(500, "the server's log tells what is wrong");
    }
}

}  // namespace server
