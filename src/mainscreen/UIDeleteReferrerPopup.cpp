#include "mainscreen/UIDeleteReferrerPopup.h"

namespace mainscreen {

FIELDS(UIDeleteReferrerPopup, mainTextElement)

}  // namespace mainscreen
