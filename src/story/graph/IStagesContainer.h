#pragma once

#include <memory>
#include <string>
#include <vector>

#include "story/graph/ActionStage.h"

namespace story {

using Stages = std::vector<std::shared_ptr<ActionStage>>;

// A file of stages.
class IStagesContainer {
public:
    virtual ~IStagesContainer() = default;

    virtual std::string Name() const = 0;
    virtual std::string CutsceneName() const = 0;
    virtual void GetActionStages(Stages& stages) = 0;  // puts them behind those
    virtual std::shared_ptr<ActionStage> GetStageByName(const std::string& name) = 0;
};

// What fills a stage with nodes.
class IActionsContainer {
public:
    virtual ~IActionsContainer() = default;

    virtual void SetActions(ActionStage& stage) = 0;
};

}  // namespace story
