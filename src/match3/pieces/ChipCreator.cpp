#include "match3/pieces/ChipCreator.h"

#include "engine/base/Random.h"
#include "match3/board/FieldAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

static bool IsPlain(ChipType type) {
    int id = static_cast<int>(type);
    return (id >= 0 && id < FruitCount) || type == ChipType::Water || type == ChipType::Jam;
}

bool ChipCreator::Makes(ChipType type) {
    return IsPlain(type) || KnownPiece::Wanted(static_cast<int>(type));
}

Chip* ChipCreator::GetChip(ChipType type, engine::Vec3 place) {
    Board& field = FieldAssistant::Main();
    int id = static_cast<int>(type);
    if (IsPlain(type)) {
        return field.GetNewSimpleChip(place, id);
    }
    const PieceOrigin* piece = KnownPiece::Wanted(id);
    if (!piece || (piece->mayCome && !piece->mayCome())) {
        return nullptr;
    }
    return field.GetNew(piece->name, place);
}

int ChipCreator::GetRandomColour() {
    const std::vector<Fruit>& fruits = FieldAssistant::Main().fieldData.fruits;
    return fruits.empty() ? 0 : engine::Random::Rules().Pick(fruits).num;
}

}  // namespace match3
