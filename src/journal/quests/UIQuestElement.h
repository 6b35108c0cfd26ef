#pragma once

#include <functional>

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "story/quests/BaseQuestPack.h"
#include "ui/anim/TweenHelper.h"
#include "ui/toolkit/UIObject.h"
#include "ui/widgets/UIPrice.h"
#include "ui/widgets/UIProgressBarWithInfo.h"
#include "ui/windows/UIUpdater.h"

namespace journal {

class UIQuestJournal;
class UIQuestsContainer;

// A row of the list of quests: the next one of its group, what it takes, and how far the group is.
// What is pressed is for its page to do.
class UIQuestElement : public ui::UIObject<story::Quest> {
    REFLECTED(ui::UIObject<story::Quest>)

    engine::Ref<engine::Image> questImage;
    engine::Ref<engine::Label> questTitle;
    engine::Ref<engine::Label> timerTextElement;
    engine::Ref<ui::UIProgressBarWithInfo> stages;  // of a group of several quests
    engine::Ref<engine::SceneObject> rewardButton;  // its group brings something

    // One of these is shown.
    engine::Ref<engine::SceneObject> startButton;        // costs what lies on it
    engine::Ref<engine::SceneObject> goFinishZeroQuest;  // costs nothing
    engine::Ref<ui::UIPrice> finishCoinsButton;          // ends the waiting
    engine::Ref<engine::SceneObject> checkMark;

    engine::Ref<engine::Image> zeroPicture;  // on the button that costs nothing
    engine::PictureName startPicture = "shared:play";
    engine::PictureName finishPicture = "shared:check";
    engine::Ref<ui::UIPrice> priceTemplate;  // for each currency
    engine::Refs<ui::UIPrice> prices;
    engine::Ref<ui::TweenHelper> flights;

    story::QuestGroup& GetQuestGroup() const;
    UIQuestJournal& ParentWindow() const;

    void UpdateElement();
    void UpdateTexts();

    void OnButtonCompleteClick();
    void OnZeroButtonClick();
    void OnSpeedUpButtonClick();
    void OnButtonShowRewardClick();

    void PlaySpawnAnimation();
    // The price flies to its button; then `done` is called, also when nobody looks any more.
    void PlayStartQuestAnimation(std::function<void()> done);
    // It is complete: a tick, and a second later the row closes.
    void DestroyItem();

    void OnOriginSet() override;
    void WhenCreated() override;

private:
    void ShowPrice();
    void UpdateTimer();
    float PlayFlyingCurrency();
    void Leave();

    engine::Vec2 size;  // as its file has it
};

}  // namespace journal
