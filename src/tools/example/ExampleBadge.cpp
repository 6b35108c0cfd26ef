/*
 * Swaps the pictures of two images for others out of two lists, by index.
 */
#include "engine/canvas/Image.h"

#include "engine/draw/PictureName.h"

namespace tools {

// A badge whose symbol and field can be chosen.
class ExampleBadge : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Image> symbol;
    engine::Ref<engine::Image> field;
    std::vector<engine::PictureName> symbols;
    std::vector<engine::PictureName> fields;

    // Indexes count from 0 and are not checked, so they must be below the size of the list.
    void ShowSymbol(int index) { symbol->picture = symbols[index]; }
    void ShowField(int index) { field->picture = fields[index]; }
};

FIELDS(ExampleBadge, symbol, field, symbols, fields)
METHODS(ExampleBadge, ShowSymbol, ShowField)

}  // namespace tools
