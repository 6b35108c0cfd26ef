#pragma once

#include <deque>
#include <functional>
#include <memory>

#include "analytics/AnalyticsConstants.h"
#include "game/products/PendingGrant.h"
#include "game/products/UIBaseProduct.h"
#include "rewards/UIBaseRewardPopup.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

// The game's reward popup. When it closes, what it shows flies to where it is counted, and the game
// is saved. Whoever has a reward to give remembers first that the player has it, then lets them
// take it:
//
//     step.received = true;
//     UIRewardPopupNew::Claim(pack);
//
// Whoever asks while it is open has his turn afterwards, with what he has set by then. With nothing
// to show it answers that it was accepted.
class UIRewardPopupNew : public UIBaseRewardPopup {
    REFLECTED(UIBaseRewardPopup)
    static constexpr const char* File = "RewardPopup";

    engine::Ref<engine::SceneObject> rewardsLayour;
    int maxRewardsInRowCount = 8;
    engine::Refs<engine::SceneObject> additionalLayouts;  // two, for more rows
    std::vector<int> layoutsOffsets;  // how far those lie from the middle, by their number
    std::vector<float> rowScales;     // of a single row, by how many lie in it

    // `closed` gets its answer in any case, also when there is no pack.
    static void Claim(game::ProductsPack* pack, core::PopupCallback closed = nullptr,
                      Queue queue = Queue::No);

    // For statistics: why the player gets what is shown next.
    int overridedActionId = ReceivedAsReward;

    using UIPopupWindow::OpenPopup;
    void OpenPopup(core::PopupCallback callback, Queue queue = Queue::No) override;
    // `onFlyComplete` is called when all of it has arrived.
    void OpenPopup(core::PopupCallback callback, std::function<void()> onFlyComplete, Queue queue);

    const std::vector<engine::Ref<game::UIBaseProduct>>& UIRewards() const { return gifts; }

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
    void SwitchState(ui::WindowState state) override;

protected:
    static void Claim(UIRewardPopupNew* popup, game::ProductsPack* pack, core::PopupCallback closed,
                      Queue queue);
    void UpdateRewardsElements();
    virtual void SendElements();

private:
    static constexpr int ReceivedAsReward =
        analytics::AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD;

    struct Request {
        std::vector<game::Product> products;
        std::vector<std::shared_ptr<game::PendingGrant>> grants;  // one for each of them
        core::PopupCallback callback;
        std::function<void()> onFlyComplete;
    };

    Request TakeWhatIsSet();
    void OpenNext();
    void OpenWhenSceneIsOver();
    void AnswerAtOnce();
    std::vector<engine::SceneObject*> SpreadRows(int products, int& rows);
    bool AddView(std::size_t product, engine::SceneObject& row);
    void Send(game::UIBaseProduct& view, std::shared_ptr<game::PendingGrant> grant,
              std::shared_ptr<int> left);

    std::deque<Request> requests;        // that open at once
    std::deque<Request> queuedRequests;  // that wait for other windows and for scenes
    Request shown;
    std::vector<engine::Ref<game::UIBaseProduct>> gifts;
    std::vector<std::shared_ptr<game::PendingGrant>> grants;  // one for each of them
};

}  // namespace rewards
