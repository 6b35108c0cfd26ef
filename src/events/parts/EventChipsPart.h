#pragma once

#include "events/parts/CoreTaskLogicEventPart.h"

namespace match3 {
class Slot;
}  // namespace match3

namespace events {

// Which piece takes the place of a fruit.
struct ChangeItemInfo {
    REFLECTED()
    int id = 0;        // the fruit's; those without a line here stay
    std::string name;  // a row of Pieces.scene
};

// Some fruits of each level are replaced by pieces of the event, before it begins. Who counts them
// is another part, or a kind of this one.
class EventChipsPart : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    int minConvertItemsCount = 6;
    int maxConvertItemsCount = 10;  // one more than there can be
    bool showEffectOnSpawn = true;
    std::vector<ChangeItemInfo> m_GenerateItems;

    void OnInit() override {}
    engine::Routine SetExtraBoosters() override { return Convert(this); }

private:
    static engine::Routine Convert(engine::Ref<EventChipsPart> self);
    const ChangeItemInfo* FindChange(const match3::Slot& slot) const;
    void ConvertOne();
};

}  // namespace events
