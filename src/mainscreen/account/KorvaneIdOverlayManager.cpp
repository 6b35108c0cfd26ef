#include "mainscreen/account/KorvaneIdOverlayManager.h"

#include "account/ConnectionUtility.h"
#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOSocialConnect.h"
#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "events/EventController.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "net/gameserver/NetworkUtilities.h"
#include "rewards/UIRewardPopupNew.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/account/KorvaneIdInitializer.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "sdk/core/CoreSDK.h"
#include "settings/GameSettings.h"

namespace mainscreen {

using account::FacebookActions;
using analytics::DTOSocialConnect;
using sdk::CoreSDK;
using sdk::KorvaneId;
using sdk::KorvaneIdInitializer;
using sdk::KorvaneIdTracker;

void KorvaneIdOverlayManager::ShowOverlay(const std::string& source, Callback callback) {
    std::make_shared<KorvaneIdOverlayManager>(source, std::move(callback))->Start();
}

KorvaneIdOverlayManager::KorvaneIdOverlayManager(std::string source, Callback callback)
    : _source(std::move(source)), _callback(std::move(callback)) {
    if (const sdk::AccountPtr account = KorvaneId::CurrentAccount()) {
        _lastKorvaneId = account->InternalUserId();
        _lastKorvaneIdRegistered = account->IsRegistered();
    }
}

void KorvaneIdOverlayManager::Call(bool success) {
    if (const Callback callback = std::exchange(_callback, nullptr)) {
        callback(success);
    }
}

// --- opening

void KorvaneIdOverlayManager::Start() {
    KorvaneIdInitializer::TellLanguage();
    if (CoreSDK::IsInitialized()) {
        return Open();
    }
    KorvaneIdInitializer::InitKorvaneId([self = shared_from_this()](bool isThere) {
        if (isThere) {
            return self->Open();
        }
        self->Call(false);
        NoInterenConnection();
    });
}

void KorvaneIdOverlayManager::Open() {
    const sdk::AccountPtr account = KorvaneId::CurrentAccount();
    _lastKorvaneId = account ? account->InternalUserId() : 0;
    _lastKorvaneIdRegistered = account && account->IsRegistered();
    if (!_lastKorvaneIdRegistered) {
        SendAnalytics(DTOSocialConnect::ACTION_LOGIN_START);
    }
    _follows = std::make_shared<engine::Referable>();
    KorvaneId::Service().AccountChanged.Add(_follows.get(), &KeepPark);
    KorvaneId::Show(shared_from_this());
}

std::string KorvaneIdOverlayManager::PlayerName() const {
    const std::string name = game::GameController::GetUserInput("name");
    return name.empty() ? core::Constants::PRODUCT_NAME : name;
}

void KorvaneIdOverlayManager::NoInterenConnection() {
    account::ConnectionUtility::TellOffline();
}

// --- afterwards

// What was played last still belongs to whoever played it, and a guest's park to whom they become,
// though they may sign out again before the windows close.
void KorvaneIdOverlayManager::KeepPark() {
    if (auto* storage = game::StorageController::Instance()) {
        storage->ForceSaveAll(game::FromMatch3::No);
    }
}

void KorvaneIdOverlayManager::OnOverlayClosed(bool) {
    _follows = nullptr;
    KeepPark();
    KorvaneIdInitializer::LogAccount();
    const sdk::AccountPtr account = KorvaneId::CurrentAccount();
    if (account && account->IsRegistered() && account->InternalUserId() != _lastKorvaneId) {
        SendAnalytics(DTOSocialConnect::ACTION_LOGIN_COMPLETED);
    }
    KorvaneIdTracker::UpdateUserId(account);
    Call(true);
    account::GameServer::Instance().UpdateAccountData(_lastKorvaneIdRegistered ? nullptr
                                                                               : &TryGiveKRIDGift);
}

void KorvaneIdOverlayManager::OnOverlayError(const std::string& reason) {
    engine::Log::Warning("[KORVANE ID] Overlay error. Reason: {0}", reason);
    _follows = nullptr;
    Call(false);
}

void KorvaneIdOverlayManager::SendAnalytics(const std::string& action) const {
    const sdk::AccountPtr account = KorvaneId::CurrentAccount();
    analytics::AnalyticsController::Call(
        &analytics::ISocialHandler::DTOSocialConnect,
        {.socialType = DTOSocialConnect::SOCIAL_TYPE_KORVANEID,
         .action = action,
         .source = _source,
         .korvaneId = account && account->IsRegistered() ? account->Id() : 0});
}

// --- the present for registering

// The park that they have left here may be on its way, and says whether they had it: this is asked
// again when it is shown.
void KorvaneIdOverlayManager::TryGiveKRIDGift() {
    const auto* storage = game::StorageController::Instance();
    if (storage && storage->IsReplaced()) {
        return;
    }
    const sdk::AccountPtr account = KorvaneId::CurrentAccount();
    const bool isRegistered = CoreSDK::IsInitialized() && account && account->IsRegistered();
    if (isRegistered && !game::GameController::GetProgress().GiveKRIDGift) {
        ShowReward();
    }
}

// The game may have ended before the windows closed.
static const game::ParkShownStep giveSignInPresent(game::ParkShown::GiveSignInPresent,
                                                   &KorvaneIdOverlayManager::TryGiveKRIDGift);

// The mark and what is owed are in one save, so that a killed game gives it once.
void KorvaneIdOverlayManager::ShowReward() {
    auto* reward = dynamic_cast<game::ProductsPack*>(
        core::Settings::Get<settings::GameSettings>().korvaneIdReward.Get());
    if (!reward || !ui::Window<rewards::UIRewardPopupNew>()) {
        return;
    }
    game::GameController::GetProgress().GiveKRIDGift = true;
    rewards::UIRewardPopupNew::Claim(reward, [](const core::PopupCallbackParameters&) {
        events::EventController::Instance()->UpdateEvents();
    });
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

// --- Facebook

void KorvaneIdOverlayManager::OnFacebookLoginRequired(
    std::shared_ptr<sdk::IFacebookTokenCallback> callback) {
    if (FacebookActions::IsFacebookLoggedIn()) {
        FacebookActions::FacebookLogout();
    }
    net::NetworkUtilities::CheckInternetConnection([callback](bool isConnected) {
        if (!isConnected) {
            callback->SendError();
            return;
        }
        // Listens as long as it lives: to one result.
        const auto listener = std::make_shared<engine::Referable>();
        FacebookActions::OnFbLogin.Add(listener.get(), [callback, listener](bool isLoggedIn) {
            if (isLoggedIn) {
                callback->SendToken(FacebookActions::GetAccessToken());
            } else {
                callback->SendCancelled();
            }
        });
        FacebookActions::Source.clear();
        FacebookActions::LoginToFbWithoutWindow();
    });
}

}  // namespace mainscreen
