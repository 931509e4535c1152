/*
 * Tells the player that jewels were taken back after a refund. ShowWhenPossible waits for a moment
 * when the popup can stand undisturbed, then JewelCollect fills it through SetData and it is
 * shown. SetData compares what was collected with what was needed, for free and paid jewels apart,
 * and picks the texts from that. It also notes whether the account is locked, which OnHide needs
 * to send the player to the title.
 */
#include "game/shop/jewel/JewelCollectPopup.h"

#include "engine/layout/Look.h"
#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/Server.h"
#include "game/net/records/CommonResponse.h"

REGISTER(JewelCollectPopup);

namespace {

constexpr const char* Description = "ストアにて返金処理が行われたため、返金分のジュエルを回収いたしました。";
constexpr const char* LackedDescription =
    "ストアにて返金処理が行われましたが、\n返金分のジュエルを全額回収できませんでした。";
// The other two stand before this one.
constexpr const char* Caution = "※本件についてご不明な点がございましたら、サポートまでお問い合わせください。";
constexpr const char* LackedCaution =
    "※次回以降も返金処理後に返金分のジュエルが回収できなかった場合、アカウントの利用停止措置を実施します。\n";
constexpr const char* LockedCaution =
    "※返金分のジュエルが回収できないことが複数回確認されたため、無期限のアカウントの利用停止措置を実施しました。\n";

bool CanShowCollection() {
  // Asked first, and the popup is looked up only when no scene or window is changing.
  if (!Common::HasMainCanvas() || Common::SceneTransition().IsChanging() || Common::Window().IsChanging()) return false;
  engine::Ref<JewelCollectPopup> popUp = Common::PopUp().CommonPopUp()->JewelCollectPopup;
  // While an earlier collection still stands, the next one waits for it to close instead of
  // overwriting it.
  return popUp && popUp->Initialized && !popUp->SceneObject()->IsActive();
}

// Whether it falls short.
bool ShowCollected(engine::TextGraphic& collectedText, engine::TextGraphic& neededText, int collected, int needed) {
  collectedText.SetText(std::to_string(collected));
  // Collecting exactly what was needed is no lack: 80 of 80 is white, 50 of 80 has the colour of a
  // lack.
  collectedText.SetColor(engine::FindColor(collected < needed ? "lack_light" : "white").value());
  neededText.SetText(std::to_string(needed));
  return collected < needed;
}

}  // namespace

JewelCollectPopup& PopUpManager::JewelCollect(const JewelCollectPopup::Collection& response) {
  return SetLayer(CommonPopUp()->JewelCollectPopup).SetData(response);
}

void JewelCollectPopup::ShowWhenPossible(engine::Component& owner, const Collection& collection) {
  // Checks every frame and goes off once. The collection is captured by value, as the wait
  // outlasts this call.
  engine::EveryFrame().Where(CanShowCollection).First().Subscribe(owner, [collection] {
    Common::PopUp().JewelCollect(collection).Show();
  });
}

JewelCollectPopup& JewelCollectPopup::SetData(const Collection& collection) {
  _hasLocked = collection->HasAccountLocked;
  bool lacksFree = ShowCollected(*_freeJewelAmountText, *_needFreeJewelAmountText, collection->CollectedFreeJewelAmount,
                                 collection->NeedCollectFreeJewelAmount);
  // Called apart from the first and not joined by ||, which would leave the paid amounts unset
  // whenever free jewels are lacking.
  bool lacksPaid = ShowCollected(*_paymentJewelAmountText, *_needPaymentJewelAmountText,
                                 collection->CollectedPaymentJewelAmount, collection->NeedCollectPaymentJewelAmount);
  bool lacks = lacksFree || lacksPaid;
  _descriptionText->SetText(lacks ? LackedDescription : Description);
  // A lock outweighs a lack. With 100 of 100 free and 50 of 80 paid jewels the warning for a lack
  // precedes the common caution, or the notice of the lock if the account has one; with neither,
  // the caution stands alone.
  _cautionText->SetText(std::string(_hasLocked ? LockedCaution : lacks ? LackedCaution : "") + Caution);
  return *this;
}

// Keeps the background button off while the popup stands; OnHide must turn it on again, as it is
// shared by all popups.
void JewelCollectPopup::OnShow() { Common::PopUp().SetEnabledBackGoundButton(false); }

void JewelCollectPopup::OnHide() {
  Common::PopUp().SetEnabledBackGoundButton(true);
  // Only on closing, so that the player can read the notice first.
  if (_hasLocked) Common::Server().GoToTitle();
}
