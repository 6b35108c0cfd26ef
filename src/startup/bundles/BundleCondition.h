#pragma once

#include <string>

#include "story/graph/ConditionNode.h"

namespace startup {

// Whether a bundle is loaded. It can be told to see to that itself.
class BundleCondition : public story::ConditionNode {
    REFLECTED(story::ConditionNode)
    std::string bundleName;
    bool autoload = false;

    void Update() override;

protected:
    virtual void OnBundleLoaded() {}

private:
    void StartBundleLoading();
};

}  // namespace startup
