#include "journal/puzzle/PuzzleSystem.h"

#include <algorithm>
#include <bit>

#include "core/util/Settings.h"
#include "engine/base/Random.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/SavePart.h"
#include "journal/puzzle/PuzzleData.h"
#include "settings/GameSettings.h"
#include "story/quests/Today.h"

namespace journal {

using game::Saved;
using story::Quest;

FIELDS(PuzzleSystem)

static const game::StartStep createPuzzle(game::GameStart::CreatePuzzle, [](game::Start) {
    if (!core::Settings::Get<settings::GameSettings>().disablePuzzle) {
        PuzzleSystem& puzzle = PuzzleSystem::CreateInstance(true);
        puzzle.UpdatePuzzleData();
        puzzle.PieceProgress = puzzle.GetPieceProgress();
    }
});

// --- the day

template <class Test>
int PuzzleSystem::CountQuests(Test test) const {
    story::Day* day = story::Today();
    auto* content = core::Settings::Find<PuzzleDatabase>();
    int count = 0;
    if (day && content) {
        for (auto& [id, quest] : day->Quests) {
            count += !content->Skips(id) && !quest->EndsTheDay() && test(*quest);
        }
    }
    return count;
}

int PuzzleSystem::TotalQuestsOfDay() const {
    return CountQuests([](const Quest&) { return true; });
}

int PuzzleSystem::PassedQuests() const {
    return CountQuests([](const Quest& quest) { return quest.IsComplete(); });
}

float PuzzleSystem::GetPieceProgress() const {
    const int all = TotalQuestsOfDay();
    return all ? static_cast<float>(PassedQuests()) / static_cast<float>(all) : 0;
}

int PuzzleSystem::EarnedPieces() const {
    const int all = TotalQuestsOfDay();
    return all ? PUZZLE_PIECES_COUNT * PassedQuests() / all : 0;
}

const PuzzleContentDay* PuzzleSystem::GetCurrentDayData() const {
    story::Day* day = story::Today();
    auto* content = core::Settings::Find<PuzzleDatabase>();
    if (!day || !content || TotalQuestsOfDay() == 0) {
        return nullptr;
    }
    const PuzzleContentChapter* chapter = content->Find(day->ParentChapter->Id);
    const PuzzleContentDay* found = chapter ? chapter->FindDay(day->Number) : nullptr;
    if (!chapter) {
        engine::Log::Error("Not found chapter {0}", day->ParentChapter->Id);
    } else if (!found) {
        engine::Log::Error("Not found day {0}", day->Number);
    }
    return found;
}

game::ProductsPack* PuzzleSystem::GetRewardPack() const {
    const PuzzleContentDay* day = GetCurrentDayData();
    game::ProductsPackStorage* packs = game::GameController::ProductPackStorage();
    return day && packs ? packs->GetPack<game::ProductsPack>(day->Reward) : nullptr;
}

// --- the pieces

// Only the save knows which are open. It may be older than the quests or of another day, so what is
// missing is made up for.
void PuzzleSystem::UpdatePuzzleData() {
    const int earned = EarnedPieces();
    auto& saved = Saved<PuzzleData>();
    saved.puzzlePieceFlagsNext &= AllPieces;
    if (GetCountOfOpenedPieces(saved.puzzlePieceFlagsNext) > earned) {
        saved.puzzlePieceFlagsNext = 0;
        PieceProgress = 0;
    }
    saved.puzzlePieceFlags &= saved.puzzlePieceFlagsNext;
    while (GetCountOfOpenedPieces(saved.puzzlePieceFlagsNext) < earned) {
        OpenNextPuzzlePiece(saved.puzzlePieceFlagsNext);
    }
}

int PuzzleSystem::PuzzlePiecesFlag() const {
    return Saved<PuzzleData>().puzzlePieceFlags;
}

int PuzzleSystem::PuzzlePiecesFlagNew() const {
    return Saved<PuzzleData>().puzzlePieceFlagsNext;
}

bool PuzzleSystem::IsNeedShowReward() const {
    return PuzzlePiecesFlagNew() == AllPieces && PuzzlePiecesFlag() != AllPieces;
}

// The last one counts with the present: whoever leaves between the two finds both again.
void PuzzleSystem::ShowPiece(int piece) {
    int& seen = Saved<PuzzleData>().puzzlePieceFlags;
    if (const int now = seen | 1 << piece; now != AllPieces) {
        seen = now;
    }
}

void PuzzleSystem::ApplyNewState() {
    Saved<PuzzleData>().puzzlePieceFlags = PuzzlePiecesFlagNew();
    PieceProgress = GetPieceProgress();
}

int PuzzleSystem::GetCountOfOpenedPieces(int flags) {
    return std::popcount(static_cast<unsigned>(flags & AllPieces));
}

void PuzzleSystem::OpenNextPuzzlePiece(int& flags) {
    std::vector<int> covered;
    for (int piece = 0; piece < PUZZLE_PIECES_COUNT; ++piece) {
        if (!CheckIsPuzzleOpened(flags, piece)) {
            covered.push_back(piece);
        }
    }
    if (!covered.empty()) {
        flags |= 1 << engine::Random::Decoration().Pick(covered);
    }
}

}  // namespace journal
