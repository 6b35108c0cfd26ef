#include "tools/editor/fields/UIPieceInput.h"

#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Text.h"
#include "engine/scene/SceneObject.h"
#include "match3/goals/TaskDataBase.h"
#include "tools/editor/fields/ReadableName.h"

namespace tools {

using match3::PieceNumber;
using match3::TaskDataBase;

FIELDS(UIPieceInput, label, input, picture)
METHODS(UIPieceInput, OnEndEdit)

void UIPieceInput::Init(const std::string& name, const EditedValue& edited) {
    value = edited;
    label->SetText(ReadableName(name));
    Object().SetName(name);
    input->beginsAnew = true;
    ShowPiece();
}

void UIPieceInput::ShowPiece() {
    if (const auto* piece = static_cast<PieceNumber*>(value.Get())) {
        const auto& known = core::Settings::Get<TaskDataBase>();
        const std::string name = known.GetNameByID(*piece);
        input->SetText(name.empty() ? std::to_string(*piece) : name);
        picture->picture = known.GetIconByID(*piece);
    }
}

void UIPieceInput::OnEndEdit(std::string text) {
    const auto* named =
        engine::FindIn(core::Settings::Get<TaskDataBase>().taskDatas, engine::Lower(text),
                       [](const match3::TaskData& piece) { return engine::Lower(piece.name); });
    const auto number = named ? named->id : engine::ParseNumber<int>(text);
    if (auto* piece = static_cast<PieceNumber*>(value.Get()); piece && number) {
        *piece = PieceNumber{*number};
    }
    ShowPiece();
}

}  // namespace tools
