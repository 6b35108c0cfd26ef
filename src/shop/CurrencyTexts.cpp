#include "shop/CurrencyTexts.h"

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "settings/CurrencySettings.h"

namespace shop {

using core::SoftCurrencyType;

std::string TextOf(const char* key, SoftCurrencyType currency) {
    const std::string own = engine::Format(key, engine::NameOf(currency));
    return core::Language::Get(core::Language::Has(own)
                                   ? own
                                   : engine::Format(key, engine::NameOf(SoftCurrencyType::Event)));
}

std::string PictureOf(SoftCurrencyType currency) {
    return core::Settings::Get<settings::CurrencySettings>().FindSprite(currency);
}

}  // namespace shop
