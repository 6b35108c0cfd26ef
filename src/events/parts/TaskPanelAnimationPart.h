#pragma once

#include <memory>

#include "core/graph/ConditionNode.h"
#include "engine/scene/Template.h"
#include "events/BaseEventPart.h"
#include "events/parts/Match3EventData.h"

namespace events {

// While its event runs, something of it stands beside the board, in place of whoever looks on
// there.
class TaskPanelAnimationPart : public EventPart {
    REFLECTED(EventPart)

    engine::Ref<engine::Template> _taskPanelAnimationSource;
    std::unique_ptr<core::ConditionNode> condition;
    std::vector<Match3EventData> _match3Data;  // only in these lines of levels; none: in all
    bool _isExclude = false;                   // in all but these

    engine::SceneObject* Instance() const { return instance; }  // null while it isn't seen

    void OnInit() override;
    void OnReset() override;
    bool IsAvailable() const override;

protected:
    virtual engine::Template* Source() const { return _taskPanelAnimationSource; }

private:
    void ActivatePanelAnimation();
    void DeactivatePanelAnimation();

    engine::Ref<engine::SceneObject> instance;
};

}  // namespace events
