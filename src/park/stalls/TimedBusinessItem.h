#pragma once

#include <cstdint>
#include <vector>

#include "park/stalls/BusinessItem.h"

namespace park {

// Ready again some time after it was last used.
class TimedBusinessItem : public BusinessItem {
    REFLECTED(BusinessItem)

    std::vector<int> time;  // seconds, for each level

    std::int64_t StartTime = 0;  // seconds since 1970
    std::vector<int> Time;       // what counts in the game

    void Init() override;
    bool Ready() override { return IsBuilt() && GetLeftTime() <= 0; }
    void OnBuildAction() override { Restart(); }

    virtual int GetTime() const { return ForLevel(Time); }
    std::int64_t GetLeftTime();  // below 0 once it is ready

protected:
    void Restart();
};

}  // namespace park
