/*
 * Applies the goods that keep a level going. ApplyGoods finds out which kind it was given and
 * passes it to the matching Apply, which changes the board, the moves or the time and then, where
 * its condition holds, has SessionAssistant continue the session. The result tells the caller
 * whether the level could use the goods.
 */
#include "game/Boosters.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/LizardMiniLogic.h"
#include "match3/moves/SessionAssistant.h"

// What lets a player go on.

namespace match3 {

// The cast gives null for a wrong kind, so the first that fits is applied. Goods of an unknown
// kind change nothing and return false.
bool LevelLogic::ApplyGoods(const Goods& goods) {
    if (auto* bundle = dynamic_cast<const ExtraBundle*>(&goods)) {
        return Apply(*bundle);
    }
    if (auto* time = dynamic_cast<const ExtraTime*>(&goods)) {
        return Apply(*time);
    }
    if (auto* moves = dynamic_cast<const ExtraMoves*>(&goods)) {
        return Apply(*moves);
    }
    if (auto* lizards = dynamic_cast<const ReturnLizards*>(&goods)) {
        return Apply(*lizards);
    }
    return false;
}

bool LevelLogic::Apply(const ReturnLizards& goods) {
    auto* lizards = GetMatch3MiniLogic<LizardMiniLogic>();
    // A level without lizards refuses the goods before anything has changed.
    if (!lizards) {
        return false;
    }
    lizards->MoveLizardsDown(goods.Count);
    SessionAssistant::Main().ContinueSession();
    return true;
}

bool LevelLogic::Apply(const ExtraMoves& moves) {
    SessionAssistant::SetMovesCount(MovesWith(moves.Count));
    // With 0 moves left, 5 more give 5, equal to what was added, so the session must be continued.
    // With 3 left they give 8, and it was never stopped.
    if (_movesCount == moves.Count && !_finished) {  // they had run out
        SessionAssistant::Main().ContinueSession();
    }
    return true;
}

bool LevelLogic::Apply(const ExtraTime& time) {
    SetTimeLeft(_timeLeft + static_cast<float>(time.Count));
    if (_timeLeft > 0) {
        SessionAssistant::Main().ContinueSession();
    }
    return true;
}

static void TellUse(core::BoosterType type, int count) {
    if (count > 0) {
        EventManager::Notify(&IBoosterHandler::UseBooster, type, count, nullptr);
    }
}

static void PlaceBombs(int radius, int count) {
    // The radius tells the power-ups apart: 1 for bombs, 2 for dynamite, 3 for warheads.
    for (int i = 0; i < count; ++i) {
        FieldAssistant::Main().ReplaceRandomChipToPowerup(radius, Pieces::PlainOnly);
    }
}

bool LevelLogic::Apply(const ExtraBundle& bundle) {
    TellUse(core::BoosterType::Bomb, bundle.BombsCount);
    TellUse(core::BoosterType::Dynamite, bundle.DynamiteCount);
    TellUse(core::BoosterType::Warhead, bundle.WarheadsCount);
    TellUse(core::BoosterType::Lightning, bundle.LightningCount);
    PlaceBombs(1, bundle.BombsCount);
    PlaceBombs(2, bundle.DynamiteCount);
    PlaceBombs(3, bundle.WarheadsCount);
    for (int i = 0; i < bundle.LightningCount; ++i) {
        FieldAssistant::Main().ReplaceRandomChipToRainbow();
    }
    // Hammers go to the player's stock, not onto the board. Without Boosters they are left out and
    // the rest still applies.
    game::Boosters* boosters = game::Boosters::Instance();
    if (boosters && bundle.HammerCount > 0) {
        boosters->AddBooster(core::BoosterType::Hammer, bundle.HammerCount);
    }
    if (_timerSession) {
        SetTimeLeft(_timeLeft + bundle.TimeAdd);
    } else {
        SessionAssistant::SetMovesCount(MovesWith(bundle.MovesCount));
    }
    // Looks at the limit this session is played by. A bundle that leaves it at 0 still places its
    // power-ups but doesn't continue the session.
    if (_timerSession ? _timeLeft > 0 : _movesCount > 0) {
        SessionAssistant::Main().ContinueSession();
    }
    return true;
}

}  // namespace match3
