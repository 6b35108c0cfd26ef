#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/localization/LanguageLoader.h"
#include "core/localization/LocalizationSettings.h"
#include "core/localization/PluralisationForms.h"
#include "core/localization/TextKey.h"
#include "engine/base/Event.h"
#include "engine/base/Value.h"

namespace core {

// A component that shows texts and writes them anew when the language changes.
class ILocalize {
public:
    virtual ~ILocalize() = default;
    virtual void OnLanguageSwitch() = 0;
};

// Every text that the player reads, by key and sheet.
class Language {
public:
    // Picks the language: the one chosen last time, else the device's, else the default.
    static void Init(std::unique_ptr<LanguageLoader> loader);

    static LocalizationSettings& settings();
    static const std::vector<LanguageCode>& languageFilter() { return settings().languageFilter; }
    static LanguageCode CurrentLanguage();
    static bool IsLanguageAvailable(LanguageCode code);

    // True when a switch has started. The language in use again only when told to ignore that.
    static bool SwitchLanguage(const std::string& code);
    static bool SwitchLanguage(LanguageCode code, bool ignoreCurrent = false);

    // A key that nobody has comes back between marks, "#!#key#!#", so that it is seen.
    static std::string Get(const std::string& key, const std::string& sheetTitle);
    // What is said in a scene is its own key: without a translation it is shown as it stands there.
    static void KnowSpoken(const std::string& text);
    static std::string Get(const std::string& key);
    static bool Has(const std::string& key, const std::string& sheetTitle);
    static bool Has(const std::string& key);

    static LanguageAsset* GetLanguageFileAsset(const std::string& sheetTitle);

    // Of a device's locale, "zh_TW"; N when it can't be told.
    static LanguageCode LanguageNameToCode(const std::string& locale);

    // Calls a method by its name on every component of the scenes that has it.
    static void SendMonoMessage(const std::string& methodName,
                                const std::vector<engine::Value>& parameters = {});

    static engine::Event<>& OnAbortSwitch();
    static engine::Event<>& OnSuccessSwitch();
    static const PluralisationForms& CurrentPf();

private:
    static LanguageCode StartLanguage();
    static LanguageCode DeviceLanguage();
    static void Switch(LanguageCode code);
    static void Use(LanguageCode code);
    static void RefreshTexts();
};

// A text by key and sheet, as settings of other features hold it.
struct KeySheetPair {
    REFLECTED()
    TextKey key;
    SheetName sheet;

    std::string ToString() const { return Language::Get(key, sheet); }
};

}  // namespace core
