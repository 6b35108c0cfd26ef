/*
 * Sorts task logics by prior and supplies the empty routine for phases without rules.
 */
#include "match3/tasks/CoreTaskLogic.h"

namespace match3 {

FIELDS(CoreTaskLogic, m_Prior)

int CoreTaskLogic::CompareTo(const ICoreTaskLogic& other) const {
    // Prior 25 against 50 gives 0 - 1 = -1; equal priors give 0.
    return (m_Prior > other.Prior()) - (m_Prior < other.Prior());
}

engine::Routine CoreTaskLogic::Nothing() {
    co_return;
}

}  // namespace match3
