/*
 * Shows one goal: its icon, its numbers and its finished state. The SetData forms store the
 * numbers and write the labels, and the one with count and need also chooses between the running
 * and the finished look. RefreshData repeats the form that fits, going by _onlyCount. Apart from
 * that, ShowWay runs at each step and moves the slider from the stored Count and Need.
 */
#include "levelscreen/hud/UICollectTaskInfo.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "match3/board/ChipType.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/goals/GoalWay.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/toolkit/IfThere.h"

namespace levelscreen {

using engine::Format;
using match3::Constants;
using match3::Show;

FIELDS(UICollectTaskInfo, Id, Need, Count, Icon, CompleteIcon, TaskText, Counter, Way, animations)
FIELDS(UIQuitCollectTaskInfo, _format)

void UICollectTaskInfo::SetIcon(int id) {
    // Kept even if no picture can be set, because CountsUp and ShowWay go by it. SetIcon therefore
    // belongs before SetData, or the wrong kind of text is chosen.
    Id = id;
    if (const auto* goals = core::Settings::Find<match3::TaskDataBase>(); goals && Icon) {
        Icon->picture = goals->GetIconByID(id);
    }
}

void UICollectTaskInfo::SetData(int count) {
    Count = count;
    ui::SetTextIfThere(Counter, CountsUp() ? core::Language::Get("SeamlessAnimal.Goal", "Match3")
                                           : std::to_string(count));
}

void UICollectTaskInfo::SetData(int count, int need) {
    Need = need;
    Count = count;
    const bool isReached = count == need && !CountsUp();  // more may be wanted later
    if (Counter) {
        Counter->Object().SetActive(!isReached);
    }
    if (!isReached) {
        if (CompleteIcon) {
            CompleteIcon->Object().SetActive(false);
        }
        // Tells what is left, not what is done: 3 of 10 reads "7".
        ui::SetTextIfThere(Counter, std::to_string(need - count));
        // Numbers that are set before the field is shown change the text without sound, tween or
        // effect.
        if (match3::SessionAssistant::IsFieldShown()) {
            ShowProgress();
        }
        return;
    }
    ui::SetTextIfThere(Counter, Format("{0}/{1}", count, need));
    if (CompleteIcon) {
        CompleteIcon->Object().SetActive(true);
        Show::Sound(Constants::GOAL_DONE_SOUND);
    }
}

// The steps of a race: nobody knows how many there will be, so each of them is one more.
bool UICollectTaskInfo::CountsUp() const {
    return Id == static_cast<int>(match3::ChipType::SeamlessAnimal);
}

void UICollectTaskInfo::ShowProgress() {
    Show::Sound(Constants::GOAL_OBJECT_PICKED);
    for (const auto& animation : animations) {
        if (animation) {
            animation->tween.Restart();
        }
    }
    if (Icon) {
        Show::Effect(Constants::COLLECT_TASK_EFFECT, Icon->Object().WorldPosition());
    }
}

void UICollectTaskInfo::ShowWay() const {
    if (!Way) {
        return;
    }
    // With a count that isn't negative, this also means that Need is above zero, so the division
    // below has a valid divisor.
    const bool isOnTheWay = Count < Need && match3::GoalWay::IsKnown(Id);
    Way->Object().SetActive(isOnTheWay);
    if (isOnTheWay) {  // what is there flies here before it counts: meanwhile nothing goes back
        const float made = static_cast<float>(Count) + match3::GoalWay::Made(Id);
        // With 2 of 5 counted and half of the next one made, this is 2.5 / 5 = 0.5. A slider that
        // stands at 0.6 already stays there.
        Way->SetValue(std::max(Way->Value(), made / static_cast<float>(Need)));
    }
}

void UICollectTaskInfo::SetData(const std::string& task, int count) {
    SetData(count);
    ui::SetTextIfThere(TaskText, task);
    _onlyCount = true;
}

void UICollectTaskInfo::SetData(const std::string& task, int count, int need) {
    Need = need;
    Count = count;
    ui::SetTextIfThere(TaskText, task);
    ui::SetTextIfThere(Counter, Format("{0}/{1}", count, need));
}

void UICollectTaskInfo::RefreshData() {
    if (_onlyCount) {
        SetData(Count);
    } else {
        // A virtual call, so UIQuitCollectTaskInfo writes its own format here too.
        SetData(Count, Need);
    }
}

engine::Vec3 UICollectTaskInfo::GetPos() const {
    const auto* picture = Object().Find<engine::Image>();
    const engine::SceneObject& shown = picture ? picture->Object() : Object();
    // The centre of the rectangle rather than the object's position, so that the pivot makes no
    // difference.
    engine::Vec3 place = shown.ToWorld().Point(shown.Rect()->LocalRect().Centre());
    place.z = 0;
    return place;
}

void UIQuitCollectTaskInfo::SetData(int count, int need) {
    UICollectTaskInfo::SetData(count, need);
    // The base has just written what is left, such as "7", and this replaces it with "3/10". A
    // goal that counts up keeps the base's text.
    if (!CountsUp()) {
        ui::SetTextIfThere(Counter, Format(_format, count, need));
    }
}

}  // namespace levelscreen
