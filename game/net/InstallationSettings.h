#pragma once
#include <string>

// The settings file of a data folder, which the client and its own game server share.
namespace InstallationSettings {

// Gives the folder a file with a body cipher key of its own unless it has one. Returns the file's path and throws
// std::runtime_error when it cannot be written. Call it before the app starts, which then reads the file.
std::string Prepare(const std::string& dataPath);

}  // namespace InstallationSettings
