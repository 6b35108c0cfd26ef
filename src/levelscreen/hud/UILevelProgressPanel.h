#pragma once

#include <map>
#include <string>

#include "assets/text/TMPLocalize.h"
#include "levelscreen/hud/UICollectTaskInfo.h"

namespace levelscreen {

// The bar above the board: the level's number, what is left of moves or time, and the goals.
class UILevelProgressPanel : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> LevelNumLabel;
    engine::Ref<engine::Label> MovesCountLabel;  // what belongs to it is its parent
    engine::Ref<assets::TMPLocalize> MovesWord;
    engine::Ref<engine::Label> TimeLeftLabel;     // the same
    engine::Ref<engine::SceneObject> AlertsGlow;  // only a few moves are left
    engine::Ref<engine::SceneObject> CollectSlotsContainer;
    engine::Ref<UICollectTaskInfo> CollectSlotTemplate;
    engine::Ref<engine::Label> MoveCountAnimation;  // floats up from the moves

    void Show() { Object().SetActive(true); }
    void Hide() { Object().SetActive(false); }

    void SetLevelNum(int level);
    void SetMovesCount(int count);
    void SetTimeLeft(float seconds);
    void SetTimeLimitMode(bool enabled);
    void ShowAddMovesAnimation(int count);
    static std::string ToTimerFormat(float seconds);  // 02:05

    UICollectTaskInfo* AddSlot(int targetId);  // the one that is there already, if it is
    UICollectTaskInfo* GetSlot(int targetId) const;
    void HideCollectSlots();
    void ResetAll();

private:
    void PlaceSlots();

    std::map<int, engine::Ref<UICollectTaskInfo>> _slots;
};

}  // namespace levelscreen
