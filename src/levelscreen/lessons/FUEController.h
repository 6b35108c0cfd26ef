#pragma once

#include <string>
#include <vector>

#include "engine/scene/Routine.h"
#include "levelscreen/lessons/FUESettings.h"

namespace levelscreen {

// Plays the tutorials of a level, one after the other: those of things that the player meets here
// without having been told of them, then the level's own. It sits beside the session.
class FUEController : public engine::Component {
    REFLECTED(engine::Component)

    // Null while nobody is taught anything.
    static inline engine::Ref<FUEController> fueInProgress;

    // On the board that has just been built.
    static void Start();
    // The level is over. What isn't finished comes again.
    static void Stop();
    // Whoever plays knows it all. What is running counts as completed.
    static void Skip();

    // The player has to wait for one, or does what it shows.
    static bool HoldsTheBoard() { return fueInProgress && !FUEStep::LeavesTheBoard(); }

    const std::string& CurrentFUE() const { return currentFUE; }

    // A step of that tutorial, counted from 1, couldn't be done.
    static inline engine::Event<std::string, int> OnStepLost;

    void WhenDestroyed() override;

private:
    struct Lesson {
        engine::Ref<FUEItem> item;
        bool isDynamic = false;
    };
    static std::vector<Lesson> FindLessons();
    static const FUEMechanic& MechanicOf(const Lesson& lesson);

    static void RunOn(engine::SceneObject& host, std::vector<Lesson> lessons);
    engine::Routine Run();
    engine::Routine StartTutor(Lesson lesson);
    engine::Routine PlayStep(engine::Ref<FUEAction> action, int number);
    void ReportStep(int number, const char* what) const;
    static void SaveTutor(const std::string& key);
    void GiveUp() { isSkipped = true; }

    std::vector<Lesson> lessons;
    std::string currentFUE;
    bool isSkipped = false;
};

}  // namespace levelscreen
