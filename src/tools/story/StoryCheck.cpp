#include "tools/story/StoryCheck.h"

#include <algorithm>
#include <map>
#include <set>

#include "core/localization/Language.h"
#include "core/localization/Sheets.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "engine/data/Outline.h"
#include "engine/data/Xml.h"
#include "engine/draw/Picture.h"
#include "story/mail/Mails.h"
#include "story/quests/QuestXml.h"

namespace tools {

using engine::Content;
using engine::Format;
using engine::Xml;

namespace {

constexpr const char* QuestFile = story::QuestXml::File;
constexpr const char* NextDay = "NEXTDAY";

// "story:ActionsScriptableObjects/t01_boards.story" for each file of a kind.
std::vector<std::string> FilesOf(const std::string& ending) {
    std::vector<std::string> files;
    for (const std::string& bundle : Content::Bundles()) {
        for (const std::string& file : Content::List(ending, bundle)) {
            files.push_back(bundle + ":" + file);
        }
    }
    return files;
}

std::string TextOf(const std::string& file) {
    return Content::Read(file).value_or("");
}

std::string SceneName(const std::string& file) {
    const std::size_t begin = file.find_last_of(":/") + 1;
    return file.substr(begin, file.rfind('.') - begin);
}

// --- what is said

// The texts of a sheet, in each language.
class Sheet {
public:
    explicit Sheet(const std::string& name) {
        for (core::LanguageCode language : core::Language::languageFilter()) {
            core::LanguageLoader shipped;
            known[language] = core::ReadSheets(language, shipped)[name];
        }
    }

    // "DE, RU" for a text that these lack.
    std::string LanguagesWithout(const std::string& key, bool isEnglishItsOwnKey) const {
        std::string missing;
        for (const auto& [language, keys] : known) {
            if (!keys.contains(key) &&
                !(isEnglishItsOwnKey && language == core::LanguageCode::EN)) {
                missing += (missing.empty() ? "" : ", ") + std::string(engine::NameOf(language));
            }
        }
        return missing;
    }

private:
    std::map<core::LanguageCode, core::Sheet> known;
};

class Lines {
public:
    explicit Lines(std::vector<std::string>& faults) : faults(faults) {}

    void Check(const std::string& file) {
        const engine::Outline scene = engine::ParseOutline(TextOf(file), file);
        for (const engine::OutlineLine& line : scene.lines) {
            Check(line, file);
        }
    }

private:
    // Whatever is in quotes, or behind a colon, is read by the player.
    void Check(const engine::OutlineLine& line, const std::string& file) {
        for (const engine::OutlineClause& clause : line.clauses) {
            for (const engine::OutlineWord& word : clause.words) {
                if (word.quoted && !word.text.empty()) {
                    CheckText(word.text, Format("{0}:{1}", file, line.number));
                }
            }
        }
        for (const engine::OutlineLine& inner : line.below) {
            Check(inner, file);
        }
    }

    void CheckText(const std::string& text, const std::string& place) {
        const std::string missing = dialogues.LanguagesWithout(text, true);
        if (!missing.empty()) {
            faults.push_back(Format("{0}: \"{1}\" is missing in {2}", place, text, missing));
        }
    }

    std::vector<std::string>& faults;
    const Sheet dialogues{"Dialogues"};
};

// --- quests

struct CheckedQuest {
    int line = 0;
    std::string icon;
    int day = 0;  // counted through all chapters; 0: of no day
    std::vector<std::string> opens;
    std::vector<std::string> scenes;
    int openedBy = 0;  // so many others
    bool isReached = false;
};

class Quests {
public:
    Quests(std::vector<std::string>& faults, const std::set<std::string>& scenes) : faults(faults) {
        std::string error;
        std::optional<Xml> xml = Xml::Parse(TextOf(QuestFile), error);
        if (!xml) {
            faults.push_back(Format("{0}:{1}", QuestFile, error));
            return;
        }
        Read(*xml, 0);
        for (auto& [id, quest] : quests) {
            Check(id, quest, scenes);
        }
        Reach();
        for (const auto& [id, quest] : quests) {
            if (!quest.isReached) {
                Report(quest, Format("nobody ever comes to the quest {0}", id));
            }
        }
    }

private:
    void Read(const Xml& xml, int day) {
        for (const Xml& inner : xml.children) {
            if (inner.name == "quest") {
                Add(inner, day);
            } else {
                Read(inner, inner.name == "day" ? ++days : day);
            }
        }
    }

    void Add(const Xml& xml, int day) {
        CheckedQuest& quest = quests[xml.Attribute("id")];
        if (quest.line) {
            Report(quest, Format("there are two quests {0}", xml.Attribute("id")));
        }
        quest.line = xml.line;
        quest.icon = xml.Attribute("icon");
        quest.day = day;
        for (const char* list : {"questsOnStart", "questsOnFinish"}) {
            for (std::string& next : engine::Split(xml.Attribute(list), ',')) {
                quest.opens.push_back(engine::Trim(next));
            }
        }
        for (const char* scene : {"onavailable", "onstart", "onfinish"}) {
            quest.scenes.push_back(xml.Attribute(scene));
        }
    }

    void Check(const std::string& id, const CheckedQuest& quest,
               const std::set<std::string>& scenes) {
        for (const std::string& next : quest.opens) {
            auto opened = quests.find(next);
            if (opened != quests.end()) {
                ++opened->second.openedBy;
            } else if (!next.empty() && next != NextDay) {
                Report(quest, Format("{0} opens the quest {1}, which isn't there", id, next));
            }
        }
        for (const std::string& scene : quest.scenes) {
            if (!scene.empty() && !scenes.contains(scene)) {
                Report(quest, Format("{0} plays the scene {1}, which isn't there", id, scene));
            }
        }
        if (quest.day && !LeadsOn(quest)) {
            Report(quest,
                   Format("the day may end before {0}: none of its quests waits for it", id));
        }
        const std::string untitled = titles.LanguagesWithout(id + ".Title", false);
        if (!untitled.empty()) {
            Report(quest, Format("{0} has no title in {1}", id, untitled));
        }
        if (!quest.icon.empty() && !engine::Pictures::Find("story:quests/" + quest.icon)) {
            Report(quest, Format("there is no picture {0} in story/art/quests", quest.icon));
        }
    }

    // What is still open when its day ends counts as done, and nobody sees its scene. The last
    // quest of all has none.
    bool LeadsOn(const CheckedQuest& quest) const {
        const auto isOfTheDay = [&](const std::string& next) {
            const auto opened = quests.find(next);
            return next == NextDay || (opened != quests.end() && opened->second.day == quest.day);
        };
        return std::ranges::any_of(quest.opens, isOfTheDay) ||
               std::ranges::all_of(quest.scenes, &std::string::empty);
    }

    // As a player would: a quest opens when all are complete that open it, on a day that has come.
    void Reach() {
        std::map<std::string, int> waitsFor;
        for (const auto& [id, quest] : quests) {
            waitsFor[id] = quest.openedBy;
        }
        int today = 1;
        for (bool goesOn = true; goesOn;) {
            goesOn = false;
            for (auto& [id, quest] : quests) {
                if (quest.isReached || quest.day > today || waitsFor[id] > 0) {
                    continue;
                }
                quest.isReached = goesOn = true;
                for (const std::string& next : quest.opens) {
                    --waitsFor[next];
                    today += next == NextDay && quest.day == today;
                }
            }
        }
    }

    void Report(const CheckedQuest& quest, const std::string& fault) {
        faults.push_back(Format("{0}:{1}: {2}", QuestFile, quest.line, fault));
    }

    std::vector<std::string>& faults;
    std::map<std::string, CheckedQuest> quests;
    const Sheet titles{"Quests"};
    int days = 0;
};

// --- scenes

bool IsNamedIn(const std::string& text, const std::string& name) {
    auto isPartOfName = [&](std::size_t at) {
        return at < text.size() && (std::isalnum(static_cast<unsigned char>(text[at])) ||
                                    text[at] == '_' || text[at] == '-');
    };
    for (std::size_t at = 0; (at = text.find(name, at)) != text.npos; at += name.size()) {
        if (!(at > 0 && isPartOfName(at - 1)) && !isPartOfName(at + name.size())) {
            return true;
        }
    }
    return false;
}

// Quests, the shop, trainings and events begin scenes, each by its name in a file of theirs.
void CheckScenes(const std::vector<std::string>& scenes, std::vector<std::string>& faults) {
    std::string whoBegins;
    for (const char* ending : {".asset", ".xml", ".scene", ".story", ".idle"}) {
        for (const std::string& file : FilesOf(ending)) {
            whoBegins += TextOf(file) + "\n";
        }
    }
    for (const std::string& scene : scenes) {
        const std::string name = SceneName(scene);
        const bool isByCode = name.starts_with("example") || name.starts_with("shop-");
        const std::string text = TextOf(scene);
        if (text.find("curtain up") != text.npos && text.find("curtain down") == text.npos) {
            faults.push_back(Format(
                "{0}:1: without \"curtain down\" the park's buttons never come back", scene));
        }
        if (!isByCode && !IsNamedIn(whoBegins, name)) {
            faults.push_back(Format("{0}:1: nobody begins this scene", scene));
        }
    }
}

void CheckLetters(const std::vector<std::string>& scenes, std::vector<std::string>& faults) {
    std::string said;
    for (const std::string& scene : scenes) {
        said += TextOf(scene) + "\n";
    }
    for (const auto& mail : core::Settings::Get<story::Mails>().mails) {
        if (!IsNamedIn(said, mail->key)) {
            faults.push_back(Format("story:Mails.asset: no scene sends the letter {0}", mail->key));
        }
    }
}

}  // namespace

std::vector<std::string> FaultsOfStory() {
    std::vector<std::string> faults;
    const std::vector<std::string> scenes = FilesOf(".story");
    Lines lines(faults);
    std::set<std::string> names;
    for (const std::string& scene : scenes) {
        lines.Check(scene);
        names.insert(SceneName(scene));
    }
    Quests(faults, names);
    CheckScenes(scenes, faults);
    CheckLetters(scenes, faults);
    return faults;
}

}  // namespace tools
