#pragma once

#include "assets/text/TMPLocalize.h"
#include "mainscreen/UIRewardPopupNew.h"
#include "story/quests/Chapter.h"

namespace mainscreen {

// A day of the story is over, and this is what it brings.
class UIDayCompletedRewardPopup : public UIRewardPopupNew {
    REFLECTED(UIRewardPopupNew)
    static constexpr const char* File = "DayCompletedRewardPopup";

    engine::Ref<assets::TMPLocalize> line;

    static std::string PackName(const story::Day& day);
    void TellOf(const story::Day& day);  // who left it at the gate
};

}  // namespace mainscreen
