#include <filesystem>
#include <map>
#include <regex>
#include <set>

#include "engine/animation/ClipPlayer.h"
#include "engine/assets/Bundle.h"
#include "engine/files/Paths.h"
#include "engine/render/Screen.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/episode/EpisodeTest.h"
#include "game/episode/actors/ActorManager.h"
#include "game/episode/actors/MotionScript.h"
#include "game/episode/camera/CameraManager.h"
#include "game/episode/spine/SpineManager.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/parts/PropSet.h"
#include "game/script/command/CommandSetting.h"

namespace Corvane::EpisodeEngine {
namespace {

const std::string lantern = "[spineplay Src=episode--spine--lantern Id=a AnimationName=";

// The first piece that starts while another one plays, or while a fade still runs that stops all music at its end. The
// script is read from top to bottom; what the player reads or waits for is time enough for such a fade.
std::string MusicOverOther(const std::string& script) {
  static const std::regex step(R"(\[(bgmplay|bgmstop|message|title|fadeout|wait)\b([^\]]*)|\n[^\[/\s])");
  static const std::regex cue(R"(Cue(?:Sheet)?Name=([^\s\]]+))");
  std::set<std::string> playing;
  bool isEndingAll = false;
  for (std::sregex_iterator found(script.begin(), script.end(), step), end; found != end; ++found) {
    std::string keyword = (*found)[1], settings = (*found)[2];
    std::smatch name;
    bool isNamed = std::regex_search(settings, name, cue);
    if (keyword == "bgmplay") {
      if (isEndingAll || !playing.empty()) return name[1];
      playing.insert(name[1]);
    } else if (keyword != "bgmstop") {
      isEndingAll = false;
    } else if (isNamed) {
      playing.erase(name[1]);
    } else {
      playing.clear();
      isEndingAll = settings.find("FadeTime") != settings.npos && settings.find("Wait=true") == settings.npos;
    }
  }
  return "";
}

// The first line that nothing closes before its scene fades out or narration begins: it would stay below them.
std::string LineLeftOpen(const std::string& script) {
  static const std::regex step(R"(\[(message|select|directionopen|directionclose|fadeout)\b([^\]]*)|\n([^\[/\s].*))");
  std::string open;
  for (std::sregex_iterator found(script.begin(), script.end(), step), end; found != end; ++found) {
    std::string keyword = (*found)[1], settings = (*found)[2], narration = (*found)[3];
    if (keyword == "fadeout" || keyword == "directionopen") {
      if (!open.empty() && settings.find("Layer=") == settings.npos) return open;
    } else {
      open = keyword == "message" && settings.find("Close=true") == settings.npos ? settings : narration;
    }
  }
  return "";
}

// Who claps her hands to her cheeks while one of them holds something: it would hide her face.
std::string StartledWithFullHands(const std::string& script) {
  static const std::regex step(R"(\[actor(idle)?motion Id=(\S+) MotionName=([^\s\]]+))");
  std::map<std::string, std::string> idles;
  for (std::sregex_iterator found(script.begin(), script.end(), step), end; found != end; ++found) {
    std::string who = (*found)[2], motion = (*found)[3];
    if ((*found)[1].matched) idles[who] = motion;
    if (motion == "ch@surprise_o" && idles[who].starts_with("ch@hold")) return who;
  }
  return "";
}

class ShippedScriptsTest : public EpisodeTest {
protected:
  // Empty for a download that is no script.
  std::string Script(const std::string& name) {
    std::optional<std::string> script;
    auto read = [&](const engine::Ref<engine::Bundle>& bundle, const std::string&) {
      auto text = bundle->Load<engine::TextAsset>(name);
      script = text ? text->Text() : "";
    };
    engine::Start(*_episode, Common::Delvo().LoadAssetEnumerator(name, {*_episode, read}));
    for (int i = 0; i < 600 && !script; i++) Step(1);
    return script.value();
  }
};

// What is missing or misspelt is logged as an error, and that fails the test.
TEST_F(ShippedScriptsTest, EachFindsAllThatItNames) {
  int scripts = 0;
  for (auto& file : std::filesystem::recursive_directory_iterator(engine::Paths::BuiltContent() + "/Assets")) {
    std::string name = file.path().filename();
    if (!name.starts_with("episode--") || file.path().has_extension()) continue;
    std::string script = Script(name);
    if (script.empty()) continue;
    scripts++;
    EXPECT_EQ(MusicOverOther(script), "") << name << " plays it over another piece";
    EXPECT_EQ(LineLeftOpen(script), "") << name;
    EXPECT_EQ(StartledWithFullHands(script), "") << name;
    std::smatch number;
    if (std::regex_search(script, number, std::regex("第(\\d+)話 Title="))) {
      EXPECT_TRUE(name.ends_with("_" + number.str(1))) << name << " has another number in the lists";
    }
    Load(script + "\n[skipstop]");
    _episode->CurrentIndex = -1;
    _episode->GotoAndPlayRuntime(_episode->CommandCount() - 1);
    for (int i = 0; i < 1200 && _episode->IsSkip; i++) Step(1);
    EXPECT_FALSE(_episode->IsSkip) << name;
  }
  EXPECT_GT(scripts, 0);
}

TEST_F(ShippedScriptsTest, TheToursShowEveryKeyword) {
  std::string tours = "[rstart][rend]";
  for (const char* tour : {"words", "pictures", "sound", "actors", "creatures", "camera", "skeletons"}) {
    tours += Script(std::string("episode--tour--") + tour);
  }
  std::set<std::string> keywords;
  for (const auto& command : _episode->Setting().Commands()) {
    EXPECT_TRUE(keywords.insert(command.Name).second) << command.Name;
    bool isShown =
        tours.find("[" + command.Name + " ") != tours.npos || tours.find("[" + command.Name + "]") != tours.npos;
    EXPECT_TRUE(isShown || command.Name == "direction") << command.Name;
  }
  EXPECT_EQ(keywords.size(), 137u);
}

TEST_F(EpisodeTest, SomeCommandsHoldTheScriptAndFewOfThemASkip) {
  struct Case {
    std::string Command;
    bool Holds, HoldsSkip = false;
  };
  for (const Case& test : std::vector<Case>{
           {"[wait Time=2]", true},
           {"[click Time=1]", true},
           {"[fadeout Time=2]", true},
           {"[transitionout Transition=CenterOut Time=2]", true},
           {"[fadeoutreserve ReserveTime=2]", false},
           {"[cameramove Duration=2]", false},
           {"[cameramoveclick Duration=2]", true},
           {"[cameramoveclick Duration=2 EnableClick=false]", true},
           {"[camerashakeonce Count=9]", false},
           {"[postprocessfade CameraType=Camera3D Time=2]", true, true},
           {"[actor Src=ao][actormotion Id=ao MotionName=ch@wave_o]", false},
           {lantern + "idle Wait=true]", false},
           {lantern + "idle Wait=true Loop=false]", true},
           {"[spineonomatopoeia AnimationName=疑問 Delay=2]", true},
       }) {
    for (bool skips : {false, true}) {
      Play((skips ? "first" : "") + test.Command + "[skipstop]last");
      if (skips) _episode->GoSkipIndex();
      Step(50);
      EXPECT_EQ(Line() != "last", skips ? test.HoldsSkip : test.Holds) << test.Command << (skips ? " in a skip" : "");
    }
  }
}

TEST_F(EpisodeTest, ASkipLeavesTheStageAsReadingDoes) {
  const std::string script =
      "[actor Src=iroha X=1][actorprop Prop=cup PropId=cup ActorId=iroha AttachJoint=LeftHand Y=0.1]" + lantern +
      "idle Delay=0.5 X=30][message Actor=iroha Text=a][spinemove Id=a Y=50 Angle=-20 Duration=0.5]"
      "[cameramoveclick Duration=0.5 Scale=2 PosX=100][camerashakeonce]b[skipstop]last";
  for (int skipsAfter : {0, 5, 45, 75, -1}) {  // frames: while she is made, while she speaks, during the moves; never
    SCOPED_TRACE(skipsAfter);
    Play(script);
    for (int frame = 0; frame < 400 && Line() != "last"; frame++) {
      if (frame == skipsAfter) _episode->GoSkipIndex();
      frame % 20 == 0 && frame >= 60 && !_episode->IsSkip ? Tap() : Step(1);
    }
    Step(60);
    ASSERT_EQ(Line(), "last");
    ActorManager::Actor* iroha = _episode->Actor().GetActor("iroha");
    ASSERT_TRUE(iroha);
    EXPECT_EQ(iroha->PuppetScript->Transform()->LocalPosition().x, 1);
    EXPECT_FALSE(iroha->HumanoidPuppetScript->GetFacialExpressionsController()->IsSpeak());
    EXPECT_EQ(iroha->AttachObjectList, std::vector<std::string>{"cup"});
    EXPECT_EQ(_episode->Spine().SkeletonOf("a")->Transform()->LocalPosition(), engine::Vec3(0, 50, 0));
    EXPECT_EQ(_episode->Camera().Camera2D()->OrthographicSize(), 160);
    EXPECT_EQ(_episode->Camera().Camera3D()->Transform()->LocalPosition(), engine::Vec3(0.5f, 0, -2));
  }
}

TEST_F(EpisodeTest, ASequenceHearsTheCommandBehindIt) {
  for (auto [motion, skips] : {std::pair("wave", true), std::pair("think", false)}) {
    for (bool isReleased : {true, false}) {  // in this order: the first has to fetch its clips
      Play("[actor Src=iroha]first\n[actorsequentialmotion Id=iroha MotionName=" + std::string(motion) + "]" +
           (isReleased ? "[actormotionnext Id=iroha]" : "") + "[skipstop]last");
      Step(30);
      skips ? _episode->GoSkipIndex() : Tap();
      Step(600);
      ASSERT_EQ(Line(), "last");
      auto body = _episode->Actor().GetActor("iroha")->PuppetScript->SceneObject()->Get<engine::ClipPlayer>();
      EXPECT_EQ(body->IsPlaying("idle"), isReleased) << motion;
    }
  }
}

TEST_F(EpisodeTest, AWindowOfAnyShapeShowsTheActorsInFull) {
  Play("a");
  auto distance = [&](int width, int height) {
    engine::Screen::SetResolution(width, height);
    Step(2);
    return std::abs(_episode->Camera().Camera3D()->Transform()->LocalPosition().z);
  };
  float usual = distance(1138, 640);
  EXPECT_EQ(distance(1920, 1080), usual) << "hardly taller than the layouts";
  EXPECT_EQ(distance(1600, 700), usual);
  EXPECT_GT(_episode->Ui().BackgroundLayer().Transform()->LocalScale().x, 1) << "it reaches from side to side";
  EXPECT_GT(distance(1024, 768), usual);
  EXPECT_GT(_episode->Ui().BackgroundLayer().Transform()->LocalScale().x, 1) << "it reaches up to the upper edge";
  EXPECT_NEAR(_episode->Camera().Camera2D()->WorldToScreen({0, -320, 0}).y, 0, 1) << "where the scene ends";
}

TEST_F(EpisodeTest, GoesOnAfterWhatCannotBeStaged) {
  for (auto [script, error] : std::vector<std::pair<std::string, std::string>>{
           {"[actorblushon Id=nobody][actorremove Id=nobody][propshow Ids=nothing][spinemove Id=nothing]", ""},
           {"[omnispuppet][actorblushon Id=Omnis][actorequipweapon Id=Omnis][prop Prop=nothing PropId=p]", ""},
           {"[humanoudenemypuppet Src=nobody]", "costume not found."},
           {"[actor Src=nobody]", ""},
           {"[sirenpuppet Src=nothing]", "puppet is null"},
           {"[omnispuppet][actormetamorphosis Id=Omnis Costume=nothing]", ""},
           {"[transitionin Transition=nothing Time=0.1]", "there is no transition"},
           {"[actorlookat Id=nobody]", "Actor is null"},
           {"[awabipuppet][actorlookat Id=Awabi]", "LookAtController is null"},
           {"[actormetamorphosis Id=nobody Costume=c_ur01]", "Actor is null"},
           {"[prop Prop=cup PropId=p][prop Prop=book PropId=p]", "プロップID:p がすでに使われています。"},
           {"[actorprop Prop=cup PropId=p ActorId=x AttachJoint=Chest]", "3DモデルのID:x がみつかりませんでした。"},
           {"[spineplay Src=section_r_b AnimationName=idle]", "section_r_b"},
           {lantern + "nothing Loop=false Wait=true]", "nothing"},
           {lantern + "idle][spinechangeskin Id=a SkinName=nothing]", "nothing"},
           {"[spineonomatopoeia AnimationName=nothing]", "There is no such sign"},
           {"[camerachange Scale=0 Fov=0][postprocessprofile CameraType=Camera3D ProfilePath=nothing]", ""},
       }) {
    if (!error.empty()) engine::ExpectError(error);
    Play(script + "last");
    Step(40);
    EXPECT_EQ(Line(), "last") << script;
  }
}

TEST_F(EpisodeTest, ClearingTakesActorsAndPropsAway) {
  Play("[actor Src=ao][prop Prop=cup PropId=p]a");
  Step(30);
  ASSERT_EQ(engine::FindAll<PropSet>().size(), 1u);
  ActorManager& actors = _episode->Actor();
  _episode->Clear();
  Step(1);
  EXPECT_TRUE(engine::FindAll<PropSet>().empty());
  EXPECT_TRUE(engine::FindAll<FacialPuppet>().empty());
  EXPECT_FALSE(actors.GetProp("p"));
}

TEST_F(EpisodeTest, ASkeletonKeepsItsLoopAndGoesAfterASinglePlay) {
  Play(lantern + "idle]a[spineplayanimation Id=a AnimationName=idle Alpha=0 AlphaDuration=1]b" + lantern +
       "hop Loop=false]c");
  Step(30);
  auto loop = _episode->Spine().GetAnimation("a")->Entry;
  Tap();
  Step(29);
  ASSERT_TRUE(loop);
  EXPECT_NEAR(loop->Time, 1, 0.1f);
  EXPECT_NEAR(loop->Alpha, 0.5f, 0.1f);
  Tap();
  EXPECT_EQ(engine::FindAll<UiSkeletonAnimation>().size(), 1u);
  Step(60);
  EXPECT_FALSE(_episode->Spine().GetAnimation("a"));
}

TEST_F(EpisodeTest, ASkeletonThatKeepsItsAngleDoesNotSpin) {
  for (std::string angle : {"-20", "30", "180", "270"}) {
    Play(lantern + "idle Angle=" + angle + "][spinemove Id=a X=90 Duration=1 Angle=" + angle + "]a");
    Step(30);
    float shown = _episode->Spine().SkeletonOf("a")->Transform()->LocalEuler().z;
    EXPECT_NEAR(std::remainder(shown - std::stof(angle), 360.0f), 0, 0.1f) << angle;
  }
}

TEST(SoundTurnsTest, LeavesOutEventsAndNeverRepeats) {
  SpineManager::SoundTurns turns{{{"A", "A"}, {"B", "B"}}, 2};
  std::string heard;
  for (int i = 0; i < 9; i++) {
    const SoundFile* file = turns.Next();
    heard += file ? file->CueName : ".";
  }
  EXPECT_EQ(heard, "..A..B..A");
}

TEST_F(EpisodeTest, AMotionScriptActsOnOneCharacterWhateverItsIds) {
  engine::ExpectError("Required parameter 'Id' is missing");
  auto her = Await(Common::Puppet().CreateClientFacialPuppet({.CostumeId = "c_unw01"}));
  auto host = engine::Clone(engine::Resources::Load<EpisodeEngine>("Prefab/episode/bare_engine"));
  engine::Start(*host,
                MotionScript::Run(*host, "[actorblinkon][bg Src=a]words[wait Time=1][actorequipphone Id=x]", her));
  Step(50);
  EXPECT_TRUE(her->Puppet->GetFacialExpressionsController()->IsBlink());
  EXPECT_TRUE(her->Puppet->GetWeapons().empty());
  Step(20);
  EXPECT_FALSE(her->Puppet->GetWeapons().empty());
}

}  // namespace

}  // namespace Corvane::EpisodeEngine
