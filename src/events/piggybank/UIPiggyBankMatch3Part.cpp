#include <utility>

#include "core/util/InstantiateExtension.h"
#include "engine/scene/Routine.h"
#include "events/piggybank/PiggyBankMatch3TaskLogicPart.h"
#include "events/piggybank/UIJar.h"
#include "events/windows/UIEventWindow.h"
#include "match3/board/Show.h"
#include "rewards/SceneObjectExtensions.h"

namespace events {

// A level is won: its coins fall into a jar, several times. A tap ends it.
class UIPiggyBankMatch3Part : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<engine::Label> m_CoinsEarnedText;
    engine::Ref<engine::Label> m_MultiplerText;
    engine::Ref<UIJar> jar;
    engine::Ref<engine::Image> coin;  // copied for each that flies
    engine::Ref<engine::SceneObject> target;
    int m_MaxFlyCoinsCount = 10;
    float m_CoinFlyDuration = 0.6f;  // seconds
    float m_CoinDelayDuration = 0.08f;

    void OpenWindow() override {
        auto* event = dynamic_cast<PiggyBankEventItem*>(Item());
        auto* part = event ? event->GetPart<PiggyBankMatch3TaskLogicPart>() : nullptr;
        if (part) {
            m_CoinsEarnedText->SetText("+" + std::to_string(part->CoinsReward()));
            m_MultiplerText->SetText("x" + std::to_string(event->GetCurrentSegment()->m_Multipler));
            jar->MoveTo(event->MaxBalance(), event->Balance(), part->PrevBalance());
        }
        UIEventWindow::OpenWindow();
        showing = ShowRoutine().Start();
    }

    using UIEventWindow::CloseWindow;
    void CloseWindow() override {
        showing.Stop();
        UIEventWindow::CloseWindow();
        for (engine::SceneObject* one : std::exchange(flying, {})) {
            if (one) {
                one->Destroy();
            }
        }
    }

private:
    engine::Routine ShowRoutine() {
        constexpr float UntilRead = 0.8f;
        co_await engine::Seconds(0.25);
        for (int i = 0; i < m_MaxFlyCoinsCount; ++i) {
            CollectCoin(i);
            co_await engine::Seconds(m_CoinDelayDuration);
        }
        co_await engine::Seconds(m_CoinFlyDuration + UntilRead);
        CloseWindow();
    }

    void CollectCoin(int number) {
        engine::SceneObject& one =
            core::InstantiateExtension::InstantiateClone(*coin, core::Sibling::SetAsFirstSibling)
                .Object();
        flying.emplace_back(&one);
        rewards::SceneObjectExtensions::FlyToPoint(one, coin->Object(), *target, m_CoinFlyDuration,
                                                   engine::PathKind::CatmullRom)
            .OnComplete(&one, [&one] { one.Destroy(); });
        if (number % 2 == 0) {
            match3::Show::Sound("CoinsAdd");
        }
    }

    engine::RoutineHandle showing;
    std::vector<engine::Ref<engine::SceneObject>> flying;
};

FIELDS(UIPiggyBankMatch3Part, m_CoinsEarnedText, m_MultiplerText, jar, coin, target,
       m_MaxFlyCoinsCount, m_CoinFlyDuration, m_CoinDelayDuration)

}  // namespace events
