#pragma once

#include "flow/spare/UnlockConditionBase.h"

namespace flow {

// The story has come as far as a location: <condition locationindex="3"/>
class UnlockConditionLocationUnlocked : public UnlockConditionBase {
public:
    bool IsFullfilled() const override;
    bool ReadXml(const engine::Xml& subtree) override;

private:
    int _locationIndex = 0;
};

}  // namespace flow
