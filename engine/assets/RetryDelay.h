#pragma once
#include <algorithm>
#include <utility>

namespace engine {

// How long to wait before something that failed is tried again: 1 s, each time twice as long, 30 s at most. A server
// that is down is neither stormed nor forgotten.
class RetryDelay {
public:
  float Next() { return std::exchange(_next, std::min(_next * 2, 30.0f)); }

private:
  float _next = 1;
};

}  // namespace engine
