#include <algorithm>
#include <cmath>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "game/save/SavePart.h"
#include "game/settings/ABTestData.h"
#include "tools/cheats/TestPopup.h"

namespace tools {

using engine::Format;
using game::ABTestController;

METHODS(TestPopup, SetABGroup, UpdateABLimitSliderValue, UpdateABShopInfo)

void TestPopup::SetABGroup() {
    game::Saved<game::ABTestData>().groupId = abInput->Text();
    Say(Format("Your group is \"{0}\".", abInput->Text()));
}

// --- whether the bank lists cheap things last

static constexpr const char* ShopTest = "ShopItemsSorting";

// The last group of players for whom all stays as it is. Null where there is no such test.
int* TestPopup::LastGroupOfA() const {
    ABTestController* tests = abTestControllerReference.GetSource();
    ABTestController::Scenario* test = tests ? tests->Find(ShopTest) : nullptr;
    return test && !test->varians.empty() ? &test->varians.front() : nullptr;
}

// Until the game is closed.
void TestPopup::UpdateABLimitSliderValue() {
    shopABSliderValue->SetText(Format("{0}", shopABSlider->Value()));
    if (int* last = LastGroupOfA()) {
        *last = static_cast<int>(std::floor(shopABSlider->Value()));
    }
}

void TestPopup::UpdateABShopInfo() {
    if (const int* last = LastGroupOfA()) {
        shopABSlider->SetValue(static_cast<float>(*last));
    }
    auto segment = std::ranges::find_if(_segments, &shop::PayerBankSegment::IsActive);
    payerSegmentText->SetText(
        Format("Your pay segment: {0}", segment == _segments.end() ? "none" : (*segment)->id));
    adTestText->SetText(Format("Your test segment: {0}", GetABTestGroup()));
}

std::string TestPopup::GetABTestGroup() {
    auto* tests = core::Settings::Find<ABTestController>();
    return tests && tests->GetVariant(ShopTest) >= 1 ? "B" : "A";
}

}  // namespace tools
