#pragma once

#include <vector>

#include "core/util/UIConstants.h"
#include "events/BaseEventPart.h"
#include "events/HandOut.h"
#include "game/products/ProductsPack.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

// One gift of an event.
struct RewardEventData {
    REFLECTED()
    int level = 0;  // so many won levels or steps earn it; each gift of an event has another number
    game::ProductsPack pack;

    bool Received() const { return _received; }
    void SetReceived(bool received) { _received = received; }

private:
    bool _received = false;
};

// The gifts that an event has for those who get far enough. Windows and other parts decide when one
// is due:
//
//     - RewardPart
//       - 3
//         - 40 products/Coins
class RewardPart : public EventPart {
    REFLECTED(EventPart)

    std::vector<RewardEventData> rewards;
    bool disablePartOnComplite = false;  // with the last gift the event is done with

    engine::Event<int> OnReceivedReward;

    // Shows it in a popup, from which it flies to the player. It counts as received from this
    // moment on, however that popup is closed.
    using Queue = ui::UIPopupWindow::Queue;
    void ShowReward(int index, core::PopupCallback closed, Queue queue = Queue::No,
                    const std::string& popupName = core::UIConstants::POPUP_REWARD);
    void ApplyReward(int index);             // gives it without a word
    void ApplyRewardByLevel(int level);      // the last one that so many levels have earned
    virtual void ReceivedReward(int index);  // somebody else has given it

    virtual bool IsReceived(int index) const { return rewards[index].Received(); }
    bool IsAllRewardsReceived() const;
    int LastLevel() const { return rewards.empty() ? 0 : rewards.back().level; }
    int FindNext() const;  // the first one that wasn't given yet; -1: all were
    // The first of those that so many levels have earned; -1: none.
    int FindDue(int level) const;
    // All of those, one after the other.
    void PayOut(int level, const std::string& popupName = HandOut::Hamper);

    void OnInit() override;
    bool IsAvailable() const override { return !m_dissablePart; }
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

protected:
    virtual bool IsEarned(int index, int level) const { return rewards[index].level <= level; }
    void CheckForDisablePart();

private:
    template <class Test>
    int FindFirst(Test test) const;

    bool m_dissablePart = false;
};

}  // namespace events
