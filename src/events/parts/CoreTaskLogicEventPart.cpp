#include "events/parts/CoreTaskLogicEventPart.h"

#include "settings/levels/LevelLists.h"

namespace events {

FIELDS(CoreTaskLogicEventPart, m_Prior)

using Rewards = std::vector<settings::LevelReward>;

engine::Routine CoreTaskLogicEventPart::Nothing() {
    co_return;
}

void CoreTaskLogicEventPart::SendRewardsBeforeConvert(Rewards& rewards) {
    OnSendRewardsBeforeConvert(rewards);
}

void CoreTaskLogicEventPart::SendRewardsAfterConvert(Rewards& rewards) {
    OnSendRewardsAfterConvert(rewards);
}

void CoreTaskLogicEventPart::ExplosiveChainEnd(engine::Vec3 place, int length) {
    OnExplosiveChainEnd(place, length);
}

}  // namespace events
