#include "engine/assets/AssetCache.h"

#include <gtest/gtest.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"

namespace engine::detail {
namespace {

// Root may delete everything, so another process tries.
TEST(AssetCacheTest, ADownloadThatCannotBeDeletedMakesRoomForANewOne) {
  constexpr uid_t somebody = 65534;
  const AssetEntry entry{.Kind = AssetKind::Resource, .Hash = "song"};
  TestFolder folder;
  const std::string stuck = folder.Path + "/assets/" + entry.Hash;
  WriteText(stuck + "/part", "");
  chmod(stuck.c_str(), 0555);
  pid_t child = fork();
  if (child == 0) {
    for (const std::string& path : {folder.Path, folder.Path + "/assets"}) {
      if (geteuid() == 0 && chown(path.c_str(), somebody, -1) != 0) _exit(2);
    }
    // From within, since the folders above it may be closed to that user.
    if (chdir(folder.Path.c_str()) != 0 || (geteuid() == 0 && setuid(somebody) != 0)) _exit(3);
    AssetCache cache("assets");
    if (!cache.Has(entry) || !cache.Clean() || cache.Has(entry)) _exit(4);
    _exit(cache.Store(entry, "new") ? 5 : 0);
  }
  int status = -1;
  waitpid(child, &status, 0);
  EXPECT_EQ(status, 0);
  for (auto& file : std::filesystem::recursive_directory_iterator(folder.Path)) {
    if (file.is_directory()) chmod(file.path().c_str(), 0755);  // or the folder of the test could not go
  }
}

}  // namespace
}  // namespace engine::detail
