#include "rewards/UIRewardPopupNew.h"

#include <algorithm>
#include <utility>

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "game/products/Present.h"
#include "game/save/StorageController.h"
#include "rewards/ProductViews.h"
#include "story/graph/ActionManager.h"
#include "ui/widgets/UIFlightElement.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

using core::InvokeHelper;
using engine::Ref;
using engine::SceneObject;
using game::PendingGrant;

FIELDS(UIRewardPopupNew, rewardsLayour, maxRewardsInRowCount, additionalLayouts, layoutsOffsets,
       rowScales)

// --- requests

void UIRewardPopupNew::Claim(game::ProductsPack* pack, core::PopupCallback closed, Queue queue) {
    Claim(pack ? ui::Window<UIRewardPopupNew>() : nullptr, pack, std::move(closed), queue);
}

void UIRewardPopupNew::Claim(UIRewardPopupNew* popup, game::ProductsPack* pack,
                             core::PopupCallback closed, Queue queue) {
    if (popup) {
        popup->SetGiftsPack(pack);
        popup->OpenPopup(std::move(closed), queue);
    } else if (closed) {
        closed({core::PopupCallbackType::None, {}});
    }
}

void UIRewardPopupNew::OpenPopup(core::PopupCallback callback, Queue queue) {
    OpenPopup(std::move(callback), nullptr, queue);
}

void UIRewardPopupNew::OpenPopup(core::PopupCallback callback, std::function<void()> onFlyComplete,
                                 Queue queue) {
    Request request = TakeWhatIsSet();
    request.callback = std::move(callback);
    request.onFlyComplete = std::move(onFlyComplete);
    (queue == Queue::Yes ? queuedRequests : requests).push_back(std::move(request));
    OpenNext();
}

// Nothing is given twice: who asks again sets it again.
UIRewardPopupNew::Request UIRewardPopupNew::TakeWhatIsSet() {
    Request request;
    request.products = game::Present::Of(Products());
    const int actionId = std::exchange(overridedActionId, ReceivedAsReward);
    for (const game::Product& product : request.products) {
        request.grants.push_back(PendingGrant::Add(product, actionId));
    }
    SetGiftsPack(nullptr);
    return request;
}

void UIRewardPopupNew::OpenNext() {
    if (!IsWindowCompletelyClosed()) {
        return;  // SwitchState() comes back to it
    }
    if (!requests.empty()) {
        OpenWindow();
    } else if (!queuedRequests.empty() && !ui::UIMainController::Instance()->IsInQueue(*this)) {
        OpenWhenSceneIsOver();
    }
}

void UIRewardPopupNew::OpenWhenSceneIsOver() {
    if (story::ActionManager::Plays()) {
        story::ActionManager::Instance()->AddOnFinishCallback(
            engine::IfAlive(this, &UIRewardPopupNew::OpenNext));
    } else {
        OpenWindowInQueue();
    }
}

void UIRewardPopupNew::SwitchState(ui::WindowState state) {
    bool closes = state == ui::WindowState::Closed && !IsWindowCompletelyClosed();
    UIBaseRewardPopup::SwitchState(state);
    if (closes) {
        InvokeHelper::Invoke(engine::IfAlive(this, &UIRewardPopupNew::OpenNext), 0);
    }
}

void UIRewardPopupNew::OpenWindow() {
    if (IsWindowVisible()) {
        return;
    }
    std::deque<Request>& next = requests.empty() ? queuedRequests : requests;
    bool isAsked = !next.empty();  // else it is opened by its name alone
    if (isAsked) {
        shown = std::move(next.front());
        next.pop_front();
    } else {
        shown = TakeWhatIsSet();
    }
    UpdateRewardsElements();
    if (gifts.empty() && isAsked) {
        return AnswerAtOnce();
    }
    AddListener(shown.callback);
    UIBaseRewardPopup::OpenWindow();
}

// Not before all has arrived: a save gives at once what is still on its way.
static void Save() {
    if (auto* storage = game::StorageController::Instance()) {
        storage->SaveAll(game::FromMatch3::No);
    }
}

void UIRewardPopupNew::AnswerAtOnce() {
    Request done = std::exchange(shown, {});
    if (done.callback) {
        done.callback({core::PopupCallbackType::Accepted, {}});
    }
    if (done.onFlyComplete) {
        done.onFlyComplete();
    }
    Save();
    HideWindowImmediately();  // whoever waits in the queue of windows is next
    OpenNext();
}

// --- what is shown

void UIRewardPopupNew::UpdateRewardsElements() {
    gifts.clear();
    grants.clear();
    if (!rewardsLayour) {
        return;
    }
    int rows = 1;
    std::vector<SceneObject*> layouts = SpreadRows(static_cast<int>(shown.products.size()), rows);
    std::size_t row = 0;
    for (std::size_t i = 0; i < shown.products.size(); ++i) {
        if (AddView(i, *layouts[row])) {
            row = (row + 1) % layouts.size();
            bool hasRoom = static_cast<int>(i) < maxRewardsInRowCount * rows;
            gifts.back()->Object().SetActive(hasRoom);
        }
    }
}

// More than fit into one row lie in two or three.
std::vector<SceneObject*> UIRewardPopupNew::SpreadRows(int products, int& rows) {
    int offsets = static_cast<int>(layoutsOffsets.size());
    int inRow = std::max(maxRewardsInRowCount, 1);
    int extra = products > inRow ? std::clamp(products / inRow, 0, std::max(offsets - 1, 0)) : 0;
    extra = std::min({extra, 2, additionalLayouts.size() < 2 ? 0 : 2});
    rows = extra + 1;
    if (extra == 0) {
        if (!rowScales.empty()) {
            const int most = static_cast<int>(rowScales.size());
            const float scale = rowScales[std::clamp(products, 1, most) - 1];
            rewardsLayour->SetScale({scale, scale, 1});
        }
        return {rewardsLayour};
    }
    float side = 1;
    for (const Ref<SceneObject>& layout : additionalLayouts) {
        engine::Vec3 place = layout->Position();
        place.y = side * static_cast<float>(layoutsOffsets[extra]);
        layout->SetPosition(place);
        side = -side;
    }
    if (extra == 1) {
        return {additionalLayouts[0], additionalLayouts[1]};
    }
    return {additionalLayouts[0], rewardsLayour, additionalLayouts[1]};
}

// One that can't be shown is given at once.
bool UIRewardPopupNew::AddView(std::size_t product, SceneObject& row) {
    game::UIBaseProduct* view = ProductViews::Make(shown.products[product], row);
    if (!view) {
        shown.grants[product]->Settle();
        return false;
    }
    gifts.emplace_back(view);
    grants.push_back(shown.grants[product]);
    return true;
}

// --- giving it

void UIRewardPopupNew::CloseWindow() {
    if (IsWindowVisible()) {
        SendElements();
        gifts.clear();
        grants.clear();
    }
    UIBaseRewardPopup::CloseWindow();
}

void UIRewardPopupNew::SendElements() {
    auto left = std::make_shared<int>(static_cast<int>(gifts.size()));
    InvokeHelper::Invoke(
        [arrived = std::exchange(shown.onFlyComplete, nullptr)] {
            if (arrived) {
                arrived();
            }
            Save();
        },
        engine::Until([left] { return *left == 0; }));
    for (std::size_t i = 0; i < gifts.size(); ++i) {
        if (gifts[i]) {
            Send(*gifts[i], grants[i], left);
        } else {
            grants[i]->Settle();
            --*left;
        }
    }
}

// A handful is more to look at than one with a number. The first to arrive brings all of it.
static void SendCopies(game::UIBaseProduct& view) {
    constexpr int DuplicateCount = 5;
    constexpr float FlyDelay = 0.05f;
    for (int i = 1; i < DuplicateCount; ++i) {
        game::UIBaseProduct& copy = core::InstantiateExtension::InstantiateClone(
            view, ui::UIMainController::Instance()->Object(), core::Sibling::SetAsFirstSibling);
        copy.text->Object().SetActive(false);
        InvokeHelper::Invoke(
            [flight = Ref(copy.Object().Get<ui::UIFlightElement>())] {
                if (flight) {
                    flight->Send(nullptr);
                }
            },
            FlyDelay * static_cast<float>(i));
    }
}

void UIRewardPopupNew::Send(game::UIBaseProduct& view, std::shared_ptr<PendingGrant> grant,
                            std::shared_ptr<int> left) {
    auto arrive = [grant, left] {
        grant->Settle();
        --*left;
    };
    auto* flight = view.Object().Get<ui::UIFlightElement>();
    if (flight && flight->Send(arrive)) {
        if (view.duplicate) {
            SendCopies(view);
        }
        return;
    }
    arrive();
    if (!flight) {
        InvokeHelper::Invoke(engine::IfAlive(&view.Object(), &SceneObject::Destroy),
                             engine::Until([self = Ref(this)] {
                                 return !self || self->IsWindowCompletelyClosed();
                             }));
    }
}

}  // namespace rewards
