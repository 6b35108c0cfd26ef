/*
 * Sends a request as a JSON POST and brings the outcome back to it. Post() starts the routine
 * Send(), which checks the address, takes the body, asks the credentials who is speaking and
 * awaits the call; TakeReply() then ends in either Answer() or Fail(). The shared pointers keep
 * the request and the credentials alive while the routine is suspended, so a caller may let go of
 * both right after Post().
 */
#include "net/gameserver/GameServerAPI.h"

#include "core/log/Secrets.h"
#include "core/util/Settings.h"
#include "engine/base/Crypto.h"
#include "engine/net/Http.h"
#include "settings/ConstantsNetwork.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"

namespace net {

using engine::Json;
using engine::Log;

FIELDS(GameServerAPI)

void GameServerAPI::Post(float serverDelay, std::shared_ptr<IServerRequest> request,
                         std::shared_ptr<IGameServerCredentials> credentials,
                         GameServerAuthType authType) {
    Send(serverDelay, std::move(request), std::move(credentials), authType).Start();
}

std::string GameServerAPI::Sign(const std::string& body) {
    using namespace engine::Crypto;
    // The signature covers the exact bytes of the body, so the text must not be written anew or
    // changed between signing and sending.
    return ToBase64(HmacSha1(body, settings::ConstantsNetwork::GetServerKeyBytes()));
}

static bool IsDebug() {
    return core::Settings::Get<settings::GeneralSettings>().DebugMode();
}

// A login is all about the player: nothing of it is shown.
static std::string Shown(const std::string& command, const std::string& text) {
    return command == settings::ConstantsNetwork::LINK_LOGIN ? "***" : core::Secrets::Hide(text);
}

std::vector<std::string> GameServerAPI::HeadersFor(const std::optional<std::string>& authorization,
                                                   const std::optional<std::string>& data) {
    std::vector<std::string> headers;
    auto add = [&headers](const char* name, const std::string& value) {
        headers.push_back(engine::Format("{0}: {1}", name, value));
    };
    if (authorization) {
        add(AUTHORIZATION_HEADER, *authorization);
    }
    // Without data there is no signature, although Send() still posts "{}" as the body.
    if (data) {
        add(X_SIGNATURE_HEADER, Sign(*data));
    }
    add(CONTENT_TYPE_HEADER, APPLICATION_JSON);
    return headers;
}

static void TakeReply(IServerRequest& request, const std::string& body,
                      const engine::HttpCall& call) {
    std::string error = call.Failure();
    // A call that failed isn't parsed at all: the reply stays empty and the reason goes on to
    // Fail(). A body that can't be parsed ends there too.
    std::optional<Json> reply =
        error.empty() ? Json::Parse(call.Body(), error) : std::optional<Json>();
    if (IsDebug()) {
        Log::Info("{0} {1} {2}", request.path, Shown(request.path, body),
                  Shown(request.path, error.empty() ? call.Body() : error));
    }
    if (reply) {
        request.Answer(*reply);
    } else {
        request.Fail(error);
    }
}

engine::Routine GameServerAPI::Send(float serverDelay, std::shared_ptr<IServerRequest> request,
                                    std::shared_ptr<IGameServerCredentials> credentials,
                                    GameServerAuthType authType) {
    // Far longer than somebody waits who wrapped the callback in Patiently(): that one hears of a
    // lost connection after 30 seconds, and an answer that comes later is dropped.
    constexpr float Timeout = 600;
    constexpr int Unauthorized = 401;
    const std::string url = settings::ConstantsNetwork::GetBaseURL() +
                            settings::ConstantsNetwork::NEW_API_REQUEST + request->path;
    // This comes before the body and the authorization are even asked for. The request still hears
    // of it through Fail(), so its callback isn't left waiting.
    if (!engine::Http::IsPrivate(url)) {
        Log::Error("{0} isn't asked: anybody could read along", url);
        request->Fail("the connection isn't secure");
        co_return;
    }
    // Both are needed: `data` remembers whether there was anything to sign, while `body` is what
    // goes out and is a JSON object in either case.
    const std::optional<std::string> data = request->Body();
    const std::string body = data.value_or("{}");
    if (IsDebug()) {
        Log::Info("url: {0}; body: {1}", url, Shown(request->path, body));
    }
    if (serverDelay != 0 && core::Settings::Get<settings::GameSettings>().IsTest()) {
        co_await engine::Seconds(serverDelay);
    }
    std::optional<std::string> authorization;
    // Asked for after the wait, so that the header carries the session of the moment of sending
    // and not that of Post().
    if (credentials) {
        authorization = credentials->GetAuthorizationString(authType);
    }
    engine::HttpCall call =
        engine::Http::Send({BODY_POST, url, HeadersFor(authorization, data), body, Timeout});
    co_await call;
    // The credentials get back the very text that was sent, by which they can tell whether a newer
    // session has replaced it. It happens before TakeReply(), so a callback that asks again at
    // once doesn't find the refused session still in place.
    if (credentials && call.Status() == Unauthorized) {
        credentials->Refuse(*authorization);
    }
    TakeReply(*request, body, call);
}

}  // namespace net
