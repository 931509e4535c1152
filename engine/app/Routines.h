#pragma once
#include <memory>
#include <vector>

namespace engine::detail {

class RoutineBody;

// The started routines, resumed in the order of their start.
class Routines {
 public:
  static Routines& Get();
  void Add(std::shared_ptr<RoutineBody> routine);
  void Step(bool isEndOfFrame);
  void Clear();
  // An error that nobody awaited is logged once.
  static void Report(RoutineBody& routine);

 private:
  std::vector<std::shared_ptr<RoutineBody>> _all;
};

}  // namespace engine::detail
