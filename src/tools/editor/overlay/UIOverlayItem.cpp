#include "tools/editor/overlay/UIOverlayItem.h"

#include <string>
#include <vector>

#include "engine/base/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "match3/board/ChipType.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

using match3::CellData;
using match3::ChipType;

FIELDS(UIOverlayItem)

// Values of the cell in a text: "{0}/{1}".
class UIOverlayItemWithTexts : public UIOverlayItem {
    REFLECTED(UIOverlayItem)

    engine::Ref<engine::Label> text;
    std::string format = "{0}";
    std::vector<FieldOf<CellData>> fields;

    void Show(const OverlayItem& item, CellData& cell) override {
        UIOverlayItem::Show(item, cell);
        std::vector<FieldWrapper> filled;
        for (const FieldWrapper& field : fields) {
            filled.push_back(field.TargetValue(cell));
        }
        std::vector<engine::FormatValue> values;
        for (const FieldWrapper& field : filled) {
            values.push_back(field.Value());
        }
        text->SetText(engine::FormatList(format, values));
    }
};
FIELDS(UIOverlayItemWithTexts, text, format, fields)

// Objects, each of which stands for one value.
class UIOverlayValuesItem : public UIOverlayItem {
    REFLECTED(UIOverlayItem)

    struct Pair {
        REFLECTED()
        engine::Ref<engine::SceneObject> object;
        FieldOf<CellData> field;
    };
    std::vector<Pair> pairs;

    void Show(const OverlayItem& item, CellData& cell) override {
        UIOverlayItem::Show(item, cell);
        for (const Pair& pair : pairs) {
            pair.object->SetActive(
                FieldWrapper::EqualValue(pair.field.TargetValue(cell), pair.field));
        }
    }
};
FIELDS(UIOverlayValuesItem, pairs)
FIELDS(UIOverlayValuesItem::Pair, object, field)

// The hidden animal: pale where it isn't itself. Without a kind it may be either of the first two.
class UIOverlayHAItem : public UIOverlayItem {
    REFLECTED(UIOverlayItem)

    engine::Ref<engine::Image> animal_1;
    engine::Ref<engine::Image> animal_2;
    engine::Ref<engine::Image> animal_3;
    engine::Colour disabledColor;
    engine::Colour enabledColor;

    void Show(const OverlayItem& item, CellData& cell) override {
        const match3::HiddenAnimalItem& hidden = cell.hA;
        const bool isAny = hidden.animalId == -1 && hidden.animalInside;
        const engine::Colour colour = hidden.animalInside && !isAny ? enabledColor : disabledColor;
        auto show = [&](engine::Image& image, ChipType animal, bool anyToo) {
            image.Object().SetActive(hidden.animalId == static_cast<int>(animal) ||
                                     (isAny && anyToo));
            image.colour = colour;
        };
        show(*animal_1, ChipType::HiddenAnimalFox, true);
        show(*animal_2, ChipType::HiddenAnimalRacoon, true);
        show(*animal_3, ChipType::HiddenAnimalNYFox, false);
        UIOverlayItem::Show(item, cell);
    }
};
FIELDS(UIOverlayHAItem, animal_1, animal_2, animal_3, disabledColor, enabledColor)

}  // namespace tools
