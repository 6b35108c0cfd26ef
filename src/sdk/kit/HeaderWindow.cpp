#include "sdk/kit/HeaderWindow.h"

#include "engine/base/Format.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

FIELDS(HeaderLogo, FIELD_AS(_emailTextElement, "email"), FIELD_AS(_uidTextElement, "uid"))
METHODS(HeaderLogo, ToggleUid)
FIELDS(HeaderWindow, FIELD_AS(_backButton, "back"), FIELD_AS(_quitButton, "quit"),
       FIELD_AS(_logo, "logo"))

void HeaderLogo::SetBool(const char* parameter, bool value) const {
    Object().Need<engine::Animator>().SetBool(parameter, value);
}

void HeaderLogo::SetEmail(const std::string& email) {
    _emailTextElement->SetText(email);
    SetBool("Email", true);
}

void HeaderLogo::SetUid(std::int64_t uid) {
    _uidTextElement->SetText(engine::Format("UID {0}", uid));
}

void HeaderLogo::ResetUid() {
    _uidTextElement->SetText("");
    SetBool("Uid", false);
}

void HeaderLogo::ToggleUid() {
    if (!_uidTextElement->text.empty()) {
        SetBool("Uid", !Object().Need<engine::Animator>().GetBool("Uid"));
    }
}

}  // namespace sdk
