#include "levelscreen/lessons/FUECondition.h"

#include "engine/scene/Time.h"
#include "game/Boosters.h"
#include "levelscreen/lessons/UIMatch3FUEWindow.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

FIELDS(FUECondition)
FIELDS(FUEEmptyCondition)
FIELDS(FUEWaitForSecondsCondition, time)
FIELDS(FUEWaitUntilClickCondition)
FIELDS(FUEWaitUntilMoveCondition, movesCount)
FIELDS(FUEWaitUntilButtonClickedStepData)
FIELDS(FUEWaitUntilBoosterWasteStepData, boosterType)

void FUEWaitForSecondsCondition::Start() {
    end = engine::Time::Now() + time;
}

bool FUEWaitForSecondsCondition::IsOver() {
    return engine::Time::Now() >= end;
}

void FUEWaitUntilClickCondition::Start() {
    FUEWaitForSecondsCondition::Start();
    isFinished = false;
    if (auto* popup = ui::Window<UIMatch3FUEWindow>()) {
        popup->onClose.Add(this, &FUEWaitUntilClickCondition::Finish);
    }
}

void FUEWaitUntilMoveCondition::Start() {
    movesAtFirst = match3::SessionAssistant::MovesCount();
}

bool FUEWaitUntilMoveCondition::IsOver() {
    return movesAtFirst - match3::SessionAssistant::MovesCount() >= movesCount;
}

int FUEWaitUntilBoosterWasteStepData::Count() const {
    const game::Boosters* boosters = game::Boosters::Instance();
    return boosters ? boosters->GetBoosterCount(boosterType) : 0;
}

void FUEWaitUntilBoosterWasteStepData::Start() {
    countAtFirst = Count();
}

bool FUEWaitUntilBoosterWasteStepData::IsOver() {
    return Count() < countAtFirst;
}

}  // namespace levelscreen
