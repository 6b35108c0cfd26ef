#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "core/types/SoftCurrencyType.h"
#include "core/util/IEventHandler.h"
#include "engine/data/Xml.h"
#include "engine/draw/PictureName.h"
#include "story/graph/IActionOwner.h"

namespace game {
class BaseProductsPack;
}

namespace story {

class BaseQuestPack;
class Quest;

// Hears of each quest that the player completes: core::EventManager::AddHandler.
class IQuestHandler : public core::IEventHandler {
public:
    virtual void CompleteQuest(Quest& quest) = 0;
};

// One step of the story. Others open it, the player pays and starts it, and its scenes change the
// park.
class Quest : public IActionOwner {
public:
    enum class State { Locked, Available, Building, Complete };

    explicit Quest(BaseQuestPack& pack) : pack(&pack) {}
    void ReadXml(const engine::Xml& xml);

    std::string Id;
    std::string GroupId;
    std::string IconId;
    std::string QuestLine;                    // "Main", "Event" or "Area"
    std::string QuestPack;                    // the name of the pack; a day has none
    std::vector<std::string> QuestsOnStart;   // which open when it starts,
    std::vector<std::string> QuestsOnFinish;  // and when it is complete; NEXTDAY ends the day
    std::string ActionsOnAvailable;           // scenes
    std::string ActionsOnStart;
    std::string ActionsOnFinish;
    std::string SpeedUpCharacter;
    std::string QuestRewardPackId;
    bool Autostart = false;
    bool EventsQuest = false;
    core::SoftCurrencyType PriceType = core::SoftCurrencyType::Stars;
    int PriceStars = 0;
    std::map<core::SoftCurrencyType, int> PriceCurrency;  // all of the price

    State Status = State::Locked;
    int RequiredQuests = 0;  // how many must still open it
    int Duration = 0;        // of what is built, in seconds
    int TotalDuration = 0;
    bool TimerActive = false;
    mutable std::int64_t EndTime = 0;  // nearer, should the clock have been put back
    std::string TimedBuilding;
    std::string customizedBuilding;  // whose look was chosen in its scene

    bool IsOpen() const { return Status == State::Available || Status == State::Building; }
    bool IsComplete() const { return Status == State::Complete; }

    enum class Execute { No, Yes };  // No: a save is replayed, no scene plays
    void MakeAvailable(Execute execute);
    void Start();
    void Complete();

    // What is built takes its time; when that is over the building waits for a tap.
    void StartTimer();
    bool IsTimeRunning() const { return TimerActive && GetRemainingTime() > 0; }
    bool IsReady() const { return Status == State::Building && !IsTimeRunning(); }
    std::int64_t GetEndTime() const { return Duration ? EndTime : 0; }
    int GetRemainingTime() const;
    int GetSkipPrice() const;
    bool SkipTimer();  // false when the player hasn't so many coins

    bool EnoughCurrency() const;
    bool EndsTheDay() const;
    engine::PictureName Icon() const;
    game::BaseProductsPack* GetRewardPack() const;
    BaseQuestPack& GetCurrentPack() const { return *pack; }

    std::string Name() const override { return Id; }

private:
    void ReadPrice(const engine::Xml& xml);
    bool Play(const std::string& scene) const;

    BaseQuestPack* pack;  // which owns it
};

}  // namespace story
