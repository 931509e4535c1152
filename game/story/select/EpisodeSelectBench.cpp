/*
 * Measures the start of an episode, the list of dress stories and the backlog. A StoryBench first
 * walks from the title to the dress stories, as a player would, and then each benchmark sets a
 * heavy case against a light one in the same app. The running app is the shared state: a step
 * relies on the scene, list or popup that the one before it left, so their order matters.
 */
#include "engine/object/Scene.h"
#include "engine/testing/Player.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/OnlineBench.h"
#include "game/net/records/Cards.h"
#include "game/story/play/EpisodeLogPopup.h"
#include "game/story/play/EpisodePopupScreen.h"
#include "game/story/select/EpisodeSelectData.h"
#include "game/story/select/dress/EpisodeCardThumbnailGridScroller.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/list/ListBench.h"

namespace {

// The dress stories of a veteran, drawn.
class StoryBench : public OnlineBench {
public:
  using CardList = engine::Rec<CorvaneServer::EpisodeGetCardListResponse>;

  StoryBench() {
    // Chosen before the title opens, so that the whole walk runs in this situation.
    _server->BeginSituation("veteran");
    engine::SwitchScene("Title");
    for (const char* button : {"tap_area", "同意する", "girls", "story", "DRESS STORY"}) Press(button);
    _player.Wait(Episode);
    _player.Pass(2);
  }

  static CardList Cards(size_t count) {
    // A copy, so that the edits below leave the stored answer alone.
    CardList list = engine::DeepCopy(Stored().Value());
    auto& cards = list.Edit().CardList;
    // Repeats the list from its start. With 3 cards and a count of 7 it appends copies of cards 0,
    // 1, 2 and 3, the last being itself a copy of card 0. The stored list needs at least one card.
    for (size_t i = 0; cards.size() < count; i++) cards.push_back(engine::DeepCopy(cards[i]));
    // Cuts a list that was longer than the count from the beginning.
    cards.resize(count);
    return list;
  }
  // From the answer to the picture.
  static void ShowCards(const CardList& list) {
    Stored().SetForced(list);
    ListBench::Draw();
  }

  void EnterEpisode() {
    Press(Episode);
    _player.Wait("episode_window");
  }
  // Both begin at the list, and give the work until the new scene is uncovered; its frames are not drawn.
  double TimeEpisodeStart() {
    return TimeSceneChange([&] { _player.Tap(Episode); });
  }
  double TimeEmptyScene() {
    return TimeSceneChange([] {
      Common::SceneTransition().LoadScene(EmptyScene);
      while (Common::SceneTransition().CurrentSceneName() != EmptyScene) engine::App::Step();
      // Nothing else here reports the empty scene as ready, so the bench does it once the scene is
      // current.
      Common::SceneTransition().GetCanvasBySceneName(EmptyScene)->SetIsReady(true);
    });
  }

  // The time to its first picture.
  double OpenBacklog(int addedLines) {
    engine::Ref<EpisodeLogPopup> log = engine::FindFirst<EpisodePopupScreen>()->EpisodeLogPopup;
    // Closes the log of an earlier call and lets it go before the clock starts.
    Common::PopUp().HideAll();
    _player.Pass(1);
    // Lines add to those already in the log, and adding them is not timed.
    for (int i = 0; i < addedLines; i++) log->AddMessageLog("今夜も星がきれいだよ。\nいっしょに行こう！", "いろは", {});
    return engine::Seconds([&] {
      Common::PopUp().Custom(log).Show();
      ListBench::Draw();
    });
  }

  double Scroll(engine::ListView& view) {
    _player.Pass(1);  // until it rests
    return ListBench::Scroll(view);
  }

private:
  static constexpr const char* Episode = "願いを届けるドレス";
  static constexpr const char* EmptyScene = "Empty";

  static EpisodeSelectData::Record<CorvaneServer::EpisodeGetCardListResponse>& Stored() {
    return engine::FindFirst<EpisodeSelectData>()->DressList;
  }
  static void AwaitScene() {
    while (Common::SceneTransition().IsChanging()) engine::App::Step();
  }
  static double TimeSceneChange(const std::function<void()>& begin) {
    // The way back to the list is finished before the clock starts, so only begin and the change
    // it causes are timed.
    Common::SceneTransition().LoadScene(Define::Scene::Home, TransitionCode("episode/30"));
    AwaitScene();
    return engine::Seconds([&] {
      // The change must be under way when begin returns, or AwaitScene would end at once.
      begin();
      AwaitScene();
    });
  }
  void Press(const char* button) {
    _player.Wait(button);
    _player.Tap(button);
  }

  engine::Player _player;
};

// An episode whose files are there, to a change into an empty scene.
void EpisodeStart(benchmark::State& state) {
  StoryBench bench;
  bench.EnterEpisode();
  for (auto _ : state) {
    // Kept in a variable, because C++ does not fix the order in which arguments are evaluated and
    // both measurements change the scene.
    double time = bench.TimeEpisodeStart();
    ListBench::Report(state, time, bench.TimeEmptyScene());
  }
}

// Both ratios: 1,000 cards to 20.
void DressStoriesOpening(benchmark::State& state) {
  StoryBench bench;
  // Built ahead, so that copying the cards is not part of the comparison.
  auto many = bench.Cards(1000), few = bench.Cards(20);
  engine::Compare(
      state, [&] { bench.ShowCards(many); }, [&] { bench.ShowCards(few); });
}

void DressStoriesScrolling(benchmark::State& state) {
  StoryBench bench;
  auto scroll = [&](size_t count) {
    bench.ShowCards(bench.Cards(count));
    return bench.Scroll(*engine::FindFirst<EpisodeCardThumbnailGridScroller>()->Scroller);
  };
  for (auto _ : state) {
    // The short list goes first and sets the limit for the long one.
    double limit = scroll(20);
    ListBench::Report(state, scroll(1000), limit);
  }
}

// Both ratios: 2,000 lines to 20. The time is that of a frame of scrolling.
void LongBacklog(benchmark::State& state) {
  StoryBench bench;
  bench.EnterEpisode();
  auto scroll = [&] { return bench.Scroll(*engine::FindFirst<CorvaneEnhancedScroller>()); };
  for (auto _ : state) {
    bench.OpenBacklog(20);  // makes its rows
    // Adds nothing, so it times the opening with the lines of the call before.
    double shortOpening = bench.OpenBacklog(0), limit = scroll();
    // 20 lines are there already, and 1,980 more make 2,000.
    state.counters["opening_ratio"] = bench.OpenBacklog(1980) / shortOpening;
    ListBench::Report(state, scroll(), limit);
  }
}

// With manual time the walk and the ways back stay out of the result.
BENCHMARK(EpisodeStart)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(3);
BENCHMARK(DressStoriesOpening)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(30);
BENCHMARK(DressStoriesScrolling)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
// One iteration, as the log keeps its lines: a second round would start from 2,000 and its short
// case would no longer be short.
BENCHMARK(LongBacklog)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

}  // namespace
