#include "events/kinds/CollectEventItem.h"
#include "events/parts/CollectItemInfo.h"
#include "events/parts/EventChipsPart.h"
#include "events/windows/UICollectPointPopup.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "ui/windows/WindowName.h"

namespace events {

// Some fruits of each level are replaced by pieces of a CollectEventItem. Those that were cleared
// count once the level is won.
class CollectEventChipPart : public EventChipsPart,
                             public match3::IJellyEventHandler,
                             public match3::ITryAgainHandler,
                             public match3::ILeftBehindHandler {
    REFLECTED(EventChipsPart)

    float flyOffset = 1;                        // how far it rises
    ui::WindowName pointPopup = "Point3Popup";  // warns whoever leaves the level
    std::vector<CollectItemInfo> m_CollectItems;

    CollectEventChipPart() { SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + 1); }

    void OnInit() override {
        m_CollectEventItem = dynamic_cast<CollectEventItem*>(EventItem.Get());
    }
    bool IsLogicAvailable() const override {
        return m_CollectEventItem && m_CollectEventItem->IsActive();
    }
    engine::Routine SetExtraBoosters() override {
        _itemsCount = 0;
        isWon = false;
        return EventChipsPart::SetExtraBoosters();
    }
    void OnChipDestroy(match3::Slot* slot) override {
        if (CollectItemInfo::Collects(m_CollectItems, slot, flyOffset)) {
            ++_itemsCount;
            TellSave();
        }
    }
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override {
        EventChipsPart::SendRewardsBeforeConvert(rewards);
        isWon = true;
        TellSave();
    }
    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override {
        EventChipsPart::SendRewardsAfterConvert(rewards);
        m_CollectEventItem->AddProgress(_itemsCount);
        _itemsCount = 0;
    }
    bool CanShow() const override { return _itemsCount > 0 && m_CollectEventItem->IsActive(); }
    void Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) override {
        UICollectPointPopup::Ask(pointPopup, *m_CollectEventItem,
                                 [self = engine::Ref(this), tryAgain] {
                                     self->_itemsCount = 0;
                                     tryAgain();
                                 });
    }
    void TellLeftBehind(std::vector<match3::LeftBehind>& all) const override {
        if (CanShow()) {
            all.push_back(UICollectPointPopup::Tell(*m_CollectEventItem, _itemsCount));
        }
    }

private:
    void TellSave() {
        if (isWon) {
            m_CollectEventItem->SetOnItsWay(_itemsCount);
        }
    }

    int _itemsCount = 0;
    bool isWon = false;  // moves and bombs still become coins, and may clear more
    engine::Ref<CollectEventItem> m_CollectEventItem;
};

FIELDS(CollectEventChipPart, flyOffset, pointPopup, m_CollectItems)

}  // namespace events
