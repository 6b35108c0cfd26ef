#pragma once

#include <memory>
#include <string>

#include "assets/text/TMPLocalize.h"
#include "engine/canvas/Image.h"
#include "game/products/PendingGrant.h"
#include "game/products/ProductsPack.h"
#include "rewards/UISharedRewardPopup.h"

namespace rewards {

// A chapter of the story is told: its picture, and what the player gets for it.
class UIChapterCompletedRewardPopup : public UISharedRewardPopup {
    REFLECTED(UISharedRewardPopup)
    static constexpr const char* File = "ChapterCompletedRewardPopup";

    std::string chapter;  // set by whoever opens it
    engine::Ref<engine::Label> cost;
    engine::Ref<engine::Image> contentImage;
    engine::Ref<assets::TMPLocalize> title;
    engine::Ref<assets::TMPLocalize> text;

    std::string PackName() const;
    game::ProductsPack* GiftsPack() const;  // its first product is the reward; null when it is none

    void OpenWindow() override;

protected:
    void GiveReward() override;

private:
    void Show(game::Product& gift) const;

    std::shared_ptr<game::PendingGrant> gift;
};

}  // namespace rewards
