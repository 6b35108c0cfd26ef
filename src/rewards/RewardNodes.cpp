#include "analytics/AnalyticsConstants.h"
#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "game/GameController.h"
#include "game/products/ProductsPackStorage.h"
#include "rewards/UIBaseRewardPopup.h"
#include "rewards/UIChapterCompletedRewardPopup.h"
#include "rewards/UIDayCompletedRewardPopup.h"
#include "story/graph/PopupNode.h"
#include "story/quests/Chapter.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

using story::Day;
using story::Quest;

// The player gets something, and the scene goes on once they have taken it.
class RewardNode : public story::PopupNode {
    REFLECTED(story::PopupNode)

    // What comes after it would begin behind the popup.
    bool StopsSkipping() const override { return true; }

protected:
    static ui::UIPopupWindow* PopupWith(const std::string& window, const std::string& packKey) {
        game::ProductsPackStorage* packs = game::GameController::ProductPackStorage();
        auto* pack = packs ? packs->GetPack<game::ProductsPack>(packKey) : nullptr;
        auto* popup = ui::UIMainController::FindWindow<UIBaseRewardPopup>(window);
        if (!pack || !popup) {
            engine::Log::Error("There is no {0} to be shown in {1}", packKey, window);
            return nullptr;
        }
        popup->SetGiftsPack(pack);
        return popup;
    }

    // The day to which the scene's quest belongs; null, and said in the log, when it has none.
    const Day* ItsDay() const {
        auto* quest = dynamic_cast<Quest*>(ParentQuest());
        auto* day = quest ? dynamic_cast<Day*>(&quest->GetCurrentPack()) : nullptr;
        if (!quest) {
            engine::Log::Error("ParentQuest is null");
        } else if (!day) {
            engine::Log::Error("{0} ParentDay is null", quest->Id);
        }
        return day;
    }
};

FIELDS(RewardNode)

class ShowRewardNode : public RewardNode {
    REFLECTED(RewardNode)

    std::string windowId = "RewardPopup";
    std::string pack;  // its key

    std::string Fault() const {
        auto* packs = core::Settings::Find<game::ProductsPackStorage>();
        return !packs || packs->GetPack(pack)
                   ? ""
                   : engine::Format("ProductsPackStorage.asset has no \"{0}\"", pack);
    }

protected:
    ui::UIPopupWindow* Popup() override { return PopupWith(windowId, pack); }
};

FIELDS(ShowRewardNode, windowId, pack)

class DailyRewardNode : public RewardNode {
    REFLECTED(RewardNode)

protected:
    ui::UIPopupWindow* Popup() override {
        const Day* day = ItsDay();
        ui::UIPopupWindow* popup = day ? PopupWith(UIDayCompletedRewardPopup::File,
                                                   UIDayCompletedRewardPopup::PackName(*day))
                                       : nullptr;
        if (popup) {
            dynamic_cast<UIDayCompletedRewardPopup&>(*popup).TellOf(*day);
        }
        return popup;
    }
};

FIELDS(DailyRewardNode)

class ChapterRewardNode : public RewardNode {
    REFLECTED(RewardNode)

protected:
    ui::UIPopupWindow* Popup() override {
        const Day* day = ItsDay();
        auto* popup = day ? ui::Window<UIChapterCompletedRewardPopup>() : nullptr;
        if (popup) {
            popup->chapter = day->ParentChapter->Id;
        }
        return popup;
    }
};

FIELDS(ChapterRewardNode)

// Without a popup.
class GiftActionNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    game::Product gift;

    void Apply() override {
        gift.Use();
        gift.Track(analytics::AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
    }
};

FIELDS(GiftActionNode, gift)

}  // namespace rewards
