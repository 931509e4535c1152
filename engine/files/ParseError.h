#pragma once
#include <stdexcept>

namespace engine {

// Data from outside that do not follow their format.
class ParseError : public std::runtime_error {
public:
  using std::runtime_error::runtime_error;
};

}  // namespace engine
