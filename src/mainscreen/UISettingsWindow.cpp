#include "mainscreen/UISettingsWindow.h"

#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTORateApp.h"
#include "analytics/DTOSocialConnect.h"
#include "analytics/DTOTrackProfile.h"
#include "audio/AudioManager.h"
#include "core/log/LogManager.h"
#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/Device.h"
#include "engine/base/IfAlive.h"
#include "engine/data/FieldText.h"
#include "engine/input/Clipboard.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "game/achievements/GplayServices.h"
#include "game/save/ProgressData.h"
#include "game/save/UserData.h"
#include "mainscreen/UIGameWindow.h"
#include "mainscreen/UILanguageWindow.h"
#include "mainscreen/account/KorvaneIdOverlayManager.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "net/platform/AppUtils.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/account/KorvaneIdInitializer.h"
#include "sdk/overlay/OverlayController.h"
#include "sdk/support/Support.h"
#include "settings/ConstantsNetwork.h"
#include "settings/DeploymentSettings.h"
#include "settings/GameSettings.h"
#include "shop/store/StoreReview.h"
#include "social/profile/UIUserInputWindow.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UISelectorWindow.h"

namespace mainscreen {

using account::FacebookActions;
using audio::AudioManager;
using core::Language;
using core::UIConstants;
using game::GameController;
using game::GplayServices;
using ui::UIMainController;

FIELDS(UISettingsWindow, _musicToggle, _soundToggle, _pushEnableToggle, _pushEnableText,
       _languageCodeTextElement, _getIdButtonText, _nameText, _levelText, testButton, _fbButtonText,
       _korvaneIDButton, _korvaneIDText, _korvaneIDSaved, _korvaneIDGift, _gpButton, _gpToggle,
       disableGPButton)
METHODS(UISettingsWindow, OnSwitchMusic, OnSwitchSound, OnSwitchPushEnable, OnSwitchLanguage,
        OnChangeNameButtonClick, ClickKorvaneIdButtonAction, ClickFbButtonAction,
        ClickGpButtonAction, ShowAchievements, OnGetFbIdButtonClick, OpenSupportWindowOnButtonClick,
        OpenSupportWindowOnButtonClickDefault, OnReportIssueButtonClick, OnRateUsButtonClick,
        OnVisitFacebookButtonClick, OnVisitYoutubeButtonClick, OnVisitInstagramButtonClick,
        OnVisitTwitterButtonClick, OnVisitPrivacyPolicyButtonClick, OpenTournamentCupPopup)

static std::string SettingsText(const char* key) {
    return Language::Get(key, core::Constants::LOCALIZATION_SHEET_COMMON);
}

void UISettingsWindow::CreateWindow() {
    UIPopupWindow::CreateWindow();
    game::UserData::OnInputsChanged.Add(this, &UISettingsWindow::UpdateProfile);
}

void UISettingsWindow::OpenWindow() {
    UIPopupWindow::OpenWindow();
    _musicToggle->SetOn(AudioManager::Instance()->IsMusicOn());
    _soundToggle->SetOn(AudioManager::Instance()->IsSoundOn());
    _pushEnableToggle->SetOn(GameController::PushEnabled());
    ui::SetActiveIfThere(testButton, core::Settings::Get<settings::GameSettings>().IsTest());
    OnLanguageSwitch();
    UpdateGpButton();
    shop::StoreReview::Prepare();
}

void UISettingsWindow::OnLanguageSwitch() {
    const std::string key = "Lang." + engine::NameOf(Language::CurrentLanguage());
    _languageCodeTextElement->SetText(SettingsText(key.c_str()));
    UpdateProfile();
    UpdateKorvaneId();
    UpdateFbButton();
    UpdatePushText();
    UpdateGetUserIdButtonText();
}

// Whoever has no name yet is asked for one.
void UISettingsWindow::UpdateProfile() {
    const std::string name = GameController::GetUserInput("name");
    _nameText->SetText(name.empty() ? SettingsText("SettingsWindow.ChangeName") : name);
    if (auto* levels = game::LevelLines::Instance()) {
        _levelText->SetText(
            engine::Format(Language::Get("PopupTitle.Level", "Match3"), levels->GetMatch3Level()));
    }
}

void UISettingsWindow::UpdateKorvaneId() {
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    const bool isRegistered = account && account->IsRegistered();
    ui::SetActiveIfThere(_korvaneIDButton, sdk::KorvaneId::Service().Overlay().HasWindows());
    ui::SetTextIfThere(_korvaneIDText, SettingsText(isRegistered ? "SettingsWindow.ParkIsSaved"
                                                                 : "SettingsWindow.SavePark"));
    ui::SetActiveIfThere(_korvaneIDSaved, isRegistered);
    const bool hasGift =
        GameController::IsProgressLoaded() && GameController::GetProgress().GiveKRIDGift;
    ui::SetActiveIfThere(_korvaneIDGift, !isRegistered && !hasGift);
}

void UISettingsWindow::ClickKorvaneIdButtonAction() {
    KorvaneIdOverlayManager::ShowOverlay(analytics::DTOSocialConnect::SOURCE_SETTINGS_WINDOW,
                                         [self = engine::Ref(this)](bool) {
                                             if (self) {
                                                 self->UpdateKorvaneId();
                                             }
                                         });
}

void UISettingsWindow::UpdateFbButton() {
    _fbButtonText->SetText(Language::Get(
        FacebookActions::IsFacebookLoggedIn() ? "Settings.SignOut" : "Settings.SignIn",
        "Facebook"));
}

void UISettingsWindow::ClickFbButtonAction() {
    if (FacebookActions::IsFacebookLoggedIn()) {
        FacebookActions::FacebookLogout();
        UpdateFbButton();
        return;
    }
    FacebookActions::OnFbLogin.RemoveAll(this);
    FacebookActions::OnFbLogin.Add(this, &UISettingsWindow::FbLoginCallBack);
    FacebookActions::Source = analytics::DTOSocialConnect::SOURCE_SETTINGS_WINDOW;
    FacebookActions::LoginToFbWithInternetChecking(account::FbLoginRewardedType::None);
}

void UISettingsWindow::UpdateGpButton() {
    const bool isThere = GplayServices::Platform() && !disableGPButton;
    ui::SetActiveIfThere(_gpButton, isThere);
    if (isThere) {
        _gpToggle->SetOn(GplayServices::Connected());
    }
}

void UISettingsWindow::ClickGpButtonAction() {
    if (GplayServices::Connected()) {
        GplayServices::Disconnect();
        UpdateGpButton();
    } else {
        const auto update = engine::IfAlive(this, &UISettingsWindow::UpdateGpButton);
        GplayServices::InitAndConnect(game::ByHand::Yes, [update](bool) { update(); });
    }
}

void UISettingsWindow::ShowAchievements() {
    if (GplayServices::Connected()) {
        GplayServices::Platform()->ShowAchievements();
    } else {
        ClickGpButtonAction();
    }
}

void UISettingsWindow::UpdatePushText() {
    _pushEnableText->SetText(SettingsText(
        _pushEnableToggle->IsOn() ? "SettingsWindow.PushEnabled" : "SettingsWindow.PushDisabled"));
}

// Whoever has never been online has none yet.
void UISettingsWindow::UpdateGetUserIdButtonText() {
    const std::string& id = account::GameServer::Instance().GetActualId();
    _getIdButtonText->SetText(engine::Format(SettingsText("SettingsWindow.GetID"), id));
    _getIdButtonText->Object().Parent()->SetActive(!id.empty());
}

// --- switches

void UISettingsWindow::OnSwitchMusic(bool on) {
    AudioManager::Instance()->SwitchMusic(on);
}

void UISettingsWindow::OnSwitchSound(bool on) {
    AudioManager::Instance()->SwitchSound(on);
}

void UISettingsWindow::OnSwitchPushEnable(bool on) {
    if (on == GameController::PushEnabled()) {
        return;  // the window itself has set it
    }
    if (on) {
        GameController::Instance()->EnablePushNotifications();
    } else {
        GameController::Instance()->DisablePushNotifications();
    }
    UpdatePushText();
}

void UISettingsWindow::OnSwitchLanguage() {
    ui::Window<UILanguageWindow>()->OpenWindow();
}

void UISettingsWindow::OnChangeNameButtonClick() {
    social::UIUserInputWindow::AskWhoPlays();
}

// --- help and links

void UISettingsWindow::OnGetFbIdButtonClick() {
    engine::Clipboard::SetText(account::GameServer::Instance().GetActualId());
    if (ui::UIBaseWindow* copied = UIMainController::FindWindow(UIConstants::POPUP_COPY_ID)) {
        copied->OpenWindow();
    }
}

static void SendLog() {
    if (core::LogManager* log = core::LogManager::Instance()) {
        log->UploadToServer(settings::ConstantsNetwork::GetBaseURL(),
                            account::GameServer::Instance().GetActualId());
    }
}

// Who has no account yet writes a mail.
void UISettingsWindow::OpenSupportWindowOnButtonClick() {
    if (!sdk::Support::Service().IsReady()) {
        return OpenSupportWindowOnButtonClickDefault();
    }
    SendLog();
    sdk::KorvaneIdInitializer::TellLanguage();
    sdk::Support::ShowFaq();
}

void UISettingsWindow::OpenSupportWindowOnButtonClickDefault() {
    if (auto* topics =
            UIMainController::FindWindow<ui::UISelectorWindow>(UIConstants::WINDOW_SUPPORT)) {
        topics->OpenWindow(engine::IfAlive(this, &UISettingsWindow::OnReportIssueButtonClick));
    }
}

void UISettingsWindow::OnReportIssueButtonClick(std::string subjectKey) {
    constexpr const char* Project = core::Constants::PRODUCT_NAME;
    using match3::LevelLoadController;
    SendLog();
    net::AppUtils::SendEmail(
        settings::DeploymentSettings::Get().supportEmail,
        engine::Format("{0} » {1} » {2}", SettingsText("SettingsWindow.ReportIssueMail.Subject"),
                       Project, subjectKey),
        net::AppUtils::GetReportIssueMail(
            game::Purse::Instance()->GetCoins(), LevelLoadController::Match3Type,
            LevelLoadController::LevelKey, LevelLoadController::CurrentLevel, Project, subjectKey));
}

void UISettingsWindow::OnRateUsButtonClick() {
    shop::StoreReview::Ask();
    analytics::AnalyticsController::Call(
        &analytics::ISocialHandler::RateApp,
        {.screenSource = analytics::AnalyticsConstants::RATE_APP_SCREEN_SOURCE_SETTINGS,
         .value = 1,
         .levelId = game::LevelLines::Instance()->GetMatch3Level()});
}

void UISettingsWindow::OnVisitFacebookButtonClick() {
    engine::Device::OpenLink(settings::DeploymentSettings::Get().socialPageLink);
}

void UISettingsWindow::OnVisitYoutubeButtonClick() {
    engine::Device::OpenLink(settings::DeploymentSettings::Get().filmPageLink);
}

void UISettingsWindow::OnVisitInstagramButtonClick() {
    engine::Device::OpenLink(settings::DeploymentSettings::Get().photoPageLink);
}

void UISettingsWindow::OnVisitTwitterButtonClick() {
    engine::Device::OpenLink(settings::DeploymentSettings::Get().newsPageLink);
}

void UISettingsWindow::OnVisitPrivacyPolicyButtonClick() {
    engine::Device::OpenLink(settings::DeploymentSettings::Get().privacyPolicyLink);
}

void UISettingsWindow::OpenTournamentCupPopup() {
    CloseWindow();
    if (auto* park = ui::MadeWindow<UIGameWindow>()) {
        park->OpenTournamentCupPopup();
    }
}

}  // namespace mainscreen
