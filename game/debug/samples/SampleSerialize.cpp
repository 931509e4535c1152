/*
 * Tries a round trip of JSON: a fixed SampleRequest is serialized, posted to the chosen address,
 * and the answer is parsed as a SampleResponse. _postUrl holds the choice; the label follows it,
 * and Post reads it at each click. The console shows either the answer or the reason why it
 * couldn't be parsed.
 */
#include "engine/files/ParseError.h"
#include "engine/net/WebRequest.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Slider.h"
#include "game/core/define/ConfiguredText.h"
#include "game/debug/samples/SampleCardModel.h"
#include "game/net/ApiRequest.h"
#include "game/net/JsonSerializer.h"
#include "game/net/fwd.h"
#include "game/widgets/button/SimpleButton.h"

struct SampleRequest {
  int userId = 0, teamId = 0, number = 0;
  std::string message;
  std::vector<int> cardIds;
  FIELDS(userId, teamId, number, message, cardIds)
};

struct SampleResponse {
  int userId = 0;
  std::vector<SampleCardModel> cards;
  FIELDS(userId, cards)
};

// Posts a record as plain JSON to one of two development servers, and reads the answer.
class SampleSerialize : public engine::Component {
public:
  static constexpr Define::ConfiguredText SandboxUrl{"Sample.SandboxUrl", "/Sample/test"};
  static constexpr Define::ConfiguredText SwaggerUrl{"Sample.SwaggerUrl", "/api/Card/GetUserCardList"};

  engine::Ref<engine::TextGraphic> UrlText, ConsoleText;
  engine::Ref<SimpleButton> SwitchUrlButton, PostButton;
  engine::Ref<engine::Slider> ProgressSlider;

  void OnStart() override {
    // Set before the label subscribes, so that the label starts from an address and not from an
    // empty string.
    _postUrl.Set(SandboxUrl);
    _postUrl.Subscribe(*this, [this](const std::string& url) { UrlText->SetText(url); });
    _request.ProgressNotifier().Subscribe(*this, [this](float share) { ProgressSlider->SetValue(share); });
    // Compares with the sandbox address as a string, so a value other than that one switches back
    // to the sandbox.
    SwitchUrlButton->OnClickAsObservable().Subscribe(
        *this, [this] { _postUrl.Set(_postUrl.Value() == std::string(SandboxUrl) ? SwaggerUrl : SandboxUrl); });
    PostButton->OnClickAsObservable().Subscribe(*this, [this] { Post(); });
  }

private:
  void Post() {
    constexpr int timeOut = 15;  // seconds
    // The values follow the order of the members: user 1, team 20, number 300, then the message
    // and three card IDs. The header MY_USER_ID below names the same user 1.
    std::string body = _serializer.ToJson(SampleRequest{1, 20, 300, "wa-i tanoshi-", {1, 2, 3}});
    ObservableWebRequest::Headers headers{
        {"accept", "application/json"}, {"content-type", "application/json"}, {"MY_USER_ID", "1"}};
    _request.PostObservable(_postUrl.Value(), body, headers, timeOut).Subscribe(*this, [this](const auto& request) {
      ShowAnswer(request->Text());
    });
  }

  // The parsed record isn't kept: parsing only tests whether the text fits SampleResponse. The raw
  // text is shown if it does, and the parser's message if it throws.
  void ShowAnswer(const std::string& text) {
    try {
      _serializer.Deserialize<SampleResponse>(text);
      ConsoleText->SetText(text);
    } catch (const engine::ParseError& error) {
      ConsoleText->SetText(error.what());
    }
  }

  engine::Rx<std::string> _postUrl;
  ApiRequest _request;
  JsonSerializer _serializer;
  FIELDS(UrlText, SwitchUrlButton, PostButton, ConsoleText, ProgressSlider)
};
REGISTER(SampleSerialize);
