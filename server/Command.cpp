#include "server/Command.h"

#include <algorithm>
#include <string_view>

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

Command::Command(const std::string& name, Who who, Run run, const engine::Claim& claim)
    : who(who), run(run), known(Commands().Add(name, this, claim)) {}

// The game server puts all into an envelope.
static WebReply WriteForGame(const Reply& reply) {
    if (auto* refusal = std::get_if<Refusal>(&reply.what)) {
        return {200, Json::Object({{"status", "error"},
                                   {"code", refusal->code},
                                   {"gameErrorMessage", refusal->what()}})
                         .Write()};
    }
    return {200, Json::Object({{"status", "ok"}, {"data", std::get<Json>(reply.what)}}).Write()};
}

// The others say it with the HTTP status.
static WebReply WritePlain(const Reply& reply) {
    if (auto* refusal = std::get_if<Refusal>(&reply.what)) {
        return {400, Json::Object({{"code", refusal->code}, {"msg", refusal->what()}}).Write()};
    }
    return {200, std::get<Json>(reply.what).Write()};
}

constexpr std::string_view OtherServices[] = {"/api/", "/backoffice/", "/social/", "/tracker/",
                                              "/v1/"};

std::optional<WebReply> Command::Answer(const WebRequest& request) {
    if (!request.path.starts_with('/')) {
        return WebReply{400, "that is no path"};
    }
    // Of the other services the name has two words or three: "v1/init", "social/login",
    // "api/v2/faq.like".
    const std::string& asked = request.path;
    const bool hasVersion = asked.starts_with("/api/v");
    const bool isPlain =
        std::ranges::any_of(OtherServices, [&](auto name) { return asked.starts_with(name); });
    const std::string path = asked.substr(asked.starts_with("/v2/") ? 4 : 1);
    const std::size_t lastWord = hasVersion ? 7 : isPlain ? path.find('/') + 1 : 0;
    const std::string name = path.substr(0, path.find_first_of("/?", lastWord));
    const std::string rest = name == path ? "" : path.substr(name.size() + 1);

    auto* command = Commands().Find(name);
    auto run = [&]() -> Reply {
        return command ? (*command)->Try({request, rest})
                       : Reply(404, "there is no command " + name);
    };
    auto write = [&](const Reply& reply) {
        auto* whole = std::get_if<WebReply>(&reply.what);
        return whole ? *whole : isPlain ? WritePlain(reply) : WriteForGame(reply);
    };
    return Settings::Get().test ? TestOrders::Answer(name, request, run, write) : write(run());
}

static bool IsSigned(const WebRequest& request, const std::string& text, const std::string& key) {
    using namespace engine::Crypto;
    return request.Header("x-signature") == ToBase64(HmacSha1(text, key));
}

static bool IsSignedByGame(const WebRequest& request) {
    return IsSigned(request, request.body, Settings::Get().key);
}

static bool IsSignedByModule(const WebRequest& request) {
    const std::string player = request.Header("x-user-id");
    return !player.empty() &&
           IsSigned(request, player + request.body, Settings::Get().keyOfModules);
}

Reply Command::Try(Call call) const {
    try {
        call.data = Json::Parse(call.request.body).value_or(Json());
        if (who == Who::Anybody) {
            return run(call);
        }
        const bool isGame = who == Who::Game || who == Who::Player;
        const bool hasData = call.request.body != "{}";
        if ((isGame && (hasData || who == Who::Game) && !IsSignedByGame(call.request)) ||
            (who == Who::Module && !IsSignedByModule(call.request))) {
            throw Refusal(4, "the signature is wrong");
        }
        engine::Database book(Settings::Get().accounts);
        call.book = &book;
        if (who == Who::Player) {
            const std::string authorization = call.request.Header("authorization");
            if (authorization.starts_with("Session ")) {
                call.player = Players(book).WithSession(authorization.substr(8));
            }
            if (!call.player) {
                return Reply(401, "nobody is logged in with that session");
            }
        }
        Reply reply = run(call);
        book.Commit();
        return reply;
    } catch (const Refusal& refusal) {
        return refusal;
    } catch (const std::exception& error) {
        engine::Log::Error("{0}: {1}", call.request.path, error.what());
        return Reply(500, "the server's log tells what is wrong");
    }
}

}  // namespace server
