/*
 * Sets how much the camera sees so that the largest active boards fit, and slides the board
 * between its shown place and one below the screen. InitField runs when a session starts and puts
 * the board below; the show and hide routines then move it step by step. They also set the flag in
 * SessionAssistant, which becomes true after the slide in has ended and false before the slide out
 * begins. Fit runs at each late step and gives the camera of the windows the same size while an
 * old size is remembered for it.
 */
#include "levelscreen/view/FieldCamera.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Display.h"
#include "engine/scene/Time.h"
#include "match3/board/FieldAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using engine::Vec3;
using match3::SessionAssistant;

FIELDS(FieldCamera, MinFOV, MaxFOV, target)

constexpr Vec3 ShownPlace{0, 0, 0};

// Below the screen, also where that is upright and shows more.
Vec3 FieldCamera::HiddenPlace() const {
    // A half height of 4 gives 10 below, one of 6 gives 12.
    return {0, -std::max(10.f, 2 * Camera().halfHeight), 0};
}

void FieldCamera::WhenCreated() {
    MonoSingleton::WhenCreated();
    SessionAssistant::SetFieldShown(false);
    SessionAssistant::OnSessionStart.Add(this, &FieldCamera::InitField);
}

void FieldCamera::WhenDestroyed() {
    if (!HasInstance()) {
        SessionAssistant::SetFieldShown(true);  // nobody looks any more
    }
}

static engine::Camera* CameraOfWindows() {
    ui::UIMainController* windows = ui::UIMainController::Instance();
    return windows ? windows->Canvas().camera : nullptr;
}

void FieldCamera::InitField() {
    SessionAssistant::SetFieldShown(false);
    engine::Camera* windows = CameraOfWindows();
    // Here -1 means that no size is remembered. Without this check a second session would remember
    // the size that Fit has already given to the windows.
    if (windows && uiCameraSize == -1) {
        uiCameraSize = windows->halfHeight;
    }
    // Fit comes first, because HiddenPlace depends on the half height that it sets.
    Fit();
    target->SetPosition(HiddenPlace());
}

// With room for the HUD. The more upright the screen, the less of its width stays free beside the
// board: there it is all that the board can grow into.
static float WidthOfCell(engine::Vec2 screen) {
    constexpr float Upright = 0.47f, Usual = 0.642f;
    constexpr float LastUsualRatio = 4.f / 3;
    // Square and upright screens give 0 and so 0.47, 4:3 and wider ones give 1 and so 0.642. A
    // ratio of 7:6 lies halfway, at 0.556.
    float usual = std::clamp((screen.x / screen.y - 1) / (LastUsualRatio - 1), 0.f, 1.f);
    return engine::Mix(Upright, Usual, usual);
}

void FieldCamera::Fit() {
    constexpr float HeightOfCell = 0.47f;
    int width = 0, height = 0;
    for (const match3::Board* board : match3::FieldAssistant::AllBoards()) {
        if (board->Object().IsActive()) {
            width = std::max(width, board->Width());
            height = std::max(height, board->Height());
        }
    }
    if (width == 0) {
        return;  // between two levels all stays as large as it was
    }
    engine::Vec2 screen = engine::Display::Size();
    float forWidth = static_cast<float>(width) * WidthOfCell(screen) * screen.y / screen.x;
    float forHeight = static_cast<float>(height) * HeightOfCell;
    // A board of 9 by 9 on a 16:9 screen needs 3.25 for its width and 4.23 for its height, so the
    // height decides.
    const float wanted = std::clamp(std::max(forWidth, forHeight), MinFOV, MaxFOV);
    // Another part of a level may be larger: while it slides in or out the view changes slowly.
    constexpr float Speed = 1.5f;
    const bool slides = SessionAssistant::IsFieldShown() && screen == fittedScreen;
    // While the board is hidden, or when the screen has just changed its size, nothing needs to
    // glide, and the step is as large as MaxFOV.
    const float step = slides ? Speed * engine::Time::Delta() : MaxFOV;
    float& seen = Camera().halfHeight;
    seen = std::clamp(wanted, seen - step, seen + step);
    fittedScreen = screen;
    engine::Camera* windows = CameraOfWindows();
    if (windows && uiCameraSize != -1) {
        windows->halfHeight = Camera().halfHeight;
    }
}

void FieldCamera::RestoreUICameraSize() {
    engine::Camera* windows = CameraOfWindows();
    if (windows && uiCameraSize != -1) {
        windows->halfHeight = uiCameraSize;
        // Fit now leaves the windows alone, and the next InitField can remember their size afresh.
        uiCameraSize = -1;
    }
}

// Slow at both ends.
static float Advance(float part) {
    // This is 0.05 at both ends and 0.55 in the middle. Without the added 0.05 a slide would never
    // leave part 0.
    return 0.5f - std::abs(0.5f - part) + 0.05f;
}

engine::Routine FieldCamera::ShowFieldRoutine() {
    constexpr float Speed = 6;
    if (inShow) {
        co_return;
    }
    inShow = true;
    const Vec3 start = target->Position();
    for (float part = 0; part < 1;) {
        part += Advance(part) * engine::Time::Delta() * Speed;
        // The last step can carry part beyond 1; the bound stops the board exactly at its place.
        target->SetPosition(start + (ShownPlace - start) * std::min(part, 1.f));
        co_await engine::NextStep();
        // Leaving here skips SetFieldShown(true), since the board has not arrived.
        if (inHide) {
            inShow = false;
            co_return;
        }
    }
    SessionAssistant::SetFieldShown(true);
    inShow = false;
}

engine::Routine FieldCamera::HideFieldRoutine(float additionalSpeed) {
    constexpr float Speed = 6;
    if (inHide) {
        co_return;
    }
    SessionAssistant::SetFieldShown(false);
    inHide = true;
    const Vec3 start = target->Position();
    for (float part = 0; part < 1;) {
        part += additionalSpeed * Advance(part) * engine::Time::RealDelta() * Speed;
        // HiddenPlace is asked at each step, because Fit may change the half height during the
        // slide.
        target->SetPosition(start + (HiddenPlace() - start) * std::min(part, 1.f));
        co_await engine::NextStep();
        if (inShow) {
            break;
        }
    }
    inHide = false;
}

}  // namespace levelscreen
