#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/files/Json.h"
#include "server/core/fwd.h"

namespace server {

// A feature's own word on the control route, for what tests and roads need and no player can bring about:
//   const ControlOrder nextDraws("NextDraws", SetNextDraws);  // void SetNextDraws(Call&, const std::vector<int>&)
// takes {"NextDraws": [104, 1004]}. It runs like a rule, and keeps what it sets in the store.
class ControlOrder {
public:
  using Function = std::function<void(Call&, std::string_view json)>;

  template <class Value>
  ControlOrder(std::string name, void (*obey)(Call&, const Value&)) {
    Add(std::move(name), [obey](Call& call, std::string_view json) { obey(call, engine::Json::Read<Value>(json)); });
  }

  // Null for an unknown name.
  static const Function* Find(const std::string& name);

private:
  static void Add(std::string name, Function function);
};

}  // namespace server
