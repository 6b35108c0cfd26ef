#pragma once

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "social/profile/ShowFace.h"
#include "social/teams/chat/UIChatMessageItem.h"

namespace social {

// Tells what somebody has done: "{0} has sat down with us."
class UIChatJsonTextMessageItem : public UIChatMessageItem {
    REFLECTED(UIChatMessageItem)

    core::TextKey LanguageKeyTemplatePlayerName;
    core::SheetName sheet = "Journal";

protected:
    bool UpdateMessage() override {
        const auto about = Message().Read<ChatUserData>();
        const std::string text = core::Language::Get(LanguageKeyTemplatePlayerName, sheet);
        ShowBesideFace(engine::Format(text, NameOrSomebody(about.n)), about.aid, about.fb);
        return true;
    }
};

}  // namespace social
