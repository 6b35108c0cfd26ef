#include "journal/puzzle/PuzzleJournalView.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"
#include "journal/UIBaseJournalWindow.h"
#include "journal/puzzle/PuzzleSystem.h"
#include "rewards/UIRewardPopupNew.h"
#include "rewards/UIRewardTooltipPopup.h"

namespace journal {

using engine::Ease;
using engine::Routine;
using engine::Seconds;
using engine::Tween;

FIELDS(PuzzleJournalView, _puzzleCovers, _puzzleFoldsGroup, _puzzleImage, _progresBar,
       _progressFadeComponent, _puzzlePiece, _vfx, _puzzleIcon, _presentIcon,
       _rewardTooltipPosition)
METHODS(PuzzleJournalView, OnButtonShowReward)

static void Play(const char* sound, int semitones = 0) {
    engine::Mixer::Play(engine::SoundLibrary::Find(sound), {.semitones = semitones});
}

void PuzzleJournalView::WhenEnabled() {
    if (PuzzleSystem* puzzle = PuzzleSystem::Instance()) {
        puzzle->UpdatePuzzleData();
        ShowWhatWasSeen();
        news = ShowNews().Start();
    }
}

void PuzzleJournalView::WhenDisabled() {
    UnlockJournal();
}

// While the journal fades in and out its pages are half clear, and the picture would be seen
// through its covers.
void PuzzleJournalView::EachLateStep() {
    constexpr float NearlyThere = 0.9f;
    const float shown = engine::CanvasGroup::Above(Object()).alpha;
    _puzzleImage->colour.a = std::clamp((shown - NearlyThere) / (1 - NearlyThere), 0.f, 1.f);
}

// --- as the player left it

void PuzzleJournalView::ShowWhatWasSeen() {
    const PuzzleSystem& puzzle = *PuzzleSystem::Instance();
    const PuzzleContentDay* day = puzzle.GetCurrentDayData();
    _puzzleImage->picture = day ? day->ImageName : engine::PictureName();
    const int flags = puzzle.PuzzlePiecesFlag();
    for (int piece = 0; piece < static_cast<int>(_puzzleCovers.size()); ++piece) {
        _puzzleCovers[piece]->colour.a = PuzzleSystem::CheckIsPuzzleOpened(flags, piece) ? 0 : 1;
    }
    const bool isWhole =
        PuzzleSystem::GetCountOfOpenedPieces(flags) == PuzzleSystem::PUZZLE_PIECES_COUNT;
    _puzzleFoldsGroup->alpha = _progressFadeComponent->alpha = isWhole ? 0 : 1;
    _progresBar->SetValue(puzzle.PieceProgress);
    _puzzlePiece->SetActive(false);
    UpdateProgressIcon();
}

void PuzzleJournalView::UpdateProgressIcon() {
    const PuzzleSystem& puzzle = *PuzzleSystem::Instance();
    const bool isNext = puzzle.PassedQuests() + 1 >= puzzle.TotalQuestsOfDay();
    _presentIcon->SetActive(isNext);
    _puzzleIcon->SetActive(!isNext);
}

// --- what has happened since

Routine PuzzleJournalView::ShowNews() {
    const PuzzleSystem& puzzle = *PuzzleSystem::Instance();
    const int opened = puzzle.PuzzlePiecesFlagNew() & ~puzzle.PuzzlePiecesFlag();
    const bool isFinished = puzzle.IsNeedShowReward();
    co_await engine::NextStep();  // the journal may still turn to another page
    if (isFinished) {
        LockJournal();
    }
    co_await Seconds(0.4);  // it opens
    co_await MoveBar();
    constexpr float LongestFlight = 0.45f;
    constexpr float AllFlights = 1.4f;
    const int pieces = PuzzleSystem::GetCountOfOpenedPieces(opened);
    const float flight = std::min(LongestFlight, AllFlights / static_cast<float>(pieces));
    for (int piece = 0; piece < static_cast<int>(_puzzleCovers.size()); ++piece) {
        if (PuzzleSystem::CheckIsPuzzleOpened(opened, piece)) {
            co_await OpenPiece(piece, flight);
        }
    }
    if (isFinished) {
        co_await FinishPicture();
        ShowReward();  // here, where Hurry() can stop it: what is waited for goes on by itself
    }
}

Routine PuzzleJournalView::MoveBar() {
    PuzzleSystem& puzzle = *PuzzleSystem::Instance();
    const float from = puzzle.PieceProgress;
    puzzle.PieceProgress = puzzle.GetPieceProgress();
    if (from != puzzle.PieceProgress) {
        co_await Tween::Value(_progresBar, from, puzzle.PieceProgress, 0.5f,
                              [bar = _progresBar](float value) { bar->SetValue(value); })
            .SetEase(Ease::OutCubic);
    }
}

Routine PuzzleJournalView::OpenPiece(int piece, float flight) {
    engine::Ref<engine::Image> cover = _puzzleCovers[piece];
    _puzzlePiece->SetActive(true);
    _puzzlePiece->SetWorldPosition(_puzzleIcon->WorldPosition());
    Play("shared:swap");
    Tween::Scale(_puzzlePiece, 1.5f, flight).From(0.6f);
    co_await Tween::MoveInWorld(_puzzlePiece, cover->Object().WorldPosition(), flight)
        .SetEase(Ease::InOutQuad);
    _puzzlePiece->SetActive(false);

    PuzzleSystem::Instance()->ShowPiece(piece);
    _vfx->Object().SetWorldPosition(cover->Object().WorldPosition());
    _vfx->Emit(10);
    Play("shared:match-3", engine::CascadeSemitones(piece + 1));
    Tween::Fade(cover, 0, 0.3f);
}

Routine PuzzleJournalView::FinishPicture() {
    Play("shared:grand");
    Tween::Fade(_progressFadeComponent, 0, 0.5f);
    co_await Tween::Fade(_puzzleFoldsGroup, 0, 0.8f);
    co_await Seconds(0.8);  // one looks at it
}

// Whoever taps has seen enough of it.
void PuzzleJournalView::Hurry() {
    if (news.IsRunning()) {
        news.Stop();
        Play("shared:grand");
        ShowReward();
        ShowWhatWasSeen();
    }
}

// --- the present

void PuzzleJournalView::ShowReward() {
    PuzzleSystem& puzzle = *PuzzleSystem::Instance();
    puzzle.ApplyNewState();  // from here on they have it
    rewards::UIRewardPopupNew::Claim(
        puzzle.GetRewardPack(), [self = engine::Ref(this)](const core::PopupCallbackParameters&) {
            if (self) {
                self->UnlockJournal();
            }
        });
}

void PuzzleJournalView::OnButtonShowReward() const {
    PuzzleSystem* puzzle = PuzzleSystem::Instance();
    rewards::UIRewardTooltipPopup::Show(puzzle ? puzzle->GetRewardPack() : nullptr,
                                        *_rewardTooltipPosition);
}

// Nobody leaves between the last piece and the present.
void PuzzleJournalView::LockJournal() {
    if (auto* journal = Object().FindAbove<UIBaseJournalWindow>()) {
        isLocked = true;
        _preventEscapeBackup = journal->PreventEscape();
        journal->PreventWindowEscape(true);
        journal->BlockInput(&Object());
        journal->OnBlockedTap.Add(this, &PuzzleJournalView::Hurry);
    }
}

void PuzzleJournalView::UnlockJournal() {
    auto* journal = Object().FindAbove<UIBaseJournalWindow>();
    if (journal && isLocked) {
        isLocked = false;
        journal->PreventWindowEscape(_preventEscapeBackup);
        journal->UnlockInput(&Object());
        journal->OnBlockedTap.Remove(this, &PuzzleJournalView::Hurry);
    }
}

}  // namespace journal
