#include "core/types/OthersText.h"

#include "engine/base/Harmless.h"

namespace core {

template <std::size_t MostLetters>
OthersWords<MostLetters>::OthersWords(const std::string& text)
    : text(engine::Harmless(text, MostLetters)) {}

template <std::size_t MostLetters>
const engine::Type& OthersWords<MostLetters>::StaticType() {
    static const engine::Type& type = engine::DescribeRecord<OthersWords>({});
    return type;
}

template class OthersWords<50>;
template class OthersWords<300>;

}  // namespace core
