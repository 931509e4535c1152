/*
 * Sends GET requests to the address in the input field and shows the text of the answers. Both
 * buttons go through Get and share one ApiRequest, whose progress moves the slider. The single
 * button replaces the console's text, while the double one adds to it.
 */
#include "engine/net/WebRequest.h"
#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "game/net/ApiRequest.h"
#include "game/net/fwd.h"
#include "game/widgets/button/SimpleButton.h"

// Gets any address, once or twice at the same time.
class ApiRequestSample : public engine::Component {
public:
  engine::Ref<engine::InputField> UrlInputField;
  engine::Ref<SimpleButton> SendButton, DoubleSendButton;
  engine::Ref<engine::SceneObject> Popup;
  engine::Ref<engine::TextGraphic> PopupText, ConsoleText;
  engine::Ref<engine::Slider> ProgressSlider;

  void OnStart() override {
    _request.ProgressNotifier().Subscribe(*this, [this](float share) { ProgressSlider->SetValue(share); });
    SendButton->OnClickAsObservable().Subscribe(
        *this, [this] { Get().Subscribe(*this, [this](const std::string& text) { ConsoleText->SetText(text); }); });
    DoubleSendButton->OnClickAsObservable().Subscribe(*this, [this] {
      // Nothing is written until both requests have answered, so the two texts are appended in one
      // step.
      engine::WhenAll<std::string>({Get(), Get()}).Subscribe(*this, [this](const std::vector<std::string>& texts) {
        ConsoleText->SetText(ConsoleText->Text() + texts[0] + texts[1]);
      });
    });
  }

  // Listed as a METHOD below, as is HideAlertPopup, so that it can be called by name.
  void ShowAlertPopup(const std::string& text) {
    Popup->SetActive(true);
    PopupText->SetText(text);
  }
  void HideAlertPopup() { Popup->SetActive(false); }

private:
  // Reads the field at each call, so a click uses the address that stands there at that moment.
  engine::Stream<std::string> Get() {
    return _request.GetObservable(UrlInputField->Text()).Select([](const auto& request) -> std::string {
      return request->Text();
    });
  }

  ApiRequest _request;
  FIELDS(UrlInputField, SendButton, DoubleSendButton, Popup, PopupText, ConsoleText, ProgressSlider,
         METHOD(ShowAlertPopup), METHOD(HideAlertPopup))
};
REGISTER(ApiRequestSample);
