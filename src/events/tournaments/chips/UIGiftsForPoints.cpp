#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "events/tournaments/chips/ChipTournamentRewardPart.h"
#include "events/windows/UIEventWindow.h"
#include "events/windows/UIGift.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// In the window of a tournament with gifts for points: how far they are. The bar has as much room
// for each gift, however much earns it.
class UIGiftsForPoints : public engine::Component {
    REFLECTED(engine::Component)

    std::vector<UIGift> gifts;
    engine::Ref<ui::UIProgress> bar;
    engine::Ref<engine::Label> count;

    void WhenEnabled() override {
        const auto* window = Object().FindAbove<UIEventWindow>();
        const CompositeEventItem* event = window ? window->Item() : nullptr;
        part = event ? event->GetPart<ChipTournamentRewardPart>() : nullptr;
        if (part) {
            Show();
        }
    }
    // The server may tell more while one looks.
    void EachStep() override {
        if (part && part->GetCollectedChipCount() != shown) {
            Show();
        }
    }
    void ShowTooltip(int gift) {
        if (part) {
            rewards::UIRewardTooltipPopup::Show(&part->rewards.at(gift).pack,
                                                *gifts.at(gift).gameObject);
        }
    }

private:
    void Show() {
        const int collected = part->GetCollectedChipCount();
        UIGift::Show(gifts, part);
        bar->MoveTo(Full, WayTo(collected), WayTo(shown));
        if (collected > shown) {
            count->SetText(TellNew(collected - shown));
            core::InvokeHelper::Invoke(engine::IfAlive(this, &UIGiftsForPoints::ShowCount),
                                       SecondsToRead);
        } else {
            ShowCount();
        }
        shown = collected;
    }
    void ShowCount() {
        const int last = part->LastLevel();
        count->SetText(engine::Format("{0}/{1}", std::min(shown, last), last));
    }
    std::string TellNew(int found) const {
        return engine::Format(core::Language::Get(part->EventItem->id + ".Win", "Events"), found);
    }
    int WayTo(int collected) const {
        float reached = 0;
        int from = 0;
        for (const RewardEventData& gift : part->rewards) {
            if (gift.level > collected) {
                reached +=
                    static_cast<float>(collected - from) / static_cast<float>(gift.level - from);
                break;
            }
            ++reached;
            from = gift.level;
        }
        return static_cast<int>(reached * Full / static_cast<float>(part->rewards.size()));
    }

    static constexpr int Full = 1000;
    static constexpr float SecondsToRead = 3;

    engine::Ref<ChipTournamentRewardPart> part;
    int shown = 0;
};

FIELDS(UIGiftsForPoints, gifts, bar, count)
METHODS(UIGiftsForPoints, ShowTooltip)

}  // namespace events
