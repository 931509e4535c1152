/*
 * Puts the chosen machine into the shared slot as a new record, and matches banners against it by
 * value.
 */
#include "game/gacha/GachaData.h"

REGISTER(GachaData);

void GachaData::Select(GachaMachineInfo machine) {
  SelectedGachaInfo.Set(engine::Rec<GachaMachineInfo>::New(std::move(machine)));
}

bool GachaData::IsSelected(const CorvaneServer::GachaBannerResponse& banner) const {
  return SelectedGachaInfo.Value().Has() && *SelectedGachaInfo.Value() == GachaMachineInfo::Of(banner);
}
