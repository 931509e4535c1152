#pragma once
#include "game/framework/component/DataBase.h"
#include "game/gacha/fwd.h"
#include "game/net/records/Gacha.h"

// The key of a machine.
struct GachaMachineInfo {
  int GachaKindId = 0;
  std::string GachaMachineId;

  static GachaMachineInfo Of(const CorvaneServer::GachaBannerResponse& banner) {
    return {banner.GachaKindId, banner.GachaMachineId};
  }
  bool operator==(const GachaMachineInfo&) const = default;
};

class GachaData : public DataBase {
public:
  // Absent until the first answer.
  template <class T>
  class Slot : public engine::Rx<engine::Rec<T>> {
  public:
    engine::Stream<engine::Rec<T>> Present() const {
      return this->Where([](const engine::Rec<T>& record) { return record.Has(); });
    }
  };

  // Each time that it is set, all about that machine is fetched anew.
  Slot<GachaMachineInfo> SelectedGachaInfo;
  Slot<CorvaneServer::GachaGetGachaBannerListResponse> GachaBannerList;
  Slot<CorvaneServer::GachaGetGachaDetailResponse> GachaDetail;
  Slot<CorvaneServer::GachaGetGachaDescriptionHtmlResponse> GachaDescription;
  Slot<CorvaneServer::GachaGetGachaOddsResponse> GachaOdds;
  // Each new one starts the performance.
  Slot<CorvaneServer::GachaExecuteGachaResponse> GachaExecuteResponse;
  Slot<CorvaneServer::CardUserCardResponse> CardMaxParameterData;

  void Select(GachaMachineInfo machine);
  bool IsSelected(const CorvaneServer::GachaBannerResponse& banner) const;
  FIELDS_ON(DataBase)
};
