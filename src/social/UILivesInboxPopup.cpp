#include "social/UILivesInboxPopup.h"

#include <algorithm>

#include "account/GameServer.h"
#include "social/MessagesManager.h"

namespace social {

FIELDS(UILivesInboxContainer, giftItem, requestItem, pleaItem, letterItem)
FIELDS(UILivesInboxPopup, RequestsContainer, _lostConnectionBlock, _button, nobody)
METHODS(UILivesInboxPopup, ProcessAll)

// --- the list

UIRequestItem* UILivesInboxContainer::GetInstance(RequestInfo& info) {
    const auto* fromPlayer = dynamic_cast<ServerRequestInfo*>(&info);
    const bool hasWords = dynamic_cast<ServerLetterInfo*>(&info) != nullptr;
    UIRequestItem& original = *(!fromPlayer              ? giftItem
                                : !hasWords              ? requestItem
                                : fromPlayer->gift.isReq ? pleaItem
                                                         : letterItem);
    return engine::World::Current().Clone(original.Object()).Get<UIRequestItem>();
}

void UILivesInboxContainer::UpdateContainer(const RequestsManager::Requests& requests) {
    std::vector<UIRequestItem*> over;
    Foreach([&](UIRequestItem& item) {
        if (std::ranges::none_of(requests, [&](auto& one) { return one.get() == item.Origin(); })) {
            over.push_back(&item);
        }
    });
    for (UIRequestItem* item : over) {
        item->Object().SetActive(false);
        Remove(item);
    }
    for (const auto& request : requests) {
        if (!Contains(*request)) {
            Add(*request);
        }
    }
    UpdateContainer();
}

// --- the window

void UILivesInboxPopup::CreateWindow() {
    UIPopupWindow::CreateWindow();
    RequestsManager::OnAddRequest.Add(this, &UILivesInboxPopup::ShowRequests);
    MessagesManager::Instance().onGotGifts.Add(this, &UILivesInboxPopup::OnGotGifts);
    account::GameServer::Instance().OnSignOfLife.Add(this, &UILivesInboxPopup::WhenBackOnline);
}

void UILivesInboxPopup::OpenWindow() {
    UIPopupWindow::OpenWindow();
    _lostConnectionBlock->SetActive(false);
    ShowRequests(0);
    MessagesManager::Instance().GetGifts();
}

void UILivesInboxPopup::WhenBackOnline() {
    if (_lostConnectionBlock->IsActive()) {
        MessagesManager::Instance().GetGifts();
    }
}

void UILivesInboxPopup::ShowRequests(int) {
    const RequestsManager* inbox = RequestsManager::Instance();
    const auto requests = inbox ? inbox->requests : RequestsManager::Requests();
    RequestsContainer->UpdateContainer(requests);
    nobody->SetActive(requests.empty());
    _button->SetActive(std::ranges::any_of(requests, [](auto& one) { return !one->IsLife(); }));
}

void UILivesInboxPopup::ProcessAll() {
    std::vector<engine::Ref<UIRequestItem>> items;
    RequestsContainer->Foreach([&items](UIRequestItem& item) {
        if (!item.Origin()->IsLife()) {
            items.emplace_back(&item);
        }
    });
    for (const engine::Ref<UIRequestItem>& item : items) {
        if (item && item->Origin()) {
            item->OnButtonClick();
        }
    }
}

}  // namespace social
