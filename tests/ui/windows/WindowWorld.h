#pragma once

#include "tests/GameBundles.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// A window manager whose windows a test writes itself: Write("windows/NAME.scene", "NAME:
// UIPopupWindow").
class WindowWorld : public GameBundles {
protected:
    WindowWorld() {
        engine::Content::AddBundle(folder.path);
        engine::Assets::Add("PopupDatabase", std::make_unique<PopupDatabase>());
        Write("UIRoot.scene",
              "UIRoot: Canvas, tag MainCanvas\n"
              "  + UIWindowAnimationController\n"
              "  + UIMainController popupDatabase PopupDatabase\n"
              "    canvas UIRoot, animationController UIRoot\n"
              "    windowsRoot windows, sortedWindowsRoot sorted\n"
              "  windows: fill\n"
              "  sorted: fill\n");
        engine::Assets::Get<engine::Template>("UIRoot")->Make();
    }

    UIMainController& Manager() { return *UIMainController::Instance(); }

    // A window without animation, unless the lines below its first say otherwise.
    template <class T = UIPopupWindow>
    T& Make(const std::string& name, const std::string& below = "") {
        Write("windows/" + name + ".scene", name + ": " + T::StaticType().shortName + "\n" + below);
        return *Manager().GetWindow<T>(name);
    }

    // Opens in 0.1 s and closes in 0.2 s.
    static constexpr const char* Animated =
        "  + UITweenWindowAnimation\n"
        "  + TweenAnimation open, property scale, from 0, to 1, seconds 0.1\n"
        "  + TweenAnimation close, property scale, to 0, seconds 0.2\n";
};

}  // namespace ui
