#pragma once
#include <string>

struct HeaderCheck {
  int PanelCount = 0;
  std::string Faults;  // a line for each panel that shows something else than the server holds
};

// Of the panels in sight; the first player's, unless it says.
HeaderCheck CheckHeader(const std::string& userId = "");
