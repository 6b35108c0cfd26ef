#pragma once

#include <string>

namespace shop {

// Something has a page in each store: the link of the one that this game came from.
const std::string& StoreLink(const std::string& google, const std::string& apple,
                             const std::string& amazon);

}  // namespace shop
