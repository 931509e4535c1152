#include "game/boot/linkage/DataLinkagePopupBase.h"

#include "game/boot/linkage/DataLinkageController.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/SimpleButton.h"

void DataLinkagePopupBase::Open() { Common::PopUp().Custom(engine::Ref(this)).Show(); }

DataLinkagePopupScreen& DataLinkagePopupBase::Screen() const { return *engine::As<DataLinkagePopupScreen>(Parent); }

DataLinkageController& DataLinkagePopupBase::Controller() const {
  return *RootWindow->GetController<DataLinkageController>();
}

void DataLinkagePopupBase::GiveWayTo(const engine::Ref<DataLinkagePopupBase>& next) {
  Hide({*this, [next] { next->Open(); }});
}

void DataLinkagePopupBase::OnTap(SimpleButton& button, engine::Action action) {
  button.Initialization();
  button.Show();
  button.OnEnabledClickAsObservable().Subscribe(*this, std::move(action));
}
