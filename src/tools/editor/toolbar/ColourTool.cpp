#include "engine/base/FindIn.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/DataInputTool.h"

namespace tools {

using match3::Fruit;

// How often a fruit comes, among the others; with 0 never.
class ColourTool : public DataInputTool {
    REFLECTED(DataInputTool)

    match3::PieceNumber colour{};
    int Weight = 0;

    std::vector<std::string> Fields() const override { return {"Weight"}; }

    void OnBeforeEdit() override {
        constexpr int Usual = 100;
        const Fruit* fruit = engine::FindIn(Fruits(), colour, &Fruit::num);
        Weight = fruit ? fruit->probability : Usual;
    }

    void OnEndEdit() override {
        if (Fruit* fruit = engine::FindIn(Fruits(), colour, &Fruit::num)) {
            fruit->probability = Weight;
        } else {
            Fruits().push_back({colour, Weight});
        }
        std::erase_if(Fruits(), [](const Fruit& fruit) { return fruit.probability <= 0; });
        DataInputTool::OnEndEdit();
    }

private:
    std::vector<Fruit>& Fruits() const { return creator->targetData->levelData.fruits; }
};
FIELDS(ColourTool, colour, Weight)

}  // namespace tools
