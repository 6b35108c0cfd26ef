#include "social/teams/chat/UIChatJsonTextMessageItem.h"

namespace social {

FIELDS(UIChatJsonTextMessageItem, LanguageKeyTemplatePlayerName, sheet)

}  // namespace social
