/*
 * Turns what happens on the board into changes of the HUD, the camera, the music and the lessons.
 * Follow sends a turn to its helper or straight to the HUD; the other methods pass on numbers,
 * places and boosters. Nothing is stored here: the state lies with the controllers, reached by
 * static calls or through an instance that may be absent. Some turns answer each other: Won locks
 * the booster button and Ends unlocks it, PaysOut shows the skip button and PaidOut hides it.
 */
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/lessons/FUEController.h"
#include "levelscreen/view/AudioAssistant.h"
#include "levelscreen/view/BoardNumber.h"
#include "levelscreen/view/BoardShow.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/board/Constants.h"

// What stands around the board, and what it does when the level takes a turn.

namespace levelscreen {

using match3::Show;

// --- turns

static void BeginLevel() {
    AudioAssistant::PlayMusic(match3::Constants::FIELD_MUSIC_SOUND);
    if (HUDController* hud = HUDController::Instance()) {
        hud->BeginLevel();
    }
    FUEController::Start();
}

static void GoOn() {
    // Brings back the field that StandardTaskLogic::AskWhetherToLeave hides when it opens its
    // window.
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->ShowField();
    }
    HUDController::HideAllAlice();
    HUDController::HideInventory();
    HUDController::RefreshBoosterButton();
    HUDController::ShowHUD();
    if (HUDController* hud = HUDController::Instance()) {
        hud->UnblurSlots();
    }
}

static void ShowCoinsAlone() {
    HUDController::HideBoosterButton();
    HUDController::HideLightingButton();
    HUDController::HideSettings();
    HUDController::ShowSkipEndButton();
}

// Whoever taught something stops; a booster can be chosen again once the level is over.
static void LockBoard(bool isLocked) {
    // Lessons stop on both calls, at Won and at Ends; only the booster button depends on isLocked.
    FUEController::Stop();
    HUDController::HiddenLockBoosterButton(isLocked);
}

static void FollowBottle(Show::Turn turn) {
    EnergyBar* bar = HUDController::GetEnergyBar();
    if (!bar) {
        return;
    }
    if (turn == Show::Turn::BottleFull) {
        bar->PlayFilledAnim();
    } else if (turn == Show::Turn::RainbowLeaves) {
        bar->StopFilledAnim();
        bar->HideRainbow();
    } else {
        // Only BottleAnew is left here, as Follow sends just three turns. Another turn sent this
        // way would show the rainbow as well.
        bar->ShowRainbow();
        bar->Refresh();
    }
}

void BoardShow::Follow(Turn turn) {
    // A turn without a case passes with no effect, so a new one needs its line here.
    switch (turn) {
        case Turn::Begins:
            return BeginLevel();
        case Turn::GoesOn:
            return GoOn();
        case Turn::Won:
            return LockBoard(true);
        case Turn::PaysOut:
            return ShowCoinsAlone();
        case Turn::PaidOut:
            return HUDController::HideSkipEndButton();
        case Turn::Ends:
            return LockBoard(false);
        case Turn::Left:
            HUDController::HideHUD();
            return HUDController::HideAllAlice();
        case Turn::ShuffleBegins:
            return HUDController::ShowShufflePopup();
        case Turn::ShuffleEnds:
            return HUDController::HideShufflePopup();
        case Turn::BottleFull:
        case Turn::RainbowLeaves:
        case Turn::BottleAnew:
            return FollowBottle(turn);
    }
}

engine::Routine BoardShow::ShowBoardGone(float speed) {
    // Without a camera the routine ends at once, and whoever awaits it isn't held up.
    if (FieldCamera* camera = FieldCamera::Instance()) {
        co_await camera->HideFieldRoutine(speed);
    }
}

bool BoardShow::Teaches() const {
    return FUEController::HoldsTheBoard();
}

// --- numbers

void BoardShow::ShowNumber(const engine::Component& who, int number) {
    BoardNumber::Show(who, number);
}

void BoardShow::ShowPanel(Part part, int goal) {
    if (HUDController* hud = HUDController::Instance()) {
        hud->ShowPart(part, goal);
    }
}

void BoardShow::ShowMoreMoves(int count) {
    if (HUDController* hud = HUDController::Instance()) {
        hud->ShowMovesCountAnimation(count);
    }
}

std::optional<engine::Vec3> BoardShow::SeenPlace(Part part, int goal) const {
    const HUDController* hud = HUDController::Instance();
    // Empty without a HUD, and possibly with one, since PlaceOf itself returns an optional;
    // callers have to cope with no place.
    return hud ? hud->PlaceOf(part, goal) : std::nullopt;
}

void BoardShow::ShowBooster(core::BoosterType type, Waits waits) {
    if (waits == Waits::Yes) {
        HUDController::AddBoughtBooster(type);
    } else {
        HUDController::RemoveBoughtBooster(type);
    }
}

}  // namespace levelscreen
