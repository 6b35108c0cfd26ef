#pragma once

#include <deque>
#include <functional>
#include <string>
#include <type_traits>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/canvas/Canvas.h"
#include "engine/input/Keys.h"
#include "ui/animations/UIWindowAnimationController.h"
#include "ui/screen/AnchorsController.h"
#include "ui/screen/CanvasRendererModeController.h"
#include "ui/windows/IUIDisableAutoClose.h"
#include "ui/windows/PopupDatabase.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

// The window manager. It finds windows by their names, knows which are open and in which order, and
// gives the back key to the topmost. The first one open is the base screen, which stays: the park,
// or the level. It sits on the canvas of scenes/UIRoot.scene and outlives all scenes.
class UIMainController : public core::MonoSingleton<UIMainController>, public engine::TakesBackKey {
    REFLECTED(core::MonoSingleton<UIMainController>)

    AnchorsController anchorController;
    engine::Refs<ReferenceWindow> preloadedWindows;
    engine::Ref<engine::SceneObject> windowsRoot;  // the one opened last lies above the others
    engine::Ref<engine::SceneObject> sortedWindowsRoot;  // in the order of the database
    engine::Ref<engine::SceneObject> preloadedWindowsRoot;
    engine::Ref<engine::SceneObject> poolContainer;                // for what others keep ready
    engine::Ref<UIWindowAnimationController> animationController;  // without one nothing moves
    engine::Ref<engine::Canvas> canvas;
    engine::Ref<CanvasRendererModeController> canvasRendererModeController;
    engine::Ref<PopupDatabase> popupDatabase;

    static inline engine::Event<std::string> OnWindowAdded;
    static inline engine::Event<std::string> OnWindowRemoved;
    static inline engine::Event<UIBaseWindow&> OnWindowOpened;
    static inline engine::Event<UIBaseWindow&> OnWindowClosed;

    engine::Canvas& Canvas() const { return *canvas; }

    // --- windows by name

    bool HasWindow(const std::string& nameId) const { return Find(nameId) != nullptr; }
    // Made from its file when it isn't there yet; null when there is no such file, or when it is no
    // T.
    UIBaseWindow* GetWindow(const std::string& nameId);
    template <class T>
    T* GetWindow(const std::string& nameId) {
        return dynamic_cast<T*>(GetWindow(nameId));
    }
    // One more of a file, under a name of its own: live events of one kind have a window each.
    UIBaseWindow* GetWindow(const std::string& file, const std::string& nameId);
    // The same where there may be no windows at all, as while a computer plays.
    template <class T = UIBaseWindow>
    static T* FindWindow(const std::string& nameId) {
        return HasInstance() ? Instance()->GetWindow<T>(nameId) : nullptr;
    }
    // The same, but null as long as nobody has needed it: this one doesn't make it.
    template <class T = UIBaseWindow>
    static T* FindMadeWindow(const std::string& nameId) {
        return HasInstance() && Instance()->HasWindow(nameId) ? Instance()->GetWindow<T>(nameId)
                                                              : nullptr;
    }
    template <class T>
    void Call(const std::function<void(T&)>& action);

    // The one that is registered under the name of `original`, else a copy of it.
    enum class AttachToUIRoot { No, Yes };
    UIBaseWindow& LoadWindowByPrefab(UIBaseWindow& original,
                                     AttachToUIRoot attach = AttachToUIRoot::No, int index = -1);
    // Always a copy; throws when its name is taken.
    template <class T>
    T& LoadWindowByPrefab(std::type_identity_t<T>& original, AttachToUIRoot attach, int index) {
        return dynamic_cast<T&>(MakeWindow(original, attach, index));
    }

    void AddWindow(UIBaseWindow& window) { Register(window, -1); }  // throws when its name is taken
    void RemoveWindow(UIBaseWindow& window);

    // --- what is open

    int ActiveWindowsCount() const { return static_cast<int>(_activeWindowsQueue.size()); }
    bool IsEmptyQuenue() const { return ActiveWindowsCount() < 2; }  // but for the base screen
    // The topmost; null when there is only the base screen.
    UIBaseWindow* GetLastWindow() const { return IsEmptyQuenue() ? nullptr : GetTopWindow(); }
    UIBaseWindow* GetTopWindow() const;  // that may be the base screen

    // All but those marked with IUIDisableAutoClose, the topmost first.
    void AutoCloseAllWindow() { CloseAllBut<IUIDisableAutoClose>(); }
    template <class T>
    void AutoCloseAllWindow() {
        CloseAllBut<IUIDisableAutoClose, T>();
    }

    // The base screen stays. So ends what belongs to a level or to a scene.
    void CloseAllOverBaseScreen() { CloseAllBut<IUIDisableAutoClose>(1); }

    // Now, or when nothing but the base screen is open any more.
    void OpenInQueue(UIBaseWindow& window);
    // Who waits goes on waiting while this says yes: on the way into a level he would open below
    // it, where nobody sees him, and nobody else would have his turn.
    static inline bool (*queueRests)() = [] { return false; };
    // Who waited before a scene of the story began goes on waiting until its end.
    static inline bool (*isSceneOn)() = [] { return false; };
    void LeaveQueue(const UIBaseWindow& window) { std::erase(_toOpenWindowsQueue, &window); }
    bool IsInQueue(const UIBaseWindow& window) const;
    void TryOpenWindowFromOpenQueue();
    void OpenNextSoon();

    // --- called by windows

    void AddWindowToQueue(UIBaseWindow& window);  // of the open ones
    void RemoveWindowFromQueue(UIBaseWindow& window);
    void ReportOpen(UIBaseWindow& window) { OnWindowOpened(window); }
    void ReportClose(UIBaseWindow& window) { OnWindowClosed(window); }

    void Init() override;
    void EachStep() override;
    bool WhenBackKeyPressed() override;

private:
    struct Registered {
        std::string nameId;
        engine::Ref<UIBaseWindow> window;
        int index = -1;  // in the database
    };

    UIBaseWindow* Find(const std::string& nameId) const;
    UIBaseWindow& MakeWindow(UIBaseWindow& original, AttachToUIRoot attach, int index) {
        return MakeWindow(original, original.nameId, attach, index);
    }
    UIBaseWindow& MakeWindow(UIBaseWindow& original, const std::string& nameId,
                             AttachToUIRoot attach, int index);
    engine::SceneObject* RootFor(AttachToUIRoot attach, int index) const;
    void RefuseIfTaken(const std::string& nameId) const;
    void Register(UIBaseWindow& window, int index);
    bool IsActive(const UIBaseWindow* window) const;
    void FitToScreen();
    void ForgetDestroyedWindows();

    template <class... Spared>
    void CloseAllBut(std::size_t lowest = 0);

    std::vector<Registered> _dict;  // in the order of their registration
    std::vector<engine::Ref<UIBaseWindow>> _activeWindowsQueue;  // the topmost is the last
    // What was to open in the park doesn't do so over the board of a level, nor in a scene that has
    // begun since.
    struct Waiting {
        engine::Ref<UIBaseWindow> window;
        bool isForLevel = false;
        bool isOfScene = false;

        bool operator==(const UIBaseWindow* other) const { return window == other; }
    };
    std::deque<Waiting> _toOpenWindowsQueue;
    engine::Vec2 screen;   // that the canvas fits
    float usualMatch = 0;  // as the scene set it
};

// The window of a class, which says the name of its file in windows/. Null where there is none.
//
//     if (auto* settings = ui::Window<UISettingsWindow>()) ...
//
// A class with several files, and what data chooses, is found by name: FindWindow.
template <class T>
T* Window() {
    return UIMainController::FindWindow<T>(T::File);
}
// Null also as long as nobody has needed it: this one doesn't make it.
template <class T>
T* MadeWindow() {
    return UIMainController::FindMadeWindow<T>(T::File);
}

template <class T>
void UIMainController::Call(const std::function<void(T&)>& action) {
    for (const Registered& entry : std::vector(_dict)) {
        if (T* fitting = dynamic_cast<T*>(entry.window.Get())) {
            action(*fitting);
        }
    }
}

template <class... Spared>
void UIMainController::CloseAllBut(std::size_t lowest) {
    std::vector<engine::Ref<UIBaseWindow>> open = _activeWindowsQueue;
    for (std::size_t i = open.size(); i-- > lowest;) {
        UIBaseWindow* window = open[i];
        if (window && IsActive(window) && !(dynamic_cast<Spared*>(window) || ...)) {
            window->CloseWindow();
        }
    }
}

}  // namespace ui
