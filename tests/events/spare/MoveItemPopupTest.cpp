#include "events/SpecialEventItem.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UIThanksgivingDay2019Popup.h"
#include "game/LevelLines.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace events {

class MoveItemPopup : public levelscreen::DrawnLevel {
protected:
    MoveItemPopup() {
        file = engine::Assets::ReadText(
            "SpecialEventItem\n  id Walk\n  parts\n"
            "    - LevelEventPart match3Data Event Walk 21\n"
            "    - RewardPart\n      - 5\n        - 1 products/Coins\n"
            "      - 10\n        - 1 products/Coins\n"
            "      - 20\n        - 1 products/Coins\n",
            "events:Walk.asset");
        event = dynamic_cast<SpecialEventItem*>(file.get());
        event->SetEndDate(EventItem::Never);
        event->Init();
        scene = engine::Template::Read(engine::ParseOutline(
            "Walk\n"
            "  + UIMoveItemPopup levelNumberText cloud, progressBar bar\n"
            "    gifts\n      - gameObject one\n      - gameObject two\n      - gameObject three\n"
            "  cloud: Label 0\n"
            "  bar:\n    + UIProgressText text number\n    number: Label 0\n"
            "  one:\n  two:\n  three:\n",
            "Walk.scene"));
        popup = scene->Make(&ui::UIMainController::Instance()->Object())
                    .Get<UIThanksgivingDay2019Popup>();
        popup->Init(*event);
    }

    std::string Cloud() const {
        const engine::SceneObject& cloud = *popup->Object().Children().front();
        return cloud.IsOn() ? cloud.Get<engine::Label>()->text : "nothing";
    }

    std::unique_ptr<engine::DataAsset> file;
    std::unique_ptr<engine::Template> scene;
    engine::Ref<SpecialEventItem> event;
    engine::Ref<UIThanksgivingDay2019Popup> popup;
};

TEST_F(MoveItemPopup, TellsHowFarTheNextGiftIs) {
    auto& gifts = *event->GetPart<RewardPart>();
    gifts.ReceivedReward(0);
    game::LevelLines::Instance()->GetMatch3Data("Walk", core::Match3Type::Event).level = 7;
    popup->OpenWindow();
    EXPECT_EQ(Cloud(), "4");
    EXPECT_FALSE(popup->gifts[0].gameObject->IsOn());
    EXPECT_TRUE(popup->gifts[1].gameObject->IsOn());
    EXPECT_TRUE(popup->progressBar->Object().IsOn());
    popup->CloseWindow();
    Wait(1);

    gifts.ReceivedReward(1);
    gifts.ReceivedReward(2);
    game::LevelLines::Instance()->GetMatch3Data("Walk", core::Match3Type::Event).level = 21;
    popup->OpenWindow();
    EXPECT_EQ(Cloud(), "nothing");
    EXPECT_FALSE(popup->progressBar->Object().IsOn());
}

}  // namespace events
