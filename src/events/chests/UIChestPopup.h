#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "events/chests/ChestEventItem.h"
#include "events/windows/UISpecialEventPopup.h"
#include "rewards/chests/ChestMask.h"
#include "rewards/chests/UIAnimatedSendingChest.h"

namespace events {

// The window of an event with chests: how full they are, and one that is full is opened here,
// before a dark park. What it says is NAME.Line, with the won levels and how many it takes.
class UIChestPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<engine::CanvasGroup> m_WindowBase;  // all but the chest that is opened
    engine::Ref<rewards::ChestMask> m_Back;         // behind that; only where it is opened here
    engine::Ref<engine::SceneObject> m_ChestsRoot;
    engine::Ref<engine::SceneObject> m_ShowChestsRoot;  // where one is opened
    engine::Refs<engine::SceneObject> whileFilling;
    engine::Refs<engine::SceneObject> whenFull;  // in place of those
    bool isShouldShowTooltip = false;            // a tap on one that isn't full tells what is in it
    bool isAutoGetReward = false;                // a full one opens as soon as the window does

    void OpenWindow() override;
    void OpenFull();  // for data: a button does what a tap on the full chest does

protected:
    struct ChestView {
        engine::Ref<ChestPart> part;
        engine::Ref<rewards::UIAnimatedSendingChest> chest;
    };

    void OnInit(CompositeEventItem& item) override;
    void UpdateElements() override;
    virtual void PlayReceiveReward(ChestView& view);
    virtual void OpenBasePopupView();
    virtual void OpenRewardPopupView(ChestView& full);
    virtual std::string Description(const ChestPart& part) const;
    ChestView* FindFull();

    bool isOpening = false;  // a chest

private:
    ChestView* Find(const ChestPart& part);
    void AddChest(ChestPart& part);
    void ShowFilling(ChestView& view);
    void PutBack(const ChestView& view) const;
    void Click(ChestPart& part);
    void Present(ChestView& view, float seconds);
    void Report(ChestPart& part) const;

    engine::Ref<ChestEventItem> m_ChestItem;
    std::vector<ChestView> m_UIItems;
    int lastProgress = -1;  // that was shown
};

}  // namespace events
