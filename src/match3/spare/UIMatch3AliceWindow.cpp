/*
 * Lists the window's two fields and two methods for the reflection macros.
 */
#include "match3/spare/UIMatch3AliceWindow.h"

namespace match3 {

FIELDS(UIMatch3AliceWindow, HappyAliceTrans, SadAliceTrans)
METHODS(UIMatch3AliceWindow, ShowAlice, HideAlice)

}  // namespace match3
