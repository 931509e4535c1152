/*
 * Runs a Door on a free loopback port in a thread of its own and talks to it from the test thread,
 * through raw sockets where a request must stay broken or unfinished and through the library's
 * client elsewhere. The fixture owns the server, its thread and the raw sockets, so a test only
 * connects and sends.
 */
#include "server/Door.h"

#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>

#include <thread>

namespace server {
namespace {

class DoorTest : public testing::Test {
protected:
  DoorTest() {
    _door.set_payload_max_length(1 << 20);
    _door.set_keep_alive_timeout(30);
    _door.Get("/song", [](auto&, auto& answer) { answer.set_content("la la la", "text/plain"); });
    _door.Post("/.*", [](auto& request, auto& answer) { answer.set_content(request.body, "text/plain"); });
    _port = _door.Bind("127.0.0.1", 0);
    _thread = std::thread([this] { _door.listen_after_bind(); });
    while (!_door.is_running()) std::this_thread::yield();
  }
  ~DoorTest() override {
    // Without the cut the join could wait for silent connections, which may stay for 30 seconds.
    _door.stop();
    _door.Cut();
    _thread.join();
    for (int socket : _sockets) close(socket);
  }

  int Connect() {
    int socket = _sockets.emplace_back(::socket(AF_INET, SOCK_STREAM, 0));
    sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(_port), .sin_addr = {htonl(INADDR_LOOPBACK)}};
    EXPECT_EQ(connect(socket, reinterpret_cast<sockaddr*>(&address), sizeof(address)), 0);
    return socket;
  }
  // False once the server has closed the connection. Without MSG_NOSIGNAL that would end the whole
  // test program with SIGPIPE.
  static bool Send(int socket, const std::string& text) {
    return send(socket, text.data(), text.size(), MSG_NOSIGNAL) == static_cast<ssize_t>(text.size());
  }

  Door _door;
  int _port = 0;
  std::thread _thread;
  std::vector<int> _sockets;
};

TEST_F(DoorTest, ARequestOfWhateverFormEndsAtTheLimit) {
  const std::string piece(1 << 16, 'x'), headers = "a: b\r\n";
  std::string manyHeaders;
  while (manyHeaders.size() < piece.size()) manyHeaders += headers;
  // Each second part is about 64 KiB and repeats until a send fails. The chunk size 10000 is
  // hexadecimal for the 65536 bytes of the piece.
  const std::pair<std::string, std::string> forms[] = {
      {"POST / HTTP/1.1\r\nContent-Length: 999999999\r\n\r\n", piece},
      {"POST / HTTP/1.1\r\n\r\n", piece},
      {"POST / HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n", "10000\r\n" + piece + "\r\n"},
      {"GET /song HTTP/1.1\r\n", manyHeaders},
  };
  for (auto& [head, more] : forms) {
    int socket = Connect();
    ASSERT_TRUE(Send(socket, head));
    // The limit of 1 MiB is 16 pieces, but socket buffers take some more, so the test only asks
    // for an end before 1000.
    int pieces = 0;
    while (pieces < 1000 && Send(socket, more)) pieces++;
    EXPECT_LT(pieces, 1000) << head;
  }
}

TEST_F(DoorTest, NothingIsUnpackedOrSentManyTimesOver) {
  httplib::Client http("127.0.0.1", _port);
  const httplib::Headers packed{{"Content-Encoding", "gzip"}};
  // The body is not gzip at all, so getting it back unchanged shows that nobody tried to unpack
  // it.
  EXPECT_EQ(http.Post("/", packed, "as it is", "text/plain")->body, "as it is");
  // Several ranges bring the whole song once with status 200. A single range is still honoured:
  // bytes 3 to 4 of "la la la" are "la".
  auto song = http.Get("/song", {httplib::make_range_header({{0, -1}, {0, -1}, {3, 4}})});
  EXPECT_EQ(song->status, 200);
  EXPECT_EQ(song->body, "la la la");
  EXPECT_EQ(http.Get("/song", {httplib::make_range_header({{3, 4}})})->body, "la");
}

TEST_F(DoorTest, ANewcomerGetsThePlaceOfWhoeverSaysNothing) {
  httplib::Client player("127.0.0.1", _port);
  player.set_keep_alive(true);
  for (int i = 0; i < 150; i++) {
    // Both kinds leave the server waiting: one breaks off in the request line, the other sends 4
    // of 9 promised bytes.
    EXPECT_TRUE(Send(Connect(), i % 2 ? "POST / HTTP/1.1\r\nContent-Length: 9\r\n\r\nhalf" : "GE"));
    if (i % 10 == 0) {
      EXPECT_TRUE(player.Get("/song")) << i;
    }
  }
  httplib::Client newcomer("127.0.0.1", _port);
  // Far below the 30 seconds of the keep-alive, so a place must have been freed by force.
  newcomer.set_read_timeout(3);
  EXPECT_TRUE(newcomer.Get("/song"));
}

}  // namespace
}  // namespace server
