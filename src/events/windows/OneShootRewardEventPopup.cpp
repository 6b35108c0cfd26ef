#include <utility>

#include "events/CompositeEventItem.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UIEventWindow.h"
#include "game/save/StorageController.h"
#include "rewards/ProductViews.h"

namespace events {

// Shows all gifts of an event. They are the player's when it closes, however it does.
class OneShootRewardEventPopup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<engine::SceneObject> layout;

    void OpenWindow() override {
        if (IsWindowVisible()) {
            return;
        }
        UIEventWindow::OpenWindow();
        auto* part = Item() ? Item()->GetPart<RewardPart>() : nullptr;
        for (int i = 0; part && i < std::ssize(part->rewards); ++i) {
            if (!part->IsReceived(i)) {
                for (game::Product& product : part->rewards[i].pack.Products()) {
                    _gifts.push_back({i, &product, rewards::ProductViews::Make(product, *layout)});
                }
            }
        }
    }

    using UIEventWindow::CloseWindow;
    void CloseWindow() override {
        auto* part = Item() ? Item()->GetPart<RewardPart>() : nullptr;
        if (part && IsWindowVisible()) {
            GiveFrom(*part);
        }
        UIEventWindow::CloseWindow();
    }

private:
    struct Gift {
        int reward;  // of which it is a part
        engine::Ref<game::Product> product;
        engine::Ref<game::UIBaseProduct> view;  // null when it can't be shown
    };

    // When the event has ended meanwhile, it has given them itself.
    void GiveFrom(RewardPart& part) {
        std::vector<Gift> gifts = std::exchange(_gifts, {});
        std::erase_if(gifts, [&part](const Gift& gift) {
            const bool isGiven = part.IsReceived(gift.reward);
            if (isGiven && gift.view) {
                gift.view->Object().Destroy();
            }
            return isGiven;
        });
        for (const Gift& gift : gifts) {
            if (!part.IsReceived(gift.reward)) {
                part.ReceivedReward(gift.reward);
            }
            rewards::ProductViews::Give(*gift.product, gift.view);
        }
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }

    std::vector<Gift> _gifts;
};

FIELDS(OneShootRewardEventPopup, layout)

}  // namespace events
