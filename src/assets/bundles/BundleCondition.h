#pragma once

#include <string>

#include "core/graph/ConditionNode.h"

namespace assets {

// Whether a bundle is loaded. It can be told to see to that itself.
class BundleCondition : public core::ConditionNode {
    REFLECTED(core::ConditionNode)
    std::string bundleName;
    bool autoload = false;

    void Update() override;

protected:
    virtual void OnBundleLoaded() {}

private:
    void StartBundleLoading();
};

}  // namespace assets
