#pragma once

#include "mainscreen/UIRewardPopupNew.h"
#include "story/quests/Chapter.h"

namespace mainscreen {

// A day of the story is over, and this is what it brings.
class UIDayCompletedRewardPopup : public UIRewardPopupNew {
    REFLECTED(UIRewardPopupNew)
    static constexpr const char* File = "DayCompletedRewardPopup";

    static std::string PackName(const story::Day& day);
};

}  // namespace mainscreen
