#include "account/FacebookActions.h"
#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "game/save/ProgressData.h"
#include "journal/UIQuestJournalWindow.h"
#include "mainscreen/tooltips/TooltipData.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/WindowName.h"

namespace mainscreen {

using account::FacebookActions;
using match3::LevelLoadController;

FIELDS(TooltipData, comparerType, levelInfo)
FIELDS(TooltipPushEnable)

bool TooltipData::IsReady() const {
    return IsWanted() &&
           levelInfo.IsReady(comparerType, LevelLoadController::Match3Type,
                             LevelLoadController::LevelKey, LevelLoadController::CurrentLevel);
}

// Opens any window.
class TooltipPopup : public TooltipData {
    REFLECTED(TooltipData)

    ui::WindowName popupName;

    void Show() override {
        if (ui::UIBaseWindow* window = ui::UIMainController::FindWindow(popupName)) {
            window->OpenWindowInQueue();
        }
    }
};

FIELDS(TooltipPopup, popupName)

// Invites to the game's page, until the player has been there.
class TooltipFollowUs : public TooltipPopup {
    REFLECTED(TooltipPopup)

    TooltipFollowUs() { popupName = core::UIConstants::POPUP_FOLLOW_US; }
    bool IsWanted() const override { return !game::GameController::GetProgress().EverFollowUs; }
};

FIELDS(TooltipFollowUs)

// Asks whether the game may send notifications, unless the player has chosen in the settings.
class TooltipAskForPush : public TooltipPopup {
    REFLECTED(TooltipPopup)

    TooltipAskForPush() { popupName = core::UIConstants::POPUP_PUSH_ENABLE; }
    bool IsWanted() const override { return !game::GameController::HasPush(); }
};

FIELDS(TooltipAskForPush)

// Says nothing, and lets nobody behind it speak, until the player has rated the game.
class TooltipRateUs : public TooltipData {
    REFLECTED(TooltipData)

    bool IsWanted() const override { return !game::GameController::GetProgress().AppIsRated; }
};

FIELDS(TooltipRateUs)

class TooltipOpenJournal : public TooltipData {
    REFLECTED(TooltipData)

    void Show() override {
        if (auto* window = ui::Window<journal::UIQuestJournalWindow>()) {
            window->OpenWindow();
            window->TabGroup().OpenTab(TabId());
        }
    }

protected:
    virtual const char* TabId() const = 0;
};

FIELDS(TooltipOpenJournal)

class TooltipOpenQuests : public TooltipOpenJournal {
    REFLECTED(TooltipOpenJournal)
    const char* TabId() const override { return "Quests"; }
};

FIELDS(TooltipOpenQuests)

class TooltipOpenAnimalQuests : public TooltipOpenJournal {
    REFLECTED(TooltipOpenJournal)
    const char* TabId() const override { return "Animal"; }
};

FIELDS(TooltipOpenAnimalQuests)

// Invites who isn't signed in to the friends' network to do so.
class TooltipFacebookSignIn : public TooltipData {
    REFLECTED(TooltipData)

    bool IsWanted() const override { return !FacebookActions::IsFacebookLoggedIn(); }
    void Show() override {
        if (ui::UIBaseWindow* window =
                ui::UIMainController::FindWindow(core::UIConstants::POPUP_FB_LOGIN)) {
            window->OpenWindowInQueue();
        }
    }
};

FIELDS(TooltipFacebookSignIn)

// Asks who is signed in to invite more friends.
class TooltipInviteFriends : public TooltipData {
    REFLECTED(TooltipData)

    bool IsWanted() const override { return FacebookActions::IsFacebookLoggedIn(); }
    void Show() override { FacebookActions::TryOpenInviteFriends(); }
};

FIELDS(TooltipInviteFriends)

}  // namespace mainscreen
