#pragma once

#include <string>
#include <vector>

namespace tools {

// What the bank and the offers name and nobody has: products, looks. The player would pay for
// nothing.
std::vector<std::string> FaultsOfSales();

}  // namespace tools
