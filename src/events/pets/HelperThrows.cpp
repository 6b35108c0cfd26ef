/*
 * Turns a helper's full plates into power-ups on the board. Begin hands ThrowAll to AfterMove;
 * ThrowAll lets the helper finish what has to come first, then takes one plateful after another
 * and sends its boosters off one at a time. Throw plays the helper's animation, makes the piece,
 * flies it to its slot and lands it there. Introduce is separate: it starts with the component and
 * waits for a quiet moment.
 */
#include "events/pets/HelperThrows.h"

#include "events/CompositeEventItem.h"
#include "events/pets/TaskPanelHelperPart.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/lessons/FUEController.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/Flight.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"

namespace events {

using match3::Constants;
using match3::FieldAssistant;
using match3::Show;
using match3::Slot;

FIELDS(HelperThrows)

static bool IsSeenInPeace() {
    const levelscreen::HUDController* hud = levelscreen::HUDController::Instance();
    // A quiet moment needs a HUD, no lock on input and no lesson under way. Until polls this, so
    // the introduction may come long after the start.
    return hud && hud->hud && match3::SessionAssistant::inputLock == 0 &&
           !levelscreen::FUEController::fueInProgress;
}

engine::Routine HelperThrows::Introduce() {
    co_await engine::Until(&IsSeenInPeace);
    helper->Introduce();
}

void HelperThrows::Begin() {
    match3::AfterMove::Once(*this, &HelperThrows::ThrowAll);
}

// Pieces that fall meanwhile may fill his plate once more.
engine::Routine HelperThrows::ThrowAll() {
    co_await helper->BeforeThrow();
    // A copy, so that the loops don't depend on the helper's own list across their many waits.
    const std::vector<BoosterSpawnData> boosters = helper->_boostersToSpawn;
    // Asked again after each round, so pieces collected during the flights count too. With a plate
    // of 15 and 32 collected it runs twice and leaves 2.
    while (helper->EmptyPlate()) {
        for (const BoosterSpawnData& booster : boosters) {
            for (int i = 0; i < booster.BoostersCount; ++i) {
                Slot* goal =
                    FieldAssistant::Main().GetRandomSlotToReplaceChip(match3::Pieces::PlainOnly);
                // Without a plain piece to replace, this booster is left out, though the plateful
                // is already spent.
                if (goal) {
                    co_await Throw(booster.BoosterRadius, goal);
                }
            }
        }
    }
}

static match3::Chip* MakeBooster(int kind) {
    constexpr int SwapRocket = 5, Rainbow = 6;
    constexpr engine::Vec3 place;
    match3::Board& board = FieldAssistant::Main();
    switch (kind) {
        case SwapRocket:
            return board.GetNewSwapRocket(place);
        case Rainbow:
            return board.GetNewRainbow(place);
        // Anything but 5 and 6 is taken as a radius, so kind 1 gives a bomb of radius 1.
        default:
            return board.GetNewBombByRadius(place, kind);
    }
}

// Where he stands when there is nothing to be seen of him.
constexpr engine::Vec3 BesideTheBoard{4.5f, -2.5f, 0};

engine::Routine HelperThrows::Throw(int kind, engine::Ref<Slot> goal) {
    using match3::AnimationAssistant;
    constexpr float StartScale = 0.9f, Speed = 12;
    constexpr int AboveAllPieces = 50;
    // It lives in the routine's frame, thus from before the animation until the piece has landed.
    match3::AimedAt aimed(*goal);
    engine::Ref<TaskPanelHelperView> view = helper->View();
    if (view) {
        view->OnThrowBomb();
        // The view may go away during the wait. It is therefore tested at each check, and again
        // below before its position is used.
        co_await engine::While([view] { return view && view->IsAnimationInProgress(); });
    }
    Show::Sound("HelperThrows");
    engine::Ref<match3::Chip> booster = MakeBooster(kind);
    match3::Match3AnalyiticsController::Tell(&match3::Match3AnalyiticsController::OnHelperBooster);
    booster->Object().SetWorldPosition(view ? view->GetBornChipPosition() : BesideTheBoard);
    // The piece flies above all others and gets its own layer back before it lands among them.
    const int layer = booster->GetInstanceLayer();
    booster->SetInstanceLayer(AboveAllPieces);
    // The call gives the length of the flight in seconds. Waiting for it keeps the sound, the
    // effect and the landing from coming too early.
    co_await engine::Seconds(AnimationAssistant::Main().NewRainbowFlyTo(
        booster->Object(), goal->Object().WorldPosition(), StartScale, 1, Speed,
        AnimationAssistant::Way::Straight));
    booster->SetInstanceLayer(layer);
    Show::Sound(Constants::BOMB_CREATE_SOUND);
    Show::Effect(Constants::BOMB_APPEAR_EFFECT, goal->Object().WorldPosition());
    co_await match3::Flight::Land(booster, goal);
}

}  // namespace events
