/*
 * Shows one booster and counts its time down each second. SetData() draws at once and starts the
 * ticking; when the time is up, Draw() stops it and sends the player's list out again, so that its
 * subscribers rebuild.
 */
#include "game/services/booster/BoosterElementPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/TimeUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/services/booster/BoosterList.h"
#include "game/services/booster/BoosterPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BoosterElementPanel);

void BoosterElementPanel::OnInitialization() { _icon->Initialization(); }

void BoosterElementPanel::SetData(const engine::Rec<CorvaneServer::CommonHeaderBoosterResponse>& booster) {
  _icon->Load(booster->IconAssetName);
  _nameText->SetText(booster->Name);
  _timeText->SetText(BoosterPanel::NoTime);
  // Must come before the early return, or a panel that gets an ended booster would go on drawing
  // the previous one's time.
  _timeDisposable.Clear();
  // An ended booster keeps the placeholder and never reaches Draw(), which would send the list out
  // again; where ended ones are listed too, that would rebuild the panels over and over.
  if (BoosterList::RemainingTime(booster->EndDateTime) <= engine::TimeSpan()) return;
  Draw(booster->EndDateTime);
  _timeDisposable.Subscribe(engine::Interval(1), *this, [this, end = booster->EndDateTime] { Draw(end); });
}

void BoosterElementPanel::ReplacePanels(CorvaneBehaviour& owner, std::vector<engine::Ref<BoosterElementPanel>>& panels,
                                        const BoosterList::Boosters& boosters) {
  for (auto& panel : std::exchange(panels, {})) {
    panel->Hide();  // leaves its place to the new ones in this frame
    panel->Close();
  }
  for (auto& booster : boosters) {
    panels.push_back(owner.AddCorvaneBehaviour(engine::Ref<BoosterElementPanel>(*this), owner.Transform()));
    panels.back()->SetData(booster);
    panels.back()->Show();
  }
}

void BoosterElementPanel::Draw(const std::string& endDateTime) {
  engine::TimeSpan rest = BoosterList::RemainingTime(endDateTime);
  if (rest > engine::TimeSpan()) return _timeText->SetText(TimeUtility::ConvertToRemainingTime(rest));
  _timeDisposable.Clear();
  // Who shows the list counts anew which ones run.
  auto& list = Common::Data().User().BoosterList;
  // The value is the one already set, so it has to be forced out to the subscribers.
  list.SetForced(list.Value());
}
