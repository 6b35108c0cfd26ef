#include "social/friends/UIFriendsPopup.h"

#include "account/ConnectionUtility.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/ProgressData.h"
#include "social/friends/TestFriendsList.h"
#include "social/friends/UIInvitePopup.h"
#include "ui/windows/UIMainController.h"

namespace social {

using account::FacebookActions;

FIELDS(UIFriendsPopup, FriendsContainer, SelectAllFlag, ButtonObject, _list, _lostConnectionBlock,
       _waitBlock, _buttons, useTestData)
METHODS(UIFriendsPopup, CheckAll, SendLives)

void UIFriendsPopup::OpenWindow() {
    UIPopupWindow::OpenWindow();
    isSending = false;
    if (useTestData) {
        FacebookFriendsReady(TestFriendsList::GetTestInvitableFriends());
        return;
    }
    Show(Block::Wait);
    FacebookActions::OnFacebookFriendsReady.RemoveAll(this);
    FacebookActions::OnFacebookFriendsReady.Add(this, &UIFriendsPopup::FacebookFriendsReady);
    FacebookActions::FacebookGetFriendsList();
}

void UIFriendsPopup::CloseWindow() {
    FacebookActions::OnFacebookFriendsReady.RemoveAll(this);
    UIPopupWindow::CloseWindow();
}

void UIFriendsPopup::Show(Block block) {
    _waitBlock->SetActive(block == Block::Wait);
    _lostConnectionBlock->SetActive(block == Block::LostConnection);
    _list->SetActive(block == Block::List);
    _buttons->SetActive(block == Block::List);
}

void UIFriendsPopup::FacebookFriendsReady(const std::optional<Friends>& friends) {
    if (!friends) {
        Show(Block::LostConnection);
    } else if (friends->empty()) {
        InviteInstead();
    } else {
        Show(Block::List);
        FriendsContainer->UpdateContainer(*friends);
    }
}

void UIFriendsPopup::InviteInstead() {
    CloseWindow();
    if (auto* invite = ui::Window<UIInvitePopup>()) {
        invite->OpenWindow();
        invite->Invite();
    }
}

// --- choosing

void UIFriendsPopup::EachStep() {
    _selectedFriendsCount = 0;
    AllSelected = true;
    FriendsContainer->Foreach([this](UIFriend& row) {
        _selectedFriendsCount += row.IsSelected() ? 1 : 0;
        AllSelected = AllSelected && row.IsSelected();
    });
    SelectAllFlag->SetActive(AllSelected);
    ButtonObject->interactable = _selectedFriendsCount > 0 && !isSending;
}

void UIFriendsPopup::CheckAll() {
    FriendsContainer->Foreach([active = !AllSelected](UIFriend& row) {
        if (!row.waitForImage()) {
            row.Check(active);
        }
    });
}

// --- sending

void UIFriendsPopup::SendLives() {
    if (useTestData) {
        return CloseWindow();  // there is nobody to get them
    }
    MessagesManager::Ids to;
    FriendsContainer->Foreach([&to](UIFriend& row) {
        if (row.IsSelected()) {
            to.push_back("fb:" + row.Origin()->Key);
            row.SetInteractable(false);
        }
    });
    if (isSending || to.empty()) {
        return;
    }
    isSending = true;
    MessagesManager::Instance().SendRequest(to, MessagesManager::LIVES_PRODUCT_ID, Asks(), 1,
                                            [self = engine::Ref(this)](bool success) {
                                                if (self && self->isSending) {
                                                    self->OnSent(success);
                                                }
                                            });
}

// Without an answer all stays as it was chosen, and the player may try again.
void UIFriendsPopup::OnSent(bool success) {
    isSending = false;
    FriendsContainer->Foreach([](UIFriend& row) { row.SetInteractable(!row.waitForImage()); });
    if (!success) {
        account::ConnectionUtility::TellOffline();
        return;
    }
    Report({.levelId = game::LevelLines::Instance()->GetMatch3Level(),
            .currency = game::GameController::GetProgress().Currency(),
            .isDepositor = game::IAPHistory::Saved().IsDepositor(),
            .selectedFriendsCount = _selectedFriendsCount,
            .totalFriendsCount = FacebookActions::GetFacebookFriendsCount()});
    CloseWindow();
}

}  // namespace social
