#pragma once

#include "core/localization/Language.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Toggle.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Music, sounds, notifications, the language, and where to find help.
class UISettingsWindow : public ui::UIPopupWindow, public core::ILocalize {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "Settings";

    engine::Ref<engine::Toggle> _musicToggle;
    engine::Ref<engine::Toggle> _soundToggle;
    engine::Ref<engine::Toggle> _pushEnableToggle;
    engine::Ref<engine::Label> _pushEnableText;
    engine::Ref<engine::Label> _languageCodeTextElement;
    engine::Ref<engine::Label> _getIdButtonText;
    engine::Ref<engine::Label> _nameText;         // what the player is called
    engine::Ref<engine::Label> _levelText;        // how far they have come
    engine::Ref<engine::SceneObject> testButton;  // only for testers
    engine::Ref<engine::Label> _fbButtonText;     // signs in to the friends' network, or out
    engine::Ref<engine::SceneObject> _gpButton;   // signs in to the games service, or out
    engine::Ref<engine::Toggle> _gpToggle;
    bool disableGPButton = true;
    // Leads to the maker's account: whether the park is kept there, else what that brings.
    engine::Ref<engine::SceneObject> _korvaneIDButton;
    engine::Ref<engine::Label> _korvaneIDText;
    engine::Ref<engine::SceneObject> _korvaneIDSaved;
    engine::Ref<engine::SceneObject> _korvaneIDGift;

    void OpenWindow() override;

    void OnSwitchMusic(bool on);
    void OnSwitchSound(bool on);
    void OnSwitchPushEnable(bool on);
    void OnSwitchLanguage();
    void OnLanguageSwitch() override;

    void OnChangeNameButtonClick();
    void ClickKorvaneIdButtonAction();
    void ClickFbButtonAction();
    void ClickGpButtonAction();
    void ShowAchievements();  // to who is signed in to the games service, else asks them to

    void OnGetFbIdButtonClick();  // copies the player's id
    void OpenSupportWindowOnButtonClick();
    void OpenSupportWindowOnButtonClickDefault();
    void OnReportIssueButtonClick(std::string subjectKey);
    void OnRateUsButtonClick();
    void OnVisitFacebookButtonClick();
    void OnVisitYoutubeButtonClick();
    void OnVisitInstagramButtonClick();
    void OnVisitTwitterButtonClick();
    void OnVisitPrivacyPolicyButtonClick();
    void OpenTournamentCupPopup();

protected:
    void CreateWindow() override;

private:
    void UpdateProfile();
    void UpdateKorvaneId();
    void UpdateFbButton();
    void FbLoginCallBack(bool) { UpdateFbButton(); }
    void UpdateGpButton();
    void UpdatePushText();
    void UpdateGetUserIdButtonText();
};

}  // namespace mainscreen
