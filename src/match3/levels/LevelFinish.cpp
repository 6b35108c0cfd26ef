#include <algorithm>

#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/BlockAbility.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/LevelPanel.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/chipsets/ChipsetResource.h"
#include "match3/moves/Flight.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/RainbowChip.h"

// A won level: rainbows fire, bombs go off, moves become bombs, and all of it becomes coins.

namespace match3 {

constexpr float Rest = 0.15f;  // seconds between one thing and the next

void LevelLogic::CheckComplete() {
    if (IsComplete()) {
        FinishLevelRoutine().Start();
    }
}

void LevelLogic::ForceFinish() {
    FinishLevelRoutine().Start();
}

engine::Routine LevelLogic::FinishLevelRoutine() {
    if (_finished) {
        co_return;
    }
    _finished = true;
    Show::Come(Show::Turn::Won);
    if (debugMode) {
        co_return;
    }
    OnFinishLevelStart();
    waitsForEnd = SessionAssistant::inputLock.Take("end of the level");
    if (game::LevelLines* lines = game::LevelLines::Instance()) {
        lines->Match3LevelStarted(false);
        lines->Match3Entered(false);
    }
    // The save has to know what events make of the win: the game may end among the coins.
    EventManager::Notify(&ICoreTaskLogic::SendRewardsBeforeConvert, rewards);
    const int rainbows = static_cast<int>(GetConvertableRainbows().size());
    SaveRewards(
        _timerSession ? 0 : CoinsForBombsAndMoves() + rainbows * Constants::RAINBOW_TO_COIN_REWARD);
    co_await engine::Until(&SessionAssistant::CanIFinish);
    if (auto* resource = core::Settings::Find<ChipsetResource>()) {
        ChipSet::SetChipset(resource->GetChipSet());
    }
    _mainRoutineRef.Stop();
    if (!_timerSession) {
        EventManager::AddHandler(this);
        Show::Come(Show::Turn::PaysOut);
        co_await ConvertToRewardRoutine();
        EventManager::RemoveHandler(this);
        Show::Come(Show::Turn::PaidOut);
    }
    if (!_skipReward) {
        co_await Utils::WaitFor(&SessionAssistant::CanIWait, 1);
    }
    // Coins that still fly count too.
    co_await engine::Until([] { return SessionAssistant::processing == 0; });
    SaveRewards(0);
    co_await Show::HideBoard(5);
    EventManager::Notify(&ICoreTaskLogic::SendRewardsAfterConvert, rewards);
    analytics::AnalyticsController::Call(
        &analytics::ITutorialHandler::TutorialSequence,
        engine::Format(analytics::AnalyticsConstants::TUTORIAL_STEP_LEVEL_WIN,
                       SessionAssistant::Level().number));
    SessionAssistant::Main().EndSession();
    co_await engine::EndOfStep();
    co_await EventManager::GetSequence<ICoreTaskLogic>(&ICoreTaskLogic::FinishLevelRoutine);
}

// --- what is left on the board

template <class Piece>
static bool IsUncovered(const Piece& piece) {
    const Slot* slot = piece.GetSlot();
    return slot && !slot->Get(Layer::Block) && !slot->honey && piece.EmptyAbilityList();
}

std::vector<engine::Ref<Bomb>> LevelLogic::GetConvertableBombs() {
    std::vector<engine::Ref<Bomb>> bombs;
    for (Bomb* bomb : FieldAssistant::Main().GetCachedItems<Bomb>()) {
        if (IsUncovered(*bomb) && !bomb->GetSlot()->GetAbility<BlockAbility>()) {
            bombs.emplace_back(bomb);
        }
    }
    return bombs;
}

std::vector<engine::Ref<RainbowChip>> LevelLogic::GetConvertableRainbows() {
    std::vector<engine::Ref<RainbowChip>> rainbows;
    for (RainbowChip* rainbow : FieldAssistant::Main().GetCachedItems<RainbowChip>()) {
        if (IsUncovered(*rainbow)) {
            rainbows.emplace_back(rainbow);
        }
    }
    return rainbows;
}

// The last one stays for the end.
template <class Piece>
static engine::Ref<Piece> TakeOne(std::vector<engine::Ref<Piece>>& pieces) {
    int others = static_cast<int>(pieces.size()) - 1;
    int index = others > 0 ? engine::Random::Rules().Range(0, others) : 0;
    engine::Ref<Piece> piece = pieces[index];
    pieces.erase(pieces.begin() + index);
    return piece;
}

engine::Routine LevelLogic::ConvertToRewardRoutine() {
    co_await Utils::WaitFor(&SessionAssistant::CanIFinish, Rest);
    co_await ConvertRainbowsRoutine();
    co_await ConvertBombsRoutine();
    co_await ConvertMovesRoutine();
    if (!_skipReward) {
        co_await Utils::WaitFor(&SessionAssistant::CanIWait, Rest);
    }
    while (!_skipReward && !GetConvertableBombs().empty()) {
        co_await ConvertBombsRoutine();
        co_await Utils::WaitFor(&SessionAssistant::CanIWait, Rest);
    }
}

engine::Routine LevelLogic::ConvertRainbowsRoutine() {
    std::vector<engine::Ref<RainbowChip>> rainbows = GetConvertableRainbows();
    while (!rainbows.empty() && !_skipReward) {
        engine::Ref<RainbowChip> rainbow = TakeOne(rainbows);
        if (rainbow && rainbow->GetSlot()) {
            rainbow->Collect(FieldAssistant::Main().GetMaxCountId(), nullptr);
        }
        co_await Utils::WaitFor(&SessionAssistant::CanIWait, Rest);
    }
    for (engine::Ref<RainbowChip>& rainbow : rainbows) {
        if (rainbow) {
            AddCollectSlotValue(CoinsSlot, Constants::RAINBOW_TO_COIN_REWARD);
            EventManager::Notify<IRainbowHandler>(
                [&](auto& handler) { handler.OnRainbow(rainbow->GetSlot()); });
        }
    }
}

engine::Routine LevelLogic::ConvertBombsRoutine() {
    constexpr double SecondsPerBomb = 0.1;
    BusyHold busy = SessionAssistant::matching.Take("bombs at the end");
    std::vector<engine::Ref<Bomb>> bombs = GetConvertableBombs();
    while (!bombs.empty() && !_skipReward) {
        if (engine::Ref<Bomb> bomb = TakeOne(bombs)) {
            bomb->DestroyChip(Chip::Notify::No);
        }
        co_await engine::Seconds(SecondsPerBomb);
    }
    for (engine::Ref<Bomb>& bomb : bombs) {
        if (bomb) {
            AddCollectSlotValue(CoinsSlot, bomb->Radius + Constants::BOMB_TO_COIN_REWARD);
            EventManager::Notify<IBombDestroyHandler>(
                [&](auto& handler) { handler.OnBomb(bomb->Radius); });
        }
    }
}

// --- what is left of moves

engine::Routine LevelLogic::ConvertMovesRoutine() {
    EventManager::Notify(&ICoreTaskLogic::ConvertMovesToReward, _movesCount);
    while (_movesCount > 0 && !_skipReward) {
        co_await Utils::WaitFor(&SessionAssistant::CanIWait, Rest);
        if (!_skipReward) {
            SaveRewards(CoinsForBombsAndMoves());
        }
        BusyHold busy = SessionAssistant::matching.Take("bombs for moves");
        int batch = std::min(_movesCount, Constants::CONVERT_TO_POWERUP_MAX_BOMBS_COUNT);
        for (; batch > 0 && !_skipReward; --batch) {
            SetMovesCount(_movesCount - 1);
            co_await PlaceBombForMove();
        }
        busy.Release();
        co_await engine::Seconds(0.5);
        co_await ConvertBombsRoutine();
    }
    if (_skipReward && _movesCount > 0) {
        AddCollectSlotValue(CoinsSlot, _movesCount * Constants::MOVE_TO_COIN_REWARD);
    }
}

engine::Routine LevelLogic::PlaceBombForMove() {
    engine::Ref<Slot> slot = FieldAssistant::Main().GetRandomSlotToReplaceChip(Pieces::PlainOnly);
    if (!slot) {
        co_return;
    }
    int radius = engine::Random::Rules().Chance(Constants::R2_BOMB_CHANCE) ? 1 : 0;
    Show::Sound(Constants::BOMB_CREATE_SOUND);
    Show::Effect(Constants::BOMB_APPEAR_EFFECT, slot->Object().WorldPosition());
    co_await engine::Seconds(Constants::WAIT_BOMB_APPEAR_EFFECT);
    FieldAssistant::Main().AddPowerup(*slot, radius);
}

// --- coins

// What is still there would bring so many if the player skipped the rest.
int LevelLogic::CoinsForBombsAndMoves() const {
    int coins = _movesCount * Constants::MOVE_TO_COIN_REWARD;
    for (const engine::Ref<Bomb>& bomb : GetConvertableBombs()) {
        coins += bomb->Radius + Constants::BOMB_TO_COIN_REWARD;
    }
    return coins;
}

// The game may be closed before it has paid: then it does so at its next start, as for the next
// level of the line. A trial isn't that one.
void LevelLogic::SaveRewards(int coinsToCome) const {
    if (game::GameController::HasInstance() && !game::Place::Level().isTrial) {
        std::vector<settings::LevelReward>& won = game::Saved<game::ProgressData>().wonRewards;
        won = rewards;
        won.push_back({core::SoftCurrencyType::Coins, coinsToCome});
        game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    }
}

settings::LevelReward& LevelLogic::CoinsReward() {
    using core::SoftCurrencyType;
    settings::LevelReward* coins =
        engine::FindIn(rewards, SoftCurrencyType::Coins, &settings::LevelReward::type);
    return coins ? *coins : rewards.emplace_back(SoftCurrencyType::Coins, 0);
}

void LevelLogic::AddCollectSlotValue(int slotId, int count) {
    int coins = CoinsReward().count += count;
    EventManager::Notify(&ICoreTaskLogic::AddCollectItem, slotId, coins);
}

void LevelLogic::CollectCoinsFromBombs(engine::Vec3 from, int coinsCount) {
    if (!LevelPanel::FindGoal(CoinsSlot)) {
        return;
    }
    for (int i = 0; i < coinsCount; ++i) {
        FlyCoin(from).Start();
    }
}

engine::Routine LevelLogic::FlyCoin(engine::Vec3 from) {
    constexpr float Speed = 5;
    BusyHold busy = SessionAssistant::processing.Take("coin on its way");
    float seconds = Flight::Seconds(from, *LevelPanel::GetCollectPanelSlotPos(CoinsSlot), Speed);
    Show::Fly(Constants::FLY_COIN, from, Show::PlaceOf(Show::Part::Goal, CoinsSlot), seconds);
    co_await engine::Seconds(seconds);
    AddCollectSlotValue(CoinsSlot, 1);
}

}  // namespace match3
