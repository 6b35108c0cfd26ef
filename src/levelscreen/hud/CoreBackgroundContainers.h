#pragma once

#include "assets/AssetBundleObject.h"
#include "core/graph/ConditionNode.h"
#include "core/util/IWeightObject.h"
#include "core/util/WeightedList.h"

namespace levelscreen {

// A picture behind the board, and how often it comes.
class CoreBackgroundContainer : public engine::DataAsset, public core::IWeightObject {
    REFLECTED(engine::DataAsset)

    assets::AssetBundleSprite _image;
    float _weight = 1;

    float Weight() const override { return _weight; }
    const engine::Picture* GetSprite() const { return _image.GetSource(); }
};

// Comes only while all its conditions hold.
class ConditionalCoreBackgroundContainer : public CoreBackgroundContainer {
    REFLECTED(CoreBackgroundContainer)

    std::vector<std::unique_ptr<core::ConditionNode>> conditions;

    bool IsAvailable() const;
    float Weight() const override { return IsAvailable() ? _weight : 0; }
};

class CoreBackgroundContainers : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:Background/CoreBackgroundContainers";

    engine::Refs<CoreBackgroundContainer> _list;

    using Weighted = core::WeightedList<engine::Ref<CoreBackgroundContainer>>;
    Weighted& WeightedBackgroundContainers() { return _coreBackgroundContainers; }

    void WhenRead() override;

private:
    Weighted _coreBackgroundContainers;
};

}  // namespace levelscreen
