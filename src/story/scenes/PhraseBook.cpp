#include "story/scenes/PhraseBook.h"

#include <algorithm>
#include <cctype>
#include <map>

#include "engine/data/Type.h"

namespace story {

using engine::OutlineClause;
using engine::OutlineLine;
using engine::OutlineWord;

constexpr std::string_view Rest = "...";

static bool IsFixed(const OutlineWord& word) {
    return !word.text.starts_with('$');
}

PhraseBook::PhraseBook(const engine::Outline& outline) {
    for (const OutlineLine& line : outline.lines) {
        if (line.clauses.size() != 1 || line.below.size() != 1 || line.below[0].Empty()) {
            engine::ReportData(outline.file, line.number,
                               "a sentence is needed, and below it what it stands for");
            continue;
        }
        Phrase phrase{line.clauses[0].words, line.below[0]};
        if (phrase.words.back().text == Rest) {
            phrase.words.pop_back();
            phrase.comesBefore = true;
        }
        phrases.push_back(std::move(phrase));
    }
}

bool PhraseBook::Fits(const OutlineWord& told, const OutlineWord& word) {
    if (IsFixed(told)) {
        return told.text == word.text && !word.quoted;
    }
    bool isName = std::isupper(static_cast<unsigned char>(told.text[1]));
    return told.quoted == word.quoted &&
           (!isName || std::isupper(static_cast<unsigned char>(word.text[0])));
}

bool PhraseBook::Begins(const Phrase& phrase, const std::vector<OutlineWord>& words) {
    return phrase.words.size() <= words.size() &&
           std::equal(phrase.words.begin(), phrase.words.end(), words.begin(), Fits);
}

// Of several that fit, the one whose first words are fixed.
const PhraseBook::Phrase* PhraseBook::Find(const std::vector<OutlineWord>& words) const {
    const Phrase* best = nullptr;
    for (const Phrase& phrase : phrases) {
        bool fits =
            !phrase.comesBefore && phrase.words.size() == words.size() && Begins(phrase, words);
        if (fits && (!best || std::ranges::lexicographical_compare(
                                  phrase.words, best->words, std::greater<>(), IsFixed, IsFixed))) {
            best = &phrase;
        }
    }
    return best;
}

namespace {

// Puts what was said in the places of what was told.
class Filling {
public:
    Filling(const std::vector<OutlineWord>& told, const OutlineLine& said) : said(said) {
        for (std::size_t i = 0; i < told.size(); ++i) {
            if (!IsFixed(told[i])) {
                values[told[i].text] = said.clauses[0].words[i];
            }
        }
    }

    OutlineLine Fill(OutlineLine line) {
        line.number = said.number;
        for (OutlineClause& clause : line.clauses) {
            for (OutlineWord& word : clause.words) {
                Fill(word);
            }
        }
        std::vector<OutlineLine> below;
        for (OutlineLine& inner : line.below) {
            if (!inner.Empty() && inner.clauses[0].Key() == Rest) {
                below.insert(below.end(), said.below.begin(), said.below.end());
                placed = true;
            } else {
                below.push_back(Fill(std::move(inner)));
            }
        }
        line.below = std::move(below);
        return line;
    }

    bool placed = false;  // the lines below the sentence

private:
    void Fill(OutlineWord& word) const {
        for (auto& [name, value] : values) {
            if (word.text == name) {
                word = value;
                return;
            }
            for (std::size_t at = 0; (at = word.text.find(name, at)) != std::string::npos;) {
                word.text.replace(at, name.size(), value.text);
                at += value.text.size();
            }
        }
        word.file = said.clauses[0].words[0].file;
        word.line = said.number;
    }

    const OutlineLine& said;
    std::map<std::string, OutlineWord, std::greater<>> values;  // "$place2" comes before "$place"
};

}  // namespace

std::optional<OutlineLine> PhraseBook::InFull(const OutlineLine& line) const {
    const std::vector<OutlineWord>& words = line.clauses[0].words;
    if (const engine::Type* kind = words[0].quoted ? nullptr : engine::Type::Find(words[0].text);
        kind && kind->make) {
        return line;  // written by its kind
    }
    for (const Phrase& phrase : phrases) {
        if (phrase.comesBefore && phrase.words.size() < words.size() && Begins(phrase, words)) {
            OutlineLine rest = line;
            auto& left = rest.clauses[0].words;
            left.erase(left.begin(), left.begin() + std::ssize(phrase.words));
            std::optional<OutlineLine> full = InFull(rest);
            if (full) {
                full->clauses.insert(full->clauses.end(), phrase.stands.clauses.begin(),
                                     phrase.stands.clauses.end());
            }
            return full;
        }
    }
    const Phrase* phrase = Find(words);
    if (!phrase) {
        return std::nullopt;
    }
    Filling filling(phrase->words, line);
    OutlineLine full = filling.Fill(phrase->stands);
    full.name = line.name;
    full.clauses.insert(full.clauses.end(), line.clauses.begin() + 1, line.clauses.end());
    if (!filling.placed) {
        full.below.insert(full.below.end(), line.below.begin(), line.below.end());
    }
    return full;
}

std::string PhraseBook::Nearest(const OutlineLine& line) const {
    const std::vector<OutlineWord>& said = line.clauses[0].words;
    const Phrase* nearest = nullptr;
    std::pair<int, bool> most;  // words that are the same; are both built alike?
    for (const Phrase& phrase : phrases) {
        const std::vector<OutlineWord>& told = phrase.words;
        int same = 0;
        for (std::size_t i = 0; i < std::min(told.size(), said.size()); ++i) {
            same += IsFixed(told[i]) && told[i].text == said[i].text;
        }
        const bool isAlike = told.size() == said.size() && told.back().quoted == said.back().quoted;
        if (same > 0 && std::pair(same, isAlike) > most) {
            most = {same, isAlike};
            nearest = &phrase;
        }
    }
    return nearest ? nearest->Text() : "";
}

std::vector<std::string> PhraseBook::SentencesFor(const std::string& kind) const {
    std::vector<std::string> sentences;
    for (const Phrase& phrase : phrases) {
        if (!phrase.comesBefore && phrase.stands.clauses[0].Key() == kind) {
            sentences.push_back(phrase.Text());
        }
    }
    return sentences;
}

std::string PhraseBook::Phrase::Text() const {
    std::string text;
    for (const OutlineWord& word : words) {
        text += (text.empty() ? "" : word.quoted ? ": " : " ") + word.text;
    }
    return text;
}

}  // namespace story
