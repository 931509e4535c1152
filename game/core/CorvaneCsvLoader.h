#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/object/Ref.h"

namespace engine {
class TextAsset;
}

// Rows of fields, the header first.
using CsvRows = std::vector<std::vector<std::string>>;

// Parses a table once for each asset name, whatever text comes under that name later.
namespace CorvaneCsvLoader {

// Null without an asset or without a header.
std::shared_ptr<const CsvRows> Load(const engine::Ref<engine::TextAsset>& asset);
// The next Load reads the text again.
void UnLoad(const std::string& name);

}  // namespace CorvaneCsvLoader
