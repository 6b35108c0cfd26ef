/*
 * Answers where the player is and passes his wishes to travel on to the guide, if there is one.
 * Without a guide, the name of the open scene decides and no trip begins. The chosen level is
 * shared static state, which is emptied when the engine begins anew.
 */
#include "game/Place.h"

#include <utility>

#include "core/log/BreadcrumbsHelpers.h"
#include "core/types/GameConstants.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "engine/scene/World.h"
#include "game/GameController.h"
#include "game/Trial.h"

namespace game {

using core::GameConstants;

static const std::string& OpenScene() {
    return engine::World::Current().ActiveScene().Name();
}

bool Place::IsPark() {
    return IsPark(OpenScene());
}

bool Place::IsPark(const std::string& scene) {
    return guide ? guide->IsParkScene(scene) : scene == GameConstants::MAIN_SCENE;
}

bool Place::IsLevel() {
    return (guide ? guide->Destination() : OpenScene()) == GameConstants::MATCH3_SCENE;
}

// On the way back the destination is already the park while the level's scene is still open, hence
// the second test.
bool Place::IsAway() {
    return IsLevel() || OpenScene() == GameConstants::MATCH3_SCENE;
}

bool Place::IsBetweenBoth() {
    return guide && guide->IsOnTheWay();
}

void Place::ToLevel(PlayedLevel next) {
    // The level is set before the trip, so that the guide finds it in Level().
    SetLevel(std::move(next));
    if (guide) {
        guide->GoToLevel();
    }
}

void Place::ToPark() {
    // Trial::End is called even without a guide; when it returns true, no trip to the park
    // follows.
    if (!Trial::End() && guide) {
        guide->GoToPark();
    }
}

void Place::ReloadPark() {
    if (guide) {
        guide->GoToParkAnew();
    }
    // The reset happens with or without a guide, after the trip was asked for.
    GameController::Instance()->SoftReset(Start::NewSave);
}

void Place::SetLevel(PlayedLevel next) {
    level = std::move(next);
    if (level.type == core::Match3Type::Default) {
        level.key.clear();  // there is one main line
    }
}

static const core::BreadcrumbsHelpers::Answer levelInfo(core::BreadcrumbsHelpers::level, [] {
    const PlayedLevel& level = Place::Level();
    return engine::Format("[Levels: Level {0}, num {1}, schema {2}, type {3}]", level.key,
                          level.number, level.difficultySchema, engine::NameOf(level.type));
});

static const engine::BeginAnew noLevel([] { Place::SetLevel({}); });

}  // namespace game
