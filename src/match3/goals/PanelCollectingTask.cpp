/*
 * Sends collected things to their goal's slot in the HUD. SlotPlace asks LevelPanel for the slot,
 * and both versions of DoCollectAction give up with an empty result when there is none. Otherwise
 * they return the seconds that the flight takes. The plain task lets an effect fly, while the
 * photo task moves the collected object itself and destroys it at the end.
 */
#include "match3/goals/PanelCollectingTask.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/draw/SpriteRenderer.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Utils.h"
#include "match3/levels/LevelPanel.h"
#include "match3/moves/AnimationAssistant.h"

namespace match3 {

FIELDS(PanelCollectingTask)
FIELDS(PhotopartPanelCollectingTask)

std::optional<engine::Vec3> PanelCollectingTask::SlotPlace() const {
    std::optional<engine::Vec3> place = LevelPanel::GetCollectPanelSlotPos(TargetId);
    if (!place) {
        engine::Log::Info("Panel have not slot for chip {0}", TargetId);
    }
    return place;
}

std::optional<float> PanelCollectingTask::DoCollectAction(const CollectItemData& item) {
    std::optional<engine::Vec3> place = SlotPlace();
    if (!place) {
        return std::nullopt;
    }
    return FlyEffect(item, *place, Show::PlaceOf(Show::Part::Goal, TargetId));
}

// Needs the object itself as well as a slot, since the object is what flies and is dereferenced
// below.
std::optional<float> PhotopartPanelCollectingTask::DoCollectAction(const CollectItemData& item) {
    constexpr int AboveTheBoard = 100;
    constexpr float Speed = 8, UpScale = 1.2f, Punch = 0.2f, SecondsToStay = 0.1f;
    if (!SlotPlace() || !item.item) {
        return std::nullopt;
    }
    if (auto* sprite = item.item->Get<engine::SpriteRenderer>()) {
        // Added to the order it has, so that it passes over the pieces of the board.
        sprite->order += AboveTheBoard;
    }
    auto angle = static_cast<float>(engine::Random::Flights().Range(0, 360));
    engine::Sequence flight = AnimationAssistant::Main().CollectElemFlyTo(
        *item.item, *LevelPanel::GetCollectPanelSlotPos(TargetId),
        {.punch = Utils::Rotate2DVec(engine::Vec3(0, -1), angle) * Punch,
         .startScale = 1,
         .upScale = UpScale,
         .endScale = item.upScale,
         .fade = true,
         .speed = Speed});
    Show::Sound(Constants::MATCH_FLY, 0.1f);
    float seconds = flight.Duration() + SecondsToStay;
    // Destroyed after the same time that is returned: the flight and 0.1 seconds more. IfAlive
    // covers an object that is gone by then.
    core::InvokeHelper::Invoke(engine::IfAlive(item.item.Get(), &engine::SceneObject::Destroy),
                               seconds);
    return seconds;
}

}  // namespace match3
