#pragma once

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "social/profile/ShowFace.h"
#include "social/teams/chat/UIChatMessageItem.h"

namespace social {

// Tells what somebody has done: "{0} has sat down with us." To whoever did it, the text of the same
// key with ".You" says so.
class UIChatJsonTextMessageItem : public UIChatMessageItem {
    REFLECTED(UIChatMessageItem)

    core::TextKey LanguageKeyTemplatePlayerName;
    core::SheetName sheet = "Journal";

protected:
    bool UpdateMessage() override {
        const auto about = Message().Read<ChatUserData>();
        std::string key = LanguageKeyTemplatePlayerName;
        if (IsByPlayer() && core::Language::Has(key + ".You", sheet)) {
            key += ".You";
        }
        ShowBesideFace(engine::Format(core::Language::Get(key, sheet), NameOrSomebody(about.n)),
                       about.aid, about.fb);
        return true;
    }
};

}  // namespace social
