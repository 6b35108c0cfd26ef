/*
 * Holds the level blocks of an endless event, carries them through the save, and leads the player
 * to the event's window from the popup at the highest level. Blocks are made when GetBlock first
 * asks for them.
 */
#include "events/infinity/InfinityLevelsEventItem.h"

#include "levelscreen/windows/UIMaxMatch3LevelPopup.h"

namespace events {

FIELDS(SInfinityEvent, levelBlocks)
FIELDS(InfinityLevelsEventItem)

match3::LevelBlock& InfinityLevelsEventItem::GetBlock(core::Match3Type type,
                                                      const std::string& key) {
    for (match3::LevelBlock& block : levelBlocks) {
        if (block.blockType == type && block.blockKey == key) {
            return block;
        }
    }
    // The caller gets the stored block itself, so its changes are part of what Save writes.
    return levelBlocks.emplace_back(type, key);
}

void InfinityLevelsEventItem::Init() {
    SpecialEventItem::Init();
    levelscreen::UIMaxMatch3LevelPopup::OnGoOn.Add(this, &InfinityLevelsEventItem::ShowPopup);
}

// Its window doesn't open any more, so nobody is led there.
void InfinityLevelsEventItem::EndEvent() {
    SpecialEventItem::EndEvent();
    // OnGoOn belongs to the popup's class, not to this event, so the handler would outlive the
    // event if it weren't removed.
    levelscreen::UIMaxMatch3LevelPopup::OnGoOn.RemoveAll(this);
}

void InfinityLevelsEventItem::Clear() {
    SpecialEventItem::Clear();
    levelscreen::UIMaxMatch3LevelPopup::OnGoOn.RemoveAll(this);
}

std::unique_ptr<EventData::SEvent> InfinityLevelsEventItem::CreateNewSaveData() const {
    return std::make_unique<SInfinityEvent>();
}

void InfinityLevelsEventItem::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    // A record of another type leaves the blocks as they are.
    if (auto* own = dynamic_cast<const SInfinityEvent*>(&record)) {
        levelBlocks = own->levelBlocks;
    }
}

void InfinityLevelsEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    // Unlike in Load, the type is required here: the cast throws on a record that isn't an
    // SInfinityEvent, which is what CreateNewSaveData makes.
    dynamic_cast<SInfinityEvent&>(record).levelBlocks = levelBlocks;
}

}  // namespace events
