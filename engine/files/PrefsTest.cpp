/*
 * Puts the stored preferences through restarts, a pause, damaged files and killed processes. Each
 * test has a folder of its own as the app's data path, so the file in it outlasts a Shutdown and
 * the next Start. The tests then judge by what Prefs gives back or by the text of preferences.json
 * itself.
 */
#include "engine/files/Prefs.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "engine/app/App.h"
#include "engine/app/Frame.h"
#include "engine/files/Files.h"
#include "engine/files/KeptFile.h"
#include "engine/files/TestFolder.h"

namespace engine {
namespace {

class PrefsTest : public testing::Test {
protected:
  // Runs before _folder is destroyed, so what the app still writes at its end finds the folder in
  // place.
  void TearDown() override { App::Shutdown(); }
  void Start() { App::Start({.ManualClock = true, .DataPath = _folder.Path}); }
  std::string Stored() const { return ReadText(_folder.Path + "/preferences.json").value_or(""); }

  TestFolder _folder;
};

TEST_F(PrefsTest, KeepsValuesBetweenRuns) {
  Start();
  EXPECT_EQ(Prefs::GetText("Uuid", "none"), "none");
  Prefs::SetText("Uuid", "引用\"\n");
  Prefs::SetFloat("BgmVolume", 0.1f);
  Prefs::SetFloat("SeVolume", 1);
  Prefs::SetInt("Sort", -3);
  Prefs::SetInt("Gone", 1);
  Prefs::Delete("Gone");
  // Stands for the next run: what follows has to come from the stored file.
  Start();
  EXPECT_EQ(Prefs::GetText("Uuid"), "引用\"\n");
  EXPECT_EQ(Prefs::GetFloat("BgmVolume"), 0.1f);
  // 1 has no fraction and must still read back as a float.
  EXPECT_EQ(Prefs::GetFloat("SeVolume"), 1);
  EXPECT_EQ(Prefs::GetInt("Sort"), -3);
  EXPECT_EQ(Prefs::GetText("Sort", "no text"), "no text");
  EXPECT_EQ(Prefs::GetInt("Uuid", 7), 7);
  EXPECT_FALSE(Prefs::Has("Gone"));
  Prefs::DeleteAll();
  Start();
  EXPECT_FALSE(Prefs::Has("Uuid"));
}

TEST_F(PrefsTest, SavesSoonAfterAChangeAndWhenHidden) {
  Start();
  Prefs::SetInt("a", 1);
  // These frames have to be enough for the delayed write, with no call of Save.
  for (int i = 0; i < 62; i++) App::Step();
  EXPECT_EQ(Stored(), "{\"a\":1}");
  Prefs::SetInt("a", 2);
  detail::ReportPause(true);
  EXPECT_EQ(Stored(), "{\"a\":2}");
  struct stat info;
  stat((_folder.Path + "/preferences.json").c_str(), &info);
  EXPECT_EQ(info.st_mode & 0777, 0600u);
}

TEST_F(PrefsTest, NeitherStartsNorWritesWithoutAFileThatCannotBeRead) {
  const std::string path = _folder.Path + "/preferences.json";
  Start();
  Prefs::SetText("Uuid", "of an earlier run");
  // Text that breaks off, JSON that is not an object, and no text at all.
  for (const char* damaged : {"{\"Uuid\":\"abc", "[\"abc\"]", ""}) {
    App::Shutdown();
    WriteText(path, damaged);
    EXPECT_THROW(Start(), KeptFileError);
    EXPECT_FALSE(Prefs::Has("Uuid"));
    App::Shutdown();
    // A Shutdown after the failed Start must leave the damaged file as it was.
    EXPECT_EQ(Stored(), damaged);
  }
  std::filesystem::remove(path);
  std::filesystem::create_directory(path);
  EXPECT_THROW(Start(), KeptFileError);
  std::filesystem::remove(path);
  Start();
  Prefs::SetInt("a", 1);
  Prefs::Save();
  EXPECT_EQ(Stored(), "{\"a\":1}");
}

// Saves one number after the other, twice in each file, and tells each that is safe.
[[noreturn]] void SaveForever(const std::string& folder, int told) {
  App::Start({.ManualClock = true, .DataPath = folder});
  std::string padding(5000, 'x');
  // Goes on from the number an earlier child left, so the numbers grow over all rounds.
  for (int i = Prefs::GetInt("first") + 1;; i++) {
    Prefs::SetInt("first", i);
    // Lies between the two numbers, so a file mixed from two saves would show different ones.
    Prefs::SetText("middle", padding);
    Prefs::SetInt("second", i);
    Prefs::Save();
    // Told only after Save has returned, so each number read by the parent must be on the disk.
    if (write(told, &i, sizeof(i)) != sizeof(i)) _exit(1);
  }
}

TEST_F(PrefsTest, LosesNothingWhenKilled) {
  std::mt19937 random(1);
  int last = 0;
  for (int round = 0; round < 100; round++) {
    int pipes[2];
    ASSERT_EQ(pipe(pipes), 0);
    pid_t child = fork();
    if (child == 0) SaveForever(_folder.Path, pipes[1]);
    close(pipes[1]);
    // Waits for one finished save before the kill.
    ASSERT_EQ(read(pipes[0], &last, sizeof(last)), static_cast<ssize_t>(sizeof(last)));
    usleep(random() % 3000);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    // Drains what was told before the kill; with both write ends closed, read then gives 0.
    while (read(pipes[0], &last, sizeof(last)) > 0) {
    }
    close(pipes[0]);

    Start();
    // May be greater: the kill can fall between Save and write.
    ASSERT_GE(Prefs::GetInt("first"), last);
    ASSERT_EQ(Prefs::GetInt("first"), Prefs::GetInt("second"));
    App::Shutdown();
  }
}

}  // namespace
}  // namespace engine
