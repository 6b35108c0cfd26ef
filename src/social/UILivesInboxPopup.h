#pragma once

#include <vector>

#include "social/RequestsManager.h"
#include "social/UIRequestItem.h"
#include "ui/toolkit/UIContainer.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// A line for whatever waits, each as its kind is shown.
class UILivesInboxContainer
    : public ui::UIContainer<UIRequestItem, RequestInfo, const RequestInfo*> {
    REFLECTED(ui::UIContainer<UIRequestItem, RequestInfo, const RequestInfo*>)

    engine::Ref<UIRequestItem> giftItem;     // from the game
    engine::Ref<UIRequestItem> requestItem;  // from another player
    engine::Ref<UIRequestItem> pleaItem;     // who asks for something in their own words
    engine::Ref<UIRequestItem> letterItem;

    const RequestInfo* GetKey(const RequestInfo& info) const override { return &info; }
    UIRequestItem* GetInstance(RequestInfo& info) override;

    using UIContainer::UpdateContainer;
    void UpdateContainer(const RequestsManager::Requests& requests);
};

// What waits for the player: lives that nobody needed yet, and what others give, ask and write.
class UILivesInboxPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "LivesInboxPopup";

    engine::Ref<UILivesInboxContainer> RequestsContainer;
    engine::Ref<engine::SceneObject> _lostConnectionBlock;
    engine::Ref<engine::SceneObject> _button;  // takes everything; only there if that is something
    engine::Ref<engine::SceneObject> nobody;   // in place of an empty list

    void OpenWindow() override;
    void ProcessAll();  // but lives: they are only taken when they are needed

protected:
    void CreateWindow() override;

private:
    void OnGotGifts(bool success) { _lostConnectionBlock->SetActive(!success); }
    void WhenBackOnline();
    void ShowRequests(int count);
};

}  // namespace social
