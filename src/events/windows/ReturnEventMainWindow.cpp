#include "core/localization/Language.h"
#include "events/CompositeEventItem.h"
#include "events/parts/ReturnEventPart.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UISpecialEventPopup.h"
#include "game/TextUtils.h"
#include "rewards/UIRewardView.h"

namespace events {

// The gifts for who was away. They are taken in any order.
class ReturnEventMainWindow : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Refs<rewards::UIRewardView> createdItems;  // in the order of the event's gifts

    // The next one that can be taken; without one the player goes on.
    void TakeNext() {
        const int next = m_RewardPart->FindDue(Part().GetCurrentEventDay());
        if (next >= 0 && next < static_cast<int>(createdItems.size())) {
            createdItems[next]->GetRewards();
        } else {
            ClosePopupAccepted();
        }
    }

    void OpenWindow() override {
        if (IsWindowVisible()) {
            return;
        }
        UISpecialEventPopup::OpenWindow();
        if (!Item()) {
            return;  // somebody has opened it by its name alone
        }
        Say(".Line");
        GenerateRewards();
    }

protected:
    void WhenOver() override {
        if (m_RewardPart) {
            GenerateRewards();
        }
    }

    virtual void GenerateRewards() {
        const int today = Part().GetCurrentEventDay();
        int packs = 0;  // of several things: each lies in another picture
        for (int i = 0; i < static_cast<int>(createdItems.size()); ++i) {
            RewardEventData& reward = m_RewardPart->rewards[i];
            const bool isAhead = today < reward.level;
            // At the event's end what waits is given by itself.
            const bool isGiven = reward.Received() || (Item()->IsEventEnd() && !isAhead);
            const park::Status status = isGiven   ? park::Status::bought
                                        : isAhead ? park::Status::locked
                                                  : park::Status::unlocked;
            const int number = reward.pack.Products().size() < 2 ? 0 : packs++;
            createdItems[i]->SetData(TimeUntil(reward.level), reward.pack, status, number,
                                     today == reward.level, [this, i] { OnGetReward(i); });
        }
    }
    virtual void OnGetReward(int index) {
        m_RewardPart->ReceivedReward(index);
        Say(".Win");
    }

private:
    ReturnEventPart& Part() const { return *Item()->GetPart<ReturnEventPart>(); }

    std::string TimeUntil(int day) const {
        return game::TextUtils::SecondsToText(
            std::max<std::int64_t>(Part().GetSecondsToDay(day), 0));
    }

    void Say(const char* what) const {
        descriptionText->SetText(core::Language::Get(Item()->id + what, "Events"));
    }
};

FIELDS(ReturnEventMainWindow, createdItems)
METHODS(ReturnEventMainWindow, TakeNext)

}  // namespace events
