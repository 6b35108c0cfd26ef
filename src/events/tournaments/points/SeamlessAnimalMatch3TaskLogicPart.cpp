#include "events/tournaments/points/TournamentPointsPart.h"
#include "levelscreen/tasks/SeamlessAnimalStandardTaskLogic.h"
#include "match3/board/ChipType.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/Leaves.h"
#include "match3/moves/SessionAssistant.h"

namespace events {

// A point for each step of the animal, in the race and nowhere else. Nobody wins a race: it counts
// however it ends, so nothing stays behind either.
class SeamlessAnimalMatch3TaskLogicPart : public TournamentPointsPart,
                                          public match3::IAnimalProgressHandler {
    REFLECTED(TournamentPointsPart)

    SeamlessAnimalMatch3TaskLogicPart() { pointPopup = {}; }

    bool IsLogicAvailable() const override {
        return TournamentPointsPart::IsLogicAvailable() &&
               match3::Leaves::ArePaidFor(match3::SessionAssistant::Level());
    }
    void StartLevel() override {
        TournamentPointsPart::StartLevel();
        match3::SessionAssistant::Main().ReplaceStandardTaskLogic(
            levelscreen::SeamlessAnimalStandardTaskLogic::StaticType());
    }
    void OnAnimalDoMove(match3::Slot* cell) override {
        Count(1, cell);
        Tournament()->SetOnItsWay(CurrentScores().Value());  // also when the game is closed now
        constexpr int Goal = static_cast<int>(match3::ChipType::SeamlessAnimal);
        auto* level = match3::CollectLevelLogic::Played();
        auto* steps = level ? level->GetTask(Goal) : nullptr;
        if (steps) {
            steps->SetNeed(steps->Need() + 1);
        }
    }
    void EndSession() override { AddToTable(); }
    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override {
        CoreTaskLogicEventPart::SendRewardsAfterConvert(rewards);  // it was counted already
    }
};

FIELDS(SeamlessAnimalMatch3TaskLogicPart)

}  // namespace events
