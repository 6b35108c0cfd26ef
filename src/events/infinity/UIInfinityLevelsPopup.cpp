#include "events/infinity/UIInfinityLevelsPopup.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/canvas/Image.h"
#include "engine/motion/Tween.h"
#include "events/infinity/InfinityLevelEventPart.h"
#include "events/infinity/InfinityLevelRewardPart.h"
#include "events/infinity/InfinityLevelsEventItem.h"
#include "levelscreen/windows/UIAdditionalMatch3Button.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UIInfinityLevelsPopup)
FIELDS(UIInfinityLevelsEventItemHandler)

void UIInfinityLevelsPopup::UpdateElements() {
    auto& event = dynamic_cast<InfinityLevelsEventItem&>(*Item());
    for (auto* shown : Object().FindAll<UIInfinityLevelsEventItemHandler>()) {
        shown->UpdateProgress(event);
    }
    m_LevelPart->Progress = m_LevelPart->GetCurrentLevel();
    progressEvent(Item());
}

// How many stages are done, or that there was one more level.
class UIStageInfinityLevelsEventItemHandler : public UIInfinityLevelsEventItemHandler {
    REFLECTED(UIInfinityLevelsEventItemHandler)

    engine::Ref<engine::Label> stageText;

    void UpdateProgress(InfinityLevelsEventItem& event) override {
        const auto* levels = event.GetPart<InfinityLevelEventPart>();
        const bool hasWon = levels->GetCurrentLevel() > levels->Progress;
        stageText->SetText(
            engine::Format(core::Language::Get(event.id + (hasWon ? ".Win" : ".Line"), "Events"),
                           levels->GetBlock().stage));
    }
};

// The levels as rows of a scarf, each stage in another colour. Only the last ones have room.
class UILineInfinityLevelsEventItemHandler : public UIInfinityLevelsEventItemHandler {
    REFLECTED(UIInfinityLevelsEventItemHandler)

    engine::Refs<engine::Image> rows;          // from the lowest one up
    engine::Ref<engine::SceneObject> needles;  // lie on the last row
    engine::Ref<engine::Image> thread;
    engine::Ref<engine::Image> ball;
    std::vector<engine::PictureName> rowPictures;  // of each colour
    std::vector<engine::PictureName> threadPictures;
    std::vector<engine::PictureName> ballPictures;

    void WhenCreated() override { lowest = needles->Position(); }

    void UpdateProgress(InfinityLevelsEventItem& event) override {
        const auto* levels = event.GetPart<InfinityLevelEventPart>();
        const int won = levels->GetCurrentLevel();
        stageSize = levels->StageSize();
        Show(std::min(levels->Progress, won));
        if (won > levels->Progress) {
            KnitOn(won).Start();
        }
    }

private:
    engine::Routine KnitOn(int won) {
        constexpr float UntilSeen = 0.6f, Roll = 0.8f;
        co_await engine::Seconds(UntilSeen);
        Show(won);
        engine::Tween::TurnBy(ball->Object(), {0, 0, 360}, Roll);
        engine::Tween::PunchScale(needles, {0.08f, 0.08f, 0}, Roll);
    }
    void Show(int won) {
        const int count = static_cast<int>(rows.size());
        const int shown = std::min(won, count);
        int row = won - shown;
        for (int i = 0; i < count; ++i, ++row) {
            rows[i]->Object().SetActive(i < shown);
            rows[i]->picture = OfRow(row, rowPictures);
        }
        thread->picture = OfRow(won, threadPictures);
        ball->picture = OfRow(won, ballPictures);
        const float height = rows[1]->Object().Position().y - rows[0]->Object().Position().y;
        needles->SetPosition(lowest + engine::Vec3{0, height * static_cast<float>(shown), 0});
    }
    const engine::PictureName& OfRow(int row,
                                     const std::vector<engine::PictureName>& colours) const {
        return colours[static_cast<std::size_t>(row / stageSize) % colours.size()];
    }

    engine::Vec3 lowest;
    int stageSize = 1;
};

// The gift at the end of the stage, and how far it is.
class UIGiftEventItemHandler : public UIInfinityLevelsEventItemHandler {
    REFLECTED(UIInfinityLevelsEventItemHandler)

    engine::Ref<ui::UIProgress> progress;

    void UpdateProgress(InfinityLevelsEventItem& event) override {
        const auto* levels = event.GetPart<InfinityLevelEventPart>();
        const match3::LevelBlock& block = levels->GetBlock();
        const int won = block.currentLevel - block.minLevel;
        progress->ShowAt(levels->StageSize(), won);
        rewards = event.GetPart<InfinityLevelRewardPart>();
    }
    void ShowRewardTooltip() {
        if (rewards) {
            rewards::UIRewardTooltipPopup::Show(&rewards->GetReward(), Object());
        }
    }

private:
    engine::Ref<InfinityLevelRewardPart> rewards;
};

// The way into the level that was drawn.
class UIMatch3ButtonInfinityLevelsEventItemHandler : public UIInfinityLevelsEventItemHandler {
    REFLECTED(UIInfinityLevelsEventItemHandler)

    engine::Ref<levelscreen::UIAdditionalWithCustomLevelMatch3Button> match3Button;

    void UpdateProgress(InfinityLevelsEventItem& event) override {
        const match3::LevelBlock& block = event.GetPart<InfinityLevelEventPart>()->GetBlock();
        match3Button->SetButton(block.GetLastLevel(), block.currentLevel, block.blockType,
                                block.blockKey);
    }
};

FIELDS(UIStageInfinityLevelsEventItemHandler, stageText)
FIELDS(UILineInfinityLevelsEventItemHandler, rows, needles, thread, ball, rowPictures,
       threadPictures, ballPictures)
FIELDS(UIGiftEventItemHandler, progress)
METHODS(UIGiftEventItemHandler, ShowRewardTooltip)
FIELDS(UIMatch3ButtonInfinityLevelsEventItemHandler, match3Button)

}  // namespace events
