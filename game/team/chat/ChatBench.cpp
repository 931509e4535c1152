/*
 * Measures whether the chat stays quick with a long history. OpenChatBench opens the real chat,
 * takes its first page as samples and feeds the scroller with lists of a chosen length. One
 * benchmark compares scrolling in a long and a short list, the other compares one arriving post
 * with laying out the whole list again.
 */
#include "engine/app/Comparison.h"
#include "game/card/CardBench.h"
#include "game/framework/window/MainCanvas.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatPostScroller.h"
#include "game/team/chat/ChatScreen.h"
#include "game/team/chat/ChatWindow.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

namespace {

// The open chat, alone on the screen but for home.
class OpenChatBench : public CardBench {
public:
  OpenChatBench() : CardBench(20) {
    auto window = Common::MainCanvas().ChatWindow();
    window->ChatScreen()->ShowPanel(Common::Window().CurrentWindow()->RectTransform());
    // Time for the chat to open and its first page to arrive, since the samples are read from
    // PostList just below.
    _player.Pass(2);
    _data = window->ChatData();
    // The same flag holds back the controller's timer, so its polls do not replace the posts under
    // test.
    _data->IsWaitingPostResponse = true;  // no older pages
    _samples = _data->PostList.Value()->Posts;
    _scroller = window->ChatScreen()->SceneObject()->GetBelow<ChatPostScroller>().at(0);
    _list = _scroller->SceneObject()->GetBelow<CorvaneEnhancedScroller>().at(0);
  }

  // The sample page again and again, with ids from that one on.
  ChatPosts Posts(int count, int firstId = 2) const {
    ChatPosts posts;
    for (int i = 0; i < count; i++) {
      // With 3 samples, posts 0 to 3 come from samples 0, 1, 2 and 0, with ids 2 to 5. The deep
      // copy keeps the new id out of the sample.
      posts.push_back(engine::DeepCopy(_samples[i % _samples.size()]));
      posts.back().Edit().MessageId = firstId + i;
    }
    return posts;
  }
  void Hold(const ChatPosts& posts) { _scroller->SetData(posts); }
  // Over the last page and back, which both lists have alike. Gives the seconds of a frame.
  double Scroll() {
    constexpr int frames = 60;
    double seconds = engine::Seconds([&] {
      for (int frame = 0; frame < frames; frame++) {
        // The distance from the end grows by 30 a frame to 900 at frame 30, and shrinks to 30 at
        // frame 59.
        _list->SetScrollPosition(_list->ScrollSize() - 30 * std::min(frame, frames - frame));
        engine::App::Step();
      }
    });
    return seconds / frames;
  }

private:
  engine::Ref<ChatData> _data;
  engine::Ref<ChatPostScroller> _scroller;
  engine::Ref<CorvaneEnhancedScroller> _list;
  ChatPosts _samples;
};

void ChatScrollingAmong2000PostsAgainst20(benchmark::State& state) {
  OpenChatBench bench;
  ChatPosts many = bench.Posts(2000), few = bench.Posts(20);
  std::vector<double> manyTimes, fewTimes;
  for (auto _ : state) {
    // Both lengths take turns in each iteration, so a slow spell of the machine touches both.
    bench.Hold(few);
    fewTimes.push_back(bench.Scroll());
    bench.Hold(many);
    manyTimes.push_back(bench.Scroll());
    state.SetIterationTime(manyTimes.back());
  }
  // A ratio near 1 means that the length of the list costs nothing; 4 ms against 2 ms would give
  // 2.
  state.counters["ratio"] = engine::Median(manyTimes) / engine::Median(fewTimes);
}

// Limit: measuring all of them anew.
void ChatPostArrivingAmong2000(benchmark::State& state) {
  OpenChatBench bench;
  ChatPosts held = bench.Posts(2000);
  engine::Compare(
      state,
      [&] {
        // The 2000 posts have ids 2 to 2001, so the first new one gets 2002. The list stays one
        // longer after each run.
        held.push_back(bench.Posts(1, held.back()->MessageId + 1).front());
        bench.Hold(held);
      },
      [&] {
        // Emptied first, so that the scroller can keep nothing of the list before.
        bench.Hold({});
        bench.Hold(held);
      });
}

BENCHMARK(ChatScrollingAmong2000PostsAgainst20)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);
BENCHMARK(ChatPostArrivingAmong2000)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(50);

}  // namespace
