/*
 * Runs the transfers against an HTTP server inside the test, on a thread of its own, and cached
 * bundles against a temporary data folder. The app's clock is manual, so a stream moves on when a
 * test calls App::Step. Where only the outcome counts, a test goes through Play, which subscribes,
 * steps ten frames and turns the text or the error into one string to compare. The server's
 * handlers and the tests share the pack, the download count and the flag that frees the slow
 * handler.
 */
#include "game/net/ObservableWebRequest.h"

#include <gtest/gtest.h>
#include <httplib.h>
#include <libdeflate.h>

#include <filesystem>
#include <thread>

#include "engine/app/App.h"
#include "engine/assets/AssetKit.h"
#include "engine/assets/AssetPack.h"
#include "engine/assets/Bundle.h"
#include "engine/files/TestFolder.h"
#include "engine/net/WebRequest.h"
#include "game/net/ApiRequest.h"
#include "game/net/FormData.h"
#include "game/net/WebRequestErrorException.h"

namespace {

using ObservableWebRequest::Request;

class ObservableWebRequestTest : public testing::Test {
protected:
  void SetUp() override {
    _http.set_tcp_nodelay(true);
    // Says what has arrived.
    auto echo = [](const httplib::Request& request, httplib::Response& response) {
      // Single spaces join four fields, so an absent one shows as two spaces in a row: a GET with
      // X-Kind k and no type or body gives "GET  k ".
      response.set_content(request.method + " " + request.get_header_value("Content-Type") + " " +
                               request.get_header_value("X-Kind") + " " + request.body,
                           "text/plain");
    };
    _http.Get("/echo", echo).Post("/echo", echo).Put("/echo", echo).Delete("/echo", echo);
    _http.Get("/refused", [](auto&, httplib::Response& response) {
      response.status = 403;
      response.set_content("not you", "text/plain");
    });
    // Holds its answer back until TearDown, for the time-out test.
    _http.Post("/slow", [this](auto&, auto&) {
      while (!_isOver) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    });
    _http.Get("/bundles/.*", [this](auto&, httplib::Response& response) {
      _downloads++;
      response.set_content(_pack, "application/octet-stream");
    });
    // Bound before the thread starts, so the free port that the system picks is known here.
    _address = "http://127.0.0.1:" + std::to_string(_http.bind_to_any_port("127.0.0.1"));
    _thread = std::thread([this] { _http.listen_after_bind(); });
    while (!_http.is_running()) std::this_thread::yield();
    Start();
  }
  void Start() { engine::App::Start({.ManualClock = true, .DataPath = _data.Path}); }
  void TearDown() override {
    engine::App::Shutdown();
    // Has to precede the stop and the join, which would otherwise wait for a /slow handler that
    // never returns.
    _isOver = true;
    _http.stop();
    _thread.join();
  }

  // What comes of a transfer: its text, or the error's.
  std::string Play(const engine::Stream<std::string>& transfer) {
    std::string result;
    // Counts errors and ends alike: a transfer must close exactly once.
    int ends = 0;
    transfer.Subscribe(
        engine::App::Owner(), [&](const std::string& text) { result += text; },
        [&](std::exception_ptr error) {
          ends++;
          auto failure = engine::ErrorAs<WebRequestErrorException>(error);
          result = failure ? failure->ToString() : "?";
        },
        [&] { ends++; });
    for (int frame = 0; frame < 10; frame++) engine::App::Step();
    EXPECT_EQ(ends, 1);
    return result;
  }

  // The text in the bundle.
  engine::Stream<std::string> LoadBundle(const std::string& path, uint32_t version, uint32_t crc,
                                         const ObservableWebRequest::Progress& progress = {}) {
    return ObservableWebRequest::LoadFromCacheOrDownload(_address + path, version, crc, progress)
        .Select(
            [](const engine::Ref<engine::Bundle>& bundle) { return bundle->Load<engine::TextAsset>("tale")->Text(); });
  }
  uint32_t Crc() const { return libdeflate_crc32(0, _pack.data(), _pack.size()); }
  bool IsCacheEmpty() const { return std::filesystem::is_empty(_data.Path + "/assets"); }

  engine::TestFolder _data;
  // The tests ask for this file as tale, without its folder and extension.
  std::string _pack = engine::WritePack({{"texts/tale.txt", "moon"}});
  // Atomic because the server's thread counts and the test's thread reads.
  std::atomic<int> _downloads = 0;
  httplib::Server _http;
  std::string _address;
  std::thread _thread;
  std::atomic<bool> _isOver = false;
};

TEST_F(ObservableWebRequestTest, EachVerbSendsItsBody) {
  std::string url = _address + "/echo";
  ObservableWebRequest::Headers headers{{"X-Kind", "k"}};
  FormData form;
  form.Set("a", "1 & 2");
  // Three bytes in UTF-8, E5 A4 9C, and each one is escaped by itself.
  form.Set("b", "夜");
  EXPECT_EQ(Play(ObservableWebRequest::Get(url, headers)), "GET  k ");
  EXPECT_EQ(Play(ObservableWebRequest::Post(url, "text", headers)), "POST  k text");
  EXPECT_EQ(Play(ObservableWebRequest::Post(url, form)),
            "POST application/x-www-form-urlencoded  a=1%20%26%202&b=%E5%A4%9C");
  EXPECT_EQ(Play(ObservableWebRequest::Put(url, "text", headers)), "PUT  k text");
  EXPECT_EQ(Play(ObservableWebRequest::Delete(url, headers)), "DELETE  k ");
}

TEST_F(ObservableWebRequestTest, FailureSaysWhatWentWrong) {
  EXPECT_EQ(Play(ObservableWebRequest::Get(_address + "/refused")), "HTTP/1.1 403 Forbidden not you");
  std::string unreachable = "http://127.0.0.1:1/";
  ObservableWebRequest::GetRequest(unreachable)
      .Subscribe(
          engine::App::Owner(), [](const Request&) { ADD_FAILURE() << "no answer can come"; },
          [](std::exception_ptr error) {
            auto failure = engine::ErrorAs<WebRequestErrorException>(error);
            ASSERT_TRUE(failure);
            EXPECT_FALSE(failure->HasResponse());
            EXPECT_FALSE(failure->RawErrorMessage().empty());
          });
  for (int frame = 0; frame < 10; frame++) engine::App::Step();
}

TEST_F(ObservableWebRequestTest, TimeOutCountsInSeconds) {
  engine::App::SetSettle(false);
  std::string error;
  ObservableWebRequest::PostRequest(_address + "/slow", "text", {}, {}, 15)
      .Subscribe(engine::App::Owner(), {}, [&](std::exception_ptr e) { error = engine::ErrorText(e); });
  // Steps of one second: after 14 the limit of 15 is not reached, after 17 it is past.
  for (int second = 0; second < 14; second++) engine::App::Step(1);
  EXPECT_EQ(error, "");
  for (int second = 0; second < 3; second++) engine::App::Step(1);
  EXPECT_EQ(error, "Request timeout");
}

TEST_F(ObservableWebRequestTest, RequestIsOpenInsideTheHandlerOnly) {
  ApiRequest exchange;
  std::vector<float> progress;
  exchange.ProgressNotifier().Subscribe(engine::App::Owner(), [&](float value) { progress.push_back(value); });
  Request kept;
  exchange.GetObservable(_address + "/echo").Subscribe(engine::App::Owner(), [&](const Request& request) {
    // Keeps the reference beyond the handler, to show that holding it does not keep the text.
    kept = request;
    EXPECT_EQ(request->Text(), "GET   ");
  });
  for (int frame = 0; frame < 10; frame++) engine::App::Step();
  ASSERT_TRUE(kept);
  EXPECT_EQ(kept->Text(), "");
  ASSERT_FALSE(progress.empty());
  EXPECT_EQ(progress.back(), 1);
}

TEST_F(ObservableWebRequestTest, NothingFollowsADisposal) {
  int count = 0;
  // Progress and result share one counter, so either of them after the disposal would show.
  auto subscription = ObservableWebRequest::Get(_address + "/echo", {}, [&](float) {
                        count++;
                      }).Subscribe(engine::App::Owner(), [&](const std::string&) { count++; });
  subscription.Dispose();
  for (int frame = 0; frame < 5; frame++) engine::App::Step();
  EXPECT_EQ(count, 0);

  // A receiver that throws ends the transfer.
  EXPECT_EQ(Play(ObservableWebRequest::Get(_address + "/echo", {}, [](float) { throw std::runtime_error("full"); })),
            "?");
}

TEST_F(ObservableWebRequestTest, ABundleIsDownloadedOnceForEachVersion) {
  float progress = 0;
  // One stream, played three times below: each subscription looks in the cache again.
  auto load = LoadBundle("/bundles/a", 1, Crc(), [&](float share) { progress = share; });
  for (int round = 0; round < 2; round++) {
    EXPECT_EQ(Play(load), "moon");
    // Reset to 0, so that the second round has to report 1 itself though it downloads nothing.
    EXPECT_EQ(std::exchange(progress, 0), 1);
    EXPECT_EQ(_downloads, 1);
    // A restart on the same data folder makes the second round find the bundle on disk, not in the
    // memory of the first run.
    engine::App::Shutdown();
    Start();
  }
  // From here the server has another pack for any path, so moon below can come only from the
  // stored version 1.
  _pack = engine::WritePack({{"tale.txt", "stars"}});
  EXPECT_EQ(Play(LoadBundle("/bundles/a", 2, Crc())), "stars");
  // The escaped ../ belongs to the address alone: it counts as a new bundle, the third download.
  EXPECT_EQ(Play(LoadBundle("/bundles/..%2F..%2Fb", 2, Crc())), "stars");
  EXPECT_EQ(Play(load), "moon");
  EXPECT_EQ(_downloads, 3);
  EXPECT_TRUE(engine::AssetKit::CleanCache());
  EXPECT_EQ(Play(LoadBundle("/bundles/a", 2, Crc())), "stars");
  EXPECT_EQ(_downloads, 4);
}

TEST_F(ObservableWebRequestTest, ABadBundleNeverEntersTheCache) {
  EXPECT_EQ(Play(LoadBundle("/bundles/a", 1, Crc() + 1)), "delvo.io.broken: the download has another checksum");
  EXPECT_EQ(Play(LoadBundle("/refused", 1, Crc())), "HTTP/1.1 403 Forbidden not you");
  // The checksum is right here, so the refusal comes from the name inside the pack.
  _pack = engine::WritePack({{"../tale.txt", "moon"}});
  EXPECT_EQ(Play(LoadBundle("/bundles/a", 1, Crc())), "delvo.io.broken: a pack with a name that leads out of it");
  EXPECT_TRUE(IsCacheEmpty());
}

TEST_F(ObservableWebRequestTest, NoBundleFollowsADisposal) {
  for (int frames = 0; frames < 3; frames++) {  // before the request, during it, while it is unpacked
    // The round's number is also the version, so no round can find a bundle that an earlier one
    // stored.
    auto subscription =
        LoadBundle("/bundles/a", frames, Crc()).Subscribe(engine::App::Owner(), [&](const std::string&) {
          ADD_FAILURE() << frames;
        });
    for (int frame = 0; frame < frames; frame++) engine::App::Step();
    subscription.Dispose();
    for (int frame = 0; frame < 5; frame++) engine::App::Step();
    // The request waits for the first step, so here nothing may reach the server.
    if (frames == 0) {
      EXPECT_EQ(_downloads, 0);
    }
  }
}

}  // namespace
