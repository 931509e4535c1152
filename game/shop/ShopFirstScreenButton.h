#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/shop/fwd.h"
#include "game/widgets/fwd.h"

// Opens one shop, or says why it is closed.
class ShopFirstScreenButton : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetData(const CorvaneServer::ShopFirstScreenInformationResponse& entry);
  // Not for an end that had passed already.
  engine::Stream<> TimeUpAsObservable() const { return _timeUpSubject; }

private:
  engine::Ref<FirstScreenButton> _body;
  engine::Ref<ImageLoader> _bannerImage;
  engine::SubscriptionSlot _updateCountDisposable;
  std::string _transitionCode;
  engine::Subject<> _timeUpSubject;
  FIELDS_ON(CorvaneBehaviour, _body, _bannerImage)
};
