/*
 * Lists the reflected fields of a products pack.
 */
#include "core/products/BaseProductsPack.h"

namespace core {

FIELDS(BaseProductsPack, m_Key, m_SourceId, m_SourceTypeId)

}  // namespace core
