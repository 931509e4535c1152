/*
 * Sends requests to servers on this machine and to files in a test folder, and checks texts,
 * codes, headers and the frame in which an answer shows. The app runs on a manual clock, so game
 * time passes only in App::Step, which Wait calls and counts. TestServer answers properly, while
 * RudeServer breaks off connections where a proper server wouldn't. Handlers run on threads of the
 * server, hence the atomics they share with the tests.
 */
#include "engine/net/WebRequest.h"

#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <thread>

#include "engine/app/Frame.h"
#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"
#include "engine/net/AnswerDelay.h"
#include "engine/net/TestServer.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

class WebRequestTest : public testing::Test {
protected:
  void SetUp() override { App::Start({.ManualClock = true, .ContentPath = _folder.Path}); }
  void TearDown() override { App::Shutdown(); }
  // Keep the result: a request that nobody refers to is aborted.
  static Ref<WebRequest> Send(const std::string& verb, const std::string& url, const std::string& body = "") {
    auto request = WebRequest::New(verb, url);
    request->SetBody(body);
    request->Send();
    return request;
  }
  // Frames until the answer.
  static int Wait(const Ref<WebRequest>& request) {
    int frames = 0;
    // The limit lets a lost answer fail the test instead of hanging it. A request that is already
    // done costs 0 frames.
    for (; !request->IsDone() && frames < 1000; frames++) App::Step();
    return frames;
  }

  TestFolder _folder;
};

TEST_F(WebRequestTest, CarriesBodyAndHeadersBothWays) {
  // The header "Evil" below is refused with this message in the log.
  ExpectError("header with a line break");
  TestServer server;
  // Sends back what it got, the header under another name, so one request checks both directions.
  server.Http.Post("/echo", [](const httplib::Request& request, httplib::Response& response) {
    response.set_header("lumiveil-sessid", request.get_header_value("Session"));
    response.set_content(request.body, request.get_header_value("Content-Type").c_str());
  });
  // 3 << 20 is 3,145,728 bytes, far more than one read or write carries. The zero byte shows that
  // the length counts and not the end of a C string.
  std::string body(3 << 20, 'x');
  body[1000] = '\0';
  auto request = WebRequest::New("POST", server.Url("/echo"));
  request->SetBody(body, "application/octet-stream");
  request->SetHeader("Session", "abc");
  // Had this got through, the server could have seen a second Session. The "abc" expected below
  // shows that it didn't.
  request->SetHeader("Evil", "1\r\nSession: stolen");
  request->Send();
  EXPECT_FALSE(request->IsDone());

  EXPECT_EQ(Wait(request), 1);
  EXPECT_EQ(request->Error(), "");
  EXPECT_EQ(request->ResponseCode(), 200);
  // Not EXPECT_EQ, which would print both long texts on a failure.
  EXPECT_TRUE(request->Text() == body);
  // Spelled differently from what the server sends, to check that case is ignored.
  EXPECT_EQ(request->Headers().at("LUMIVEIL-Sessid"), "abc");
  EXPECT_EQ(request->Headers().at("content-type"), "application/octet-stream");
  EXPECT_EQ(request->UploadProgress(), 1);
  EXPECT_EQ(request->DownloadProgress(), 1);

  request->Dispose();
  EXPECT_EQ(request->Text(), "");
  EXPECT_EQ(request->ResponseCode(), 0);
}

Action whilePlayersTap;
detail::FrameStep tap(detail::Moment::Input, [] {
  // Emptied before it runs, so each action runs once, and one that sets the next isn't
  // overwritten.
  if (auto action = std::exchange(whilePlayersTap, {})) action();
});

TEST_F(WebRequestTest, AnswersInTheFrameAfterATap) {
  TestServer server;
  WriteText(_folder.Path + "/Streaming/file", "");
  std::vector<Ref<WebRequest>> requests;
  // Runs inside the first Step below, while the locals it refers to still exist.
  whilePlayersTap = [&] {
    for (auto& url : {server.Url("/"), _folder.Path + "/Streaming/file"}) requests.push_back(Send("GET", url));
  };
  // Sends both in the middle of this frame. Even the file, which could be read at once, has to
  // wait for the next.
  App::Step();
  for (auto& request : requests) EXPECT_FALSE(request->IsDone());
  App::Step();
  for (auto& request : requests) EXPECT_TRUE(request->IsDone());
}

TEST_F(WebRequestTest, NamesWhatWentWrong) {
  TestServer server;
  server.Http.Get("/busy", [](const httplib::Request&, httplib::Response& response) {
    response.status = 503;
    response.set_content("later", "text/plain");
  });
  server.Http.Get("/large", [](const httplib::Request&, httplib::Response& response) {
    response.set_content(std::string(2000, 'x'), "text/plain");
  });
  // An answer with an error status keeps its code and text. Where no whole answer came, the code
  // is 0 and the text empty.
  struct Case {
    std::string Url, Error;
    int Code;
    std::string Text;
  } cases[] = {
      {server.Url("/busy"), "HTTP/1.1 503 Service Unavailable", 503, "later"},
      {server.Url("/none"), "HTTP/1.1 404 Not Found", 404, ""},
      {server.Url("/large"), "Answer too large", 0, ""},
      {"http://127.0.0.1:1/", "Couldn't connect to server", 0, ""},
      {"ftp://127.0.0.1/", "Unsupported protocol", 0, ""},
      {"http://", "URL using bad/illegal format or missing URL", 0, ""},
  };
  for (auto& expected : cases) {
    auto request = WebRequest::New("GET", expected.Url);
    // Half of what "/large" sends; the other answers stay well below.
    request->SetSizeLimit(1000);
    request->Send();
    Wait(request);
    EXPECT_EQ(request->Error(), expected.Error) << expected.Url;
    EXPECT_EQ(request->ResponseCode(), expected.Code) << expected.Url;
    EXPECT_EQ(request->Text(), expected.Text) << expected.Url;
  }
}

TEST_F(WebRequestTest, TimesOutByTheGameClock) {
  std::atomic<bool> isReleased = false;
  TestServer server;  // ends before what its threads read
  server.Http.Get("/slow", [&](const httplib::Request&, httplib::Response&) {
    while (!isReleased) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  });
  App::SetSettle(false);
  // Stops scaled time, so the timeout can only come from unscaled time.
  Time::SetScale(0);
  auto request = WebRequest::New("GET", server.Url("/slow"));
  request->SetTimeout(15);
  request->Send();
  // 14 steps of a second stay below the 15. The next one reaches the timeout, and the one after it
  // brings the error.
  for (int i = 0; i < 14; i++) App::Step(1);
  EXPECT_FALSE(request->IsDone());
  App::Step(1);
  App::Step(1);
  EXPECT_EQ(request->Error(), "Request timeout");
  EXPECT_EQ(request->ResponseCode(), 0);
  // Lets the handler return; otherwise the server's destructor would wait for it forever.
  isReleased = true;
}

TEST_F(WebRequestTest, AnswersToPostsCanBeHeldBack) {
  TestServer server;
  server.Http.Post("/", [](const httplib::Request&, httplib::Response&) {});
  SetAnswerDelay([](auto&) { return 1.f; });
  // Both go over http, the one named `file` too, and differ only in the verb.
  auto post = Send("POST", server.Url("/")), file = Send("GET", server.Url("/"));
  App::Step(0.5f);
  App::Step(0.5f);
  EXPECT_TRUE(file->IsDone());
  EXPECT_FALSE(post->IsDone());
  // The answer arrives in the first step, at 0.5 s, and is held for 1 s: still missing at 1 s,
  // there at 1.5 s.
  App::Step(0.5f);
  EXPECT_TRUE(post->IsDone());
}

TEST_F(WebRequestTest, EndsWhenAbortedOrForgotten) {
  std::atomic<int> arrived = 0;
  std::atomic<bool> isReleased = false;
  TestServer server;  // ends before what its threads read
  server.Http.Get("/slow", [&](const httplib::Request&, httplib::Response& response) {
    // Tells the test that a request has reached the server, so that the abort meets a server
    // already at work.
    arrived++;
    while (!isReleased) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    response.set_content("late", "text/plain");
  });
  auto request = Send("GET", server.Url("/slow"));
  Send("GET", server.Url("/slow"));  // nobody keeps this one
  while (arrived == 0) std::this_thread::yield();
  request->Abort();
  EXPECT_FALSE(request->IsDone());
  EXPECT_EQ(Wait(request), 1);
  EXPECT_EQ(request->Error(), "Request aborted");
  // Only now can the late answer come. It must not replace the error that has already been
  // delivered.
  isReleased = true;
  App::Step();
  EXPECT_EQ(request->Text(), "");
}

// Speaks raw http, one thread, and can hang up in the middle.
class RudeServer {
public:
  // Each connection gets these answers, one a request, and is closed after the last.
  explicit RudeServer(std::vector<std::string> answers) : _answers(std::move(answers)) {
    _socket = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    // The port is 0, so the system picks a free one, which getsockname reads back for the Url.
    bind(_socket, reinterpret_cast<sockaddr*>(&address), sizeof(address));
    listen(_socket, 8);
    socklen_t size = sizeof(address);
    getsockname(_socket, reinterpret_cast<sockaddr*>(&address), &size);
    Url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
    // Started last, when the socket listens and the members it uses are set.
    _thread = std::thread([this] { Serve(); });
  }
  ~RudeServer() {
    // Wakes the thread from accept, which then fails and ends its loop. The socket is closed only
    // after the join, so that the thread never uses a number given to something else.
    shutdown(_socket, SHUT_RDWR);
    _thread.join();
    close(_socket);
  }

  std::string Url;
  std::atomic<int> Requests = 0;
  // Counted after the close, so that a test can wait for it.
  std::atomic<int> Closed = 0;

private:
  void Serve() {
    int connection;
    while ((connection = accept(_socket, nullptr, nullptr)) >= 0) {
      for (const std::string& answer : _answers) {
        std::string request;
        char buffer[4096];
        // Reads until the blank line and the text "body" are there, in however many pieces they
        // come. So each request to this server must have "body" as its body.
        while (request.find("\r\n\r\nbody") == request.npos) {
          ssize_t count = recv(connection, buffer, sizeof(buffer), 0);
          if (count <= 0) break;
          request.append(buffer, count);
        }
        // The client hung up without asking again, so the remaining answers are dropped.
        if (request.empty()) break;
        Requests++;
        // Without MSG_NOSIGNAL, writing to a client that has gone could end the whole process. An
        // empty answer sends nothing.
        send(connection, answer.data(), answer.size(), MSG_NOSIGNAL);
      }
      close(connection);
      Closed++;
    }
  }

  std::vector<std::string> _answers;
  int _socket;
  std::thread _thread;
};

TEST_F(WebRequestTest, NeverSendsAPurchaseTwice) {
  // The second request is read and counted, then the connection closes without a word. The client
  // can't know whether it took effect.
  RudeServer server({"HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok", ""});
  auto first = Send("POST", server.Url, "body");
  Wait(first);
  EXPECT_EQ(first->Text(), "ok");

  auto second = Send("POST", server.Url, "body");  // over the same connection, which ends without an answer
  Wait(second);
  // An error is right here: sending again could buy twice. A repetition would also raise the count
  // below to 3.
  EXPECT_NE(second->Error(), "");
  EXPECT_EQ(second->ResponseCode(), 0);
  EXPECT_EQ(server.Requests, 2);
}

TEST_F(WebRequestTest, ReplacesAConnectionThatTheServerClosed) {
  // One answer for each connection, so the server hangs up after every request.
  RudeServer server({"HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok"});
  // Each round ends only when the server has closed, so the next request can't slip in over the
  // old connection.
  for (int i = 1; i <= 3; i++) {
    auto request = Send("POST", server.Url, "body");
    Wait(request);
    EXPECT_EQ(request->Text(), "ok") << request->Error();
    while (server.Closed < i) std::this_thread::yield();
  }
}

TEST_F(WebRequestTest, RefusesHalfAnAnswer) {
  // Promises 100 bytes, sends 4 and hangs up. The 4 must not pass for an answer.
  RudeServer server({"HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"});
  auto request = Send("POST", server.Url, "body");
  Wait(request);
  EXPECT_NE(request->Error(), "");
  EXPECT_EQ(request->Text(), "");
}

TEST_F(WebRequestTest, FollowsRedirectionsWithoutOwnHeaders) {
  TestServer server;
  server.Http.Get("/old", [](const httplib::Request&, httplib::Response& response) { response.set_redirect("/new"); });
  server.Http.Get(
      "/new", [](const httplib::Request&, httplib::Response& response) { response.set_content("here", "text/plain"); });
  auto plain = Send("GET", server.Url("/old"));
  Wait(plain);
  EXPECT_EQ(plain->Text(), "here");

  // With a header of its own the redirection isn't followed, so "abc" never goes where the server
  // points. The 302 itself becomes the answer.
  auto secret = WebRequest::New("GET", server.Url("/old"));
  secret->SetHeader("Session", "abc");
  secret->Send();
  Wait(secret);
  EXPECT_EQ(secret->Error(), "HTTP/1.1 302 Found");
}

// A certificate that nobody vouches for.
struct OwnCertificate {
  OwnCertificate() {
    // Versions count from 0, so 2 means version 3.
    X509_set_version(Certificate, 2);
    // Valid from now on for 3600 seconds, so its dates are no reason to refuse it.
    X509_gmtime_adj(X509_getm_notBefore(Certificate), 0);
    X509_gmtime_adj(X509_getm_notAfter(Certificate), 3600);
    X509_NAME* name = X509_get_subject_name(Certificate);
    X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>("127.0.0.1"), -1, -1,
                               0);
    // Issuer and subject are the same: it vouches for itself.
    X509_set_issuer_name(Certificate, name);
    X509_set_pubkey(Certificate, Key);
    // Comes last, as the signature covers everything set before.
    X509_sign(Certificate, Key, EVP_sha256());
  }
  ~OwnCertificate() {
    X509_free(Certificate);
    EVP_PKEY_free(Key);
  }
  // Made before the constructor's body runs, which needs both.
  EVP_PKEY* Key = EVP_EC_gen("P-256");
  X509* Certificate = X509_new();
};

TEST_F(WebRequestTest, ChecksCertificates) {
  // Declared before the server, so it outlives it.
  OwnCertificate own;
  httplib::SSLServer server(own.Certificate, own.Key);
  std::atomic<bool> wasAsked = false;
  server.Get("/", [&](const httplib::Request&, httplib::Response&) { wasAsked = true; });
  int port = server.bind_to_any_port("127.0.0.1");
  std::thread thread([&] { server.listen_after_bind(); });
  auto request = Send("GET", "https://127.0.0.1:" + std::to_string(port));
  Wait(request);
  EXPECT_EQ(request->Error(), "SSL peer certificate or SSH remote key was not OK");
  // The handler never ran: the connection ended before the request was handed over.
  EXPECT_FALSE(wasAsked);
  // listen_after_bind returns only after the stop, so the join has to follow it.
  server.stop();
  thread.join();
}

TEST_F(WebRequestTest, ReachesLoopbackWithoutTheProxy) {
  TestServer server;
  server.Http.Get(
      "/", [](const httplib::Request&, httplib::Response& response) { response.set_content("direct", "text/plain"); });
  // Nobody is expected to listen there, so a request that took the proxy would fail.
  setenv("http_proxy", "http://127.0.0.1:1", 1);
  auto request = Send("GET", server.Url("/"));
  Wait(request);
  // The variable belongs to the whole process and would reach later tests.
  unsetenv("http_proxy");
  EXPECT_EQ(request->Text(), "direct");
}

TEST_F(WebRequestTest, ReadsFilesBelowTheStreamingFolderOnly) {
  std::string streaming = _folder.Path + "/Streaming";
  WriteText(streaming + "/Mock/Home.json", "{}");
  // Lies beside the streaming folder, not in it.
  WriteText(_folder.Path + "/secret.txt", "secret");
  // The path with "/../" begins with the streaming folder and still leads out of it, so comparing
  // the beginnings of paths wouldn't be enough. The last case shows that a file can only be read,
  // not written.
  struct Case {
    std::string Verb, Url, Text;
    int Code;
  } cases[] = {
      {"GET", "file://" + streaming + "/Mock/Home.json", "{}", 200},
      {"GET", streaming + "//Mock/Home.json", "{}", 200},
      {"GET", streaming + "/Mock/None.json", "", 404},
      {"GET", streaming + "/../secret.txt", "", 404},
      {"GET", "file://" + _folder.Path + "/secret.txt", "", 404},
      {"PUT", streaming + "/Mock/Home.json", "", 404},
  };
  for (auto& expected : cases) {
    auto request = Send(expected.Verb, expected.Url);
    // A file takes a frame as well, so callers can treat it like an answer from the net.
    EXPECT_FALSE(request->IsDone());
    EXPECT_EQ(Wait(request), 1);
    EXPECT_EQ(request->Text(), expected.Text) << expected.Url;
    EXPECT_EQ(request->ResponseCode(), expected.Code) << expected.Url;
    EXPECT_EQ(request->Error().empty(), expected.Code == 200) << expected.Url;
  }
}

}  // namespace
}  // namespace engine
