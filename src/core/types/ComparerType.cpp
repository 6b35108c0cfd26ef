#include "core/types/ComparerType.h"

#include "engine/data/Fields.h"

namespace core {

NAMES(ComparerType, Equal, GreaterEqual, LessEqual, Greater, Less)

bool Compare(int left, ComparerType comparer, int right) {
    switch (comparer) {
        case ComparerType::Equal:
            return left == right;
        case ComparerType::GreaterEqual:
            return left >= right;
        case ComparerType::LessEqual:
            return left <= right;
        case ComparerType::Greater:
            return left > right;
        case ComparerType::Less:
            return left < right;
    }
    return false;
}

}  // namespace core
