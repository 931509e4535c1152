/*
 * Drives a page view inside a test scene and checks what reaches the outside: finish events, log
 * lines, browser calls, scrolling and the covered rectangle. Make builds a view of 400 by 300 and
 * gathers its events in Results. Loading only asks for a page, so the tests step frames before
 * they look at Results. The test for fetched pages runs an HTTP server of its own on a second
 * thread.
 */
#include "engine/text/page/PageView.h"

#include <httplib.h>

#include <filesystem>
#include <thread>

#include "engine/files/Files.h"
#include "engine/render/Png.h"
#include "engine/services/Recorder.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiTest.h"

namespace engine {
namespace {

class PageViewTest : public UiTest {
protected:
  PageView& Make() {
    Show(R"(<PageView name="page" rect="0 0 400 300"/>)");
    Ref<PageView> page = Get<PageView>("page");
    // The subscription is tied to the page, while the lambda writes into the fixture. A test that
    // loads several pages clears Results before each load that it wants to count alone.
    page->OnPageFinished().Subscribe(*page, [this](const PageResult& result) { Results.push_back(result); });
    return *page;
  }
  static std::string Lines(int count) {
    std::string html;
    for (int i = 0; i < count; i++) html += "<p>" + std::to_string(i) + "</p>";
    return html;
  }
  std::vector<PageResult> Results;
};

// An empty page and a broken one finish with 200 like a good one, since the status tells of the
// answer and not of the markup.
TEST_F(PageViewTest, AlwaysTellsInALaterFrameThatThePageHasFinished) {
  PageView& page = Make();
  for (auto [html, status] : std::vector<std::pair<const char*, int>>{{"<p>札</p>", 200}, {"", 200}, {"<<</", 200}}) {
    Results.clear();
    page.LoadHtml(html);
    EXPECT_TRUE(Results.empty());
    App::Step();
    ASSERT_EQ(Results.size(), 1u) << html;
    EXPECT_EQ(Results[0].Status, status);
  }
  Results.clear();
  page.LoadHtml("replaced");
  page.LoadHtml("last");
  // Two loads and a Stop leave one event between them: a newer request takes the place of the
  // older one, and stopping still ends the last.
  page.Stop();
  Steps(3);
  EXPECT_EQ(Results.size(), 1u);
}

// Each refused address gives status 0 and comes back unchanged in Url, and a warning is expected
// for it, for the empty address too.
TEST_F(PageViewTest, ReadsNoLocalFiles) {
  PageView& page = Make();
  for (const char* url : {"file:///etc/passwd", "/etc/passwd", "javascript:alert(1)", ""}) {
    Results.clear();
    page.LoadUrl(url);
    App::Step();
    ASSERT_EQ(Results.size(), 1u) << url;
    EXPECT_EQ(Results[0].Status, 0);
    EXPECT_EQ(Results[0].Url, url);
    _expectedLines.push_back("warning no page of the web: " + std::string(url));
  }
}

TEST_F(PageViewTest, FetchesPagesAndTheirPictures) {
  ExpectError("bad.jpg");
  std::string file = testing::TempDir() + "page-view.png";
  // The picture is 500 high, so a content height above 500 shows that it was fetched and laid out.
  detail::WritePng(file, {10, 500});
  httplib::Server server;
  server.set_keep_alive_max_count(1);  // else it waits for the client when it stops
  server.Get("/news/page", [](auto&, auto& answer) { answer.set_content("<img src='a.png'><img src='bad.jpg'>", ""); });
  server.Get("/news/a.png", [&](auto&, auto& answer) { answer.set_content(*ReadBytes(file), "image/png"); });
  server.Get("/news/bad.jpg", [](auto&, auto& answer) { answer.set_content("\xFF\xD8 no picture", "image/jpeg"); });
  // The port is bound before the thread starts, so the address is known and can be connected to by
  // the time the page asks for it.
  std::string root = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1")) + "/news/";
  std::thread thread([&] { server.listen_after_bind(); });

  PageView& page = Make();
  page.Show();
  page.LoadUrl(root + "page");
  Steps(5);
  page.LoadUrl(root + "missing");
  // Read before the next frame, while the first page is still the one laid out.
  float height = page.SceneObject()->GetBelow<ScrollView>().front()->Content()->Rect().Height;
  Steps(5);
  server.stop();
  // Joined before the first ASSERT: a failed one returns at once, and destroying a thread that is
  // still joinable ends the program.
  thread.join();
  std::filesystem::remove(file);
  EXPECT_GT(height, 500);
  ASSERT_EQ(Results.size(), 2u);
  EXPECT_EQ(Results[0].Status, 200);
  EXPECT_EQ(Results[1].Status, 404);
  _expectedLines = Log::Lines();
  EXPECT_EQ(_expectedLines.size(), 2u);
}

TEST_F(PageViewTest, OpensLinksInTheBrowser) {
  PageView& page = Make();
  page.SetOpenLinksInExternalBrowser(true);
  auto link = [](const std::string& url) {
    return "<a href='" + url + "' style='display:block;height:50px'>" + url + "</a>";
  };
  page.LoadHtml("<body style='margin:0'>" + link("https://example.com/a?b=1") + link("javascript:alert(1)") +
                link("file:///etc/passwd"));
  page.Show();
  Steps(2);
  // The links are 50 high and begin at the upper edge, y = 150, so 125, 75 and 25 hit their
  // middles and -100 falls below them all. Without the margin of 0 the boxes would be shifted.
  for (float y : {125, 75, 25, -100}) Tap(At(-150, y));
  EXPECT_EQ(Recorder::Calls("browser"), std::vector<std::string>{"Open(https://example.com/a?b=1)"});
  _expectedLines = Log::Lines();  // where the recorder writes
}

TEST_F(PageViewTest, ScrollsAndTakesTouchesWhileItIsShown) {
  PageView& page = Make();
  page.LoadHtml(Lines(100));
  Steps(2);
  Ref<ScrollView> scroll = page.SceneObject()->GetBelow<ScrollView>(true).front();
  EXPECT_FALSE(scroll->IsLive());
  page.Show();
  Steps(2);
  // 1 is the top of the page, and the value falls as the page moves on towards its end.
  EXPECT_EQ(scroll->VerticalPosition(), 1);
  Input::Test::Move(At(0, 0));
  Input::Test::Wheel(-3);
  Steps(2);
  float afterWheel = scroll->VerticalPosition();
  EXPECT_LT(afterWheel, 1);
  Input::Test::Press(At(0, 0));
  App::Step();
  for (int y = 10; y <= 60; y += 10) {
    Input::Test::Move(At(0, static_cast<float>(y)));
    App::Step();
  }
  Input::Test::Release();
  App::Step();
  EXPECT_LT(scroll->VerticalPosition(), afterWheel);
  page.Hide(true, PageEdge::Bottom, 0.2f);
  // After 5 steps the fade of 0.2 seconds still runs and the view is live; 20 more take it past
  // the end.
  Steps(5);
  EXPECT_TRUE(scroll->IsLive());
  Steps(20);
  EXPECT_FALSE(scroll->IsLive());
}

TEST_F(PageViewTest, CoversItsReference) {
  Show(R"(<PageView name="page" rect="10 20 100 100" Reference="#area"/>
          <Object key="area" name="area" rect="-50 30 300 200" scale="2 2 2"/>)");
  Ref<PageView> page = Get<PageView>("page");
  page->Show();
  App::Step();
  Ref<RectTransform> shown = page->SceneObject()->GetBelow<ScrollView>().front()->RectTransform();
  // 300 by 200 at a scale of 2 makes 600 by 400; the page's own 100 by 100 does not count.
  EXPECT_EQ(shown->Rect().Size(), Vec2(600, 400));
  EXPECT_EQ(shown->Position().XY(), page->Reference()->Position().XY());
}

}  // namespace
}  // namespace engine
