#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "account/CheckResponse.h"
#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"
#include "engine/base/Json.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"

namespace account {

class GameServerAccount;

// The game's first client of its server. It still fetches the list of bundles, with which every
// start goes on, asks for offers and reports payments. All else has moved to GameServer.
class Server : public core::MonoSingleton<Server> {
    REFLECTED(core::MonoSingleton<Server>)

    // One of them is empty: there is either an answer or an error.
    using CallBack = std::function<void(const std::string& reply, const std::string& error)>;
    // Whether there is an answer, and the answer.
    using OfferCallBack = std::function<void(bool success, const std::string& reply)>;

    static constexpr const char* BUNDLE_CACHE_KEY = "BundleCahceKey";
    static constexpr int CHECK_UPDATE_TIME = 20;  // seconds

    void Init() override;

    // --- the start

    void EnterGame() { GetBundleList(); }
    void OfflineEnterGame();  // with the list of an earlier start
    void ForceBundleList() { OfflineEnterGame(); }
    void GetBundleList();
    static inline engine::Event<> OnBundleListReady;  // the bundles themselves may come

    // --- the shop

    void GetSpecialOffers(OfferCallBack callback);
    // The price in the player's own currency, and in dollars.
    void SaveMoney(const std::string& id, float money, const std::string& code,
                   const std::string& usd);

    // --- requests. Callbacks may be null.

    void Get(const std::string& path, CallBack callBack);
    void Post(const std::string& path, const std::string& data, std::vector<std::string> headers,
              CallBack callBack);
    void Request(const std::string& path, CallBack callBack) { Get(path, std::move(callBack)); }
    void Request(const std::string& path, const engine::Json& json, CallBack callBack);
    void RequestWithAuth(const std::string& path, const engine::Json& json, CallBack callBack);
    void RequestWithAuth(const std::string& path, const engine::Json& json,
                         const GameServerAccount* authAccount, bool useFBAuthIsExists,
                         CallBack callBack);

    // --- what GameServer does now

    engine::Event<const engine::Json&> OnCheckServer;  // a sign of life wasn't answered well
    std::function<void(int)> UpdateMessangesCount;     // with what waits on the server alone
    void CheckServer();
    void DelayedCheckServer(float seconds);
    void PostSave(const std::string& body, CallBack callback);
    void GetEvents(OfferCallBack callback, std::optional<int> match3Level = std::nullopt,
                   std::optional<int> dailyLogins = std::nullopt);
    void SheduleFbNotification(const std::string& key, int timeInSeconds);
    void CheckVersion(std::function<void()> callback);

    void EachStep() override;

private:
    engine::Routine Carry(engine::HttpRequest request, CallBack callBack);
    void CarryPrivately(engine::HttpRequest request, CallBack callBack);

    void OnBundleList(const std::string& reply, const std::string& error);
    bool TryMirror(const std::string& error);
    bool TryEnterWithKeptList();
    void OnCheckServerReply(const std::string& reply, const std::string& error);

    CheckResponse _checkRespone;
    bool _receiverIsStarted = false;
    float _receiverTimer = 0;
};

}  // namespace account
