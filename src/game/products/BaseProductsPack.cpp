#include "game/products/BaseProductsPack.h"

namespace game {

FIELDS(BaseProductsPack, m_Key, m_SourceId, m_SourceTypeId)

}  // namespace game
