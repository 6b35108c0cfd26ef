#pragma once

#include <functional>
#include <map>
#include <vector>

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/input/Keys.h"
#include "sdk/kit/Window.h"
#include "sdk/requests/ServerResponse.h"

namespace sdk {

// Says that something went wrong, over all other windows. The back key closes it, if anything does.
class ServiceWindow : public Window, public engine::TakesBackKey {
    REFLECTED(Window)
    engine::Ref<engine::Button> _closeButton;

    void WhenEnabled() override;
    void WhenDisabled() override;
    bool WhenBackKeyPressed() override;

protected:
    using Answer = std::function<void()>;
    // Until one of its buttons is pressed: closes it, then answers.
    void AnswerBy(engine::Button& button, Answer answer);

private:
    std::map<const engine::Button*, std::vector<Answer>> _answers;
};

class ErrorWindow : public ServiceWindow {
    REFLECTED(ServiceWindow)
    static constexpr const char* LOCALIZATION_KEY_TITLE_FMT = "ErrorWindow.Title.ErrorCode{0}";
    static constexpr const char* LOCALIZATION_KEY_DESCRIPTION_FMT =
        "ErrorWindow.Description.ErrorCode{0}";
    static constexpr const char* LOCALIZATION_KEY_UNKNOWN_TITLE = "ErrorWindow.Title.Unknown";
    static constexpr const char* LOCALIZATION_KEY_UNKNOWN_DESCRIPTION =
        "ErrorWindow.Description.Unknown";

    engine::Ref<engine::Label> _errorCodeTextElement;
    engine::Ref<engine::Label> _errorCodeDescriptionTextElement;

    void Show(const ErrorData& error, std::function<void()> closed);
    void UpdateText(int errorCode, const std::string& message);
};

class NoConnectionWindow : public ServiceWindow {
    REFLECTED(ServiceWindow)
    engine::Ref<engine::Button> _retryButton;

    // Without `cancel` the player can only try again.
    void Show(std::function<void()> retry, std::function<void()> cancel);
};

}  // namespace sdk
