#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/scene/Routine.h"
#include "sdk/modules/User.h"

namespace sdk {

// The server that the maker's modules share: friends who were invited, and links to share.
//
//     CoreServer::Instance().Request("referral.list", {}, [](const CoreServer::Reply& reply) {
//         if (reply.IsStatusOK()) { ... reply.data
//
// It logs in by itself, and again until it can.
class CoreServer : public core::SimpleMonoSingleton<CoreServer> {
    REFLECTED(core::SimpleMonoSingleton<CoreServer>)

    struct Reply {
        std::string status;  // "ok", or what went wrong
        engine::Json data;

        bool IsStatusOK() const { return status == "ok"; }
    };
    using Callback = std::function<void(const Reply&)>;  // called once; may be null

    static constexpr const char* USER_SAVE_KEY = "ReferralSystemUser";

    // Who plays, by their id on the game server. Somebody else begins anew.
    void Init(const std::string& userId);
    bool IsNotInited() const { return _user.id.empty(); }
    bool IsLoggedIn() const { return _isLoggedIn; }
    void SetLoginAction(std::function<void()> action);  // now, or as soon as they are logged in

    const User& GetMyUser() const { return _user; }
    // What is set in `changes`; the device remembers it until the server has it.
    void SaveUser(const User& changes, Callback callback = nullptr);
    void FindUser(const std::vector<std::string>& ids, Callback callback);

    void Request(const std::string& path, const engine::Json& data, Callback callback);

    void WhenCreated() override;
    void WhenPaused(bool paused) override;

private:
    void Login(std::function<void(bool)> done);  // may be null
    void TakeLogin(const Reply& reply);
    void Post(const std::string& path, const engine::Json& data, Callback callback);
    engine::Routine WaitForReply(std::string path, std::string body, Callback callback);
    engine::Routine Relogin();
    void KeepUser();

    User _user;
    bool _isLoggedIn = false;
    std::vector<std::function<void()>> _onLogin;
    engine::RoutineHandle _loginCoroutine;
};

}  // namespace sdk
