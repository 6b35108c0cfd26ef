/*
 * Shows the levels of an event as a row of rooms and opens the next room when a level was won.
 * CreateWindow clones a room for each picture, and ShowProgress sets the row to its old state and
 * starts OpenRoom if there is something new to see. Gifts go through HandOut, which waits for that
 * opening before it lets the base class give them. lastLevel drives both what the rooms show and
 * where the row stands.
 */
#include "assets/ArraySO.h"
#include "core/util/InstantiateExtension.h"
#include "events/hotel/PositionOfOne.h"
#include "events/hotel/UIDogsHotelItem.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UILevelsEventPopup.h"

namespace events {

// A row of rooms, each of which is opened by a level of the event. First the room opens, then the
// gift before it is handed out.
class DogsHotelMainWindow : public UILevelsEventPopup {
    REFLECTED(UILevelsEventPopup)

    static constexpr const char* SHAKE_ANIMATION_NAME = "shake";

    engine::Ref<UIDogsHotelItem> dogsHotelItem;  // copied for each room
    engine::Ref<engine::SceneObject> itemsRoot;
    engine::Ref<assets::SpriteArraySO> mainImages;  // who is in there: as many as there are rooms
    engine::Ref<engine::ScrollView> scrollrect;
    engine::Refs<engine::Animator> rewardsAnimator;  // of the gifts
    float shakeAnimationDuration = 0.24f;

protected:
    void CreateWindow() override {
        for (const std::string& picture : mainImages->array) {
            generatedItems.emplace_back(&core::InstantiateExtension::InstantiateClone(
                *dogsHotelItem, *itemsRoot, core::Sibling::SetAsLastSibling, core::CopyIs::On));
            // The size is taken after the room was added, so levels count from 1.
            generatedItems.back()->SetData(picture, static_cast<int>(generatedItems.size()));
        }
        UILevelsEventPopup::CreateWindow();
    }

    void ShowProgress(int won, int seen) override {
        UILevelsEventPopup::ShowProgress(won, seen);
        const bool isNew = won > seen && won <= std::ssize(generatedItems);
        // With 3 won, 2 seen and 5 rooms, lastLevel starts at 2: two rooms are open and the one at
        // index 2 is about to open. OpenRoom then raises it to 3. With nothing new, or more wins
        // than rooms, the row shows the won levels at once.
        lastLevel = isNew ? won - 1 : won;
        ShowRooms();
        scrollrect->SetPosition(Position());
        if (isNew) {
            opening = OpenRoom().Start();
        }
    }

    void ReceivReward(int index) override { HandOut(index).Start(); }

private:
    void ShowRooms() {
        for (int i = 0; i < std::ssize(generatedItems); ++i) {
            generatedItems[i]->Show(i, lastLevel);
        }
    }
    engine::Vec2 Position() const {
        // In a row 1000 wide of which 400 are seen, with 5 rooms and lastLevel 2, the room's
        // middle is at 500 and the position is (500 - 200) / 600 = 0.5. Once all rooms are open,
        // lastLevel lies one past the last room, and the clamp in PositionOfOne keeps the result
        // within 0 to 1.
        return PositionOfOne(*scrollrect, lastLevel, static_cast<int>(generatedItems.size()));
    }

    engine::Routine OpenRoom() {
        constexpr double UntilSeen = 0.6;
        co_await engine::Seconds(UntilSeen);
        co_await generatedItems[lastLevel]->Open();
        // Raised only after the lock broke, since until then lastLevel is the index of the room
        // that opens.
        ++lastLevel;
        ShowRooms();
        constexpr float Glide = 0.6f;
        scrollrect->ScrollTo(Position(), Glide).SetEase(engine::Ease::InOutCubic);
    }

    engine::Routine HandOut(int index) {
        co_await opening;
        rewardsAnimator[index]->SetTrigger(SHAKE_ANIMATION_NAME);
        co_await engine::Seconds(shakeAnimationDuration);
        // Asked after the waits, because the gift may have been given in the meantime.
        if (!m_RewardPart->IsReceived(index)) {
            UILevelsEventPopup::ReceivReward(index);
        }
    }

    std::vector<engine::Ref<UIDogsHotelItem>> generatedItems;
    int lastLevel = 0;  // so many rooms are shown open
    engine::RoutineHandle opening;
};

FIELDS(DogsHotelMainWindow, dogsHotelItem, itemsRoot, mainImages, scrollrect, rewardsAnimator,
       shakeAnimationDuration)

}  // namespace events
