/*
 * Splits a progress fraction into a gauge value and a row of one-character labels. An update
 * stores the capped value in a reactive field, whose subscription passes it to the gauge, and then
 * writes the formatted percentage digit by digit. The gauge and the skip hint take turns: showing
 * one hides the other.
 */
#include "game/framework/loading/LoadingBar.h"

#include <cmath>

#include "engine/text/RichText.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(LoadingBar);

namespace {

constexpr float Total = 1;

// 0.5 → "050.00%"
std::string PercentText(float progress) {
  constexpr int limit = 100000;  // one digit more than a hundredth of a percent needs
  // Adding the limit and dropping its leading 1 pads with zeros to five digits: 0.0712 gives 712,
  // then 100712, then "00712" and so "007.12%".
  std::string digits = std::to_string(limit + std::lround(progress * 10000)).substr(1);
  return digits.substr(0, 3) + "." + digits.substr(3) + "%";
}

}  // namespace

void LoadingBar::OnInitialization() {
  _loadingGauge->Initialization();
  _progressValue.Subscribe(*this, [this](float value) { _loadingGauge->SetNextValue(value); });
  _loadingGauge->TotalValue.Set(Total);
  _gaugeRoot->SetActive(false);
  _skipTextObject->SetActive(false);
  Hide();
}

void LoadingBar::OnShow() {
  UpdateProgressValue(0);
  _loadingGauge->Show();
  SetActiveSkipText(false);
}

void LoadingBar::OnHide() {
  _loadingGauge->Hide();
  _gaugeRoot->SetActive(false);
}

void LoadingBar::UpdateProgressValue(float progress) {
  _progressValue.Set(std::min(progress, Total));
  std::string text = PercentText(_progressValue.Value());
  for (size_t i = 0; i < std::min(text.size(), _percentTxtList.size()); i++) {
    engine::RichText& shown = *_percentTxtList[i];
    if (shown.Text() == "." || shown.Text() == "%") continue;
    // A zero is hidden in the hundreds place alone, so 0.0712 reads 07.12%.
    if (i == 0) shown.SceneObject()->SetActive(text[i] != '0');
    shown.SetText(text.substr(i, 1));
  }
}

void LoadingBar::SetActiveSkipText(bool value) {
  _skipTextObject->SetActive(value);
  _gaugeRoot->SetActive(!value);
}

void LoadingBar::SetActiveAlertText(bool value) { _alertText->SceneObject()->SetActive(value); }
