#include "game/boot/download/DownloadGauge.h"

#include "game/widgets/gauge/SimpleGauge.h"

void DownloadGauge::Follow(SimpleGauge& gauge, const engine::Stream<int>& finished, int total) {
  auto full = static_cast<float>(total);
  gauge.Initialization();
  gauge.Show();
  gauge.TotalValue.Set(full);
  gauge.SetNextValue(0);
  auto move = [&gauge](int count) { gauge.SetNextValueWithAnimaiton(static_cast<float>(count)); };
  finished.TakeWhile([&gauge, full](int) { return gauge.CurrentValue.Value() < full; })
      .Subscribe(gauge, move, {}, [&gauge, full] { gauge.SetNextValue(full); });
}

std::string DownloadGauge::Percentage(int finished, int total) {
  return std::to_string(total == 0 ? 100 : 100 * finished / total) + "%";
}
