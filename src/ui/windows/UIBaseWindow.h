#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "core/util/InstantiateExtension.h"
#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "ui/animations/UIBaseWindowAnimation.h"
#include "ui/windows/UIAssetReferences.h"
#include "ui/windows/WindowState.h"

namespace ui {

// A window of the game: the component on the root of a file in windows/. It is made once, when
// somebody first asks the window manager for it, and from then on only shown and hidden.
//
//     ui::Window<UISettingsWindow>()->OpenWindow();
class UIBaseWindow : public engine::Component {
    REFLECTED(engine::Component)

    std::string nameId;  // by which the manager knows it; empty in a file: its object's name
    // Open in a file: it opens when it is made. All others are made hidden.
    WindowState CurrentState = WindowState::Closed;

    engine::Ref<engine::SceneObject> ContainerForChilds;
    engine::Ref<engine::SceneObject> ContainerForPopups;
    engine::Refs<engine::SceneObject> AdditionalRoots;  // for children, by their names
    engine::Refs<engine::Template> windowsToPreload;
    engine::Refs<engine::Template> popupsToPreload;
    engine::Ref<UIBaseWindowAnimation> windowAnimation;  // unless told, that on the same object
    engine::Ref<UIAssetReferences> assetReferences;      // the same
    engine::Ref<engine::SceneObject> windowBase;         // its main panel
    bool _preventQueue = false;                          // doesn't count as open for anybody else
    bool _preventEscape = false;                         // the back key leaves it alone

    engine::Ref<UIBaseWindow> ParentWindow;

    engine::Event<WindowState> OnCurrentWindowState;
    engine::Event<> OnWindowOpen;
    engine::Event<> OnWindowClosed;  // its closing has begun; not when it is hidden at once

    // --- opening and closing

    virtual void OpenWindow();
    // Waits until nothing but the base screen is open.
    virtual void OpenWindowInQueue();
    virtual void CloseWindow();
    virtual void TryCloseWindowByEscapeButton();
    // Without their animations.
    virtual void HideWindowImmediately();
    virtual void ShowWindowImmediately();
    // In place of all others that are open.
    void SwitchWindow();

    virtual bool IsWindowVisible() const;
    bool IsWindowCompletelyOpen() const { return CurrentState == WindowState::Open; }
    bool IsWindowCompletelyClosed() const { return CurrentState == WindowState::Closed; }
    WindowState CurrentWindowState() const { return CurrentState; }
    bool IsStateCallbackNull() const { return OnCurrentWindowState.Empty(); }
    virtual void SwitchState(WindowState state);

    // Not what it says of itself, but what a person finds: why it can't be seen and pressed, or
    // nothing when it can.
    std::string WhatHinders() const;
    bool IsSeen() const { return WhatHinders().empty(); }

    bool PreventQueue() const { return _preventQueue; }
    bool PreventEscape() const { return _preventEscape; }
    void PreventWindowQueue(bool prevent) { _preventQueue = prevent; }
    void PreventWindowEscape(bool prevent) { _preventEscape = prevent; }

    // --- windows inside this one

    // The registered window of the template's name, else a copy that belongs to this window alone.
    template <class T>
    T* AddChildWindow(T& original, core::Sibling sibling, core::CopyIs copyIs) {
        return AddChildWindow(original, Object(), sibling, copyIs);
    }
    // Below one of the AdditionalRoots.
    template <class T>
    T* AddChildWindow(T& original, const std::string& rootId, core::Sibling sibling,
                      core::CopyIs copyIs) {
        return AddChildWindow(original, AdditionalRoot(rootId), sibling, copyIs);
    }
    template <class T>
    T* AddChildWindow(T& original, engine::SceneObject& root, core::Sibling sibling,
                      core::CopyIs copyIs);

    // The first that was added of a type, or of a type and a name; null when there is none.
    template <class T>
    T* GetChildWindow(const std::string& id = "") const;

    // Into ContainerForPopups, or as it is.
    enum class SetParent { No, Yes };
    void AddChildPopup(UIBaseWindow& popup, SetParent setParent = SetParent::Yes);
    void RemoveChildWindow(UIBaseWindow* child);

    // Called by the window manager: RemoveWindow() there is how to get rid of a window.
    void DestroyWindow();
    // It was closed, hidden or removed, though it may have waited for its turn to open.
    virtual void StopWaiting();

    // The one in a scene file, to be copied; null when it has none.
    static UIBaseWindow* In(const engine::Template* file) {
        return file ? file->Root().Get<UIBaseWindow>() : nullptr;
    }

    void WhenRead() override;
    void WhenCreated() override { CreateWindow(); }

protected:
    virtual void CreateWindow();
    bool IsWaiting() const;  // in the queue

private:
    void TellOpened();
    void TellClosed();
    void PreloadChildren();
    UIBaseWindow& LoadChild(UIBaseWindow& original, engine::SceneObject& container);
    engine::SceneObject& AdditionalRoot(const std::string& name) const;
    static UIBaseWindow* FindRegistered(const std::string& nameId);

    std::map<std::string, engine::Ref<UIBaseWindow>> _childWindows;
    std::vector<engine::Ref<UIBaseWindow>> _childPopups;
};

template <class T>
T* UIBaseWindow::AddChildWindow(T& original, engine::SceneObject& root, core::Sibling sibling,
                                core::CopyIs copyIs) {
    if (UIBaseWindow* registered = FindRegistered(original.nameId)) {
        return &dynamic_cast<T&>(*registered);
    }
    T& child = core::InstantiateExtension::InstantiateClone(original, root, sibling, copyIs);
    child.ParentWindow = this;
    _childPopups.push_back(&child);
    return &child;
}

template <class T>
T* UIBaseWindow::GetChildWindow(const std::string& id) const {
    for (UIBaseWindow* child : _childPopups) {
        T* fitting = dynamic_cast<T*>(child);
        if (fitting && (id.empty() || fitting->nameId == id)) {
            return fitting;
        }
    }
    return nullptr;
}

}  // namespace ui
