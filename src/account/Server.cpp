#include "account/Server.h"

#include "account/GameServer.h"
#include "account/UserAccountController.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Preferences.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "game/save/StorageController.h"
#include "settings/ConstantsNetwork.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIUpdatePopup.h"

namespace account {

using assets::AssetBundlesLoader;
using assets::BundlesStorage;
using engine::Format;
using engine::Json;
using engine::Log;

FIELDS(Server)

static settings::GeneralSettings& BuildSettings() {
    return core::Settings::Get<settings::GeneralSettings>();
}

void Server::Init() {
    Log::Info("Server created");
    engine::World::Current().KeepAcrossScenes(Object());
    game::StorageController::CreateInstance(true);
}

// --- requests

// A server that never answers mustn't hold up the start for good.
engine::Routine Server::Carry(engine::HttpRequest request, CallBack callBack) {
    constexpr float Timeout = 15;
    request.timeout = Timeout;
    engine::HttpCall call = engine::Http::Send(std::move(request));
    float delay = GameServer::Instance().ServerDelay;
    if (delay != 0 && core::Settings::Get<settings::GameSettings>().IsTest()) {
        co_await engine::Seconds(delay);
    }
    co_await call;
    if (callBack) {
        std::string error = call.Failure();
        callBack(error.empty() ? call.Body() : "", error);
    }
}

void Server::CarryPrivately(engine::HttpRequest request, CallBack callBack) {
    if (engine::Http::IsPrivate(request.url)) {
        Carry(std::move(request), std::move(callBack)).Start();
    } else if (callBack) {
        callBack("", "the connection isn't secure");
    }
}

static std::string AddressOf(const std::string& path) {
    return settings::ConstantsNetwork::GetBaseURL() + settings::ConstantsNetwork::NEW_API_REQUEST +
           path;
}

void Server::Get(const std::string& path, CallBack callBack) {
    CarryPrivately({.url = AddressOf(path)}, std::move(callBack));
}

void Server::Post(const std::string& path, const std::string& data,
                  std::vector<std::string> headers, CallBack callBack) {
    headers.push_back("Content-Type: application/json");
    CarryPrivately({"POST", AddressOf(path), std::move(headers), data.empty() ? "{}" : data},
                   std::move(callBack));
}

static std::string BodyOf(const Json& json) {
    return json.IsNull() ? "" : json.Write();
}

void Server::Request(const std::string& path, const Json& json, CallBack callBack) {
    Post(path, BodyOf(json), {}, std::move(callBack));
}

void Server::RequestWithAuth(const std::string& path, const Json& json, CallBack callBack) {
    UserAccountController& player = UserAccountController::Instance();
    Post(
        path, BodyOf(json),
        {Format("Authorization: {0} {1}", player.GetServerAuthType(), player.GetActualUserToken())},
        std::move(callBack));
}

void Server::RequestWithAuth(const std::string& path, const Json& json,
                             const GameServerAccount* authAccount, bool useFBAuthIsExists,
                             CallBack callBack) {
    std::vector<std::string> headers;
    if (authAccount) {
        auto type = useFBAuthIsExists ? net::GameServerAuthType::Facebook
                                      : net::GameServerAuthType::Session;
        headers.push_back("Authorization: " + authAccount->GetAuthorizationString(type));
    }
    Post(path, BodyOf(json), headers, std::move(callBack));
}

// --- the list of bundles

void Server::GetBundleList() {
    std::string address = Format(
        "{0}{1}{2}{3}/{4}", BuildSettings().GetBundlesURL(),
        settings::ConstantsNetwork::NEW_API_REQUEST, settings::ConstantsNetwork::BUNDLES_LOAD,
        settings::ConstantsNetwork::GetBundleType(), BuildSettings().MajorBundleVersionInt());
    Carry({.url = address}, [this](auto& reply, auto& error) {
        OnBundleList(reply, error);
    }).Start();
}

void Server::OnBundleList(const std::string& reply, const std::string& error) {
    AssetBundlesLoader& loader = *AssetBundlesLoader::Instance();
    loader.StreamingBundlesStorage->LoadFromFile();
    if (!error.empty()) {
        Log::Error("Bundle list download failed {0}", error);
        if (TryMirror(error)) {
            GetBundleList();
        } else {
            OfflineEnterGame();
        }
        return;
    }
    if (!loader.ServerBundlesStorage->Deserialize(reply)) {
        if (!TryEnterWithKeptList()) {
            ui::UILostConnectionPopup::OpenPopupSomethingWentWrong(
                [this](auto&) { GetBundleList(); });
        }
        return;
    }
    Log::Info("Bundle list downloaded!");
    loader.ServerBundlesStorage->SaveToFile(reply);
    engine::Preferences::SetWhole(
        BUNDLE_CACHE_KEY + std::to_string(BuildSettings().MajorBundleVersionInt()),
        GameServer::Instance().GetBundleHashValue());
    OnBundleListReady();
}

// Where secure connections fail, the bundles, which hold no secrets, come without one.
bool Server::TryMirror(const std::string& error) {
    bool isAboutSecurity = error.find("SSL CA certificate error") != error.npos ||
                           error.find("Unknown Error") != error.npos ||
                           error.find("SSL connection") != error.npos;
    if (!isAboutSecurity || BuildSettings().UseHTTP()) {
        return false;
    }
    BuildSettings().SwithToHttpProtocol(true);
    return true;
}

void Server::OfflineEnterGame() {
    AssetBundlesLoader::Instance()->StreamingBundlesStorage->LoadFromFile();
    if (!TryEnterWithKeptList()) {
        ui::UILostConnectionPopup::OpenPopupFirstLoad([this](auto&) { GetBundleList(); });
    }
}

// That of an earlier start. Where nothing can be stored, it is the one that ships with the game.
bool Server::TryEnterWithKeptList() {
    BundlesStorage& list = *AssetBundlesLoader::Instance()->ServerBundlesStorage;
    if (!list.LoadFromFile() && !list.IsLoaded()) {
        return false;
    }
    OnBundleListReady();
    return true;
}

// --- the shop

void Server::GetSpecialOffers(OfferCallBack callback) {
    constexpr const char* Versioned = "ui_main";  // has the looks of offers
    AssetBundlesLoader& loader = *AssetBundlesLoader::Instance();
    Json json = Json::Object({{"platform", settings::ConstantsNetwork::GetPlatformType()},
                              {"gameversion", BuildSettings().MajorBundleVersionInt()}});
    if (loader.IsServerContainsBundle(Versioned)) {
        json.Set("version", loader.GetServerBundleParams(Versioned).version);
    }
    if (std::int64_t id = Json(GameServer::Instance().GetActualId()).Whole(-1); id >= 0) {
        json.Set("userId", id);
    }
    Request(settings::ConstantsNetwork::SPECIAL_OFFERS, json,
            [callback](auto& reply, auto&) { callback(!reply.empty(), reply); });
}

void Server::SaveMoney(const std::string& id, float money, const std::string& code,
                       const std::string& usd) {
    Json data = Json::Object(
        {{"productId", id}, {"localizedPrice", money}, {"currencyCode", code}, {"inUsd", usd}});
    Json json = Json::Object({{"action", "payment"}, {"data", data}});
    CarryPrivately({"POST", AddressOf("log"), {}, json.Write()}, nullptr);
}

// --- what GameServer does now

void Server::CheckServer() {
    RequestWithAuth(settings::ConstantsNetwork::CHECK, Json(),
                    [this](auto& reply, auto& error) { OnCheckServerReply(reply, error); });
}

void Server::OnCheckServerReply(const std::string& reply, const std::string& error) {
    _receiverTimer = CHECK_UPDATE_TIME;
    _receiverIsStarted = true;
    if (!error.empty()) {
        Log::Info("check error:{0}", error);
        return;
    }
    engine::ReadRecord(_checkRespone, Json::Parse(reply).value_or(Json()));
    if (reply.empty() || _checkRespone.Status() != net::GameServerResponseStatus::Ok) {
        OnCheckServer(Json());
        return;
    }
    int waiting = _checkRespone.data.requests + _checkRespone.data.gifts;
    if (waiting > 0 && UpdateMessangesCount) {
        UpdateMessangesCount(waiting);
    }
}

void Server::DelayedCheckServer(float seconds) {
    core::InvokeHelper::Invoke(engine::IfAlive(this, &Server::CheckServer), seconds);
}

void Server::EachStep() {
    _receiverTimer -= engine::Time::Delta();
    if (_receiverIsStarted && _receiverTimer <= 0) {
        _receiverIsStarted = false;
        CheckServer();
    }
}

void Server::PostSave(const std::string& body, CallBack callback) {
    RequestWithAuth(settings::ConstantsNetwork::UPLOAD_SAVES, Json::Parse(body).value_or(Json()),
                    std::move(callback));
}

void Server::GetEvents(OfferCallBack callback, std::optional<int> match3Level,
                       std::optional<int> dailyLogins) {
    Json json = Json::Object();
    if (match3Level) {
        json.Set("m3", *match3Level);
    }
    if (dailyLogins) {
        json.Set("daily", *dailyLogins);
    }
    RequestWithAuth(settings::ConstantsNetwork::GET_EVENTS, json,
                    [callback](auto& reply, auto&) { callback(!reply.empty(), reply); });
}

void Server::SheduleFbNotification(const std::string& key, int timeInSeconds) {
    Json json = Json::Object({{"template", key}});
    if (timeInSeconds > 0) {
        json.Set("timeout", timeInSeconds);
    }
    RequestWithAuth(settings::ConstantsNetwork::FB_NOTIFICATIONS, json, [](auto& reply, auto&) {
        if (BuildSettings().DebugMode()) {
            Log::Info("{0}", reply);
        }
    });
}

void Server::CheckVersion(std::function<void()> callback) {
    Get(settings::ConstantsNetwork::VERSIONS, [callback](auto& reply, auto&) {
        const Json versions = Json::Parse(reply).value_or(Json())["data"];
        ui::UIUpdatePopup::CheckVersion(static_cast<int>(versions["androidLeast"].Whole()),
                                        static_cast<int>(versions["android"].Whole()), callback);
    });
}

}  // namespace account
