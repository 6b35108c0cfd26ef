#include "events/streak/StreakEventItem.h"

#include <utility>

#include "events/streak/StreakMatch3TaskLogic.h"
#include "game/LevelLines.h"

namespace events {

FIELDS(StreakEventItem, MaxLevel, match3Data, pictures, reward)

void StreakEventItem::SetCurrentLevel(int step) {
    if (step <= MaxLevel) {
        m_CurrentLevel = step;
    }
}

void StreakEventItem::StepUp() {
    if (m_CurrentLevel < MaxLevel) {
        ++m_CurrentLevel;
        isNewStep = true;
    }
}

// The highest one that the step has reached.
game::ProductsPackWithLevel* StreakEventItem::GetReward(int step) {
    game::ProductsPackWithLevel* reached = nullptr;
    for (game::ProductsPackWithLevel& pack : reward.ChildPacks()) {
        if (pack.Level() <= step && (!reached || pack.Level() > reached->Level())) {
            reached = &pack;
        }
    }
    return reached;
}

std::string StreakEventItem::PictureOf(int step) const {
    return step > 0 && step <= std::ssize(pictures) ? std::string(pictures[step - 1]) : "";
}

// Whoever has closed the game in the middle of a level has lost it.
void StreakEventItem::Init() {
    SpecialEventItem::Init();
    Adopt(reward);
    auto* logic = GetPart<StreakMatch3TaskLogic>();
    if (logic && Match3EventData::CountInterruptedLevel(match3Data)) {
        logic->LooseLevel();
    }
}

void StreakEventItem::UpdateEvent() {
    SpecialEventItem::UpdateEvent();
    const bool hasWon = IsActive() && game::LevelLines::Instance()->GetWinningStreakValue() != 0;
    if (hasWon && std::exchange(isNewStep, false)) {
        ShowPopup();
    }
}

void StreakEventItem::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    SetCurrentLevel(record.progress);
    SetSeen();
}

void StreakEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    record.progress = m_CurrentLevel;
}

}  // namespace events
