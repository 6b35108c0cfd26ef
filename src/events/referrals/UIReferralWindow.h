#pragma once

#include "assets/text/TMPLocalize.h"
#include "engine/canvas/CanvasGroup.h"
#include "events/referrals/ReferralView.h"
#include "events/referrals/ReferralsController.h"
#include "events/windows/UISpecialEventPopup.h"

namespace events {

// The friends whom the player has invited, and the way to invite one more.
class UIReferralWindow : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)
    static constexpr const char* File = "ReferralsPopup";

    engine::Refs<ReferralView> places;
    engine::Ref<assets::TMPLocalize> line;           // below the picture
    engine::Ref<engine::SceneObject> waiting;        // until the server has answered
    engine::Ref<engine::SceneObject> checkInternet;  // it hasn't
    engine::Ref<engine::CanvasGroup> shareButton;    // paler while there is no place left

    void OpenWindow() override;
    using UISpecialEventPopup::CloseWindow;
    void CloseWindow() override;

    void ShareLink();
    void ShowInfoPopup();
    void ShowDeleteReferralPopup(const ReferralView& place);
    void UpdateReferralsViews();

private:
    void LoadReferralsResponce(const ReferralsController::Friends* friends);
    bool IsFull() const;
    void Report(const std::string& action) const;

    int friendsCount = 0;  // -1: the server didn't answer
};

}  // namespace events
