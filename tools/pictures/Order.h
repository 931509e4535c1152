#pragma once
#include <filesystem>
#include <functional>

#include "tools/pictures/Sitting.h"

namespace pictures {

// Downloads that are made from the photos of a sitting.
struct Print {
  std::string Recipe;  // all that decides how they look, besides the photos
  // Writes into a folder that is laid out like content/Assets/Bundles.
  std::function<void(const std::filesystem::path& photos, const std::filesystem::path& folder)> Make;
};

// What one row of a table asks for.
struct Order {
  std::string Name;  // for people
  pictures::Sitting Sitting;
  std::vector<Print> Prints;
};

}  // namespace pictures
