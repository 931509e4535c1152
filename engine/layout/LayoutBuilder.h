#pragma once
#include "engine/layout/LayoutFile.h"

namespace pugi {
class xml_document;
}

// Makes the elements of a file into what they describe. What is wrong is reported and left out.
namespace engine::detail {

void BuildLayout(LayoutFile& file, const std::string& text, const pugi::xml_document& document, bool isScene);
void BuildAsset(const std::string& path, const std::string& text, const pugi::xml_node& element, DataAsset& asset,
                const ClassInfo& type);

}  // namespace engine::detail
