/*
 * Keeps the functions of the control route in one map by name, which ControlOrder objects fill as
 * they are constructed.
 */
#include "server/core/ControlOrder.h"

#include <map>
#include <stdexcept>

namespace server {

namespace {

// Made on first use, so it exists for static ControlOrder objects in whatever order their files
// are initialized.
std::map<std::string, ControlOrder::Function>& KnownOrders() {
  static std::map<std::string, ControlOrder::Function> orders;
  return orders;
}

}  // namespace

const ControlOrder::Function* ControlOrder::Find(const std::string& name) {
  auto found = KnownOrders().find(name);
  return found == KnownOrders().end() ? nullptr : &found->second;
}

void ControlOrder::Add(std::string name, Function function) {
  if (!KnownOrders().emplace(name, std::move(function)).second) throw std::logic_error("two orders are named " + name);
}

}  // namespace server
