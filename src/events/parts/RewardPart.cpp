#include "events/parts/RewardPart.h"

#include <algorithm>
#include <ranges>
#include <utility>

#include "engine/base/FindIn.h"
#include "events/CompositeEventItem.h"

namespace events {

FIELDS(RewardEventData, level, pack)
FIELDS(RewardPart, disablePartOnComplite, rewards)

void RewardPart::OnInit() {
    for (RewardEventData& reward : rewards) {
        EventItem->Adopt(reward.pack, std::to_string(reward.level));
    }
    CheckForDisablePart();
}

void RewardPart::ShowReward(int index, core::PopupCallback closed, Queue queue,
                            const std::string& popupName) {
    HandOut::Give(rewards[index].pack, [this, index] { ReceivedReward(index); },
                  {.popup = popupName, .queue = queue, .closed = std::move(closed)});
}

void RewardPart::ApplyReward(int index) {
    HandOut::GiveAtOnce(rewards[index].pack, [this, index] { ReceivedReward(index); });
}

void RewardPart::ApplyRewardByLevel(int level) {
    for (int i = static_cast<int>(rewards.size()) - 1; i >= 0; --i) {
        if (IsEarned(i, level) && !IsReceived(i)) {
            return ApplyReward(i);
        }
    }
}

void RewardPart::ReceivedReward(int index) {
    rewards[index].SetReceived(true);
    CheckForDisablePart();
    OnReceivedReward(index);
}

void RewardPart::CheckForDisablePart() {
    m_dissablePart = m_dissablePart || (disablePartOnComplite && IsAllRewardsReceived());
}

bool RewardPart::IsAllRewardsReceived() const {
    return std::ranges::all_of(std::views::iota(0, static_cast<int>(rewards.size())),
                               [this](int index) { return IsReceived(index); });
}

int RewardPart::FindNext() const {
    return FindFirst([](int) { return true; });
}

int RewardPart::FindDue(int level) const {
    return FindFirst([&](int index) { return IsEarned(index, level); });
}

// Of those that weren't given yet.
template <class Test>
int RewardPart::FindFirst(Test test) const {
    for (int i = 0; i < std::ssize(rewards); ++i) {
        if (!IsReceived(i) && test(i)) {
            return i;
        }
    }
    return -1;
}

void RewardPart::PayOut(int level, const std::string& popupName) {
    for (int due; (due = FindDue(level)) >= 0;) {
        ShowReward(due, nullptr, Queue::Yes, popupName);
    }
}

void RewardPart::Load(const EventData::SEvent& record) {
    for (int level : record.rewards) {
        if (RewardEventData* reward = engine::FindIn(rewards, level, &RewardEventData::level)) {
            reward->SetReceived(true);
        }
    }
}

void RewardPart::Save(EventData::SEvent& record) const {
    for (const RewardEventData& reward : rewards) {
        if (reward.Received()) {
            record.rewards.push_back(reward.level);
        }
    }
}

}  // namespace events
