#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/util/ObjectsPoolWithList.h"
#include "tools/editor/fields/EditedValue.h"
#include "tools/editor/fields/UIArrayLenghtInput.h"
#include "tools/editor/fields/UIFieldWrapperInput.h"
#include "tools/editor/fields/UILabel.h"
#include "tools/editor/fields/UIPieceInput.h"

namespace tools {

// Shows any record as a column of rows, one for each field, in which it is changed:
//
//     inspector.Init(EditedValue(*level, level->levelData), {"capacity", "goal1"});
class UIClassInspector : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIFieldWrapperInput> fieldTemplate;
    engine::Ref<UIPieceInput> pieceTemplate;
    engine::Ref<UIArrayLenghtInput> uiIntPropertyTemplate;
    engine::Ref<UILabel> label;
    engine::Ref<engine::SceneObject> root;  // of the rows
    bool skipDefaultValues = false;         // only shows what isn't as in a new record

    // All fields, or those of these names in their order. Throws where the record has no such
    // field.
    void Init(EditedValue target, std::vector<std::string> fields = {});
    void Repaint();
    void Clear();

    void WhenCreated() override;

protected:
    void Forget();  // what was shown; its rows stay

private:
    void DrawObject(const EditedValue& record, bool skip);
    void DrawField(const EditedValue& record, std::string_view name, bool skip);
    void DrawValue(const std::string& name, const EditedValue& value);
    void DrawList(const std::string& name, const EditedValue& list);

    template <class Row>
    using Pool = std::optional<core::ObjectsPoolWithList<Row>>;
    template <class Row>
    void MakePool(Pool<Row>& pool, Row& original);

    Pool<UIFieldWrapperInput> fieldsPool;
    Pool<UIPieceInput> piecesPool;
    Pool<UIArrayLenghtInput> arrayLengthPool;
    Pool<UILabel> labelsPool;
    EditedValue _target;
    std::vector<std::string> _fields;
};

}  // namespace tools
