#pragma once

#include <string>

#include "match3/goals/CollectingTask.h"

namespace match3 {

// The tank of a machine on the board: fruit of its colour flies into it as soon as no goal of the
// level wants it any more.
class FruitTank : public engine::Component {
    REFLECTED(engine::Component)

    // What is seen of its filling, and between which heights of that picture.
    std::string filling = "art/filling";
    float bottom = 0;
    float top = 1;

    void Open(int newColour, int newNeed);
    int Colour() const { return colour; }
    int Missing() const { return need - there; }
    float Filled() const { return static_cast<float>(there) / static_cast<float>(need); }

    engine::Event<> OnFull;  // once

    void WhenDestroyed() override;

private:
    void AskForFruit();
    void FillUp(CollectingTask& task);
    void ShowFilling() const;

    int colour = -1;
    int need = 0;
    int there = 0;
    engine::Ref<CollectingTask> task;
};

}  // namespace match3
