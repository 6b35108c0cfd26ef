#include "ui/windows/UIBaseWindow.h"

#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Control.h"
#include "engine/input/HitTest.h"
#include "ui/windows/UIMainController.h"

namespace ui {

using engine::Ref;
using engine::SceneObject;
using engine::Template;

NAMES(WindowState, Open, Closed, CloseAnimation, OpenAnimation)
FIELDS(UIBaseWindow, nameId, CurrentState, ContainerForChilds, ContainerForPopups, AdditionalRoots,
       windowsToPreload, popupsToPreload, windowAnimation, assetReferences, windowBase,
       _preventQueue, _preventEscape)
METHODS(UIBaseWindow, OpenWindow, OpenWindowInQueue, CloseWindow, TryCloseWindowByEscapeButton,
        HideWindowImmediately, ShowWindowImmediately, SwitchWindow)

void UIBaseWindow::WhenRead() {
    if (nameId.empty()) {
        nameId = Object().Name();
    }
    if (!windowAnimation) {
        windowAnimation = Object().Get<UIBaseWindowAnimation>();
    }
    if (!assetReferences) {
        assetReferences = Object().Get<UIAssetReferences>();
    }
}

void UIBaseWindow::CreateWindow() {
    PreloadChildren();
    if (CurrentState == WindowState::Open) {
        OpenWindow();
    } else {
        HideWindowImmediately();
    }
}

// --- opening and closing

static UIWindowAnimationController* WindowAnimations() {
    UIMainController* manager = UIMainController::Instance();
    return manager ? manager->animationController.Get() : nullptr;
}

void UIBaseWindow::OpenWindow() {
    if (assetReferences) {
        assetReferences->LoadAssets();
    }
    if (auto* animations = WindowAnimations()) {
        animations->PlayOpenAnimation(*this);
    } else {
        Object().SetActive(true);
        SwitchState(WindowState::Open);
    }
    TellOpened();
}

void UIBaseWindow::ShowWindowImmediately() {
    Object().SetActive(true);
    if (auto* animations = WindowAnimations()) {
        animations->ShowImmediately(*this);
    }
    SwitchState(WindowState::Open);
    TellOpened();
}

void UIBaseWindow::OpenWindowInQueue() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->OpenInQueue(*this);
    }
}

void UIBaseWindow::SwitchWindow() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->AutoCloseAllWindow();
    }
    OpenWindow();
}

void UIBaseWindow::CloseWindow() {
    if (!UIMainController::HasInstance()) {
        return;
    }
    if (auto* animations = WindowAnimations()) {
        animations->PlayCloseAnimation(*this);
        TellClosed();
    } else {
        HideWindowImmediately();
    }
    OnWindowClosed();
    StopWaiting();
}

void UIBaseWindow::HideWindowImmediately() {
    if (auto* animations = WindowAnimations()) {
        animations->HideImmediately(*this);
    }
    Object().SetActive(false);
    SwitchState(WindowState::Closed);
    TellClosed();
    StopWaiting();
}

bool UIBaseWindow::IsWaiting() const {
    UIMainController* manager = UIMainController::Instance();
    return manager && manager->IsInQueue(*this);
}

void UIBaseWindow::StopWaiting() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->LeaveQueue(*this);
    }
}

void UIBaseWindow::TryCloseWindowByEscapeButton() {
    if (!_preventEscape) {
        CloseWindow();
    }
}

void UIBaseWindow::SwitchState(WindowState state) {
    if (CurrentState != state) {
        CurrentState = state;
        // Who taps a window that is going means what was there a moment ago.
        if (auto* group = Object().Get<engine::CanvasGroup>()) {
            group->interactable = IsWindowVisible();
        }
        OnCurrentWindowState(state);
    }
}

bool UIBaseWindow::IsWindowVisible() const {
    return CurrentState == WindowState::Open || CurrentState == WindowState::OpenAnimation;
}

// Where one of its controls can be touched, nothing does.
std::string UIBaseWindow::WhatHinders() const {
    if (!IsWindowCompletelyOpen()) {
        return "it isn't open";
    }
    std::string hindrance = engine::WhatHinders(Object());
    for (const engine::Control* control : Object().FindAll<engine::Control>()) {
        if (hindrance.empty()) {
            break;
        }
        hindrance = engine::WhatHinders(control->Object());
    }
    return hindrance;
}

void UIBaseWindow::TellOpened() {
    if (!IsWindowVisible()) {  // whoever heard of it first has closed it at once
        return;
    }
    if (UIMainController* manager = UIMainController::Instance()) {
        if (!_preventQueue) {
            manager->AddWindowToQueue(*this);
        } else if (Object().Parent() == manager->windowsRoot) {
            // A hint doesn't count as open, but lies above whatever was opened before it.
            Object().SetSiblingIndex(static_cast<int>(manager->windowsRoot->Children().size()));
        }
        manager->ReportOpen(*this);
    }
    OnWindowOpen();
}

void UIBaseWindow::TellClosed() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->RemoveWindowFromQueue(*this);
        manager->ReportClose(*this);
    }
}

// --- windows inside this one

void UIBaseWindow::PreloadChildren() {
    if (ContainerForChilds) {
        for (const Ref<Template>& file : windowsToPreload) {
            if (UIBaseWindow* original = In(file)) {
                LoadChild(*original, *ContainerForChilds);
            }
        }
        for (auto& child : ContainerForChilds->Children()) {
            if (auto* window = child->Get<UIBaseWindow>()) {
                if (!_childWindows.emplace(window->nameId, window).second) {
                    throw std::invalid_argument(nameId + " has two children " + window->nameId);
                }
                window->ParentWindow = this;
            }
        }
    }
    for (const Ref<Template>& file : popupsToPreload) {
        if (UIBaseWindow* original = In(file)) {
            AddChildPopup(*original);
        }
    }
}

UIBaseWindow& UIBaseWindow::LoadChild(UIBaseWindow& original, SceneObject& container) {
    UIBaseWindow& child = UIMainController::Instance()->LoadWindowByPrefab(original);
    child.Object().SetParent(&container, engine::Keep::LocalPlace);
    return child;
}

void UIBaseWindow::AddChildPopup(UIBaseWindow& popup, SetParent setParent) {
    if (setParent == SetParent::No) {
        _childPopups.push_back(&popup);
    } else if (ContainerForPopups) {
        _childPopups.push_back(&LoadChild(popup, *ContainerForPopups));
    }
}

void UIBaseWindow::RemoveChildWindow(UIBaseWindow* child) {
    if (child) {
        std::erase(_childPopups, child);
        UIMainController::Instance()->RemoveWindow(*child);
    }
}

void UIBaseWindow::DestroyWindow() {
    std::vector<Ref<UIBaseWindow>> children;
    for (auto& [id, child] : _childWindows) {
        children.push_back(child);
    }
    children.insert(children.end(), _childPopups.begin(), _childPopups.end());
    for (Ref<UIBaseWindow>& child : children) {
        if (child) {
            UIMainController::Instance()->RemoveWindow(*child);
        }
    }
    Object().Destroy();
}

SceneObject& UIBaseWindow::AdditionalRoot(const std::string& name) const {
    for (SceneObject* root : AdditionalRoots) {
        if (root && root->Name() == name) {
            return *root;
        }
    }
    engine::Log::Warning("The window {0} has no root {1}", nameId, name);
    return Object();
}

UIBaseWindow* UIBaseWindow::FindRegistered(const std::string& nameId) {
    return UIMainController::FindWindow(nameId);
}

}  // namespace ui
