#pragma once
#include <string>

// Gives a data folder what the first start downloads, which is all but the episodes. It gets links into one cache
// beside the built content, so that this costs a road or test next to nothing. Throws std::runtime_error.
void InstallDownloads(const std::string& dataPath);
