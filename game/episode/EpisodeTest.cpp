#include "game/episode/EpisodeTest.h"

#include "game/data/SettingManager.h"
#include "game/episode/camera/CameraManager.h"
#include "game/episode/commands/FileParameters.h"
#include "game/episode/managers/LabelManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/episode/ui/UiSelectionWindow.h"
#include "game/episode/ui/UiTransitionImage.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/net/records/Episodes.h"
#include "game/script/tween/Tween.h"
#include "game/story/play/EpisodeLogPopup.h"
#include "game/story/play/EpisodeLogPopupScroller.h"
#include "game/story/play/EpisodePlayController.h"
#include "game/story/play/EpisodeWindow.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

using Texts = std::vector<std::string>;

void EpisodeTest::SetUp() {
  PuppetTest::SetUp();
  Common::Data().EpisodeName = "episode--tour--still";
  Common::SceneTransition().LoadScene(Define::Scene::Episode);
  Settle();
  _episode = engine::FindFirst<EpisodeWindow>()->EpisodePlayController().EpisodeEngine();
}

void EpisodeTest::Load(const std::string& script) {
  engine::Destroy(_episode->SceneObject());
  Step(1);
  _episode =
      engine::Clone(engine::Resources::Load<Corvane::EpisodeEngine::EpisodeEngine>("Prefab/episode/episode_engine"));
  _episode->LoadScript(script);
  _episode->Resource().AddVoiceFilesToResourceList();
  auto waiting = std::make_shared<size_t>(_episode->Resource().ResourceList().size());
  for (const auto& file : _episode->Resource().ResourceList())
    _episode->Resource().Load(file, {*_episode, [=] { --*waiting; }});
  for (int i = 0; i < 600 && *waiting > 0; i++) Step(1);
  ASSERT_EQ(*waiting, 0u);
  _ends = 0;
  _episode->OnScriptEnd().Subscribe(*_episode, [this] { _ends++; });
}

void EpisodeTest::Play(const std::string& script) {
  Load(script);
  _episode->Play();
}

void EpisodeTest::Tap() {
  _episode->Ui().TouchScreen().DispatchEvent(ScriptEngine::TouchButton::TouchEventType::Start);
  Step(2);
}

std::string EpisodeTest::Line() const { return _episode->Ui().MessageWindow().NovelText().Text(); }

Texts EpisodeTest::Read() {
  Texts lines;
  for (int i = 0; i < 40 && _ends == 0; i++, Tap()) {
    if (!Line().empty() && (lines.empty() || lines.back() != Line())) lines.push_back(Line());
  }
  return lines;
}

namespace Corvane::EpisodeEngine {
namespace {

TEST_F(EpisodeTest, BranchesAlsoWhereTheScriptIsFaulty) {
  struct Case {
    std::string Script;
    Texts Lines;
    std::string Error;
  };
  for (const Case& test : std::vector<Case>{
           {"[if Exp=false]a[elseif Exp=true][if Exp=false]b[else]c[endif]d[else]e[endif]f", {"c", "d", "f"}},
           {"[label Name=x][if Exp={n}]a[end][else]b[jump Target=y][endif][label Name=y]c", {"b", "c"}},
           {"a[else]b", {"a", "b"}, "There is no if"},
           {"a[if Exp=false]b", {"a"}, "There is no endif"},
           {"a[rstart][bg Src=section_b]section B[rend]c", {"a", "c"}},
           {"a[rstart]section B[rend LabelName=never]c", {"a", "c"}},
           {"a[rstart]section B", {"a"}},
           {"[bg Src=nowhere][bgmplay CueSheetName=nowhere]a", {"a"}, "nowhere"},
       }) {
    if (!test.Error.empty()) engine::ExpectError(test.Error);
    Play(test.Script);
    EXPECT_EQ(Read(), test.Lines) << test.Script;
    EXPECT_EQ(_ends, 1) << test.Script;
  }
  Common::Data().IsAdult = true;
  Play("[if Exp={IsAdult}]section A[endif][rstart]section B[rend]");
  EXPECT_EQ(Read(), (Texts{"section A", "section B"}));
}

TEST_F(EpisodeTest, AutoModeWaitsForTheReadingAndTheVoice) {
  struct Case {
    std::string Script;
    bool IsTyped;
    float Seconds;
  };
  const std::string forty(40, 'a'), voice = "[message Text=a Voice=episode--voice--ao@episode--voice--ao@4]";
  for (const Case& test : std::vector<Case>{{forty, true, 1.4f + 3.2f},
                                            {forty, false, 1.4f + 3.2f},
                                            {std::string(100, 'a'), true, 3.5f + 5},
                                            {"[message]", true, 2.5f},
                                            {"※a\\n\\nb", true, 1.6f + 2.5f},
                                            {"[click Time=1]", true, 1},
                                            {"[title Episode=a Title=b]", true, 4}}) {
    Common::Setting().SettingData.TypewriterEffectOn = test.IsTyped;
    Load(test.Script);
    _episode->OnToggleAuto(true);
    _episode->Play();
    int frames = 0;
    for (; _ends == 0 && frames < 1000; frames++) Step(1);
    EXPECT_NEAR(frames / 60.0f, test.Seconds, 0.15f) << test.Script;
  }
  Load(voice);
  _episode->OnToggleAuto(true);
  _episode->Play();
  Step(60 * 5);
  EXPECT_EQ(_ends, 0);
  Step(60 * 4);
  EXPECT_EQ(_ends, 1);
}

TEST_F(EpisodeTest, ASkipLeavesNothingOfWhatItInterrupts) {
  for (std::string waiting : {"[title Episode=a Title=b]", "[select Text=a Target=x]", "※a",
                              "[transitionout Transition=CenterOut Time=0.1]a"}) {
    Play(waiting + "[label Name=x][transitionin Transition=CenterIn][fadeout Layer=Background][end][skipstop]last");
    Step(20);
    if (waiting.starts_with("[title")) Tap();
    _episode->GoSkipIndex();
    Step(60);
    EXPECT_EQ(Line(), "last") << waiting;
    EXPECT_FALSE(_episode->Ui().SelectionWindow().IsActive());
    EXPECT_FALSE(Common::Transition().IsKept());
    EXPECT_EQ(_episode->Tween().Ticker().TimeScale, 1);
    EXPECT_EQ(_episode->Ui().BackgroundCover().Transition().Ratio(), 1);
    EXPECT_EQ(_episode->Ui().FrontCover().Transition().Ratio(), 0);
    EXPECT_TRUE(_episode->Label().IsSkipEpisodeEnd());
    EXPECT_EQ(Read(), Texts{"last"});
  }
}

TEST_F(EpisodeTest, AfterASkipTheLineIsReadBeforeItsQuestion) {
  Play("a[skipstop]b[select Text=x Target=x][label Name=x]");
  _episode->GoSkipIndex();
  Step(120);
  EXPECT_EQ(Line(), "b");
  EXPECT_FALSE(_episode->Ui().SelectionWindow().IsActive());
  Tap();
  Step(2);
  EXPECT_TRUE(_episode->Ui().SelectionWindow().IsActive());
}

TEST_F(EpisodeTest, ASecondSkipTakesOverFromTheFirst) {
  for (int frames : {0, 5, 30}) {  // at once, while the cover comes, while a command holds the first skip
    Play("a[postprocessfade CameraType=Camera3D Time=0.5]b[skipstop]c[skipstop]d\ne");
    _episode->GoSkipIndex();
    Step(frames);
    _episode->GoSkipIndex();
    Step(90);
    EXPECT_EQ(Read(), (Texts{"d", "e"})) << frames;
  }
}

TEST_F(EpisodeTest, ThePlayLogNamesWhereEachSkipBegan) {
  Play("a[skipstop]b[skipstop]c\nd");
  for (bool isToTheEnd : {false, false, true}) {
    isToTheEnd ? _episode->OnSkip() : _episode->GoSkipIndex();
    Step(90);
  }
  std::vector<int> indexes;
  for (const auto& skip : Common::Data().EpisodeAddLogRequest->SkipIndexList) indexes.push_back(skip->SkipIndex);
  EXPECT_EQ(indexes, (std::vector{0, 2, 4}));
  EXPECT_EQ(_ends, 1);
}

TEST_F(EpisodeTest, ASkipStopsAtAQuestionThatLeadsBackToItself) {
  engine::ExpectError("Required parameter");
  Play(
      "a[label Name=ask][select Text=again Target=again][select Text=on Target=on][select Text=faulty]"
      "[label Name=again][jump Target=ask][label Name=on][select Text=other Target=on][skipstop]b");
  _episode->GoSkipIndex();
  Step(60);
  EXPECT_FALSE(_episode->IsSkip);
  EXPECT_EQ(_episode->Ui().SelectionWindow().ItemList.size(), 2u);
}

TEST_F(EpisodeTest, ASkipThatGoesRoundInCirclesHandsBackToTheReader) {
  for (auto [script, line, error] : std::vector<std::array<std::string, 3>>{
           {"a\nb[jump Target=nowhere][skipstop]c", "b", "Jump index out of range"},
           {"a[label Name=back]b\nc[jump Target=back][skipstop]d", "b", ""},
       }) {
    if (!error.empty()) engine::ExpectError(error);
    Play(script);
    _episode->GoSkipIndex();
    Step(60);
    EXPECT_FALSE(_episode->IsSkip) << script;
    EXPECT_EQ(Line(), line) << script;
  }
}

TEST_F(EpisodeTest, ASkipStaysCoveredOverASectionThatIsLeftOut) {
  Play("a[rstart]section[rend][postprocessfade CameraType=Camera3D Time=1][skipstop]b");
  _episode->GoSkipIndex();
  Step(45);
  EXPECT_TRUE(_episode->IsSkip);
  EXPECT_EQ(_episode->Ui().FrontCover().Transition().Ratio(), 1);
  Step(60);
  EXPECT_EQ(Line(), "b");
  EXPECT_EQ(_episode->Ui().FrontCover().Transition().Ratio(), 0);
}

TEST_F(EpisodeTest, ASkipOutOfATitleEndsWhatMoves) {
  Play("[cameramove Duration=20 Scale=2][title Episode=a Title=b][skipstop]c");
  Step(20);
  engine::NextFrame().Subscribe(*_episode, [this] { _episode->GoSkipIndex(); });
  Step(60);
  ASSERT_EQ(Line(), "c");
  EXPECT_EQ(_episode->Camera().Camera2D()->OrthographicSize(), 160);
}

TEST_F(EpisodeTest, TheBacklogMeasuresItsRows) {
  Play("[message Name=蒼 Text=あ][message Name=蒼 Text=あ\\nい]※あ\n※い[directionclose]\n" + std::string(3, 'x'));
  Read();
  auto log = engine::FindFirst<EpisodeWindow>()->SceneObject()->GetBelow<EpisodeLogPopupScroller>(true).at(0);
  auto list = log->SceneObject()->GetBelow<CorvaneEnhancedScroller>(true).at(0);
  std::string stars;
  for (int i = 0; i < 28; i++) stars += "星";  // the last is one too many for 556
  log->SetData({.Message = stars});
  std::vector<float> heights;
  for (int i = 1; i < 5; i++) heights.push_back(log->GetCellViewSize(*list, i));
  heights.push_back(log->GetCellViewSize(*list, log->GetNumberOfCells(*list) - 1));
  EXPECT_EQ(heights, (std::vector<float>{65, 101, 10, 20, 56}));
  log->SetData({.Message = "<color=#ffb3d1>" + stars.substr(std::strlen("星")) + "</color>"});
  EXPECT_EQ(log->GetCellViewSize(*list, log->GetNumberOfCells(*list) - 1), 20);
}

TEST(EpisodeFileTextTest, AMissingPieceIsNoFault) {
  SoundFile sound;
  ReadFileText("sheet@cue@0.5", sound);
  EXPECT_EQ(std::tuple(sound.CueSheetName, sound.CueName, sound.Delay), std::tuple("sheet", "cue", 0.5f));
  ReadFileText("sheet@", sound);
  EXPECT_EQ(std::tuple(sound.CueSheetName, sound.CueName, sound.Delay), std::tuple("sheet", "", 0));
  AssetFile asset;
  ReadFileText("bundle::", asset);
  EXPECT_EQ(std::pair(asset.AssetBundleName, asset.AssetName), std::pair(std::string("bundle"), std::string("bundle")));
  ReadFileText("two\nlines::asset", asset);
  EXPECT_EQ(std::pair(asset.AssetBundleName, asset.AssetName),
            std::pair(std::string("two\nlines"), std::string("asset")));
}

}  // namespace
}  // namespace Corvane::EpisodeEngine
