#include "server/support/Visitor.h"

#include "engine/base/Format.h"

namespace server {

User DemandVisitor(Call& call) {
    constexpr std::string_view Token = "Token ";
    const std::string authorization = call.request.Header("authorization");
    const bool hasToken = authorization.starts_with(Token);
    return Users(*call.book).Demand(hasToken ? authorization.substr(Token.size()) : "");
}

std::string DeskAddress(const Call& call) {
    return engine::Format("http://{0}/api/v2/", call.request.Header("host"));
}

}  // namespace server
