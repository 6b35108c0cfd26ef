#pragma once

#include <vector>

#include "events/parts/CoreTaskLogicEventPart.h"

namespace events {

class HelperThrows;
class TaskPanelHelperView;

// One kind of power-up that a helper throws.
struct BoosterSpawnData {
    REFLECTED()
    int BoosterRadius = 1;  // 0 to 3: a bomb of that radius; 5: a swap rocket; 6: a rainbow
    int BoostersCount = 1;
};

// Somebody who comes along into levels. He eats what is cleared of one colour, and when his plate
// is full he throws power-ups onto the board:
//
//     - Match3LogicHelperPart _goalsCount 15
//       _boostersToSpawn
//         - BoosterRadius 1
//
// A TaskPanelHelperPart beside it shows him; without one he doesn't come.
class Match3LogicHelperPart : public CoreTaskLogicEventPart,
                              public match3::IChipEventHandler,
                              public match3::ISessionStartHandler {
    REFLECTED(CoreTaskLogicEventPart)

    int _goalsCount = 0;  // pieces that fill the plate; 0: it is never full
    std::vector<BoosterSpawnData> _boostersToSpawn;
    int AnalyticsHelperId = 0;  // by which statistics know him, for good

    engine::Event<> OnValueChanged;
    engine::Event<> OnGoalSelected;

    int GoalsCount() const { return _goalsCount; }
    int GoalsCollectCount() const { return _goalsCollectCount; }  // it may be more than a plateful
    int CurrentGoalId() const { return _currentGoalId; }          // the colour that he eats

    virtual bool Active() const;  // he comes along

    // All that he needs lies on his plate.
    void Spawn();
    // False when it isn't full.
    bool EmptyPlate();
    TaskPanelHelperView* View() const;  // null while he isn't seen

    virtual void Introduce() {}  // the board is there, and the player looks at it
    // What has to come first.
    virtual engine::Routine BeforeThrow() { return Nothing(); }

    void OnInit() override {}
    bool IsLogicAvailable() const override;
    void StartLevel() override;
    void StartSession() override;
    void EndSession() override { DropWork(); }
    void OnCreated(match3::Chip&) override {}
    void OnDestroyed(match3::Chip& chip) override;

private:
    void SetCollected(int count);
    void DropWork();

    int _goalsCollectCount = 0;
    int _currentGoalId = -1;
    engine::Ref<HelperThrows> throws;
};

}  // namespace events
