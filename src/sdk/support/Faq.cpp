#include "sdk/support/Faq.h"

namespace sdk {

FIELDS(FaqAddress, url, modified)
FIELDS(Faq, faqData, isNeedCache, messagesUnread, tickets)
FIELDS(Article, type, text, list, images, listType)
FIELDS(Question, id, title, text, keywords, article)
FIELDS(Topic, title, questions)

}  // namespace sdk
