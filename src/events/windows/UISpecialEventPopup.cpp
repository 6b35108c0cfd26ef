#include "events/windows/UISpecialEventPopup.h"

#include <utility>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventShowUp.h"
#include "core/localization/Language.h"
#include "engine/base/IfAlive.h"
#include "events/CompositeEventItem.h"
#include "events/parts/AudioPart.h"
#include "events/parts/LevelEventPart.h"
#include "events/parts/RewardPart.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UISpecialEventPopup, match3Button, timerTextElement, timerUpdater, progressBar,
       additionalProgressBar, descriptionText, progressEvent, trackSpecialEventShowUp)
METHODS(UISpecialEventPopup, ShowPopup)

void UISpecialEventPopup::Init(CompositeEventItem& item) {
    UIEventWindow::Init(item);
    m_LevelPart = item.GetPart<LevelEventPart>();
    m_RewardPart = item.GetPart<RewardPart>();
    OnInit(item);
}

void UISpecialEventPopup::InitElements() {
    if (match3Button) {
        match3Button->Object().SetActive(m_LevelPart);
    }
    if (match3Button && m_LevelPart) {
        match3Button->type = m_LevelPart->match3Data.type;
        match3Button->key = m_LevelPart->match3Data.key;
    }
    if (timerTextElement) {
        timerTextElement->Object().SetActive(Item()->IsTimedEvent());
        if (Item()->IsTimedEvent()) {
            StartTimer();
        }
    }
}

void UISpecialEventPopup::OpenWindow() {
    UIEventWindow::OpenWindow();
    if (!Item()) {
        return;  // somebody has opened it by its name alone
    }
    if (auto* audio = Item()->GetPart<AudioPart>()) {
        audio->PlayEventMusic();
    }
    hasWon = false;
    UpdateElements();
    if (match3Button) {
        match3Button->OnClick.Add(this, &UISpecialEventPopup::OnStartLevel);
    }
    if (trackSpecialEventShowUp) {
        TrackPopupShowUp();
    }
}

void UISpecialEventPopup::CloseWindow() {
    UIEventWindow::CloseWindow();
    if (auto* audio = Item() ? Item()->GetPart<AudioPart>() : nullptr) {
        audio->PlayDefaultMusic();
    }
    if (match3Button) {
        match3Button->OnClick.Remove(this, &UISpecialEventPopup::OnStartLevel);
    }
}

void UISpecialEventPopup::ShowPopup() {
    ClosePopupAccepted();
    Item()->ShowPopup();
}

// --- what it shows

void UISpecialEventPopup::UpdateElements() {
    if (m_LevelPart) {
        ShowLevels();
    }
    progressEvent(Item());
}

void UISpecialEventPopup::ShowProgress(int won, int seen) {
    const int end = m_LevelPart->match3Data.level;
    if (progressBar) {
        progressBar->MoveTo(end, won, seen);
    }
    for (ui::UIProgress* other : additionalProgressBar) {
        other->MoveTo(end, won, seen);
    }
}

void UISpecialEventPopup::ShowLevels() {
    const int won = m_LevelPart->GetCurrentLevel();
    const int seen = std::exchange(m_LevelPart->Progress, won);
    ShowProgress(won, seen);
    const bool isDone = won + 1 >= m_LevelPart->match3Data.level || Item()->IsEventEnd();
    hasWon = hasWon || won > seen;
    Say(isDone ? ".End" : hasWon ? ".Win" : ".Line");
    ShowGoodbye(isDone);
    if (descriptionText && goodbye) {
        descriptionText->Object().SetActive(!isDone);
    }
    if (match3Button) {
        match3Button->Object().SetActive(false);  // it reads its level when it appears
        match3Button->Object().SetActive(!isDone);
    }
    if (int due = m_RewardPart ? m_RewardPart->FindDue(won) : -1; due >= 0) {
        ReceivReward(due);
    }
}

void UISpecialEventPopup::Say(const char* what) {
    ui::SetTextIfThere(descriptionText, core::Language::Get(Item()->id + what, "Events"));
}

void UISpecialEventPopup::ReceivReward(int reward) {
    m_RewardPart->ApplyReward(reward);
}

// --- the time that is left

void UISpecialEventPopup::StartTimer() {
    if (!timerUpdater) {
        timerUpdater = timerTextElement->Object().Get<ui::UIUpdater>();
    }
    if (timerUpdater) {
        timerUpdater->StartUpdater(engine::IfAlive(this, &UISpecialEventPopup::UpdateTimerText), 1);
    }
}

void UISpecialEventPopup::UpdateTimerText() {
    ShowTimeLeft(*timerTextElement);
}

void UISpecialEventPopup::TrackPopupShowUp() const {
    analytics::AnalyticsController::Call(&analytics::ISpecialEventHandler::SpecialEventShowUp,
                                         {.eventName = Item()->id,
                                          .isAuto = IsAutoOpen ? 0 : 1,
                                          .timeToEnd = Item()->GetSecondsLeft()});
}

}  // namespace events
