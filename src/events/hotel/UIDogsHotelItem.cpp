/*
 * Shows one room of the row as closed, next or open, and plays the breaking of its lock.
 */
#include "events/hotel/UIDogsHotelItem.h"

#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UIDogsHotelItem, mainImage, lockObject, lockAnimator, nextObject, completedObject, levelText,
       disableLockBackTime)

void UIDogsHotelItem::SetData(const std::string& picture, int level) {
    mainImage->picture = picture;
    for (engine::Label* text : levelText) {
        text->SetText(std::to_string(level));
    }
}

// With 2 open, rooms 0 and 1 are completed, room 2 is locked and marked as next, and room 3 is
// only locked.
void UIDogsHotelItem::Show(int room, int opened) {
    lockObject->SetActive(room >= opened);
    completedObject->SetActive(room < opened);
    ui::SetActiveIfThere(nextObject, room == opened);
}

// This only plays and waits. The lock stays active until the caller calls Show with the higher
// count.
engine::Routine UIDogsHotelItem::Open() {
    lockAnimator->SetTrigger(BREAK_ANIMATION);
    co_await engine::Seconds(disableLockBackTime);
}

}  // namespace events
