/*
 * Tests the generated characters as the game shows them: that bundles load and validate, that
 * names used by code and tables exist, and that meshes, bones, motions and swinging parts stay
 * within fixed bounds. Most tests show a puppet through the fixture, which keeps it in _puppet,
 * then step the app or pose the figure by hand and measure its transforms. The expected names come
 * from tables in the built content, so that has to be built first.
 */
#include "tools/characters/CastTest.h"

#include <fstream>
#include <set>

#include "engine/animation/ClipPlayer.h"
#include "engine/files/Csv.h"
#include "engine/files/Paths.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "game/core/define/Gacha.h"
#include "game/puppet/assets/ClientBattlePuppet.h"
#include "game/puppet/assets/FacialExpressionsRack.h"
#include "game/puppet/assets/LookAtRack.h"
#include "game/puppet/assets/Validator.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"

namespace {

using namespace engine;

// The records of a table of the server, by the names of its columns.
std::vector<std::map<std::string, std::string>> RecordsOf(const std::filesystem::path& table) {
  std::ifstream file(table);
  const auto lines = ParseCsv(std::string(std::istreambuf_iterator<char>(file), {}));
  std::vector<std::map<std::string, std::string>> records;
  for (size_t line = 1; line < lines.size(); line++) {
    auto& record = records.emplace_back();
    // Only columns present in both lines are kept: under a header of three, a row of two cells
    // gives a record with two keys.
    for (size_t i = 0; i < std::min(lines[0].size(), lines[line].size()); i++) record[lines[0][i]] = lines[line][i];
  }
  return records;
}

// Counts only enabled renderers of type T that have a mesh. Triangles is a list of corners, three
// to a triangle, so 30000 entries count as 10000.
template <class T>
size_t TrianglesOf(SceneObject& figure) {
  size_t corners = 0;
  for (auto& renderer : figure.GetBelow<T>(false)) {
    if (renderer->Enabled() && renderer->Mesh()) corners += renderer->Mesh()->Data()->Triangles.size();
  }
  return corners / 3;
}

TEST_F(CastTest, EveryNameOfThePresetsHasItsBundleAndTheValidatorFindsNothing) {
  Racks().AllowLoadingAllAssets = true;
  // The answer comes through a callback, so the app is stepped until it arrives, at most 3000
  // times. An optional that is still unset equals no string, so a load that never answers fails
  // the assertion too.
  std::optional<std::string> loaded;
  Racks().PerformLoadAll({Racks(), [&](const std::string& error) { loaded = error; }});
  for (int i = 0; i < 3000 && !loaded; i++) Step(1);
  ASSERT_EQ(loaded, "");

  Names results;
  const ErrorCallback keep{Racks(), [&](const std::string& result) { results.push_back(result); }};
  const CharacterSetRack& sets = Racks().CharacterSet();
  for (auto& name : NamesOf(sets.MagicalGirls())) Racks().Validator().VerifyMagicalGirl(name, keep);
  for (auto& name : NamesOf(sets.HumanoidEnemies())) Racks().Validator().VerifyHumanoidEnemy(name, keep);
  for (auto& name : NamesOf(sets.UniqueEnemies())) Racks().Validator().VerifyUniqueEnemy(name, keep);
  // One answer is expected for each name, 12 + 3 + 6 = 21 in all. A missing or doubled answer
  // fails as well as a different one, and the counts must follow when the cast grows.
  EXPECT_EQ(results, Names(12 + 3 + 6, ""));
}

TEST_F(CastTest, HasWhatTheCodeAndTheTablesAskFor) {
  // Collects every motion that is asked for and later erases those that exist, so that a failure
  // prints exactly the missing names.
  std::set<std::string> motions{PuppetManager::HumanEpisodeIdleMotion, PuppetManager::OmnisIdleMotion,
                                PuppetManager::AwabiIdleMotion,        PuppetManager::SirenIdleMotion,
                                PuppetManager::ArachneIdleMotion,      PuppetManager::DrakeIdleMotion,
                                PuppetManager::BitIdleMotion,          Define::Gacha::Fall};
  for (auto kind : EnumValues<CorvaneServer::CharacterKind>()) {
    motions.insert({Define::Gacha::GetPoseName(kind), Define::Gacha::GetIdleName(kind)});
    const std::string costume = PuppetManager::GetDefaultCostume(kind);
    EXPECT_TRUE(Racks().Costume().PickUp(costume).Has()) << costume;
    // Ties two ways to the same person together: the number at the end of the costume's name and
    // the preset name of the kind.
    EXPECT_EQ(OwnerOf(costume)->Name, PuppetManager::GetPresetName(kind));
  }
  for (auto& table : std::filesystem::recursive_directory_iterator(Paths::BuiltContent() + "/Server/Tables")) {
    if (!table.is_regular_file()) continue;
    for (auto& record : RecordsOf(table)) {
      for (auto& [column, cell] : record) {
        // Matches part of the column's name, so a column with a prefix or suffix around it counts
        // as well. An empty cell asks for no motion.
        if (column.find("motion_asset") != column.npos && !cell.empty()) motions.insert(cell);
      }
    }
  }
  // Keeps the check from passing because no tables were read: eight fixed names and two for each
  // of twelve kinds make at most 32.
  EXPECT_GT(motions.size(), 200u);
  for (auto& name : NamesOf(Racks().Motion().MotionSet())) motions.erase(name);
  EXPECT_EQ(motions, std::set<std::string>());

  FacialExpressionsRack& faces = Racks().FacialExpressions();
  EXPECT_TRUE(faces.PickUpBlinkEntity(Define::Puppet::DefaultFacialEntityName).Has());
  EXPECT_TRUE(faces.PickUpSpeakEntity(Define::Puppet::DefaultFacialEntityName).Has());
  std::set<std::string> cards, posed;
  for (auto& card : RecordsOf(Paths::BuiltContent() + "/Server/World/core/cards.csv")) cards.insert(card["Id"]);
  for (auto& pose : RecordsOf(Paths::BuiltContent() + "/Server/Tables/Card/card_gacha_idle_motion.csv")) {
    posed.insert(pose["card_id"]);
    EXPECT_TRUE(faces.PickUpFaceEntity(pose["facial_expressions"]).Has()) << pose["card_id"];
  }
  // std::ranges::includes needs sorted ranges, which the sets give. Poses for cards outside the
  // world are allowed; only a card without a pose fails.
  EXPECT_TRUE(std::ranges::includes(posed, cards)) << "each card of the world needs its pose";
}

TEST_F(CastTest, EveryEnemyOfTheWorldCanEnterABattle) {
  for (auto& enemy : RecordsOf(Paths::BuiltContent() + "/Server/World/core/enemies.csv")) {
    SCOPED_TRACE(enemy["Name"]);
    const std::string& name = enemy["UnifiedName"];
    auto client = Await(Common::Puppet().CreateClientBattlePuppetWithMotionDownload(
        {name, enemy["CostumeId"], enemy["PuppetName"], true, true, name, CorvaneServer::ElementKind::Fire}));
    ASSERT_TRUE(client);
    // The first puppet found is taken for this enemy, so the one before must be gone by now. That
    // is why each round ends by closing it and stepping once.
    EXPECT_GT(TrianglesOf<SkinnedRenderer>(*FindAll<IPuppet>().at(0)->SceneObject()), 1000u);
    client->Close();
    Step(1);
  }
}

TEST_F(CastTest, EveryCostumeStaysWithinTheLimits) {
  for (const std::string& costume : Racks().Costume().GetList()) {
    SCOPED_TRACE(costume);
    ShowCostume(costume);
    SceneObject& figure = *_puppet->SceneObject();
    // Skinned and rigid meshes share one budget. Exactly 7000 triangles are too few, while exactly
    // 10500 still pass.
    const size_t triangles = TrianglesOf<SkinnedRenderer>(figure) + TrianglesOf<MeshRenderer>(figure);
    EXPECT_GT(triangles, 7000u);
    EXPECT_LE(triangles, 10500u);

    // One set serves all skinned meshes of the figure, so a name shared by two meshes fails just
    // like one repeated within a mesh.
    std::set<std::string> bones;
    for (auto& renderer : figure.GetBelow<SkinnedRenderer>(true)) {
      for (const MeshBone& bone : renderer->Mesh()->Data()->Bones) {
        EXPECT_TRUE(bones.insert(bone.Name).second) << "bones are found by their names: " << bone.Name;
      }
    }
    // Counts locks by their tips: a swinging hair bone without children ends its chain, so a lock
    // of several bones counts once.
    const auto locks = std::ranges::count_if(figure.GetBelow<SwingDynamicBone>(true), [](auto& bone) {
      return bone->SceneObject()->Name().starts_with("hair") && bone->Transform()->ChildCount() == 0;
    });
    EXPECT_TRUE(locks >= 3 && locks <= 12) << locks;
  }
}

TEST_F(CastTest, MotionsNeitherJumpNorSinkIntoTheFloorAndLoopsClose) {
  ForEachOwnerOfMotions([&](const std::string& owner) {
    constexpr int handDepth = 8;  // the three joints of a finger add up
    SceneObject& figure = *_puppet->SceneObject();
    std::vector<Ref<Transform>> bones, stamps;
    for (auto& bone : figure.Transform()->Find("Joint_root")->SceneObject()->GetBelow<Transform>()) {
      // Foot stamps are taken at any depth, while the check of turning leaves out bones deeper
      // than handDepth.
      if (bone->SceneObject()->Name().starts_with("foot_stamp")) stamps.push_back(bone);
      if (bone->Depth() <= handDepth) bones.push_back(bone);
    }
    for (const std::string& name : MotionsOf(owner)) {
      SCOPED_TRACE(name);
      const Ref<Clip> clip = Motion(name);
      ClipPose pose;
      std::vector<Quat> first, before;
      std::pair<float, std::string> fastest;
      float lowest = 0;
      // Samples 30 poses a second: a clip of 2 seconds gives 60 intervals and 61 poses.
      const int frames = static_cast<int>(clip->Length() * 30);
      for (int frame = 0; frame <= frames; frame++) {
        // The last pose lies a millisecond before the end, since at the very end a looping clip
        // could already show its first pose, and the check of the loop would compare that with
        // itself.
        pose.Move(figure, clip, 0, (clip->Length() - 0.001f) * frame / frames, false);
        std::vector<Quat> now;
        for (auto& bone : bones) now.push_back(bone->Rotation());
        if (frame == 0) first = before = now;
        // Pairs compare by angle first, so the largest one carries the name of its bone into the
        // message.
        for (size_t i = 0; i < bones.size(); i++)
          fastest = std::max(fastest, {Angle(before[i], now[i]), bones[i]->SceneObject()->Name()});
        // Starts from 0, the height of the floor, so only a foot below it changes the result.
        for (auto& stamp : stamps) lowest = std::min(lowest, stamp->Position().y);
        before = now;
      }
      EXPECT_GT(fastest.first, 0.1f) << "it moves";
      EXPECT_LT(fastest.first, 75) << "degrees in a thirtieth of a second: " << fastest.second;
      EXPECT_GT(lowest, -0.04f);
      // After the last frame `before` holds the final pose. Clips whose names end in "_l" must
      // come back to within 2 degrees of their first; others skip the loop.
      for (size_t i = 0; i < bones.size() && name.ends_with("_l"); i++)
        EXPECT_LT(Angle(first[i], before[i]), 2) << bones[i]->SceneObject()->Name();
    }
  });
}

TEST_F(CastTest, HairSkirtAndRibbonsTrailAndComeBack) {
  ShowCostume("c_sr01");
  Step(120);
  const Ref<Transform> root = _puppet->Transform();
  // Places of the chain tips relative to the puppet's root, so that walking itself does not count
  // as swinging.
  auto places = [&] {
    std::map<std::string, Vec3> found;
    for (auto& bone : _puppet->SceneObject()->GetBelow<SwingDynamicBone>()) {
      if (bone->Transform()->ChildCount() == 0)
        found[bone->SceneObject()->Name()] = root->ToLocal(bone->Transform()->Position());
    }
    return found;
  };
  auto rest = places();
  // Moves her 18 * 0.03 = 0.54 forward along z, one step of the app after each move.
  for (int i = 0; i < 18; i++) {
    root->SetPosition(root->Position() + Vec3(0, 0, 0.03f));
    Step(1);
  }
  std::map<std::string, float> behind;
  for (auto& [tip, place] : places()) {
    // Groups tips by the name up to the first underscore and keeps the largest lag of each group.
    // She moves towards positive z, so a trailing tip has a smaller local z than at rest.
    float& most = behind[tip.substr(0, tip.find('_'))];
    most = std::max(most, rest[tip].z - place.z);
  }
  // A kind without any tips reads as 0 here and fails.
  for (const char* kind : {"hair", "skirt", "ribbon", "streamers"}) EXPECT_GT(behind[kind], 0.015f) << kind;
  Step(120);
  for (auto& [tip, place] : places()) EXPECT_LT(Distance(place, rest[tip]), 0.002f) << tip;
}

}  // namespace
