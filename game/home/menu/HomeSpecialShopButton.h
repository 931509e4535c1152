/*
 * Declares a button with an icon whose owner listens to two streams, one for taps and one for the
 * end of the offer. Both streams belong to the button itself, so listeners can subscribe before
 * SetData and need not do so again for new data.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/framework/window/TransitionCode.h"
#include "game/home/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// An offer of the shop that ends at a certain time.
class HomeSpecialShopButton : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  engine::Ref<HomeButton> Body() const { return _button; }
  void SetData(const CorvaneServer::CommonIconButtonResponse& data, const engine::DateTime& endDateTime);
  engine::Stream<TransitionCode> OnEnabledClickAsObservable() const { return _onEnabledClickSubject; }
  engine::Stream<> TimeUpAsObservable() const { return _timeUpSubject; }

private:
  engine::Ref<HomeButton> _button;
  engine::Ref<ImageLoader> _icon;
  // Replaced by each SetData.
  engine::SubscriptionSlot _updateCountDisposable, _onEnableClickDisposable;
  engine::Subject<> _timeUpSubject;
  engine::Subject<TransitionCode> _onEnabledClickSubject;
  FIELDS_ON(ComponentUiBase, _button, _icon)
};
