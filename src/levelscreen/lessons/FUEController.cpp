#include "levelscreen/lessons/FUEController.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/scene/Routines.h"
#include "game/GameController.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/lessons/UIMatch3FUEWindow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/MechanicInLevel.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/TutorialStepIdSettings.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using analytics::AnalyticsController;
using analytics::ITutorialHandler;
using match3::SessionAssistant;

FIELDS(FUEController)

// --- what is to be taught

static game::FUEData* Completed() {
    return game::GameController::IsProgressLoaded() ? &game::Saved<game::FUEData>() : nullptr;
}

static bool IsNew(const FUEItem& item) {
    const game::FUEData* completed = Completed();
    return item.shouldRepeat || !completed || !completed->IsFueCompleted(item.key);
}

static FUEItem* OwnTutorial(const FUESettings& tutorials, const game::PlayedLevel& level) {
    FUEItem* own = level.IsABTest()
                       ? tutorials.GetFUE(level.number, level.type, level.key, level.groupId)
                       : nullptr;
    return own ? own : tutorials.GetFUE(level.number, level.type, level.key);
}

std::vector<FUEController::Lesson> FUEController::FindLessons() {
    const game::PlayedLevel& level = SessionAssistant::Level();
    const FUESettings* tutorials = core::Settings::Find<FUESettings>();
    std::vector<Lesson> lessons;
    if (!tutorials || level.number == 0) {  // a board that is in no list
        return lessons;
    }
    FUEItem* own = OwnTutorial(*tutorials, level);
    for (FUEItem* item : tutorials->settings) {
        if (item != own && !item->dynamicMechanic.actions.empty() && IsNew(*item) &&
            item->LastLevel() < level.number && match3::IsMechanicInLevel(item->key)) {
            lessons.push_back({item, true});
        }
    }
    std::ranges::reverse(lessons);
    if (own && IsNew(*own)) {
        lessons.push_back({own});
    }
    return lessons;
}

const FUEMechanic& FUEController::MechanicOf(const Lesson& lesson) {
    if (lesson.isDynamic) {
        return lesson.item->dynamicMechanic;
    }
    const game::PlayedLevel& level = SessionAssistant::Level();
    const FUELevel* step =
        lesson.item->FindLevel(level.number, level.type, level.key, level.groupId);
    return (step ? step : lesson.item->FindLevel(level.number, level.type, level.key))->mechanic;
}

// --- from its start to its end

void FUEController::Start() {
    Stop();
    RunOn(SessionAssistant::Main().Object(), FindLessons());
}

// Without windows nobody is there to be taught.
void FUEController::RunOn(engine::SceneObject& host, std::vector<Lesson> lessons) {
    if (!lessons.empty() && ui::Window<UIMatch3FUEWindow>()) {
        auto& runner = host.GetOrAdd<FUEController>();
        runner.lessons = std::move(lessons);
        fueInProgress = &runner;
        match3::Match3AnalyiticsController::Tell(
            &match3::Match3AnalyiticsController::OnTutorialStarted);
        runner.Run().Start();
    }
}

void FUEController::Stop() {
    if (FUEController* runner = std::exchange(fueInProgress, nullptr)) {
        engine::Routines::Current().StopAllOf(*runner);
    }
}

void FUEController::Skip() {
    if (fueInProgress) {
        for (const Lesson& lesson : fueInProgress->lessons) {
            SaveTutor(lesson.item->key);
        }
        Stop();
    }
}

void FUEController::WhenDestroyed() {
    if (fueInProgress == this) {
        fueInProgress = nullptr;
    }
}

engine::Routine FUEController::Run() {
    constexpr double Pause = 0.7;
    match3::BusyHold wait = SessionAssistant::inputLock.Take("tutorial");
    co_await engine::Until(&SessionAssistant::IsFieldShown);
    for (std::size_t i = 0; i < lessons.size(); ++i) {
        if (i > 0) {
            wait = SessionAssistant::inputLock.Take("tutorial");
            co_await engine::Seconds(Pause);
        }
        wait.Release();
        co_await StartTutor(lessons[i]);
    }
    fueInProgress = nullptr;
}

// A step may have kept new moves from being shown, for the next one to count them.
struct ShowsAllMovesAtItsEnd {
    ~ShowsAllMovesAtItsEnd() {
        if (SessionAssistant::Logic()) {
            HUDController::SetMovesCount(SessionAssistant::MovesCount());
        }
    }
};

engine::Routine FUEController::StartTutor(Lesson lesson) {
    ShowsAllMovesAtItsEnd moves;
    currentFUE = lesson.item->key;
    isSkipped = false;
    const FUEMechanic& mechanic = MechanicOf(lesson);
    for (std::size_t i = 0; i < mechanic.actions.size() && !isSkipped; ++i) {
        const int number = static_cast<int>(i) + 1;
        ReportStep(number, "start");
        co_await PlayStep(mechanic.actions[i].get(), number);
        ReportStep(number, "finish");
    }
    SaveTutor(currentFUE);
}

// Later ones are of no interest: whoever gets there stays.
void FUEController::ReportStep(int number, const char* what) const {
    if (SessionAssistant::Level().number <=
        core::Settings::Get<settings::TutorialStepIdSettings>().maxLevel) {
        AnalyticsController::Call(&ITutorialHandler::TutorialSequence,
                                  engine::Format("fue_{0}_step_{1}_{2}", currentFUE, number, what));
    }
}

// A step that can't be done, or not any more, ends by itself: the step gives back what it held.
engine::Routine FUEController::PlayStep(engine::Ref<FUEAction> action, int number) {
    using Chance = FUEAction::Chance;
    constexpr float SecondsToFade = 0.5f;
    FUEStep step;
    action->SetSceneBeforAction(step);
    Chance chance = Chance::Waits;
    co_await engine::Until([&] {
        chance = action->Look(step);
        return chance != Chance::Waits || action->IsOver();
    });
    if (chance != Chance::Ready) {
        OnStepLost(currentFUE, number);
        co_return;
    }
    action->PlayAction(step);
    action->condition->Start();
    if (auto* popup = ui::Window<UIMatch3FUEWindow>()) {
        popup->onClose.Add(this, &FUEController::GiveUp);
    }
    bool isDone = false;
    co_await engine::Until([&] {
        isDone = action->condition->IsOver();
        return isDone || isSkipped || action->IsLost(step) || step.WasClosed() || action->IsOver();
    });
    if (!isDone && !isSkipped) {
        OnStepLost(currentFUE, number);
    }
    isSkipped = isSkipped && !isDone;  // a tap may be all that was wanted
    action->SetSceneDefault(step);
    if (step.IsShown()) {
        step.Hide(SecondsToFade);
        co_await engine::Seconds(SecondsToFade);
    }
}

void FUEController::SaveTutor(const std::string& key) {
    if (game::FUEData* completed = Completed()) {
        completed->SaveFue(key);
    }
    AnalyticsController::Call(&ITutorialHandler::TutorialComplete, key);
}

}  // namespace levelscreen
