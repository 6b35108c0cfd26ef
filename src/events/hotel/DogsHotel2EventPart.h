#pragma once

#include <cstdint>

#include "core/types/PopupCallbackParameters.h"
#include "engine/draw/PictureName.h"
#include "events/BaseEventPart.h"
#include "events/HandOut.h"

namespace events {

// What the player waits for, and gets then.
struct DogsHotel2RewardData {
    REFLECTED()
    int RewardIndex = 0;  // the goals follow each other in its order
    int WaitTime = 0;     // seconds
    engine::PictureName Art;
    game::ProductsPack Pack;

    bool Received() const { return _received; }
    void SetReceived(bool received) { _received = received; }

private:
    bool _received = false;
};

// Its record in the save.
struct DogsHotel2EventSaveItem : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::int64_t rewardStartDate = 0;
    std::int64_t rewardEndDate = 0;
    int currentRewardIndex = -1;
    std::vector<int> receivedRewards;
};

// Goals that only take their time, one after the other. Each begins when the one before was taken.
//
//     - DogsHotel2EventPart
//       Rewards
//         - RewardIndex 1, WaitTime 3600
//           Pack
//             - 20 products/Coins
class DogsHotel2EventPart : public EventPart {
    REFLECTED(EventPart)

    int TimeToSkip = 7200;  // seconds that a video saves
    std::vector<DogsHotel2RewardData> Rewards;

    bool HasBegun() const { return _currentRewardIndex >= 0; }
    bool HasAll() const;  // nothing is left to wait for
    // Null before the first.
    DogsHotel2RewardData* CurrentReward();
    std::int64_t GetSecondsLeft();  // never below 0
    bool IsGoalReady();

    void StartNextGoal(int after);  // -1: the first
    void SkipTime() { _rewardEndDate -= TimeToSkip; }
    // What the player has waited for. Then the next one begins.
    void GiveGoal(ui::UIPopupWindow::Queue queue, core::PopupCallback closed = nullptr);

    void OnInit() override;
    void EndEvent() override;
    void OnReset() override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    void CheckTime();

    std::int64_t _rewardStartDate = 0;
    std::int64_t _rewardEndDate = 0;
    int _currentRewardIndex = -1;
    bool isTold = false;  // the window has opened for the goal that is ready
    int check = 0;
};

}  // namespace events
