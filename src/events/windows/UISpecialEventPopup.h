#pragma once

#include "engine/canvas/Label.h"
#include "events/windows/UIEventWindow.h"
#include "levelscreen/windows/UIAdditionalMatch3Button.h"
#include "ui/widgets/UIProgress.h"
#include "ui/windows/UIUpdater.h"

namespace events {

class LevelEventPart;
class RewardPart;

// The window of a live event: the time that is left, how far the player has come on its levels, and
// the way into the next one. Whatever the file leaves out isn't shown. What it says stands in the
// sheet Events, as NightPicnic.Line, .Win and .End.
class UISpecialEventPopup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<levelscreen::UIAdditionalMatch3Button> match3Button;
    engine::Ref<engine::Label> timerTextElement;
    engine::Ref<ui::UIUpdater> timerUpdater;  // unless told, that beside the text
    engine::Ref<ui::UIProgress> progressBar;
    engine::Refs<ui::UIProgress> additionalProgressBar;  // others that show the same
    engine::Ref<engine::Label> descriptionText;
    engine::Event<CompositeEventItem*> progressEvent;  // all of it was brought up to date
    bool trackSpecialEventShowUp = true;

    void Init(CompositeEventItem& item) override;
    void OpenWindow() override;
    using UIEventWindow::CloseWindow;
    void CloseWindow() override;
    virtual void ShowPopup();  // closes this one and opens that of its event

protected:
    virtual void OnInit(CompositeEventItem&) { InitElements(); }
    virtual void InitElements();
    virtual void UpdateElements();
    virtual void ReceivReward(int reward);
    virtual void OnStartLevel() { ClosePopupAccepted(); }
    virtual void UpdateTimerText();
    virtual void TrackPopupShowUp() const;
    void Say(const char* what);  // ".Line", say
    // So many levels are won, and the player has seen so many of them.
    virtual void ShowProgress(int won, int seen);

    engine::Ref<LevelEventPart> m_LevelPart;  // null when the event has none
    engine::Ref<RewardPart> m_RewardPart;     // the same

private:
    void ShowLevels();
    void StartTimer();

    bool hasWon = false;  // a level that it shows since it opened
};

}  // namespace events
