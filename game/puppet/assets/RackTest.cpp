/*
 * Runs the dresser's racks against small bundles in a test folder, with a clock that moves only
 * when a test steps it. Tests write or remove bundles and start loads whose answers go through
 * Note into one list; Results then steps the frames and hands that list over. The expected lists
 * thus check the number and order of answers as well as their texts. SetUp gives the clip ch@hit
 * no file although presets name it, so its download fails until a test writes it.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/engine.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/puppet/assets/Racks.h"
#include "game/puppet/assets/Validator.h"

namespace Corvane::Core3d {
namespace {

// Small presets in the local folders, where a test can take a file away and bring it back.
class RackTest : public testing::Test {
protected:
  using Texts = std::vector<std::string>;

  void SetUp() override {
    engine::App::Start({.ManualClock = true, .ContentPath = _content.Path});
    // FetchForRack reads this flag at each call and would turn to a download without it, so it has
    // to be set before the first load.
    Racks().UseStreamingAssets = true;
    // Start-up reports a preset whose bundle is missing, so even the types without records need a
    // file.
    for (const char* type :
         {"ProportionData", "FacialExpressionsData", "HandData", "LookAtData", "OneSkinData", "HairData", "PropData"}) {
      WritePreset(type, "");
    }
    // The validator test counts on the gaps here: bea has no burst head and names a weapon that
    // the empty weapon rack lacks, and the motion group of imp names no breakdown clip.
    WritePreset("CharacterSetData", R"(
      <Record id="MagicalGirls[]" N="ann" H="ann"/> <Record id="MagicalGirls[]" N="bea" H="bea" Rw="wand"/>
      <Record id="HumanoidEnemies[]" N="imp" H="imp" M="imp"/>)");
    WritePreset("HeadData", R"(<Record id="Bursts[]" N="ann"/> <Record id="Facials[]" N="ann"/>
      <Record id="Facials[]" N="bea"/> <Record id="Simples[]" N="imp"/>)");
    WritePreset("CostumeData", R"(<Record id="Item[]" N="coat" M="coat" T="wool">
      <Record id="P[]" N="ann"><Record id="B" B="0.5"/></Record></Record>)");
    WritePreset("MotionData", R"(
      <Record id="MotionSet[]" N="ch@idle"/> <Record id="MotionSet[]" N="ch@hit"/>
      <Record id="HumanoidMotionGroup[]" N="imp" I="ch@idle" A="ch@idle" M="ch@idle" S="ch@idle" Da="ch@hit"/>
      <Record id="SequentialMotion[]" N="dance">
        <Record id="S[]" N="ch@idle" E="1.5"/> <Record id="S[]" N="ch@hit" E="2"/> <Record id="S[]" N="ch@idle"/>
      </Record>)");
    Write("Rack", "weaponrack", "<WeaponRack/>");
    WriteClip("ch@idle");
  }
  void TearDown() override { engine::App::Shutdown(); }

  static Dresser& Racks() { return Reference::Dresser(); }
  // A bundle is a folder that holds a file of the same name: "Rack" and "weaponrack" lead to
  // Rack/weaponrack/weaponrack.xml. Removing the folder takes the whole bundle away.
  std::string FolderOf(const std::string& folder, const std::string& name) const {
    return _content.Path + "/Streaming/AssetBundle/" + folder + "/" + name;
  }
  void Write(const std::string& folder, const std::string& name, const std::string& text) {
    engine::WriteText(FolderOf(folder, name) + "/" + name + ".xml", text);
  }
  void WriteClip(const std::string& name) { Write("Motion", name, R"(<Clip Length="1"/>)"); }
  void WritePreset(const std::string& type, const std::string& lists) {
    std::string name = type;
    // Bundle names are in lower case while the root element keeps the spelling of the type, so
    // HandData is written to handdata/handdata.xml.
    std::ranges::transform(name, name.begin(), [](char c) { return std::tolower(c); });
    Write("Preset", name, "<" + type + "><Record id=\"Data\">" + lists + "</Record></" + type + ">");
  }
  ErrorCallback Note() {
    // A success adds an empty text, so it can be told from a callback that never came, which adds
    // nothing.
    return {engine::App::Owner(), [this](const std::string& text) { _results.push_back(text); }};
  }
  // What has been answered after that many frames.
  Texts Results(int frames = 20) {
    // With 0 frames only what was answered inside the call itself is returned, which is how tests
    // prove that no frame was needed. The list is emptied, so the next call starts afresh.
    for (int i = 0; i < frames; i++) engine::App::Step();
    return std::exchange(_results, {});
  }
  void LoadAll() {
    Racks().PerformLoadAll(Note());
    // A failed ASSERT leaves only this helper; the test that called it goes on.
    ASSERT_EQ(Results(), Texts{""});
  }

  engine::TestFolder _content;
  Texts _results;
};

TEST_F(RackTest, StartUpFillsEveryRackAndRefusesASecondOneMeanwhile) {
  engine::ExpectError("could stand for drake");
  Racks().PerformLoadAll(Note());
  Racks().PerformLoadAll(Note());
  // The refusal of the second call comes first because it is given at once, while the first load
  // still runs and later answers with its success.
  EXPECT_EQ(Results(), (Texts{"RackCache perform loading now...", ""}));
  EXPECT_TRUE(Racks().Weapon());
  EXPECT_EQ(Racks().CharacterSet().PickUpMagicalGirl("bea")->RightWeapon, "wand");
  // An unknown name falls back to the first girl and an index beyond the end to the last one.
  // Unique enemies and costumes have no such fallback, and costume names are case-sensitive.
  EXPECT_EQ(Racks().CharacterSet().PickUpMagicalGirl("nobody")->Name, "ann");
  EXPECT_EQ(Racks().CharacterSet().PickUpMagicalGirl(99)->Name, "bea");
  EXPECT_FALSE(Racks().CharacterSet().PickUpUniqueEnemy("drake").Has());
  EXPECT_FALSE(Racks().Costume().PickUp("Coat").Has());
  EXPECT_EQ(Racks().Costume().PickUp("coat")->GetColorParameter("ann")->Option.Brightness, 0.5f);

  Racks().PresetCacheClear();
  EXPECT_FALSE(Racks().Costume().PickUp("coat").Has());
  LoadAll();
  EXPECT_TRUE(Racks().Costume().PickUp("coat").Has());
}

TEST_F(RackTest, StartUpNamesWhatIsMissingAndWorksOnceItIsThere) {
  std::filesystem::remove_all(FolderOf("Preset", "propdata"));
  std::filesystem::remove_all(FolderOf("Preset", "handdata"));
  std::filesystem::remove_all(FolderOf("Rack", "weaponrack"));
  Racks().PerformLoadAll(Note());
  // The missing weapon rack is not mentioned yet: weapons come after the presets, and failed
  // presets end the load first. The next start-up, with the presets back, names it.
  EXPECT_EQ(Results(), Texts{"preset loading error...-[HandRack]-[PropRack]"});
  Racks().LoadPreset<HandRack>(Note());
  EXPECT_EQ(Results(), Texts{"[handdata = null]"});

  WritePreset("HandData", "");
  WritePreset("PropData", "");
  Racks().PerformLoadAll(Note());
  EXPECT_EQ(Results(), Texts{"loading error...WeaponRack"});
  Write("Rack", "weaponrack", "<WeaponRack/>");
  LoadAll();
}

TEST_F(RackTest, WhoAsksAgainOnHearingOfAFailureStartsANewDownload) {
  auto note = [this](const std::string& error, const engine::Ref<engine::Clip>& clip) {
    _results.push_back(clip ? "clip" : error);
  };
  // Asks for the same clip from inside the answer to its failure, after writing the file. The
  // request must not join the one that is just failing, or it would hear of the old failure as
  // well.
  auto again = [&](const std::string& error, const engine::Ref<engine::Clip>& clip) {
    note(error, clip);
    WriteClip("ch@hit");
    Racks().Motion().LoadMotionFromWebRequest("ch@hit", "ch@hit", {engine::App::Owner(), note});
  };
  Racks().Motion().LoadMotionFromWebRequest("ch@hit", "ch@hit", {engine::App::Owner(), again});
  Racks().Motion().LoadMotionFromWebRequest("ch@hit", "ch@hit", {engine::App::Owner(), note});
  // Both first callers hear of the one failure before the new request brings the clip. After that
  // the clip is kept, so the last request answers without a frame.
  EXPECT_EQ(Results(), (Texts{"[ch@hit = null]", "[ch@hit = null]", "clip"}));
  Racks().Motion().LoadMotionFromWebRequest("ch@hit", "ch@hit", {engine::App::Owner(), note});
  EXPECT_EQ(Results(0), Texts{"clip"});
}

TEST_F(RackTest, MotionDownloadGoesPastFailuresAndEndsInsideTheCallWhenAllIsThere) {
  LoadAll();
  ProgressCallback progress(engine::App::Owner(), [this](int done, int total) {
    _results.push_back(std::to_string(done) + "/" + std::to_string(total));
  });
  Racks().DownloadMotion({"ch@hit", "ch@idle", "ch@idle"}, Note(), progress);
  // A failed clip counts as done and a name given twice counts twice, so the total is 3 and is
  // reached although ch@hit fails. The final text names the failed clip.
  EXPECT_EQ(Results(), (Texts{"0/3", "2/3", "3/3", "3/3", "ch@hit,"}));
  Racks().DownloadMotion({"ch@idle"}, Note());
  EXPECT_EQ(Results(0), Texts{""});

  Racks().ChangeRequestDataRackLatency(0.1f);
  Racks().DownloadMotion({"ch@hit"}, Note());
  // Clearing while the request is under way leaves it without an answer, so the download ends with
  // "timeout" and not with the clip's name as above.
  Racks().Motion().ClearRequestIndex();
  EXPECT_EQ(Results(), Texts{"timeout"});
}

TEST_F(RackTest, GroupsKeepTheirGapsAndSequencesDoNot) {
  LoadAll();
  MotionRack& rack = Racks().Motion();
  EXPECT_FALSE(rack.GetHumanoidMotionGroup("imp")->Idle);
  WriteClip("ch@hit");
  rack.DownloadSequentialMotion({"dance", "unknown"}, Note());
  EXPECT_EQ(Results(), Texts{""});
  // The group was first built before its clips were there, and it keeps that gap after the
  // download until ClearPresetIndex makes the rack build it anew.
  EXPECT_FALSE(rack.GetHumanoidMotionGroup(0)->Idle);
  rack.ClearPresetIndex();
  EXPECT_EQ(rack.GetHumanoidMotionGroup(0)->Damage, rack.PickUp(1));
  // Unlike the index of a magical girl, one beyond the last group gives none.
  EXPECT_FALSE(rack.GetHumanoidMotionGroup(1).Has());

  MotionRack::Steps steps = rack.GetSequentialMotion("dance");
  ASSERT_EQ(steps.size(), 3u);
  EXPECT_TRUE(steps[1].Clip);
  // The ends of the steps add up, 1.5 + 2 = 3.5, and the last step, which names no end, adds
  // nothing. A single looping step makes the length -1.
  EXPECT_EQ(MotionRack::GetSequentialMotionLength(steps), 3.5f);
  steps[1].IsLoop = true;
  EXPECT_EQ(MotionRack::GetSequentialMotionLength(steps), -1);
  EXPECT_EQ(rack.GetSequentialClipNames({"dance"}), (Texts{"ch@idle", "ch@hit"}));
}

TEST_F(RackTest, LoadingAheadTriesAgainAndThenSaysWhatFailed) {
  LoadAll();
  // Set after LoadAll, since PerformLoad reports success at once while this is off; the costume
  // bundles that are missing here would otherwise be asked for.
  Racks().AllowLoadingAllAssets = true;
  Racks().ChangeRequestDataRackLatency(0.1f);
  Racks().PerformLoad<CostumeRack>(Note());
  Racks().PerformLoad<CostumeRack>(Note());
  EXPECT_EQ(Results(40), (Texts{"CostumeRack perform loading now...",
                                "CostumeRack download failed...-mesh set:[coat = null]-texture set:[wool = null]"}));
  Racks().Motion().FinishNotification().Subscribe(engine::App::Owner(), [this] { _results.push_back("finished"); });
  Racks().PerformLoad<MotionRack>(Note());
  // Subscribers of FinishNotification hear before the callback does. Motions are reported by bare
  // name, costumes above by their error texts.
  EXPECT_EQ(Results(40), (Texts{"finished", "MotionRack download failed...-motion set:[ch@hit]"}));

  Racks().PerformLoad<MotionRack>(Note());
  EXPECT_EQ(Results(10), Texts{});
  // The clip turns up while the load is still trying, so a later attempt finds it and the whole
  // load succeeds.
  WriteClip("ch@hit");
  EXPECT_EQ(Results(), Texts{""});

  Racks().PerformLoad<CostumeRack>(Note());
  Racks().Costume().Clear();
  EXPECT_FALSE(Racks().Costume().IsPerformLoad());
  // A cleared load stays silent even over the 40 frames in which the failing ones above gave their
  // answers.
  EXPECT_EQ(Results(40), Texts{});
}

TEST_F(RackTest, ValidatorListsEveryProblem) {
  Validator& validator = Racks().Validator();
  validator.VerifyMagicalGirl("ann", Note());
  EXPECT_EQ(Results(0), Texts{"-[MagicalGirls = null]-[WeaponRack = null]"});
  LoadAll();
  // Only ch@idle is fetched, so the damage clip of imp, ch@hit, counts as missing below.
  Racks().DownloadMotion({"ch@idle"}, {});
  Results();
  validator.VerifyMagicalGirl("ann", Note());
  validator.VerifyMagicalGirl("bea", Note());
  validator.VerifyHumanoidEnemy("imp", Note());
  validator.VerifyUniqueEnemy("drake", Note());
  EXPECT_EQ(Results(0), (Texts{"", "-[BurstHead not found bea]-[RightWeapon not found wand]",
                               "-[imp not found damage motion]-[imp not found breakdown motion]",
                               "-[UniqueEnemies not found drake]"}));
}

TEST_F(RackTest, ExportFileFillsARack) {
  // The using declaration makes Save callable from the test. The exporter is a rack of its own, so
  // the dresser's rack can get the data only from the file.
  struct Exporter : HandRack {
    using HandRack::Save;
  } exporter;
  EXPECT_TRUE(exporter.Save("/Resources/Export/HandData.json",
                            R"({"Item":[{"N":"fist","T":{"F":{"x":1,"y":2,"z":3},"S":{"x":40,"y":50}}}]})"));
  Racks().Hand().Load();
  EXPECT_EQ(Racks().Hand().PickUp("fist")->Thumb->First, (engine::Vec3{1, 2, 3}));
  EXPECT_EQ(Racks().Hand().PickUp("fist")->Thumb->SecondThird, (engine::Vec2{40, 50}));
}

}  // namespace
}  // namespace Corvane::Core3d
