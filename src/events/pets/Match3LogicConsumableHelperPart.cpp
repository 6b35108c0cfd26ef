/*
 * Puts a price on a helper: one unit of his currency for each level he is chosen for. The flag
 * _active carries the choice from the popup to the session, where StartSession pays and starts the
 * work of the base class. While it is off, destroyed pieces aren't counted, and EndSession turns
 * it off again. What he says at the start and before a throw comes from the event's HelperFUEPart,
 * if it has one.
 */
#include "events/pets/Match3LogicConsumableHelperPart.h"

#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "events/CompositeEventItem.h"
#include "events/pets/HelperFUEPart.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/save/StorageController.h"

namespace events {

using core::SoftCurrencyType;

FIELDS(Match3LogicConsumableHelperPart, _currencyType)

int Match3LogicConsumableHelperPart::Owned() const {
    const game::Purse* purse = game::Purse::Instance();
    // Without a purse he counts as not owned.
    return purse ? purse->GetCurrency(_currencyType) : 0;
}

std::string Match3LogicConsumableHelperPart::NameOf(SoftCurrencyType type) {
    switch (type) {
        case SoftCurrencyType::RaccoonHelper:
            return "raccoon";
        case SoftCurrencyType::MonkeyHelper:
            return "monkey";
        case SoftCurrencyType::HedgehogHelper:
            return "hedgehog";
        default:
            // Other currencies go by the engine's name for them.
            return engine::NameOf(type);
    }
}

// Whoever closes the game now has paid.
void Match3LogicConsumableHelperPart::Pay() const {
    game::Purse* purse = game::Purse::Instance();
    if (!purse || !purse->TrySubstractCurrency(1, _currencyType)) {
        engine::Log::Error("Out of ConsumableHelper currency: {0}", engine::NameOf(_currencyType));
        return;
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    // Owned() is read after the subtraction, so the report tells what is left: with 3 before, it
    // says 2.
    game::DTOProduct::Of({static_cast<int>(_currencyType), "pet"}, 1, Owned())
        .For(NameOf(_currencyType), "match3")
        .Report(game::Moved::Used);
}

void Match3LogicConsumableHelperPart::StartSession() {
    if (_active) {
        Pay();
        Match3LogicHelperPart::StartSession();
    }
}

// Some levels begin without a question: then nobody comes along.
void Match3LogicConsumableHelperPart::EndSession() {
    Match3LogicHelperPart::EndSession();
    // Without this the next StartSession would pay again for a choice made for an earlier level.
    _active = false;
}

void Match3LogicConsumableHelperPart::OnDestroyed(match3::Chip& chip) {
    if (_active) {
        Match3LogicHelperPart::OnDestroyed(chip);
    }
}

void Match3LogicConsumableHelperPart::Introduce() {
    if (auto* lessons = EventItem->GetPart<HelperFUEPart>()) {
        lessons->ShowFue(lessons->scoreFueName);
    }
}

engine::Routine Match3LogicConsumableHelperPart::BeforeThrow() {
    auto* lessons = EventItem->GetPart<HelperFUEPart>();
    // ThrowAll waits for whichever routine comes back, so a lesson holds up the first throw until
    // it is over.
    return lessons ? lessons->ExplainThrow() : Match3LogicHelperPart::BeforeThrow();
}

}  // namespace events
