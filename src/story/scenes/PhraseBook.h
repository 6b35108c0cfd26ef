#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/Outline.h"

namespace story {

// The sentences of our scenes, and below each the node that it stands for:
//
//     $Who walks to $place
//       GoToNamedPointNode CharacterName $Who, pointName $place, Speed 1.5
//
// A word behind a $ is whatever stands there, a $Capital only takes a word with a capital. Where
// "..." stands, the lines below the sentence go; without it they belong to the node. A sentence
// that ends with "..." comes before another one and adds fields to its node.
class PhraseBook {
public:
    explicit PhraseBook(const engine::Outline& outline);

    // What a line of a scene says in full. None when no sentence fits.
    std::optional<engine::OutlineLine> InFull(const engine::OutlineLine& line) const;
    // The sentence that has most in common with it, for reports; may be empty.
    std::string Nearest(const engine::OutlineLine& line) const;
    // All that stand for a kind of node: "$Who walks to $place".
    std::vector<std::string> SentencesFor(const std::string& kind) const;

private:
    struct Phrase {
        std::vector<engine::OutlineWord> words;
        engine::OutlineLine stands;
        bool comesBefore = false;

        std::string Text() const;
    };

    static bool Fits(const engine::OutlineWord& told, const engine::OutlineWord& word);
    static bool Begins(const Phrase& phrase, const std::vector<engine::OutlineWord>& words);
    const Phrase* Find(const std::vector<engine::OutlineWord>& words) const;

    std::vector<Phrase> phrases;
};

}  // namespace story
