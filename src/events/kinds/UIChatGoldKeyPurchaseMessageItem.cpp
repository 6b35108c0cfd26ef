#include "engine/canvas/Button.h"
#include "events/EventController.h"
#include "events/HandOut.h"
#include "events/kinds/GoldKeyEventItem.h"
#include "game/GameController.h"
#include "game/products/ProductsPackStorage.h"
#include "social/teams/chat/UIChatJsonTextMessageItem.h"

namespace events {

using social::UIChatJsonTextMessageItem;

// Whoever has bought the season's ticket brings cake: a slice for each of the team, once.
class UIChatGoldKeyPurchaseMessageItem : public UIChatJsonTextMessageItem {
    REFLECTED(UIChatJsonTextMessageItem)

    void OnGetRewardClick() {
        GoldKeyEventItem* season = Season();
        auto* slice =
            game::GameController::ProductPackStorage()->GetPack<game::ProductsPack>(Slice);
        if (season && slice && !season->CheckOnRewardReceivedFromUser(Message().userId)) {
            HandOut::GiveAtOnce(*slice, [&] { season->ReceiveRewardFromPlayer(Message().userId); });
        }
        GetButton().SetActive(false);
    }

protected:
    bool UpdateMessage() override {
        const GoldKeyEventItem* season = Season();
        if (!season || !UIChatJsonTextMessageItem::UpdateMessage()) {
            return false;
        }
        GetButton().SetActive(!season->CheckOnRewardReceivedFromUser(Message().userId));
        return true;
    }

private:
    static constexpr const char* Slice = "teammate_reward";

    // The only one in its row.
    engine::SceneObject& GetButton() const {
        return Object().Find<engine::Button>(engine::Inactive::Include)->Object();
    }

    static GoldKeyEventItem* Season() {
        const auto seasons = EventController::Instance()->GetEvents<GoldKeyEventItem>(
            [](GoldKeyEventItem& one) { return one.IsAvailableAndInited(); });
        return seasons.empty() ? nullptr : seasons.front();
    }
};

FIELDS(UIChatGoldKeyPurchaseMessageItem)
METHODS(UIChatGoldKeyPurchaseMessageItem, OnGetRewardClick)

}  // namespace events
