#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/windows/UICollectPointPopup.h"
#include "match3/board/Board.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/CollectEventChip.h"
#include "match3/tasks/StandardTaskLogic.h"
#include "ui/windows/WindowName.h"

namespace events {

using match3::Chip;
using match3::Slot;

// A piece that counts.
struct CollectItemInfo {
    REFLECTED()
    int id = 0;             // its chipEventId, or that of a usual piece
    std::string flyObject;  // the effect that rises from it
};

// Which piece takes the place of a fruit.
struct ChangeItemInfo {
    REFLECTED()
    int id = 0;        // the fruit's; those without a line here stay
    std::string name;  // a row of Pieces.scene
};

// Some fruits of each level are replaced by pieces of a CollectEventItem. Those that were cleared
// count once the level is won.
class CollectEventChipPart : public CoreTaskLogicEventPart,
                             public match3::IJellyEventHandler,
                             public match3::ITryAgainHandler,
                             public match3::ILeftBehindHandler {
    REFLECTED(CoreTaskLogicEventPart)

    int minConvertItemsCount = 6;
    int maxConvertItemsCount = 10;  // one more than there can be
    bool showEffectOnSpawn = true;
    float flyOffset = 1;                        // how far it rises
    ui::WindowName pointPopup = "Point3Popup";  // warns whoever leaves the level
    std::vector<CollectItemInfo> m_CollectItems;
    std::vector<ChangeItemInfo> m_GenerateItems;

    CollectEventChipPart() { SetPrior(match3::StandardTaskLogic::MAX_PRIOR + 1); }

    void OnInit() override {
        m_CollectEventItem = dynamic_cast<CollectEventItem*>(EventItem.Get());
    }
    bool IsLogicAvailable() const override {
        return m_CollectEventItem && m_CollectEventItem->IsActive();
    }
    engine::Routine SetExtraBoosters() override {
        _itemsCount = 0;
        isWon = false;
        return Convert(this);
    }
    void OnChipDestroy(Slot* slot) override {
        const Chip* chip =
            slot && match3::SessionAssistant::IsPlaying() ? slot->GetChip() : nullptr;
        if (!chip) {
            return;
        }
        auto* own = dynamic_cast<const match3::CollectEventChip*>(chip);
        const int id = own ? own->chipEventId : chip->id;
        for (const CollectItemInfo& item : m_CollectItems) {
            if (item.id == id) {
                ++_itemsCount;
                TellSave();
                const engine::Vec3 place = slot->Object().WorldPosition();
                match3::Show::Fly(item.flyObject, place, place + engine::Vec3{0, flyOffset, 0}, 1);
            }
        }
    }
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override {
        CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
        isWon = true;
        TellSave();
    }
    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override {
        CoreTaskLogicEventPart::SendRewardsAfterConvert(rewards);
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
    static engine::Routine Convert(engine::Ref<CollectEventChipPart> self) {
        const int count =
            engine::Random::Rules().Range(self->minConvertItemsCount, self->maxConvertItemsCount);
        for (int i = 0; i < count && self; ++i) {
            self->ConvertOne();
            co_await engine::NextStep();
        }
    }
    const ChangeItemInfo* FindChange(const Slot& slot) const {
        const Chip* chip = slot.GetChip();
        return !chip || dynamic_cast<const match3::CollectEventChip*>(chip)
                   ? nullptr
                   : engine::FindIn(m_GenerateItems, chip->id, &ChangeItemInfo::id);
    }
    void ConvertOne() {
        match3::Board& board = match3::FieldAssistant::Main();
        Slot* slot = board.GetRandomSlotToReplaceChip(
            match3::Pieces::PlainOnly, [this](Slot& one) { return FindChange(one) != nullptr; });
        if (!slot) {
            return;
        }
        const std::string name = FindChange(*slot)->name;
        slot->GetChip()->HideChip();
        board.GetNew(name, *slot);
        if (showEffectOnSpawn) {
            match3::Show::Effect(match3::Constants::BOMB_APPEAR_EFFECT,
                                 slot->Object().WorldPosition());
        }
    }

    int _itemsCount = 0;
    bool isWon = false;  // moves and bombs still become coins, and may clear more
    engine::Ref<CollectEventItem> m_CollectEventItem;
};

FIELDS(CollectItemInfo, id, flyObject)
FIELDS(ChangeItemInfo, id, name)
FIELDS(CollectEventChipPart, minConvertItemsCount, maxConvertItemsCount, showEffectOnSpawn,
       flyOffset, pointPopup, m_CollectItems, m_GenerateItems)

}  // namespace events
