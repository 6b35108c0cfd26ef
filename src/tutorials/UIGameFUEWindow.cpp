#include "tutorials/UIGameFUEWindow.h"

#include "engine/base/Log.h"
#include "engine/base/Overlap.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/data/Assets.h"
#include "engine/scene/Time.h"
#include "game/FUEController.h"
#include "game/GameController.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "park/camera/CameraController.h"
#include "story/graph/ActionManager.h"
#include "ui/screen/ParkTalk.h"
#include "ui/windows/UIMainController.h"

namespace tutorials {

using engine::Vec2;
using ui::UIAnimationMode;

FIELDS(UIGameFUEWindow, fueObjectsRoot, handsRoot, textPanel, textPanelAnimation, textElement,
       characterFigure, leftTail, rightTail, mask)
METHODS(UIGameFUEWindow, CloseWindowByMask)

// --- which there are

static std::string FileOf(const std::string& key) {
    return "settings_fue:FUEPrefabs/" + key;
}

bool UIGameFUEWindow::HasFUE(const std::string& key) {
    return engine::Assets::Has(FileOf(key));
}

bool UIGameFUEWindow::Show(const std::string& key, Turn turn) {
    auto* window = ui::Window<UIGameFUEWindow>();
    if (!window || !HasFUE(key)) {
        engine::Log::Error("Fue is null {0}", key);
        return false;
    }
    if (game::GameController::IsProgressLoaded() &&
        game::Saved<game::FUEData>().IsFueCompleted(key)) {
        return false;
    }
    // If the game ends in its middle, it comes again.
    game::FUEController::ScheduleFUE(key);
    if (turn == Turn::InQueue) {
        story::ActionManager::Afterwards([window = engine::Ref(window), key] {
            window->next = key;
            window->isInScene = false;
            window->OpenWindowInQueue();
        });
    } else {
        window->next = key;
        window->isInScene = turn == Turn::InScene;
        window->OpenWindow();
    }
    return true;
}

bool UIGameFUEWindow::ShowHere(const std::string& key) {
    const bool isShown = HasFUE(key) && Show(key);
    if (isShown) {
        game::FUEController::ClearScheduledFUE(key);
    }
    return isShown;
}

// --- from its start to its end

void UIGameFUEWindow::CreateWindow() {
    UIBaseWindow::CreateWindow();
    wordsHeight = textPanel->Position().y;
    ui::UIMainController::OnWindowOpened.Add(this, &UIGameFUEWindow::WhenOtherOpens);
    story::ActionManager::OnQueueStarted.Add(this, &UIGameFUEWindow::WhenSceneBegins);
}

void UIGameFUEWindow::OpenWindow() {
    UIBaseWindow::OpenWindow();
    if (std::string key = std::exchange(next, ""); !key.empty()) {
        StopWaiting();  // what waited for its turn has lost it, and comes another time
        LoadFUE(key);
    }
}

// Nobody in the park says anything meanwhile, Nora herself least of all.
static void FreezePark(bool frozen) {
    ui::ShowParkTalk(!frozen);
    if (auto* camera = park::CameraController::Instance()) {
        camera->IsFreezed = frozen;
    }
}

void UIGameFUEWindow::LoadFUE(const std::string& key) {
    EndFUE();
    FreezePark(true);
    secondsInTheDark = 0;
    mask->Show({}, nullptr);
    auto* file = engine::Assets::Get<engine::Template>(FileOf(key));
    current = &file->Make(fueObjectsRoot).Need<UIFUEObject>();
    current->OnOpen(key, *this);
}

// Whoever was shown it, or didn't want to be, isn't shown it again.
void UIGameFUEWindow::EndFUE() {
    UIFUEObject* tutorial = std::exchange(current, nullptr);
    if (!tutorial) {
        return;
    }
    FreezePark(false);
    tutorial->OnClose();
    tutorial->Object().Destroy();
    if (!isBrokenOff && game::GameController::IsProgressLoaded()) {
        game::Saved<game::FUEData>().SaveFue(tutorial->Key);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }
    OnFUEComplete();
}

void UIGameFUEWindow::CloseWindow() {
    UIBaseWindow::CloseWindow();
    EndFUE();
}

void UIGameFUEWindow::HideWindowImmediately() {
    UIBaseWindow::HideWindowImmediately();
    EndFUE();
}

void UIGameFUEWindow::CloseWindowByMask() {
    if (mask->IsClickable()) {
        CloseWindow();
    } else {
        mask->AskWhetherKnown();
    }
}

// --- nobody is held up by it

void UIGameFUEWindow::WhenOtherOpens(ui::UIBaseWindow& window) {
    if (current && !current->IsWaiting() && &window != this && !window.PreventQueue() &&
        !current->Holds(window) && !current->StepAside()) {
        BreakOff();
    }
}

void UIGameFUEWindow::WhenSceneBegins() {
    if (current && !isInScene) {
        BreakOff();
    }
}

// He hasn't had it: it comes again.
void UIGameFUEWindow::BreakOff() {
    isBrokenOff = true;
    CloseWindow();
    isBrokenOff = false;
}

void UIGameFUEWindow::EachLateStep() {
    constexpr float SecondsToWait = 4;
    if (!current) {
        return;
    }
    Object().Need<engine::CanvasGroup>().touchable = !current->IsWaiting();
    PlaceText();
    secondsInTheDark = current->IsInTheDark() ? secondsInTheDark + engine::Time::Delta() : 0;
    if (secondsInTheDark > SecondsToWait) {
        CloseWindow();
    }
}

// --- what is said

void UIGameFUEWindow::ShowTextBox(const std::string& text) {
    textElement->SetText(text);
    PlaceText();
    textPanelAnimation->ShowElement(UIAnimationMode::Force);
}

void UIGameFUEWindow::HideTextBox() {
    textPanelAnimation->HideElement(UIAnimationMode::Default);
}

// She stands beside the middle, her words on its other side. `side` is 1 when she is on the right,
// and `aside` moves both towards her edge.
constexpr float Figure = 302;
constexpr float Words = -198;

// Where what she shows isn't covered, nor, if that can be, what lies around it.
void UIGameFUEWindow::PlaceText() {
    const std::optional<engine::Rect> light = mask->Light();
    const FUEObjectStage* stage = current->CurrentStage();
    const std::optional<engine::Rect> around =
        stage ? ui::PlaceOf(stage->Light().around)() : std::nullopt;
    std::optional<Vec2> free = around ? FreePlaceBeside(*around) : std::nullopt;
    if (!free && light) {
        free = FreePlaceBeside(*light);
    }
    const Vec2 place = free.value_or(Vec2(1, 0));
    StandAt(place.x, place.y);
    if (!free && light) {
        SpeakAbove(*light);
    }
}

// Her side, and how far aside she stands there. None where she would cover it everywhere.
std::optional<Vec2> UIGameFUEWindow::FreePlaceBeside(const engine::Rect& thing) const {
    const float edge =
        Object().Rect()->Size().x / 2 - Figure - characterFigure->Rect()->Size().x / 2;
    for (Vec2 place : {Vec2(1, 0), Vec2(-1, 0), Vec2(1, edge), Vec2(-1, edge)}) {
        if (!Covers(thing, place.x, place.y)) {
            return place;
        }
    }
    return std::nullopt;
}

// In the middle of the screen there is no room beside it, and above it little on a long phone.
void UIGameFUEWindow::SpeakAbove(const engine::Rect& thing) {
    const engine::RectTransform& screen = *Object().Rect();
    const float top = screen.ToLocal(thing.Max()).y + screen.Size().y / 2;
    const float highest = screen.Size().y - textPanel->Rect()->Size().y;
    textPanel->SetPosition(
        {textPanel->Position().x, std::max(std::min(top, highest), wordsHeight), 0});
}

void UIGameFUEWindow::StandAt(float side, float aside) {
    const Vec2 shown{side * aside, 0};
    const float below = wordsHeight + textPanel->Rect()->Size().y;
    characterFigure->SetPosition({side * Figure, characterFigure->Position().y, 0});
    characterFigure->SetScale({-side, 1, 1});  // she looks at her words
    textPanel->SetPosition({side * Words, wordsHeight, 0});
    leftTail->SetActive(side < 0);
    rightTail->SetActive(side > 0);
    textPanelAnimation->toPosition = {shown.x, -below};
    if (textPanelAnimation->fromPosition != shown) {
        textPanelAnimation->fromPosition = shown;
        if (textPanelAnimation->isElementShown) {
            textPanelAnimation->ShowElement(UIAnimationMode::Immediate);
        }
    }
}

bool UIGameFUEWindow::Covers(const engine::Rect& thing, float side, float aside) const {
    const engine::RectTransform& screen = *Object().Rect();
    const auto shown =
        engine::RectBetween(screen.ToLocal(thing.Min()), screen.ToLocal(thing.Max()));
    auto covers = [&](const engine::SceneObject& part, float place, float height) {
        const Vec2 size = part.Rect()->Size();
        const float middle = side * (place + aside);
        const float bottom = height - screen.Size().y / 2;
        return engine::Overlap(shown, {middle - size.x / 2, bottom, size.x, size.y});
    };
    return covers(*characterFigure, Figure, characterFigure->Position().y) ||
           covers(*textPanel, Words, wordsHeight);
}

}  // namespace tutorials
