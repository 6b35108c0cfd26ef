/*
 * Plays one spin: the index that Draw returns picks the child pack of the current segment.
 */
#include "events/spin/SpinEventItem.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

static void Spin(events::SpinEventItem& wheel, EventWorth& worth) {
    worth.Takes(1);
    worth.Brings(wheel.GetCurrentSegment()->productsPack.ChildPacks()[wheel.Draw()]);
}

static const EventTrial spin(&Spin);

}  // namespace tools
