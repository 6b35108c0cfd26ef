/*
 * Hands the link spans of a parsed text, and the actions for them, to the ActionText on the same
 * object, while the inherited SetText does the parsing and fetches the pictures.
 */
#include "sdk/emoji/ActionTextHelper.h"

#include "engine/scene/SceneObject.h"
#include "sdk/kit/LinkText.h"

namespace sdk {

FIELDS(ActionTextHelper)

void ActionTextHelper::SetData(EmojiService& service, std::vector<std::function<void()>> actions,
                               const std::string& text) {
    Object().Need<ActionText>().SetActions(std::move(actions));
    SetText(service, text);
}

void ActionTextHelper::Show(const EmojiText& text) {
    Object().Need<ActionText>().SetText(text.text, text.links);
}

}  // namespace sdk
