#pragma once

#include "core/types/SoftCurrencyType.h"
#include "events/pets/Match3LogicHelperPart.h"

namespace events {

// A helper whom the player chooses before a level. Each level costs one of his currency.
class Match3LogicConsumableHelperPart : public Match3LogicHelperPart {
    REFLECTED(Match3LogicHelperPart)

    core::SoftCurrencyType _currencyType = core::SoftCurrencyType::RaccoonHelper;

    int Owned() const;
    // As statistics call those of a currency.
    static std::string NameOf(core::SoftCurrencyType type);

    bool Active() const override { return _active; }
    void SetActive(bool active) { _active = active; }
    void StartSession() override;
    void EndSession() override;
    void OnDestroyed(match3::Chip& chip) override;
    void Introduce() override;
    engine::Routine BeforeThrow() override;

private:
    void Pay() const;

    bool _active = false;
};

}  // namespace events
