#include <algorithm>
#include <map>

#include "engine/base/Random.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Time.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotForChip.h"
#include "match3/board/Utils.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/MatchMap.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/moves/ShuffleAnalyzer.h"
#include "match3/moves/SwapExtension.h"
#include "match3/pieces/Chip.h"

// What happens when the board rests: a hint for the player, or a shuffle when there is no move.

namespace match3 {

static bool Shuffled(const Slot& slot) {
    return SessionAssistant::IsChipFree(slot, Pieces::All) && ShuffleUnlocked(slot) &&
           ShuffleUnlocked(*slot.GetChip());
}

static bool HasMove() {
    static const ShuffleAnalyzer analyzer;
    return !analyzer.Unmovable(FieldAssistant::Main());
}

// Colours of which there are enough plain pieces for a move.
int SessionAssistant::GetProbablyCombinationCount() {
    constexpr int PiecesForMove = 4;
    std::map<int, int> counts;
    for (const Slot* slot : FieldAssistant::Main().allSlots) {
        if (IsChipFree(*slot, Pieces::PlainOnly)) {
            ++counts[slot->GetChip()->id];
        }
    }
    return static_cast<int>(std::ranges::count_if(
        counts, [](const auto& count) { return count.second >= PiecesForMove; }));
}

// Looks once after each time that something has happened. When the level's end has begun the board
// is left alone.
engine::Routine SessionAssistant::ShuffleRoutine() {
    constexpr float Rest = 1, SecondsToHint = 3;
    int seenEvents = 0;
    while (true) {
        co_await Utils::WaitFor(&CanIFinish, Rest);
        if (seenEvents >= EventCount() || !isPlaying || !IsFieldShown() || logic->IsFinished()) {
            co_await engine::NextStep();
            continue;
        }
        seenEvents = EventCount();
        if (!HasMove()) {
            if (GetProbablyCombinationCount() >= 1) {
                co_await Shuffle();
            } else {
                co_await EndWithoutMoves();
            }
            co_await engine::NextStep();
            continue;
        }
        // A tutorial shows its own moves: the time begins when it is over.
        const std::int64_t wait = engine::Time::StepsFor(SecondsToHint);
        _hintBreak = false;
        for (std::int64_t left = wait; left > 0 && !_hintBreak; left = showHint ? left - 1 : wait) {
            co_await engine::NextStep();
        }
        if (!_hintBreak) {
            ShowHintTrue();
        }
    }
}

void SessionAssistant::ShowHintTrue() {
    static const HintAnalyzer analyzer;
    _hint = analyzer.GetHint(FieldAssistant::Main());
    _hint.Do();
}

void SessionAssistant::OnEventChangedReact() {
    _hintBreak = true;
    _hint.Undo();
}

// --- a shuffle

// Who opens a level finds something to do: a board that begins without a move is mixed before
// anybody sees it.
void SessionAssistant::MixUnseen() {
    constexpr int MostTries = 100;
    std::vector<Slot*> slots;
    FieldAssistant::Main().GetSlots([](Slot& slot) { return Shuffled(slot); }, slots);
    if (HasMove() || slots.size() < 2 || GetProbablyCombinationCount() == 0) {
        return;
    }
    for (int tries = 1; !TryShuffle() && tries < MostTries;) {
        ++tries;
    }
    for (const Slot* slot : slots) {
        slot->GetChip()->SettleAtOnce();
    }
}

engine::Routine SessionAssistant::Shuffle() {
    constexpr int MostTries = 1000, TriesInAStep = 10;
    isPlaying = false;
    Show::Sound(Constants::SHUFFLING);
    Show::Come(Show::Turn::ShuffleBegins);
    co_await engine::Seconds(1);
    for (int tries = 1; !TryShuffle(); ++tries) {
        if (tries > MostTries) {
            Show::Come(Show::Turn::ShuffleEnds);
            RunUnshuffleFinish();
            co_return;
        }
        if (tries % TriesInAStep == 0) {
            co_await engine::NextStep();
        }
    }
    std::vector<engine::Ref<Chip>> moved;
    for (Slot* slot : FieldAssistant::Main().allSlots) {
        if (Shuffled(*slot)) {
            moved.emplace_back(slot->GetChip());
        }
    }
    for (engine::Ref<Chip>& chip : moved) {
        engine::Tween::Move(chip, chip->GetSlot()->Object().Position(), 0.5f)
            .SetEase(engine::Ease::InOutQuad);
        Show::Clip(*chip, "FadeOut");
    }
    co_await engine::Seconds(0.3);
    for (engine::Ref<Chip>& chip : moved) {
        if (chip) {
            Show::Clip(*chip, "FadeIn");
            Show::Clip(*chip, "Idle", Show::When::Next);
        }
    }
    co_await engine::Seconds(0.2);
    Show::Come(Show::Turn::ShuffleEnds);
    OnShuffle();
    co_await engine::Seconds(0.5);
    isPlaying = true;
}

// On an open board with few colours hardly any random order is free of matches: pieces that match
// change places with others where neither does.
static void PartMatches() {
    constexpr int Rounds = 5, TriesForPiece = 20;
    std::vector<Slot*> slots;
    FieldAssistant::Main().GetSlots([](Slot& slot) { return Shuffled(slot); }, slots);
    MatchMap map(FieldAssistant::Main());
    auto moveAway = [&](Slot& slot) {
        Slot& other = *engine::Random::Rules().Pick(slots);
        auto [here, there] = map.AnalyseExchange(slot, other);
        if (here.count == 0 && there.count == 0) {
            AnimationAssistant::SwapTwoItemNow(slot.GetChip(), other.GetChip());
            map.Update(slot);
            map.Update(other);
        }
    };
    for (int round = 0; round < Rounds; ++round) {
        for (Slot* slot : slots) {
            for (int i = 0; i < TriesForPiece && map.Analyse(slot->x, slot->y).count > 0; ++i) {
                moveAway(*slot);
            }
        }
    }
}

// Each piece changes places with a random one before it, so that none stays. True when the board
// then has a move, and no match that is there already.
bool SessionAssistant::TryShuffle() {
    RaiseEventCount();
    const std::vector<Slot*>& slots = FieldAssistant::Main().allSlots;
    for (int i = static_cast<int>(slots.size()) - 1; i > 0; --i) {
        int other = engine::Random::Rules().Range(0, i);
        if (Shuffled(*slots[i]) && Shuffled(*slots[other])) {
            AnimationAssistant::SwapTwoItemNow(slots[i]->GetChip(), slots[other]->GetChip());
        }
    }
    PartMatches();
    return HasMove() && FindSolutions().empty();
}

// No shuffle can help: the task logics end the level.
engine::Routine SessionAssistant::EndWithoutMoves() {
    isPlaying = false;
    paused = inputLock.Take("no move left");
    co_await Show::HideBoard(1);
    RunUnshuffleFinish();
}

// They end the session, and all of its routines with it: so this one runs on the level's rules.
void SessionAssistant::RunUnshuffleFinish() {
    EventManager::GetSequence<ICoreTaskLogic>([](ICoreTaskLogic& logic) {
        return logic.UnshuffleFinishLevelRoutine();
    }).StartOn(*logic);
}

}  // namespace match3
