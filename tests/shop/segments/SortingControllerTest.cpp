#include "shop/segments/SortingController.h"

#include <gmock/gmock.h>

#include "shop/bank/IShopElement.h"
#include "tests/engine/canvas/Easel.h"

namespace shop {

class PricedThing : public engine::Component, public IShopElement {
    REFLECTED(engine::Component)
    int amount = 0;
    bool pack = false;
    int Amount() const override { return amount; }
    bool IsPack() const override { return pack; }
};
FIELDS(PricedThing, amount, pack)

class SortingControllerTest : public testing::Test, protected engine::Easel {};

TEST_F(SortingControllerTest, PutsBehindWhatASegmentNamesButForTheStarterPack) {
    engine::Files::Write(folder / "Rich.asset",
                         "PayerBankSegment\n  id rich, pricesToBeRemoved 100 200 4000\n");
    engine::SceneObject& shelf = Make(
        "shelf:\n"
        "  + SortingController _segments Rich\n"
        "  a: PricedThing amount 100\n"
        "  b: PricedThing amount 4000, pack\n"
        "  c: PricedThing amount 200\n"
        "  d: PricedThing amount 300\n");
    shelf.Get<SortingController>()->SortElements(shelf);
    std::string order;
    for (auto& thing : shelf.Children()) {
        order += thing->Name();
    }
    EXPECT_EQ(order, "bdac");
}

}  // namespace shop
