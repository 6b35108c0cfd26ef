#include "core/util/InvokeHelper.h"
#include "engine/base/Format.h"
#include "events/CompositeEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/tournaments/ILevelPoints.h"
#include "events/tournaments/TournamentPart.h"
#include "events/tournaments/TournamentScoresFlyAnimation.h"
#include "events/tournaments/leaderboard/UITournamentUser.h"
#include "levelscreen/hud/HUDController.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "ui/windows/UIMainController.h"

// What a tournament shows in a level and beside the windows around it. A TournamentPanelsPart puts
// it there.

namespace events {

using engine::Tween;

class UITournamentPanel : public UIEventWindow {
    REFLECTED(UIEventWindow)

    void Init(CompositeEventItem& item) override {
        UIEventWindow::Init(item);
        logic = item.GetPart<CoreTaskLogicEventPart>([](const CoreTaskLogicEventPart& part) {
            return dynamic_cast<const ILevelPoints*>(&part) != nullptr;
        });
    }

protected:
    // Whether the level that is played counts at all.
    bool Counts() const { return logic && logic->IsActive() && logic->IsLogicAvailable(); }
    const ILevelPoints& Points() const { return dynamic_cast<const ILevelPoints&>(*logic); }

    engine::Ref<CoreTaskLogicEventPart> logic;
};

// Beside the board: what the level has brought so far. New points fly there from where they were
// won.
class UITournamentTaskPanelSubPart : public UITournamentPanel {
    REFLECTED(UITournamentPanel)

    engine::Ref<engine::Label> scoresLabel;
    ui::WindowName _infoPopupName;
    engine::Ref<engine::Template> flight;  // a TournamentScoresFlyAnimation
    float shakeDuration = 0.3f;

    void Init(CompositeEventItem& item) override {
        UITournamentPanel::Init(item);
        if (logic) {
            logic->OnStartLevel.Add(this, &UITournamentTaskPanelSubPart::OpenWindow);
            Points().CurrentScores().OnValueChanged().Add(
                this, &UITournamentTaskPanelSubPart::OnScoresChanged);
        }
    }
    void OpenWindow() override {
        if (Counts()) {
            UITournamentPanel::OpenWindow();
            ShowFromNothing();
        }
    }
    void OpenInfoPopup() {
        if (auto* info = ui::UIMainController::FindWindow(_infoPopupName)) {
            info->OpenWindow();
        }
    }

private:
    void OnScoresChanged(int before, int now) {
        if (now <= before) {
            ShowFromNothing();
        } else if (IsWindowVisible()) {
            Send(now - before, Points().SlotPosition());
        }
    }
    void ShowFromNothing() {
        ++level;
        counting.Kill();
        counted = shown = 0;
        scoresLabel->SetText("0");
    }

    void Send(int points, engine::Vec3 place) {
        engine::SceneObject& flying =
            flight->Make(levelscreen::HUDController::Instance()->SpecialItemsRoot);
        flying.SetWorldPosition(place);
        auto& number = flying.Need<TournamentScoresFlyAnimation>();
        number.text->SetText(engine::Format("+{0}", points));
        const float seconds = number.FlyTo(scoresLabel->Object().WorldPosition(), {1, 1, 1}, 1);
        auto arrive = [self = engine::Ref(this), it = engine::Ref(&flying), points, sent = level] {
            if (it) {
                it->Destroy();
            }
            if (self && self->level == sent) {
                self->Count(points);
            }
        };
        core::InvokeHelper::Invoke(arrive, seconds);
    }
    void Count(int points) {
        constexpr float Strength = 0.1f;  // degrees for each point
        match3::Show::Effect(match3::Constants::COLLECT_ITEM_ON_TARGET_EFFECT,
                             scoresLabel->Object().WorldPosition());
        counted += points;
        counting.Kill();
        counting = Tween::Value(this, shown, counted, 1, [this](int now) {
            shown = now;
            scoresLabel->SetText(PointsText(now));
        });
        counting.SetEase(engine::Ease::OutExpo);
        shaking.Complete();
        shaking = Tween::ShakeAngles(
            Object(), {0, 0, std::min(static_cast<float>(points) * Strength, 12.f)}, shakeDuration);
    }

    int level = 0;    // counts up, so that nothing arrives in the next one
    int counted = 0;  // what has arrived
    int shown = 0;    // runs after it
    Tween counting;
    Tween shaking;
};

// Beside what a won level has brought: its points, and how much that makes at each table.
class UITournamentCompleteLevelSubPart : public UITournamentPanel {
    REFLECTED(UITournamentPanel)

    engine::Ref<engine::Label> currentScores;
    engine::Refs<engine::Label> totals;  // one for each of the event's tables

    void OpenWindow() override {
        if (!Counts()) {
            return;
        }
        UITournamentPanel::OpenWindow();
        const int won = Points().CurrentScores().Value();
        currentScores->SetText(engine::Format("+{0}", won));
        const std::vector<TournamentPart*> tables = Item()->GetParts<TournamentPart>();
        for (std::size_t i = 0; i < totals.size() && i < tables.size(); ++i) {
            CountUp(*totals[i], std::max(tables[i]->Scores - won, 0), tables[i]->Scores);
        }
    }

private:
    static void CountUp(engine::Label& label, int from, int to) {
        label.SetText(PointsText(from));
        Tween::Value(&label, from, to, 2, [&label](int now) { label.SetText(PointsText(now)); })
            .SetEase(engine::Ease::OutExpo)
            .SetDelay(0.5f);
    }
};

// Beside the windows of a level that is lost or left: the points that go with it.
class UITournamentLoseScoresSubPart : public UITournamentPanel {
    REFLECTED(UITournamentPanel)

    engine::Ref<engine::Label> m_ScoresLabel;

    void OpenWindow() override {
        const int lost = Counts() ? Points().CurrentScores().Value() : 0;
        if (lost > 0) {
            UITournamentPanel::OpenWindow();
            m_ScoresLabel->SetText("-" + PointsText(lost));
        }
    }
};

FIELDS(UITournamentPanel)
FIELDS(UITournamentTaskPanelSubPart, scoresLabel, _infoPopupName, flight, shakeDuration)
METHODS(UITournamentTaskPanelSubPart, OpenInfoPopup)
FIELDS(UITournamentCompleteLevelSubPart, currentScores, totals)
FIELDS(UITournamentLoseScoresSubPart, m_ScoresLabel)

}  // namespace events
