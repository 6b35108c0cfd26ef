#include <utility>

#include "events/CompositeEventItem.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UIEventWindow.h"
#include "game/save/StorageController.h"
#include "mainscreen/ProductViews.h"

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
                    _gifts.push_back({&product, mainscreen::ProductViews::Make(product, *layout)});
                }
            }
        }
    }

    using UIEventWindow::CloseWindow;
    void CloseWindow() override {
        if (auto* part = Item() ? Item()->GetPart<RewardPart>() : nullptr;
            part && IsWindowVisible()) {
            for (int next; (next = part->FindNext()) >= 0;) {
                part->ReceivedReward(next);
            }
            for (const Gift& gift : std::exchange(_gifts, {})) {
                mainscreen::ProductViews::Give(*gift.product, gift.view);
            }
            game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
        }
        UIEventWindow::CloseWindow();
    }

private:
    struct Gift {
        engine::Ref<game::Product> product;
        engine::Ref<ui::UIBaseProduct> view;  // null when it can't be shown
    };
    std::vector<Gift> _gifts;
};

FIELDS(OneShootRewardEventPopup, layout)

}  // namespace events
