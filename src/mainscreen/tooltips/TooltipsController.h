#pragma once

#include <memory>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "mainscreen/tooltips/TooltipData.h"

namespace mainscreen {

class TooltipDatabase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:Tooltips";

    std::vector<std::unique_ptr<TooltipData>> tooltips;  // the first that is ready is shown
};

// Tells the player something when they come back to the park with a won level: one thing at a time.
// Whoever closes the game before he has seen it is told at the next start.
class TooltipsController : public core::MonoSingleton<TooltipsController> {
    REFLECTED(core::MonoSingleton<TooltipsController>)

    void WhenBackInPark(bool isWon);
    void ShowTooltip();        // the first that is due, as soon as it is welcome
    void ShowRandomTooltip();  // any but the last one, whether it is its time or not

    // The first of exactly that kind; null when there is none.
    template <class T>
    static T* GetTooltip() {
        return static_cast<T*>(Find(T::StaticType()));
    }

    void Init() override;

private:
    static TooltipData* Find(const engine::Type& kind);
    void RememberWhatIsDue();
};

}  // namespace mainscreen
