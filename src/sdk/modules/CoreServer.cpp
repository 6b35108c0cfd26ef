/*
 * Keeps the player's record in step with the game's server. Init picks the player and logs in, and
 * a failed login is tried again until one succeeds. Requests go through Request, which logs in
 * first where needed, then through Post and WaitForReply, which sign and send them. The record is
 * also kept in the preferences, so progress made offline survives and is sent after the next
 * login.
 */
#include "sdk/modules/CoreServer.h"

#include <algorithm>
#include <utility>

#include "core/log/Secrets.h"
#include "core/util/Settings.h"
#include "engine/base/Crypto.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/data/RecordJson.h"
#include "engine/net/Http.h"
#include "engine/scene/World.h"
#include "sdk/modules/ServerConfig.h"

namespace sdk {

using engine::Json;
using engine::Log;
namespace Preferences = engine::Preferences;

FIELDS(CoreServer)

void CoreServer::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
}

void CoreServer::WhenPaused(bool paused) {
    // A paused app may be ended without notice, so this is a good moment to save. Without an id
    // there is nobody to save.
    if (paused && !_user.id.empty()) {
        KeepUser();
    }
}

// --- who plays

static User ReadKeptUser(const std::string& id) {
    User kept;
    engine::ReadRecord(
        kept, Json::Parse(Preferences::GetText(CoreServer::USER_SAVE_KEY)).value_or(Json()));
    // The preferences hold one player only. If it was somebody else, or nothing readable, the
    // player starts with a blank record under their own id.
    if (kept.id != id) {
        kept = {};
        kept.id = id;
    }
    return kept;
}

void CoreServer::KeepUser() {
    Preferences::SetText(USER_SAVE_KEY, engine::WriteRecord(_user));
    Preferences::Flush();
}

// An empty id or the current one changes nothing. For a new player the actions still waiting are
// dropped, so SetLoginAction has to be called after Init.
void CoreServer::Init(const std::string& userId) {
    if (userId.empty() || userId == _user.id) {
        return;
    }
    _user = ReadKeptUser(userId);
    _isLoggedIn = false;
    _onLogin.clear();
    Login(nullptr);
}

void CoreServer::SaveUser(const User& changes, Callback callback) {
    if (!IsNotInited()) {
        // Changes are taken over and kept before anything is sent, so they aren't lost when the
        // request fails.
        _user.Take(changes);
        KeepUser();
    }
    Request("user.save", changes.Profile(), std::move(callback));
}

void CoreServer::FindUser(const std::vector<std::string>& ids, Callback callback) {
    Json list = Json::List();
    for (const std::string& id : ids) {
        list.Add(id);
    }
    Request("user.find", Json::Object({{"ids", list}}), std::move(callback));
}

// --- logging in

void CoreServer::SetLoginAction(std::function<void()> action) {
    if (_isLoggedIn) {
        action();
    } else {
        _onLogin.push_back(std::move(action));
    }
}

void CoreServer::Login(std::function<void(bool)> done) {
    // Drops a retry that is still waiting, because this attempt takes its place.
    _loginCoroutine.Stop();
    Post("user.my", Json::Object(), [this, done, id = _user.id](const Reply& reply) {
        // The id was copied when the request left. If Init has switched players since, the reply
        // must not touch the new record, and the caller is told of a failure.
        const bool isTheSame = id == _user.id;  // else somebody else plays by now
        if (isTheSame) {
            TakeLogin(reply);
        }
        if (done) {
            done(isTheSame && _isLoggedIn);
        }
    });
}

void CoreServer::TakeLogin(const Reply& reply) {
    if (!reply.IsStatusOK()) {
        _loginCoroutine = Relogin().Start();
        return;
    }
    _isLoggedIn = true;
    // Copied before the reply overwrites the record, for the comparison of scores below.
    const User kept = _user;
    if (reply.data["id"].Text().empty()) {
        _user.level = std::max(_user.level, 1);
    } else {
        engine::ReadRecord(_user, reply.data);
    }
    // Levels that were won without a connection count, too.
    _user.ref_score = std::max(_user.ref_score, kept.ref_score);
    // An empty id means that the server doesn't know the player yet, so the profile is sent. It is
    // also sent when the scores differ: with 7 kept here and 5 in the reply, the record stays at 7
    // and the server is told.
    if (reply.data["id"].Text().empty() || _user.ref_score != reply.data["ref_score"].Whole()) {
        Post("user.save", _user.Profile(), nullptr);
    }
    Log::Info("[CoreServer][Login] Conneted user:{0}", _user.id);
    // The list is emptied before the actions run, so each runs once, and an action may safely call
    // SetLoginAction itself.
    for (const auto& action : std::exchange(_onLogin, {})) {
        action();
    }
}

engine::Routine CoreServer::Relogin() {
    constexpr double ReconnectionTime = 10;
    co_await engine::RealSeconds(ReconnectionTime);
    Login(nullptr);
}

// --- requests

static void Tell(const CoreServer::Callback& callback, const CoreServer::Reply& reply) {
    if (callback) {
        callback(reply);
    }
}

// Without a login the request waits for one. If that fails, the callback gets an error and the
// request is not queued, although the login itself is tried again later.
void CoreServer::Request(const std::string& path, const Json& data, Callback callback) {
    if (IsNotInited()) {
        Log::Warning("CoreServer not inited");
        Tell(callback, {"Error init", {}});
    } else if (_isLoggedIn) {
        Post(path, data, std::move(callback));
    } else {
        Login([this, path, data, callback](bool success) {
            if (success) {
                Post(path, data, callback);
            } else {
                Tell(callback, {"Error user connect", {}});
            }
        });
    }
}

void CoreServer::Post(const std::string& path, const Json& data, Callback callback) {
    WaitForReply(path, data.Write(), std::move(callback)).Start();
}

engine::Routine CoreServer::WaitForReply(std::string path, std::string body, Callback callback) {
    using namespace engine::Crypto;
    const ServerConfig& config = core::Settings::Get<ServerConfig>();
    const std::string url = config.Host() + path;
    // Checked before signing, so neither the body nor the signature leaves over an open
    // connection.
    if (!engine::Http::IsPrivate(url)) {
        Tell(callback, {"the connection isn't secure", {}});
        co_return;
    }
    // Signs the user id directly followed by the body: id 42 with body {} signs 42{}. The body is
    // written to text once, in Post, and must be sent exactly as it was signed.
    const std::string signature = ToBase64(HmacSha1(_user.id + body, config.signatureKey));
    engine::HttpCall call = engine::Http::Send(
        {"POST",
         url,
         {"x-signature: " + signature, "x-user-id: " + _user.id, "Content-Type: application/json"},
         body,
         600});
    co_await call;
    if (config.isDebugModeEnabled) {
        Log::Info("{0} {1} {2}", path, core::Secrets::Hide(body), core::Secrets::Hide(call.Body()));
    }
    const Json answer = Json::Parse(call.Body()).value_or(Json());
    const std::string status = answer["status"].Text();
    // A reply that isn't JSON, or none at all, has no status. The callback then gets the reason
    // for the failure in its place, so it is told something either way.
    Tell(callback, {status.empty() ? "no answer: " + call.Failure() : status, answer["data"]});
}

}  // namespace sdk
