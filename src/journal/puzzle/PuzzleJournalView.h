#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Slider.h"
#include "engine/motion/Particles.h"
#include "engine/scene/Routine.h"

namespace journal {

// The picture of the day in the journal. Whenever it comes into view it shows what has happened
// since: the bar moves on, and the new pieces are taken away one after the other. Once nothing
// covers the picture, the player gets its present; a tap brings it at once.
class PuzzleJournalView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::Image> _puzzleCovers;  // one over each piece
    engine::Ref<engine::CanvasGroup> _puzzleFoldsGroup;
    engine::Ref<engine::Image> _puzzleImage;
    engine::Ref<engine::Slider> _progresBar;
    engine::Ref<engine::CanvasGroup> _progressFadeComponent;
    engine::Ref<engine::SceneObject> _puzzlePiece;  // flies to the next piece
    engine::Ref<engine::Particles> _vfx;
    engine::Ref<engine::SceneObject> _puzzleIcon;
    engine::Ref<engine::SceneObject> _presentIcon;  // one more quest, and the picture is whole
    engine::Ref<engine::SceneObject> _rewardTooltipPosition;

    void OnButtonShowReward() const;  // what there is in the present

    void WhenEnabled() override;
    void WhenDisabled() override;
    void EachLateStep() override;

private:
    void ShowWhatWasSeen();
    void UpdateProgressIcon();
    engine::Routine ShowNews();
    engine::Routine MoveBar();
    engine::Routine OpenPiece(int piece, float flight);
    engine::Routine FinishPicture();
    void Hurry();
    void ShowReward();
    void LockJournal();
    void UnlockJournal();

    engine::RoutineHandle news;
    bool isLocked = false;
    bool _preventEscapeBackup = false;  // whether the journal's back key did nothing before
};

}  // namespace journal
