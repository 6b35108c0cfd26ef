#pragma once

#include <functional>
#include <string>

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/data/Fields.h"
#include "engine/input/Keys.h"

namespace net {

// A question that comes before the game itself: it lies over everything and needs no bundle but the
// shared one.
class MainNativeController : public engine::Component, public engine::TakesBackKey {
    REFLECTED(engine::Component)

    static constexpr int FirstButton = 1;  // the second one answers 0

    // The first button is the one of `cancelButton`. One without a text isn't shown.
    static void ShowDialog(const std::string& title, const std::string& body,
                           const std::string& acceptButton, const std::string& cancelButton,
                           std::function<void(int button)> resultCallback);

    engine::Ref<engine::Label> title, body, firstText, secondText;
    engine::Ref<engine::Button> first, second;

    void Answer(int button);

    void WhenCreated() override;
    bool WhenBackKeyPressed() override { return true; }  // it waits for an answer

private:
    std::function<void(int)> onGetResult;
};

}  // namespace net
