#include "core/localization/Language.h"

#include <algorithm>
#include <set>

#include "core/localization/Sheets.h"
#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "engine/data/FieldText.h"
#include "engine/scene/World.h"

namespace core {

using engine::Log;

FIELDS(KeySheetPair, key, sheet)

namespace {

constexpr std::string_view LastLanguage = "D2O_lastLanguage";

struct LanguageState {
    std::unique_ptr<LanguageLoader> loader;
    engine::Ref<LocalizationSettings> settings;
    LanguageCode current = LanguageCode::N;
    std::map<std::string, Sheet> sheets;
    std::set<std::string> spoken;
    std::unique_ptr<PluralisationForms> pluralForms;
    engine::Event<> aborted;
    engine::Event<> succeeded;
};

LanguageState& TheLanguage() {
    static LanguageState state;
    return state;
}

}  // namespace

LanguageAsset* LanguageLoader::GetLanguageFileAsset(LanguageCode code,
                                                    const std::string& sheetTitle) {
    std::string name = engine::Format("Languages/{0}_{1}", engine::NameOf(code), sheetTitle);
    return engine::Assets::Has(name) ? engine::Assets::Get<LanguageAsset>(name) : nullptr;
}

PluralisationForms::PluralisationForms() {
    const std::string key = Constants::LOCALIZATION_SERVICE_KEY_PLURAL_FORMS;
    const std::string sheet = Constants::LOCALIZATION_SHEET_COMMON;
    if (!Language::Has(key, sheet)) {
        return;
    }
    for (const std::string& rule : engine::Split(Language::Get(key, sheet), ';')) {
        _regexs.emplace_back(rule);
    }
}

std::string PluralisationForms::GetPluralizedKey(const std::string& key,
                                                 const std::string& number) const {
    auto fits = [&number](const engine::Regex& rule) { return rule.IsIn(number); };
    auto form = std::ranges::find_if(_regexs, fits) - _regexs.begin();
    return engine::Format("{0}.pf{1}", key, form);
}

// --- choosing

void Language::Init(std::unique_ptr<LanguageLoader> loader) {
    TheLanguage().loader = std::move(loader);
    TheLanguage().current = LanguageCode::N;  // whatever was loaded came from another loader
    SwitchLanguage(StartLanguage());
}

LanguageCode Language::StartLanguage() {
    std::string saved = engine::Preferences::GetText(LastLanguage);
    if (!saved.empty()) {
        LanguageCode code = LocalizationSettings::GetLanguageEnum(saved);
        if (IsLanguageAvailable(code)) {
            return code;
        }
    }
    return settings().useSystemLanguagePerDefault ? DeviceLanguage() : settings().defaultLangCode;
}

LanguageCode Language::DeviceLanguage() {
    std::string locale = engine::Device::Locale();
    LanguageCode code = LanguageNameToCode(locale);
    std::string culture = locale.substr(0, 2);
    if (code == LanguageCode::N && culture != "iv") {
        code = LocalizationSettings::GetLanguageEnum(culture);
    }
    if (IsLanguageAvailable(code)) {
        return code;
    }
    bool brazilian = code == LanguageCode::PT && IsLanguageAvailable(LanguageCode::PT_BR);
    return brazilian ? LanguageCode::PT_BR : settings().defaultLangCode;
}

LanguageCode Language::LanguageNameToCode(const std::string& locale) {
    std::vector<std::string> parts = engine::Split(engine::Upper(locale), '_');
    if (parts[0] == "ZH" && parts.size() > 1) {
        bool traditional = parts[1] == "TW" || parts[1] == "HK" || parts[1] == "HANT";
        return traditional ? LanguageCode::ZH_TW : LanguageCode::ZH_CN;
    }
    if (parts[0].size() != 2) {
        return LanguageCode::N;
    }
    if (parts[0] == "NB" || parts[0] == "NN") {
        return LanguageCode::NO;
    }
    return engine::ValueNamed<LanguageCode>(parts[0]).value_or(LanguageCode::N);
}

LocalizationSettings& Language::settings() {
    engine::Ref<LocalizationSettings>& there = TheLanguage().settings;
    if (!there) {
        there = &Settings::Get<LocalizationSettings>();
    }
    return *there;
}

LanguageCode Language::CurrentLanguage() {
    return TheLanguage().current;
}

bool Language::IsLanguageAvailable(LanguageCode code) {
    return std::ranges::find(languageFilter(), code) != languageFilter().end();
}

// --- switching

bool Language::SwitchLanguage(const std::string& code) {
    return SwitchLanguage(LocalizationSettings::GetLanguageEnum(code));
}

bool Language::SwitchLanguage(LanguageCode code, bool ignoreCurrent) {
    LanguageCode current = CurrentLanguage();
    if (code == current && !ignoreCurrent) {
        return false;
    }
    if (IsLanguageAvailable(code)) {
        Switch(code);
        return true;
    }
    Log::Error("Could not switch from language {0} to {1}", engine::NameOf(current),
               engine::NameOf(code));
    if (current == LanguageCode::N && !languageFilter().empty()) {
        Switch(languageFilter().front());
        Log::Error("Switched to {0} instead", engine::NameOf(languageFilter().front()));
    }
    return false;
}

void Language::Switch(LanguageCode code) {
    LanguageLoader& loader = *TheLanguage().loader;
    if (!loader.NeedToLoadAtlasses(code)) {
        return Use(code);
    }
    loader.LoadAdditiveLanguage(code, [code](bool loaded) {
        if (loaded) {
            Use(code);
        } else {
            OnAbortSwitch()();
        }
    });
}

void Language::Use(LanguageCode code) {
    LanguageState& state = TheLanguage();
    engine::Preferences::SetText(LastLanguage, engine::NameOf(code));
    state.current = code;
    state.sheets = ReadSheets(code, *state.loader);
    state.pluralForms = std::make_unique<PluralisationForms>();
    RefreshTexts();
    OnSuccessSwitch()();
}

void Language::RefreshTexts() {
    engine::SceneObject* canvas = engine::World::Current().FindByTag("MainCanvas");
    if (!canvas) {
        return Log::Error("The object tagged \"MainCanvas\" was not found: no text is refreshed");
    }
    for (ILocalize* shown : canvas->FindAll<ILocalize>(engine::Inactive::Include)) {
        shown->OnLanguageSwitch();
    }
}

// --- looking up

std::string Language::Get(const std::string& key, const std::string& sheetTitle) {
    for (const std::string& sheet : {sheetTitle, settings().predefSheetTitle}) {
        if (Has(key, sheet)) {
            return TheLanguage().sheets[sheet][key];
        }
    }
    return TheLanguage().spoken.contains(key) ? key : "#!#" + key + "#!#";
}

void Language::KnowSpoken(const std::string& text) {
    TheLanguage().spoken.insert(text);
}

std::string Language::Get(const std::string& key) {
    return Get(key, settings().sheetInfos.empty() ? "" : settings().sheetInfos.front().name);
}

bool Language::Has(const std::string& key, const std::string& sheetTitle) {
    auto sheet = TheLanguage().sheets.find(sheetTitle);
    return sheet != TheLanguage().sheets.end() && sheet->second.contains(key);
}

bool Language::Has(const std::string& key) {
    return !settings().sheetInfos.empty() && Has(key, settings().sheetInfos.front().name);
}

LanguageAsset* Language::GetLanguageFileAsset(const std::string& sheetTitle) {
    return TheLanguage().loader->GetLanguageFileAsset(CurrentLanguage(), sheetTitle);
}

void Language::SendMonoMessage(const std::string& methodName,
                               const std::vector<engine::Value>& parameters) {
    if (parameters.size() > 1) {
        Log::Error("We cannot pass more than one argument currently!");
    }
    engine::Value value = parameters.size() == 1 ? parameters[0] : engine::Value();
    for (engine::Component* component : engine::World::Current().All<engine::Component>()) {
        engine::WiredCall call{component, nullptr, 0, value};
        call.method = component->GetType().FindMethod(methodName, call.offset);
        if (call.method) {
            engine::Guard(*component, methodName, [&call] { call({}); });
        }
    }
}

engine::Event<>& Language::OnAbortSwitch() {
    return TheLanguage().aborted;
}
engine::Event<>& Language::OnSuccessSwitch() {
    return TheLanguage().succeeded;
}

const PluralisationForms& Language::CurrentPf() {
    std::unique_ptr<PluralisationForms>& forms = TheLanguage().pluralForms;
    if (!forms) {
        forms = std::make_unique<PluralisationForms>();
    }
    return *forms;
}

}  // namespace core
