#include "events/windows/UIEventWindow.h"

#include "core/localization/Language.h"
#include "events/CompositeEventItem.h"
#include "ui/screen/IGameScreen.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UIEventWindow, hideHUDOnOpen, sibling, whileItRuns, clock, goodbye)

void UIEventWindow::Init(CompositeEventItem& item) {
    if (m_Item) {
        m_Item->OnUpdateEvent.RemoveAll(this);
    }
    m_Item = &item;
    item.OnUpdateEvent.Add(this, &UIEventWindow::WhenUpdated);
    WhenUpdated();
}

// It may also go on again, when somebody puts the clock back.
void UIEventWindow::WhenUpdated() {
    if (clock) {
        clock->SetActive(m_Item->IsTimedEvent() && !m_Item->IsEventEnd());
    }
    if (std::exchange(isOver, m_Item->IsEventEnd()) == isOver) {
        return;
    }
    ui::SetActiveIfThere(whileItRuns, !isOver);
    ShowGoodbye(isOver);
    if (isOver) {
        WhenOver();
    }
}

void UIEventWindow::ShowGoodbye(bool shown) const {
    if (goodbye) {
        goodbye->Object().SetActive(shown);
        goodbye->SetText(core::Language::Get(m_Item->id + ".End", "Events"));
    }
}

void UIEventWindow::ShowTimeLeft(engine::Label& text) {
    text.SetText(m_Item->GetTimeLeftText());
    if (m_Item->IsEventEnd() && !isOver) {
        m_Item->NotificationTimerEnd();
    }
}

void UIEventWindow::OpenWindow() {
    UIPopupWindow::OpenWindow();
    if (hideHUDOnOpen) {
        HideHUD();
    }
}

void UIEventWindow::CloseWindow() {
    UIPopupWindow::CloseWindow();
    IsAutoOpen = false;
    // The next window may be open already, as that of a level's goals: then it is up to that one.
    if (hideHUDOnOpen && ui::UIMainController::Instance()->IsEmptyQuenue()) {
        ShowHUD();
    }
}

void UIEventWindow::CloseBelow() {
    ClosePopupAccepted();
    ShowHUD();
}

void UIEventWindow::HideHUD() {
    if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
        park->HideHUD();
    }
}

void UIEventWindow::ShowHUD() {
    if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
        park->ShowDefaultPanel();
    }
}

}  // namespace events
