#pragma once
#include <string>

// The settings file of a data folder, which the client and its own game server share.
namespace InstallationSettings {

// Gives the folder a file with keys of its own, for the body cipher and the store. Returns the file's path and throws
// std::runtime_error when it cannot be written, and an engine::KeptFileError when it cannot be used. Call it before the
// app starts, which then reads the file.
std::string Prepare(const std::string& dataPath);

// Where a running game server tells further clients its address.
std::string AddressFile(const std::string& dataPath);
// Gives a folder the keys of the game server that runs in another, and returns that server's address. Call it before
// Prepare. Throws std::runtime_error when none runs there.
std::string Join(const std::string& dataPath, const std::string& hostPath);

}  // namespace InstallationSettings
