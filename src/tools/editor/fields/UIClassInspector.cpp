#include "tools/editor/fields/UIClassInspector.h"

#include "engine/data/SameValue.h"
#include "engine/scene/SceneObject.h"
#include "tools/editor/fields/ReadableName.h"

namespace tools {

FIELDS(UILabel, label)
FIELDS(UIClassInspector, fieldTemplate, pieceTemplate, uiIntPropertyTemplate, label, root,
       skipDefaultValues)

using engine::Type;
using Kind = Type::Kind;

// Whether the field is as in a new record of that type.
static bool IsDefaultValue(const EditedValue& record, const EditedValue& value,
                           std::string_view name) {
    const std::shared_ptr<void> made(record.Type().make(), record.Type().unmake);
    void* owner = made.get();
    const engine::Field* field = record.Type().FindField(name, owner);
    return engine::SameValue(value.Type(), value.Get(), field->In(owner));
}

// Names like "hA" say nothing, but their types do.
static std::string Caption(std::string_view name, const Type& type) {
    constexpr std::size_t Shortest = 3;
    return ReadableName(name.size() < Shortest ? type.shortName : name);
}

template <class Row>
void UIClassInspector::MakePool(Pool<Row>& pool, Row& original) {
    original.Object().SetActive(false);
    pool.emplace(
        original, root,
        [](Row& row) {
            row.Object().SetSiblingIndex(
                static_cast<int>(row.Object().Parent()->Children().size()));
            row.Object().SetActive(true);
        },
        [](Row& row) { row.Object().SetActive(false); });
}

void UIClassInspector::WhenCreated() {
    MakePool(fieldsPool, *fieldTemplate);
    MakePool(piecesPool, *pieceTemplate);
    MakePool(arrayLengthPool, *uiIntPropertyTemplate);
    MakePool(labelsPool, *label);
}

void UIClassInspector::Init(EditedValue target, std::vector<std::string> fields) {
    _target = std::move(target);
    _fields = std::move(fields);
    Repaint();
}

void UIClassInspector::Forget() {
    _target = {};
    _fields.clear();
}

void UIClassInspector::Clear() {
    fieldsPool->Clear();
    piecesPool->Clear();
    arrayLengthPool->Clear();
    labelsPool->Clear();
}

void UIClassInspector::Repaint() {
    Clear();
    if (!_target) {
        return;
    }
    if (_fields.empty()) {
        DrawObject(_target, skipDefaultValues);
    }
    for (const std::string& name : _fields) {
        DrawField(_target, name, skipDefaultValues);
    }
}

void UIClassInspector::DrawObject(const EditedValue& record, bool skip) {
    for (const engine::Field& field : record.Type().fields) {
        DrawField(record, field.name, skip);
    }
}

void UIClassInspector::DrawField(const EditedValue& record, std::string_view name, bool skip) {
    EditedValue value = record.Field(name);
    if (skip && IsDefaultValue(record, value, name)) {
        return;
    }
    while (value.Type().kind == Kind::Record && value.Type().fields.size() == 1) {
        value = value.Field(value.Type().fields[0].name);  // the record adds nothing to it
    }
    switch (value.Type().kind) {
        case Kind::List:
            return DrawList(std::string(name), value);
        case Kind::Record:
            labelsPool->Pop().Init(Caption(name, value.Type()));
            return DrawObject(value, false);
        case Kind::Link:
        case Kind::Owned:
        case Kind::Calls:
            return;
        default:
            return DrawValue(std::string(name), value);
    }
}

void UIClassInspector::DrawValue(const std::string& name, const EditedValue& value) {
    if (&value.Type() == &engine::TypeOf<match3::PieceNumber>()) {
        piecesPool->Pop().Init(name, value);
    } else {
        fieldsPool->Pop().Init(name, value);
    }
}

void UIClassInspector::DrawList(const std::string& name, const EditedValue& list) {
    UIArrayLenghtInput& length = arrayLengthPool->Pop();
    length.Init(name, list);
    length.onResize = [this] { Repaint(); };
    for (std::size_t i = 0; i < list.Type().count(list.Get()); ++i) {
        if (list.Type().item->kind == Kind::Record) {
            DrawObject(list.Item(i), false);
        } else {
            DrawValue(std::to_string(i), list.Item(i));
        }
    }
}

}  // namespace tools
