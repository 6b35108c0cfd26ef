#pragma once

#include <cstdint>
#include <functional>
#include <limits>
#include <memory>
#include <string>
#include <vector>

#include "account/CheckResponse.h"
#include "account/GameServerAccount.h"
#include "account/LoginResponse.h"
#include "account/SaveResponse.h"
#include "account/SavesConflictResolver.h"
#include "account/UserAccountData.h"
#include "account/ValidationResponse.h"
#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"
#include "net/gameserver/GameServerTimer.h"
#include "net/gameserver/IServer.h"
#include "settings/ConstantsNetwork.h"

namespace account {

// The game server, as the game knows it: who the player is there, the saves that lie there, what
// time it is there and whether it can be reached. It is made by the first who asks for it and stays
// as long as the game runs.
//
// Nothing here fails: without a connection the game goes on alone, and the next sign of life or the
// next save logs in again.
//
// What a feature asks of the server has a class in that feature's folder, which this carries for:
// events::EventGameServer(GameServer::Instance()).
class GameServer : public core::SimpleMonoSingleton<GameServer>, public net::IServer {
    REFLECTED(core::SimpleMonoSingleton<GameServer>)

    using Callback = std::function<void()>;
    using Account = std::shared_ptr<GameServerAccount>;
    using Save = std::shared_ptr<game::SaveUserData>;

    engine::Event<const LoginResponse&> OnLogin;
    engine::Event<> OnSignOfLife;        // the server has answered one
    engine::Event<int> OnMessagesCount;  // ... and so much waits there from other players
    engine::Event<const ValidationResponse&> OnValidationResponce;

    // Looks at something that was paid for; `callback` hears what to think of it.
    void ValidatePurchase(const DepositDTO& deposit,
                          std::function<void(ValidationResult)> callback);

    float ServerDelay = 0;  // seconds by which testers have every request leave later

    // --- the account

    // `onResponceCallback` is called as soon as there is an answer, `callback` when the player's
    // account and save are settled: at once when a login is under way or done. Both may be null.
    void Login(Callback callback = nullptr, Callback onResponceCallback = nullptr);

    // Between signing in or out and the end of those windows the game doesn't know yet whose park
    // it has.
    static bool IsAccountChanging();

    // The player may have changed to another account of the maker, or friends may know them now who
    // send them something: then they are logged in again, and `callback` is called afterwards. If
    // not, it isn't.
    void UpdateAccountData(Callback callback = nullptr);

    void ChangeAccount(Account account);
    void BeginAs(std::string id, std::string token);  // another player; empty: a new one

    const Account& GetAccount() const { return _currentAccount; }
    const Account& CurrentServerAcountData() const { return _currentAccount; }
    const UserAccountData& CurrentUserAccountData() const { return _accountData; }
    const std::string& GetActualId() const { return _currentAccount->Id; }

    // Of the last login that succeeded
    const std::vector<std::string>& GetABTestGroupIds() const { return _login.ab; }
    const std::vector<std::string>& GetABTestEventIds() const { return _login.abEvents; }
    const std::vector<LoginResponse::MaxLevelData>& GetMaxLevelData() const {
        return _login.maxLevels;
    }
    int GetBundleHashValue() const { return _login.bh; }
    int GetMaxVersion() const { return _login.versions.android; }
    int GetLeastVersion() const { return _login.versions.androidLeast; }

    // --- saves

    void LoadSave(Account account, std::function<void(const SaveResponse&)> callback);
    bool IsLoadingSave() const { return savesOnTheirWay > 0; }
    // `text` is what the save says at this moment, when somebody has made it already.
    void UploadSave(Save data, game::SaveText text = nullptr) {
        UploadSavePublic(_currentAccount, std::move(data), std::move(text));
    }
    void UploadSavePublic(Account account, Save data, game::SaveText text = nullptr);
    bool IsLinking() const;  // a login is on its way
    // A save is on its way, or it isn't known yet which one goes on.
    bool IsSaving() const;

    // --- signs of life

    void StartUpdater();
    void EnableAutoChecker(int interval);  // seconds from an answer to the next one
    void DisableAutoChecker();
    bool IsAutoCheckerEnabled() const { return AutoCheckerInterval > 0; }
    void DelayedCheck(float time);
    void CheckServer();

    bool IsOnline() const { return _isOnline; }  // the last one was answered
    static bool CheckReachability();             // there is a network

    net::GameServerTimerResult GetServerTime(
        std::int64_t span = settings::ConstantsNetwork::MAX_SERVER_TIME_SPAN) const {
        return _gsTimer.GetCurrentServerTS(span);
    }
    void UpdateServerTS(std::int64_t ts) { _gsTimer.Synchronize(ts); }

    static constexpr double Never = std::numeric_limits<double>::max();
    int AutoCheckerInterval = 0;
    double NextCheckTime = Never;  // game time

    void WhenCreated() override;

protected:
    void Send(std::shared_ptr<net::IServerRequest> request) override;

private:
    void SendFor(const Account& account, std::shared_ptr<net::IServerRequest> request);

    bool FollowPlayer();
    engine::Json LoginBody();
    void OnLoginResponse(const LoginResponse& response, const Callback& callback);
    void LinkFriendsNetwork(const LoginResponse::LoginData& data);
    void TakeAccount(const LoginResponse::LoginData& data, const Callback& callback);
    void StoreAccount() const;
    void LoginIfRefused(const Account& account);

    bool OnLoadSave(const SaveResponse& response);  // false: there is nothing to be had from it
    void SendSave(const Account& account);
    void OnUploadSave(const Account& account, const SaveResponse& response);

    void ScheduleCheck();
    void OnCheckServer(const CheckResponse& response);

    UserAccountData _accountData;  // as it was at the last login
    Account _currentAccount;
    LoginResponse::LoginData _login;
    net::GameServerTimer _gsTimer;
    SavesConflictResolver resolver;
    bool _isOnline = false;
    int savesOnTheirWay = 0;  // from the server
};

}  // namespace account
