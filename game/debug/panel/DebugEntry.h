#pragma once
#include <functional>
#include <string>
#include <vector>

// One line of the debug panel: a button, a switch, or a number, whose steps may have names.
struct DebugEntry {
  struct Range {
    double Min = 0, Max = 1, Increment = 1;
    std::vector<std::string> Names;  // of the whole numbers from 0
  };
  enum class EntryKind { Button, Switch, Number };

  std::string Name;
  int SortPriority = 0;
  EntryKind Kind = EntryKind::Button;
  std::function<void()> Press;
  std::function<double()> Get;  // a switch is 0 or 1
  std::function<void(double)> Set;
  Range Numbers;
};

struct DebugPage {
  std::string Category;
  std::vector<DebugEntry> Entries;
};
