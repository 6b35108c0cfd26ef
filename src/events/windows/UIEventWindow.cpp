#include "events/windows/UIEventWindow.h"

#include "events/CompositeEventItem.h"
#include "mainscreen/UIGameWindow.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UIEventWindow, hideHUDOnOpen, sibling)

void UIEventWindow::Init(CompositeEventItem& item) {
    m_Item = &item;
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

void UIEventWindow::HideHUD() {
    if (auto* park = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        park->HideHUD();
    }
}

void UIEventWindow::ShowHUD() {
    if (auto* park = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        park->ShowHUD();
    }
}

}  // namespace events
