#pragma once
#include <optional>
#include <string>
#include <string_view>

// The folders of the running app, without a slash at the end. Callable on any thread.
namespace engine::Paths {

// What ships with the client and is read as files: movies, sounds, packs.
std::string Streaming();
// The path that "file://…" or a plain path names, none when it does not lie below the streaming folder.
std::optional<std::string> InStreaming(std::string_view address);
// Writable. An app that was started without a data folder has a temporary one that goes with it.
std::string Data();
// What the build made from content/, for AppOptions::ContentPath. It lies beside the folder of the running program.
std::string BuiltContent();
// For tests and tools: the folder of the sources that the running program was built from.
std::string Project();

}  // namespace engine::Paths
