#pragma once

#include "engine/draw/PictureName.h"
#include "events/SpecialEventItem.h"
#include "events/parts/Match3EventData.h"
#include "game/products/NestedProductsPackWithLevel.h"

namespace events {

// Levels won in a row are steps up, and the higher the player stands, the more comes into the next
// level. How far a lost one throws him back says the event's StreakMatch3TaskLogic.
class StreakEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    int MaxLevel = 3;
    std::vector<Match3EventData> match3Data;    // the lines of levels that count; none: all
    std::vector<engine::PictureName> pictures;  // of each step
    game::NestedProductsPackWithLevel reward;   // a pack for each step

    int CurrentLevel() const { return m_CurrentLevel; }
    void SetCurrentLevel(int step);  // one above MaxLevel is ignored
    void StepUp();
    // Where the player stood when he last looked.
    int SeenLevel() const { return m_SeenLevel; }
    void SetSeen() { m_SeenLevel = m_CurrentLevel; }

    // In the level that is played, or comes next.
    bool IsActive() const { return Match3EventData::CountPlayedLevel(match3Data); }

    // What a step brings; null: nothing.
    game::ProductsPackWithLevel* GetReward(int step);
    game::ProductsPackWithLevel* GetReward() { return GetReward(m_CurrentLevel); }
    std::string PictureOf(int step) const;

    void Init() override;
    void UpdateEvent() override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    int m_CurrentLevel = 0;
    int m_SeenLevel = 0;
    bool isNewStep = false;  // the window opens once it can
};

}  // namespace events
