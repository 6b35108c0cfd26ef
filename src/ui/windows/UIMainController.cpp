#include "ui/windows/UIMainController.h"

#include <algorithm>
#include <stdexcept>

#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "core/util/Whereabouts.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Preferences.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/draw/Display.h"
#include "engine/input/Input.h"
#include "engine/scene/World.h"
#include "ui/screen/IGameScreen.h"

namespace ui {

using engine::Keep;
using engine::Ref;
using engine::SceneObject;
using engine::World;

FIELDS(UIMainController, preloadedWindows, windowsRoot, sortedWindowsRoot, preloadedWindowsRoot,
       poolContainer, animationController, canvas, canvasRendererModeController, popupDatabase)

static bool IsDestroyed(const UIBaseWindow* window) {
    return !window;
}

template <class Windows>
static bool IsAmong(const Windows& windows, const UIBaseWindow* window) {
    return std::find(windows.begin(), windows.end(), window) != windows.end();
}

void UIMainController::Init() {
    usualMatch = canvas ? canvas->match : 0;
    FitToScreen();
    World::Current().KeepAcrossScenes(Object());
    engine::Input::WantBackKey(*this);
    for (const Ref<ReferenceWindow>& reference : preloadedWindows) {
        SceneObject& made =
            World::Current().Clone(reference->GetSource()->Object(), preloadedWindowsRoot);
        AddWindow(made.Need<UIBaseWindow>());
    }
    if (engine::Preferences::GetWhole("PerformanceMonitor") == 1) {
        if (UIBaseWindow* monitor = GetWindow("PerformanceMonitor")) {
            monitor->OpenWindow();
        }
    }
}

void UIMainController::EachStep() {
    if (screen != engine::Display::Size()) {
        FitToScreen();
    }
    ForgetDestroyedWindows();
}

// The wider the screen, the more its height decides how large everything is, until it alone does.
void UIMainController::FitToScreen() {
    constexpr float DEFAULT_SCREEN_RATIO = 16.f / 9;
    constexpr float FACTOR = 4.f / 3;
    screen = engine::Display::Size();
    float ratio = screen.x / screen.y;
    if (canvas) {
        bool isWide = ratio > DEFAULT_SCREEN_RATIO;
        canvas->match =
            isWide ? std::min((ratio - DEFAULT_SCREEN_RATIO) * FACTOR, 1.f) : usualMatch;
        canvas->Fit();
    }
}

// Of those that the database lists, the later one lies over the other, whichever opened last.
static bool LiesOver(const SceneObject& one, const SceneObject& other, const SceneObject* sorted) {
    return one.Parent() == sorted &&
           (other.Parent() != sorted || one.SiblingIndex() > other.SiblingIndex());
}

// A lesson that waits for another window lets that one be pressed.
static bool LetsFingersThrough(const UIBaseWindow& window) {
    const auto* group = window.Object().Get<engine::CanvasGroup>();
    return group && !group->touchable;
}

// It goes to the window that a finger would reach. That isn't always the one opened last: a message
// lies over whatever comes after it.
bool UIMainController::WhenBackKeyPressed() {
    UIBaseWindow* top = nullptr;
    for (UIBaseWindow* window : _activeWindowsQueue) {
        const bool isReached = window && !LetsFingersThrough(*window);
        if (isReached && !(top && LiesOver(top->Object(), window->Object(), sortedWindowsRoot))) {
            top = window;
        }
    }
    if (top) {
        top->TryCloseWindowByEscapeButton();
    }
    return top;
}

// --- windows by name

UIBaseWindow* UIMainController::Find(const std::string& nameId) const {
    auto found = std::ranges::find_if(_dict, [&nameId](const Registered& entry) {
        return entry.window && entry.nameId == nameId;
    });
    return found == _dict.end() ? nullptr : found->window.Get();
}

UIBaseWindow* UIMainController::GetWindow(const std::string& nameId) {
    return GetWindow(nameId, nameId);
}

UIBaseWindow* UIMainController::GetWindow(const std::string& file, const std::string& nameId) {
    UIBaseWindow* window = Find(nameId);
    if (window || !popupDatabase) {
        return window;
    }
    auto [original, index] = popupDatabase->GetWindow(file);
    return original ? &MakeWindow(*original, nameId, AttachToUIRoot::Yes, index) : nullptr;
}

UIBaseWindow& UIMainController::LoadWindowByPrefab(UIBaseWindow& original, AttachToUIRoot attach,
                                                   int index) {
    UIBaseWindow* window = GetWindow(original.nameId);
    if (window && attach == AttachToUIRoot::Yes) {
        window->Object().SetParent(RootFor(attach, index), Keep::LocalPlace);
    }
    return window ? *window : MakeWindow(original, attach, index);
}

UIBaseWindow& UIMainController::MakeWindow(UIBaseWindow& original, const std::string& nameId,
                                           AttachToUIRoot attach, int index) {
    RefuseIfTaken(nameId);
    SceneObject& made = World::Current().Clone(original.Object(), RootFor(attach, index));
    UIBaseWindow& window = made.Need<UIBaseWindow>();
    window.nameId = nameId;
    Register(window, index);
    return window;
}

SceneObject* UIMainController::RootFor(AttachToUIRoot attach, int index) const {
    if (attach == AttachToUIRoot::No) {
        return nullptr;
    }
    return index >= 0 ? sortedWindowsRoot : windowsRoot;
}

void UIMainController::RefuseIfTaken(const std::string& nameId) const {
    if (HasWindow(nameId)) {
        throw std::invalid_argument("there is a window " + nameId + " already");
    }
}

void UIMainController::Register(UIBaseWindow& window, int index) {
    ForgetDestroyedWindows();  // so that nobody hears of its namesake's end after this
    RefuseIfTaken(window.nameId);
    if (index >= 0) {  // above all whose index is not higher
        auto below = std::ranges::count_if(_dict, [index](const Registered& entry) {
            return entry.index >= 0 && entry.index <= index;
        });
        window.Object().SetSiblingIndex(static_cast<int>(below));
    }
    _dict.push_back({window.nameId, &window, index});
    OnWindowAdded(window.nameId);
}

// A window inside another may be none of the registered ones, though it has the name of one.
void UIMainController::RemoveWindow(UIBaseWindow& window) {
    if (Find(window.nameId) == &window) {
        OnWindowRemoved(window.nameId);
        std::erase_if(_dict, [&](const Registered& entry) { return entry.window == &window; });
    }
    if (animationController) {
        animationController->RemoveWindowAnimation(window);
    }
    RemoveWindowFromQueue(window);
    window.StopWaiting();
    window.DestroyWindow();
}

// One that goes with its scene, say, tells nobody.
void UIMainController::ForgetDestroyedWindows() {
    auto isGone = [](const Registered& entry) { return !entry.window; };
    for (auto gone = std::ranges::find_if(_dict, isGone); gone != _dict.end();
         gone = std::ranges::find_if(_dict, isGone)) {
        std::string nameId = std::move(gone->nameId);
        _dict.erase(gone);
        OnWindowRemoved(nameId);
    }
    std::erase(_toOpenWindowsQueue, nullptr);
    if (std::erase_if(_activeWindowsQueue, IsDestroyed) > 0) {
        OpenNextSoon();
    }
}

// --- what is open

bool UIMainController::IsActive(const UIBaseWindow* window) const {
    return IsAmong(_activeWindowsQueue, window);
}

UIBaseWindow* UIMainController::GetTopWindow() const {
    return _activeWindowsQueue.empty() ? nullptr : _activeWindowsQueue.back().Get();
}

void UIMainController::AddWindowToQueue(UIBaseWindow& window) {
    // The park's screen comes back from a level below what has opened over the park meanwhile.
    const bool isLowest = dynamic_cast<IGameScreen*>(&window) != nullptr;
    std::erase(_activeWindowsQueue, &window);
    _activeWindowsQueue.emplace(isLowest ? _activeWindowsQueue.begin() : _activeWindowsQueue.end(),
                                &window);
    if (window.Object().Parent() == windowsRoot) {
        const int highest = static_cast<int>(windowsRoot->Children().size());
        window.Object().SetSiblingIndex(isLowest ? 0 : highest);
    }
}

void UIMainController::RemoveWindowFromQueue(UIBaseWindow& window) {
    std::erase(_activeWindowsQueue, &window);
    OpenNextSoon();
}

void UIMainController::OpenInQueue(UIBaseWindow& window) {
    if (IsEmptyQuenue() && !queueRests()) {
        window.OpenWindow();
        return;
    }
    auto waiting = std::find(_toOpenWindowsQueue.begin(), _toOpenWindowsQueue.end(), &window);
    if (waiting == _toOpenWindowsQueue.end()) {
        _toOpenWindowsQueue.emplace_back(&window, core::Whereabouts::IsInLevel(), isSceneOn());
    } else if (isSceneOn()) {
        waiting->isOfScene = true;  // which may wait for it
    }
}

bool UIMainController::IsInQueue(const UIBaseWindow& window) const {
    return IsAmong(_toOpenWindowsQueue, &window);
}

void UIMainController::OpenNextSoon() {
    if (ActiveWindowsCount() == 1) {
        core::InvokeHelper::Invoke(IfAlive(this, &UIMainController::TryOpenWindowFromOpenQueue),
                                   core::UIConstants::QUEUE_OPEN_DELAY);
    }
}

void UIMainController::TryOpenWindowFromOpenQueue() {
    ForgetDestroyedWindows();
    const bool isInLevel = core::Whereabouts::IsInLevel();
    auto next = std::ranges::find_if(_toOpenWindowsQueue, [isInLevel](const Waiting& one) {
        return (one.isForLevel || !isInLevel) && (one.isOfScene || !isSceneOn());
    });
    if (ActiveWindowsCount() == 1 && next != _toOpenWindowsQueue.end() && !queueRests()) {
        Ref<UIBaseWindow> window = next->window;
        _toOpenWindowsQueue.erase(next);
        window->OpenWindow();
    }
}

}  // namespace ui
