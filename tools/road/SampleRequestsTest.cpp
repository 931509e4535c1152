// Not beside its scenes: the tests of the game are compiled without the web server's library.
#include "engine/files/Config.h"
#include "engine/net/TestServer.h"
#include "engine/object/Scene.h"
#include "game/services/ServicesTest.h"

class SampleRequestsTest : public ServicesTest {
protected:
  SampleRequestsTest() : ServicesTest("scene DebugEpisode") {}
};

TEST_F(SampleRequestsTest, ShowTheirAnswers) {
  engine::TestServer web;
  web.Http.Post("/Sample/test", [](const httplib::Request& request, httplib::Response& response) {
    response.set_content(R"({"user":)" + request.get_header_value("MY_USER_ID") + R"(,"sent":)" + request.body + "}",
                         "application/json");
  });
  web.Http.Post("/api/Card/GetUserCardList",
                [](auto&, auto& response) { response.set_content("broken", "text/plain"); });
  web.Http.Get("/hello", [](auto&, auto& response) { response.set_content("やあ", "text/plain"); });
  for (const char* key : {"Sample.SandboxUrl", "Sample.SwaggerUrl"}) engine::Config::Set(key, web.Url(""));

  engine::SwitchScene("SampleSerialize");  // without a new start, which would forget those settings
  Play({"tap POST",
        R"(wait {"user":1,"sent":{"userId":1,"teamId":20,"number":300,"message":"wa-i tanoshi-","cardIds":[1,2,3]}})",
        "shot sample_serialize.png", "tap SwitchUrlButton", "wait /api/Card", "tap POST", "wait gone wa-i",
        "see not broken", "tap SwitchUrlButton", "wait /Sample/test"});
  Play({"scene SampleRequest", "tap UrlInputField", "type " + web.Url("/hello"), "tap SendButton", "wait やあ",
        "tap DoubleSendButton", "wait やあやあやあ", "tap アラート", "shot sample_request.png", "tap OK"});
}
