#pragma once

#include "assets/text/TMPLocalize.h"
#include "rewards/UIRewardPopupNew.h"
#include "story/quests/Chapter.h"

namespace rewards {

// A day of the story is over, and this is what it brings.
class UIDayCompletedRewardPopup : public UIRewardPopupNew {
    REFLECTED(UIRewardPopupNew)
    static constexpr const char* File = "DayCompletedRewardPopup";

    engine::Ref<assets::TMPLocalize> line;

    static std::string PackName(const story::Day& day);
    void TellOf(const story::Day& day);  // who left it at the gate
};

}  // namespace rewards
