#include "net/platform/MainNativeController.h"

#include "engine/base/Regex.h"
#include "engine/data/Assets.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"

namespace net {

FIELDS(MainNativeController, title, body, firstText, secondText, first, second)
METHODS(MainNativeController, Answer)

// Phones make links of them. Here they only stand out: the second button opens the page.
static std::string ColourLinks(const std::string& text) {
    static const engine::Regex link("<a href='[^']*'>(.*?)</a>");
    return link.Replace(text, "<color=#2a7fb8>$1</color>");
}

void MainNativeController::ShowDialog(const std::string& title, const std::string& body,
                                      const std::string& acceptButton,
                                      const std::string& cancelButton,
                                      std::function<void(int)> resultCallback) {
    auto* file = engine::Assets::Get<engine::Template>("shared:windows/NativeDialog");
    if (!file) {
        return;
    }
    auto& dialog = file->Make().Need<MainNativeController>();
    dialog.title->SetText(title);
    dialog.body->SetText(ColourLinks(body));
    dialog.firstText->SetText(cancelButton);
    dialog.secondText->SetText(acceptButton);
    dialog.first->Object().SetActive(!cancelButton.empty());
    dialog.second->Object().SetActive(!acceptButton.empty());
    if (cancelButton.empty()) {
        engine::RectTransform& only = *dialog.second->Object().Rect();
        only.SetAnchoredPosition({0, only.AnchoredPosition().y});
    }
    dialog.onGetResult = std::move(resultCallback);
}

void MainNativeController::WhenCreated() {
    engine::Input::WantBackKey(*this);
}

void MainNativeController::Answer(int button) {
    Object().Destroy();
    if (auto callback = std::exchange(onGetResult, nullptr)) {
        callback(button);
    }
}

}  // namespace net
