/*
 * Tries the file functions on real files in temporary folders: replacing, ownership, telling
 * missing from unreadable files, and names that try to leave the root. Some cases depend on the
 * user: root hands files to another owner and reads as another user, because its own rights would
 * hide the difference.
 */
#include "engine/files/Files.h"

#include <gtest/gtest.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/files/KeptFile.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

TEST(FilesTest, ReplacesWholeFilesAndNeverThrows) {
  ExpectError("cannot write");
  TestFolder folder;
  std::string path = folder.Path + "/new/folder/file.txt";
  EXPECT_FALSE(ReadText(path));
  ASSERT_TRUE(WriteText(path, "first, longer"));
  // Shorter than the first text, so writing over the old file in place would leave a tail behind.
  ASSERT_TRUE(WriteText(path, "\xEF\xBB\xBFlast"));
  EXPECT_EQ(ReadText(path), "last");
  // The 3 bytes of the mark and the 4 of "last": only the text reader drops the mark.
  EXPECT_EQ(ReadBytes(path)->size(), 7u);
  EXPECT_TRUE(FileExists(path));
  EXPECT_FALSE(FileExists(folder.Path + "/new"));
  EXPECT_FALSE(ReadText(folder.Path + "/new"));

  // A file stands where a folder is needed, so neither the folder nor the new file can be made.
  EXPECT_FALSE(WriteText(path + "/below a file", "x"));
  EXPECT_EQ(ReadText(path), "last");
  int files = 0;
  for (auto& entry : std::filesystem::recursive_directory_iterator(folder.Path)) files += entry.is_regular_file();
  EXPECT_EQ(files, 1);  // nothing half written stays behind
}

uid_t OwnerOf(const std::string& path) {
  struct stat info;
  // lstat looks at a link itself, not at its target.
  return lstat(path.c_str(), &info) == 0 ? info.st_uid : -1;
}

constexpr uid_t Somebody = 65534;

TEST(FilesTest, WhatRootStoresBelongsToTheOwnerOfTheFolder) {
  TestFolder folder;
  // Without root's rights a file cannot be given away, so the test then expects the present user.
  const uid_t owner = geteuid() == 0 ? Somebody : geteuid();
  ASSERT_EQ(chown(folder.Path.c_str(), owner, -1), 0);
  ASSERT_TRUE(WritePrivate(folder.Path + "/new/folder/file", "x"));
  for (const char* made : {"/new", "/new/folder", "/new/folder/file"}) EXPECT_EQ(OwnerOf(folder.Path + made), owner);
}

bool IsRefused(const std::string& path) {
  try {
    ReadKept(path);
    return false;
  } catch (const KeptFileError& error) {
    return error.Path == path;
  }
}

TEST(KeptFileTest, OnlyAMissingFileIsNone) {
  TestFolder folder;
  EXPECT_FALSE(ReadKept(folder.Path + "/none"));
  // A missing folder gives ENOENT just like a missing file, whereas "/file/below" further down
  // fails because its parent is no folder.
  EXPECT_FALSE(ReadKept(folder.Path + "/none/below"));
  WriteText(folder.Path + "/file", "\xEF\xBB\xBFtext");
  EXPECT_EQ(ReadKept(folder.Path + "/file"), "text");
  std::filesystem::create_symlink("nowhere", folder.Path + "/broken link");
  // The empty name is the folder itself, which exists but cannot be read as a file.
  for (const char* name : {"", "/broken link", "/file/below"}) EXPECT_TRUE(IsRefused(folder.Path + name)) << name;
}

// As its owner sees it after somebody else has taken the rights; root may read everything, so another process tries.
TEST(KeptFileTest, AFileWithoutTheRightToReadItIsNotMissing) {
  TestFolder folder;
  std::string path = folder.Path + "/file";
  WriteText(path, "text");
  chmod(path.c_str(), 0);
  // Lets the other user pass through the folder, so that the refusal comes from the file's own
  // rights.
  chmod(folder.Path.c_str(), 0755);
  pid_t child = fork();
  if (child == 0) {
    // The child leaves with _exit, so that it does not run the parent's cleanup and delete the
    // folder. Code 2 means that it could not give up root's rights.
    if (geteuid() == 0 && setuid(Somebody) != 0) _exit(2);
    _exit(IsRefused(path) ? 0 : 1);
  }
  // Not 0, so a failed waitpid does not look like success.
  int status = -1;
  waitpid(child, &status, 0);
  EXPECT_EQ(status, 0);
}

TEST(FilesTest, SafePathStaysBelowTheRoot) {
  TestFolder folder, other;
  std::string root = folder.Path + "/root";
  WriteText(root + "/a/file", "");
  WriteText(folder.Path + "/outside", "");
  std::filesystem::create_symlink(other.Path, root + "/away");
  std::filesystem::create_symlink(other.Path + "/not yet", root + "/dangling");
  std::filesystem::create_symlink("a", root + "/inside");
  // Seen from root/a this leads to the file beside the root. "inside/up" reaches the same link
  // through another one, which shows that each part is checked.
  std::filesystem::create_symlink("../../outside", root + "/a/up");

  for (const char* name : {"a/file", "a/none", "new/folder/file", "inside/file", "a..b", "日本語.acb"}) {
    EXPECT_EQ(SafePath(root, name), root + "/" + name);
  }
  for (std::string name :
       {std::string(), std::string("/etc/passwd"), std::string("../outside"), std::string("a/../../outside"),
        std::string("a/.."), std::string("..\\outside"), std::string("a\0b", 3), std::string("away"),
        std::string("away/file"), std::string("dangling"), std::string("a/up"), std::string("inside/up")}) {
    EXPECT_FALSE(SafePath(root, name)) << name;
  }
}

}  // namespace
}  // namespace engine
