#include "story/dialogue/DialogueSystem.h"

#include "engine/base/FindIn.h"
#include "engine/data/Assets.h"
#include "game/save/SavePart.h"

namespace story {

FIELDS(DialogData, iv)
FIELDS(DialogueSystem)

static const game::SavePart<DialogData> dialogData("dialogData");

void DialogData::Update() {
    if (DialogueSystem* dialogues = DialogueSystem::Instance()) {
        iv = dialogues->Storage().Values();
    }
}

void DialogData::Apply() {
    DialogueSystem::CreateInstance(true).Storage().SetAndConnectValues(*this);
}

// Copies: what one player decides doesn't change how the next one begins.
DialogueUserStorage::DialogueUserStorage(const core::ValueStorage& begin)
    : _intValues(begin.intValues.begin(), begin.intValues.end()) {}

void DialogueUserStorage::SetIntValue(const core::IntValue& value) {
    if (core::IntValue* known = engine::FindIn(_intValues, value.k, &core::IntValue::k)) {
        known->v = value.v;
    }
}

bool DialogueUserStorage::CompareValue(const core::IntValue& compareValue, CompareType type) const {
    const core::IntValue* known = engine::FindIn(_intValues, compareValue.k, &core::IntValue::k);
    return known && CompareTypeUtility::Compare(type, known->v, compareValue.v);
}

void DialogueUserStorage::SetAndConnectValues(const DialogData& saved) {
    for (const core::IntValue& value : saved.iv) {
        if (core::IntValue* known = engine::FindIn(_intValues, value.k, &core::IntValue::k)) {
            known->v = value.v;
        } else {
            _intValues.push_back(value);
        }
    }
}

static core::ValueStorage* KnownValues() {
    constexpr const char* File = "story:DialoguesValues";
    return engine::Assets::Has(File) ? engine::Assets::Get<core::ValueStorage>(File) : nullptr;
}

void DialogueSystem::Init() {
    if (core::ValueStorage* known = KnownValues()) {
        InitStorage(*known);
    }
}

std::string DialogueSystem::FaultOf(const core::IntValue& value) {
    core::ValueStorage* known = KnownValues();
    return !known || engine::FindIn(known->intValues, value.k, &core::IntAliasValue::k)
               ? ""
               : engine::Format("DialoguesValues.asset has no \"{0}\"", value.k);
}

}  // namespace story
