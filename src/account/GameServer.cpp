#include "account/GameServer.h"

#include "account/FacebookActions.h"
#include "account/GameServerUpdater.h"
#include "account/LeftPark.h"
#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "engine/net/Http.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "game/GameController.h"
#include "game/Place.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/OwnerData.h"
#include "net/gameserver/GameServerAPI.h"
#include "net/gameserver/JSONExtensions.h"
#include "net/platform/AppUtils.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "sdk/account/ServiceTypes.h"
#include "settings/GeneralSettings.h"

namespace account {

using engine::Json;
using engine::Log;
using engine::Ref;
using engine::Time;

FIELDS(GameServer)

static void CallIfSet(const GameServer::Callback& callback) {
    if (callback) {
        callback();
    }
}

void GameServer::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
    _currentAccount = std::make_shared<GameServerAccount>(game::DeviceSaves().GetGameId(),
                                                          game::DeviceSaves().GetGameToken(), "");
    StartUpdater();
}

// --- sending

void GameServer::Send(std::shared_ptr<net::IServerRequest> request) {
    if (_currentAccount->IsAuthorized(net::GameServerAuthType::Session)) {
        SendFor(_currentAccount, std::move(request));
    } else {
        request->Fail("");
    }
}

void GameServer::SendFor(const Account& account, std::shared_ptr<net::IServerRequest> request) {
    net::GameServerAPI::CreateInstance(true).Post(ServerDelay, std::move(request), account);
}

// --- login

bool GameServer::IsAccountChanging() {
    const sdk::AccountPtr& known = sdk::KorvaneIdTracker::CurrentAccount();
    const sdk::AccountPtr now = sdk::KorvaneId::CurrentAccount();
    return known && now && known->InternalUserId() != now->InternalUserId();
}

// The park is that of who plays now, which may be news to this device long after the start. False:
// somebody else's level is still open, and the next save asks again.
bool GameServer::FollowPlayer() {
    const Save save = game::DeviceSaves().GetLocalSaves();
    const bool isAnothers = save && save->Get<game::OwnerData>().BelongsToAnother();
    const bool isNews = isAnothers || UserAccountData().IsChanged(_accountData);
    if (isNews && game::Place::IsLevel()) {
        return false;
    }
    _accountData.UpdateServicesData();
    if (isNews && LeftPark::FollowPlayer()) {
        resolver.ShowSave(nullptr);
    } else if (save) {
        save->Get<game::OwnerData>().Update();  // they may sign out before anything is saved
    }
    return true;
}

void GameServer::Login(Callback callback, Callback onResponceCallback) {
    if (_currentAccount->LinkingState != AccountLinkingState::NotLinked || IsAccountChanging() ||
        !FollowPlayer()) {
        CallIfSet(callback);
        return;
    }
    _currentAccount->StartLinking();
    auto answered = [self = Ref(this), callback, onResponceCallback,
                     player = LeftPark::WhoPlays()](const LoginResponse& answer) {
        const LoginResponse& response = player == LeftPark::WhoPlays() ? answer : LoginResponse();
        CallIfSet(onResponceCallback);
        self->OnLoginResponse(response, callback);
        self->OnLogin(response);
    };
    auto request = std::make_shared<net::GameServerPostRequest<Json, LoginResponse>>(
        settings::ConstantsNetwork::LINK_LOGIN, LoginBody(), answered);
    SendFor(nullptr, request);
}

Json GameServer::LoginBody() {
    // What the server takes for a player without an account of the maker.
    constexpr const char* NoMakerAccount = "OJEFA_SWGJCS";
    const auto& build = core::Settings::Get<settings::GeneralSettings>();
    std::string advertisingId = net::AppUtils::GetAdvertisingId();

    Json body = Json::Object();
    net::JSONExtensions::AddFieldIfNotNullAndNotEmpty(body, "fbid", _accountData.FBUserId);
    net::JSONExtensions::AddFieldIfNotNullAndNotEmpty(body, "token", _currentAccount->Token);
    body.Set("guests", game::DeviceSaves().GetGuests(LeftPark::WhoPlays()));
    body.Set("anew", LeftPark::HasBegunAnew());
    body.Set("build_version", build.GetBuildNumber());
    body.Set("bundle_version", build.MajorBundleVersionInt());
    body.Set("device", net::AppUtils::GetDeviceId());
    const sdk::AccountPtr makerAccount = sdk::KorvaneId::CurrentAccount();
    body.Set("korvane", makerAccount ? makerAccount->Token() : NoMakerAccount);
    body.Set("platform", settings::ConstantsNetwork::GetPlatformType());
    body.Set("version", net::AppUtils::GetMobileOSVersion());
    body.Set("name", net::AppUtils::GetDeviceModel());
    body.Set("daid", advertisingId);
    body.Set("locale", net::AppUtils::GetLanguageCode());
    body.Set("params", "AID=" + advertisingId);
    body.Set("referrer", net::AppUtils::GetInstallReferrer());
    body.Set("gv", build.version);
    body.Set("time", core::DateTimeUtils::GetCurrentTimeInMs());
    body.Set("resolution", net::AppUtils::GetScreenResolutionString());
    net::JSONExtensions::AddFieldIfNotNullAndNotEmpty(body, "inviter",
                                                      FacebookActions::GetFBInviterId());
    if (const auto& user = FacebookActions::User()) {
        body.Set("age", user->Age);
        body.Set("gender", user->Gender);
        body.Set("full_name", user->FullName);
        body.Set("email", user->Email);
    }
    return body;
}

void GameServer::OnLoginResponse(const LoginResponse& response, const Callback& callback) {
    if (response.Status() != net::GameServerResponseStatus::Ok) {
        if (!game::DeviceSaves().GetLocalSaves()) {
            game::DeviceSaves().GetNewLocalSaves();
        }
        _currentAccount->Unlink();
        CallIfSet(callback);
        return;
    }
    _isOnline = true;
    if (response.data.token.empty() || response.data.session.empty()) {
        game::DeviceSaves().GetLocalSaves();
        _currentAccount->Unlink();
        ChangeAccount(_currentAccount);
        CallIfSet(callback);
        return;
    }
    _login = response.data;
    game::DeviceSaves().ForgetGuests(LeftPark::WhoPlays());
    LinkFriendsNetwork(response.data);
    TakeAccount(response.data, callback);
    LeftPark::TakeHome();
}

// What friends send there comes to this account. Their number alone, which the login names, proves
// nothing.
void GameServer::LinkFriendsNetwork(const LoginResponse::LoginData& data) {
    if (_accountData.FBToken.empty()) {
        return;
    }
    const Json link = Json::Object(
        {{"service", sdk::ServiceTypes::SERVICE_TYPE_FACEBOOK}, {"token", _accountData.FBToken}});
    SendFor(std::make_shared<GameServerAccount>(data.id, data.token, data.session),
            std::make_shared<net::GameServerPostRequest<Json, net::BaseServerResponse>>(
                settings::ConstantsNetwork::LINK_SERVICE, link, nullptr));
}

void GameServer::TakeAccount(const LoginResponse::LoginData& data, const Callback& callback) {
    auto answered = std::make_shared<GameServerAccount>(data.id, data.token, data.session);
    auto settled = [callback](ResolveResult) { CallIfSet(callback); };
    bool isFirstLogin = _currentAccount->Token.empty();
    bool isAnother = data.id != _currentAccount->Id && data.token != _currentAccount->Token;
    if (isFirstLogin) {
        _currentAccount = answered;
        StoreAccount();
        resolver.ResolveSaveConflictOnStart(_currentAccount, settled, false);
    } else if (isAnother) {
        _currentAccount->Unlink();
        answered->IsNew = data.isNewUser;
        resolver.ResolveAccountConflictOnStart(_currentAccount, answered, data.reason, settled);
    } else {
        _currentAccount->SetLinked(data.session);
        if (_currentAccount->IsSynchronized() && !LeftPark::WaitingFor(data.id)) {
            ChangeAccount(_currentAccount);
            CallIfSet(callback);
        } else {
            StoreAccount();
            resolver.ResolveSaveConflictOnStart(_currentAccount, settled, true);
        }
    }
}

static std::int64_t OwnerOf(const UserAccountData& data) {
    return data.KorvaneAccount ? data.KorvaneAccount->internalUserId : 0;
}

void GameServer::UpdateAccountData(Callback callback) {
    if (IsLinking()) {
        // The answer is for who was there before.
        core::InvokeHelper::Invoke([callback] { Instance().UpdateAccountData(callback); },
                                   engine::Until([] { return !Instance().IsLinking(); }));
        return;
    }
    const UserAccountData fresh;
    const bool hasFriends = !fresh.FBUserId.empty() && fresh.FBUserId != _accountData.FBUserId;
    const bool isAnother = fresh.IsChanged(_accountData);
    if (isAnother) {  // what is still on its way is about who was there before
        LeftPark::RememberFirstOwner(OwnerOf(_accountData));
        // In a level nobody logs in again, and what is bought there needs the session.
        const std::string session = game::Place::IsLevel() ? _currentAccount->Session : "";
        _currentAccount = std::make_shared<GameServerAccount>(_currentAccount->Id,
                                                              _currentAccount->Token, session);
    }
    if (hasFriends || isAnother) {
        _currentAccount->Unlink();
        Login(std::move(callback));
    }
}

void GameServer::BeginAs(std::string id, std::string token) {
    _currentAccount = std::make_shared<GameServerAccount>(std::move(id), std::move(token), "");
    StoreAccount();
}

void GameServer::ChangeAccount(Account account) {
    _currentAccount = std::move(account);
    StoreAccount();
    analytics::AnalyticsController::Call(&analytics::IEnterHandler::AppOpen, GetActualId());
}

void GameServer::StoreAccount() const {
    game::DeviceSaves().SaveGameId(_currentAccount->Id);
    game::DeviceSaves().SaveGameToken(_currentAccount->Token);
    if (!_currentAccount->Token.empty()) {
        LeftPark::RememberOwner(OwnerOf(_accountData));
    }
}

// The server forgets sessions; then the game logs in anew.
void GameServer::LoginIfRefused(const Account& account) {
    if (account == _currentAccount && !account->IsAuthorized(net::GameServerAuthType::Session)) {
        Login();
    }
}

// --- saves

void GameServer::LoadSave(Account account, std::function<void(const SaveResponse&)> callback) {
    ++savesOnTheirWay;
    auto answered = [self = Ref(this), callback](const SaveResponse& response) {
        --self->savesOnTheirWay;
        bool isGood = self->OnLoadSave(response);
        if (callback) {
            callback(isGood ? response : SaveResponse());
        }
    };
    SendFor(account, std::make_shared<net::GameServerPostRequest<Json, SaveResponse>>(
                         settings::ConstantsNetwork::GET_SAVES, std::nullopt, answered));
}

bool GameServer::OnLoadSave(const SaveResponse& response) {
    const SaveResponse::SaveResponceData& data = response.data;
    std::int64_t now = core::DateTimeUtils::GetCurrentTimeInMs();
    std::int64_t serverTime = data.ts.empty() ? now : Json(data.ts).Whole(-1);
    if (response.Status() != net::GameServerResponseStatus::Ok || serverTime < 0) {
        Log::Error("OnLoadSave {0}", response.RawStatus());
        return false;
    }
    auto& settings = core::Settings::Get<settings::GeneralSettings>();
    settings.SetServerDebugMode(data.debug);
    settings.serverTestMode = data.qa;
    UpdateServerTS(serverTime);
    return true;
}

void GameServer::UploadSavePublic(Account account, Save data, game::SaveText text) {
    if (account->LinkingState != AccountLinkingState::Linked) {
        Login();
        return;
    }
    if (UserAccountData().IsChanged(_accountData)) {
        UpdateAccountData();
        return;
    }
    // What it finds out decides which save the server gets.
    if (resolver.CurrentResolveStatus != ResolveStatus::Resolved) {
        return;
    }
    if (!account->IsSynchronized()) {
        resolver.ResolveSaveConflictOnStart(account, nullptr, false);
        return;
    }
    auto request = std::make_shared<SaveRequest>();
    request->state = std::move(data);
    request->lang = net::AppUtils::GetLanguageCode();
    if (account->InProgressSaveRequestBody) {
        account->DelayedSaveRequestBody = request;  // its text would be old by then
        return;
    }
    request->text = std::move(text);
    // One that has waited since a failure is older than this.
    account->DelayedSaveRequestBody = nullptr;
    account->InProgressSaveRequestBody = request;
    SendSave(account);
}

bool GameServer::IsLinking() const {
    return _currentAccount->LinkingState == AccountLinkingState::Linking;
}

bool GameServer::IsSaving() const {
    return _currentAccount->InProgressSaveRequestBody ||
           resolver.CurrentResolveStatus != ResolveStatus::Resolved;
}

void GameServer::SendSave(const Account& account) {
    SaveRequest& request = *account->InProgressSaveRequestBody;
    request.previous = Json(account->SaveDate).Whole();
    auto answered = [self = Ref(this), account](const SaveResponse& response) {
        self->OnUploadSave(account, response);
    };
    SendFor(account, std::make_shared<net::GameServerPostRequest<SaveRequest, SaveResponse>>(
                         settings::ConstantsNetwork::UPLOAD_SAVES, request, answered));
}

void GameServer::OnUploadSave(const Account& account, const SaveResponse& response) {
    account->InProgressSaveRequestBody = nullptr;
    if (response.Status() == net::GameServerResponseStatus::Ok) {
        account->SaveDate = response.data.date;
        if (account == _currentAccount) {  // else the save on this device is another one by now
            game::DeviceSaves().SetLastSaveDate(account->SaveDate);
        }
        if (account->DelayedSaveRequestBody) {
            account->InProgressSaveRequestBody = std::move(account->DelayedSaveRequestBody);
            SendSave(account);
        } else {
            resolver.OnSaved(account);
        }
    } else if (response.code == net::GameServerResponseStatuses::MISMATCH_ERROR_CODE) {
        account->DelayedSaveRequestBody = nullptr;
        resolver.ResolveSaveConflictOnMismatch(account, nullptr);
    }
    LoginIfRefused(account);
}

// --- signs of life

void GameServer::StartUpdater() {
    engine::SceneObject& object = net::GameServerAPI::CreateInstance(true).Object();
    auto* updater = object.Get<GameServerUpdater>();
    (updater ? *updater : object.Add<GameServerUpdater>()).StartUpdater(*this);
    EnableAutoChecker(settings::ConstantsNetwork::AUTO_CHECKER_DEFAULT_INTERVAL);
}

void GameServer::EnableAutoChecker(int interval) {
    AutoCheckerInterval = interval;
    CheckServer();
}

void GameServer::DisableAutoChecker() {
    AutoCheckerInterval = 0;
    NextCheckTime = Never;
}

void GameServer::DelayedCheck(float time) {
    NextCheckTime = Time::Now() + time;
}

void GameServer::ScheduleCheck() {
    NextCheckTime = IsAutoCheckerEnabled() ? Time::Now() + AutoCheckerInterval : Never;
}

void GameServer::CheckServer() {
    if (_currentAccount->LinkingState != AccountLinkingState::Linked) {
        if (game::GameController::GameStarted()) {
            Login();
        }
        ScheduleCheck();
        return;
    }
    NextCheckTime = Never;  // until there is an answer
    auto answered = [self = Ref(this), account = _currentAccount](const CheckResponse& response) {
        self->OnCheckServer(response);
        self->LoginIfRefused(account);
    };
    SendFor(_currentAccount,
            std::make_shared<net::GameServerPostRequest<Json, CheckResponse>>(
                settings::ConstantsNetwork::CHECK, Json::Object({{"isMobile", "true"}}), answered));
}

void GameServer::OnCheckServer(const CheckResponse& response) {
    ScheduleCheck();
    _isOnline = response.Status() == net::GameServerResponseStatus::Ok;
    if (_isOnline) {
        OnMessagesCount(response.data.requests + response.data.gifts);
        UpdateServerTS(response.data.ts);
        OnSignOfLife();
    }
}

// --- purchases

void GameServer::ValidatePurchase(const DepositDTO& deposit,
                                  std::function<void(ValidationResult)> callback) {
    auto answered = [self = Ref(this), callback](const ValidationResponse& response) {
        if (self) {
            self->OnValidationResponce(response);
        }
        callback(response.Result());
    };
    Post(net::GameServerPostRequest<DepositDTO, ValidationResponse>(
        settings::ConstantsNetwork::PURCHASE_VERIFICATION, deposit, answered));
}

// A server on this machine needs no network.
bool GameServer::CheckReachability() {
    return engine::Device::HasNetwork() ||
           engine::Http::IsOnThisMachine(settings::ConstantsNetwork::GetBaseURL());
}

}  // namespace account
