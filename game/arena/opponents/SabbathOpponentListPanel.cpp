/*
 * Fills the arena's opponent list and leads from it to a battle or to a new list. SetData stores
 * the record, draws the badge and the streak, and has FillOpponent bind the rows, whose battle
 * button goes through Challenge to the unit screen. The update button runs OfferRefresh, which
 * asks the server first and ends in a waiting notice, the paid popup or a free update. Handlers
 * read _data when they run, so SetData must come before the first tap.
 */
#include "game/arena/opponents/SabbathOpponentListPanel.h"

#include "engine/files/DateTime.h"
#include "engine/text/TextGraphic.h"
#include "game/arena/SabbathText.h"
#include "game/arena/opponents/SabbathDailyBonusPopup.h"
#include "game/arena/opponents/SabbathOpponentCellView.h"
#include "game/arena/opponents/SabbathOpponentUpdatePopup.h"
#include "game/arena/opponents/SabbathVictoryPointPopup.h"
#include "game/arena/parts/SabbathListScroller.h"
#include "game/core/define/Name.h"
#include "game/core/define/Payment.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SabbathOpponentListPanel);

namespace {

int SecondsUntilRefresh(const CorvaneServer::SabbathGetUpdateOpponentListInfoResponse& info) {
  std::optional<engine::DateTime> last = engine::DateTime::Parse(info.UpdateRecoveredTime);
  // A time that can't be parsed counts as no wait, so OfferRefresh goes on to the update count.
  if (!last) return 0;
  double rest = info.UpdateRecoverInterval - (Common::Data().Now() - *last).TotalSeconds();
  // Rounding up keeps 0 for a wait that is over: with an interval of 300 and 120.4 seconds gone,
  // 179.6 becomes 180, and a last 0.2 becomes 1. A negative rest is clamped to 0.
  return static_cast<int>(std::ceil(std::max(rest, 0.0)));
}

}  // namespace

ComponentUiBase::Parts SabbathOpponentListPanel::Controls() const {
  return {_sabbathOpponentListScroller, _victoryPointButton, _updateListButton, _dailyBonusButton, _statusBoostButton};
}

void SabbathOpponentListPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, Controls());
  _victoryPointButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(Popups().SabbathVictoryPointPopup).Show(); });
  _dailyBonusButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(Popups().SabbathDailyBonusPopup).Show(); });
  _statusBoostButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Info(SabbathText::StreakInfo(_data)).SetHeader("連勝効果").Show(); });
  _updateListButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, OfferRefresh()); });
}

void SabbathOpponentListPanel::OnShow() { ShowUis(Controls()); }

void SabbathOpponentListPanel::SetData(const OpponentListRecord& data) {
  namespace Icon = Define::Name::IconAssetName;
  // Stored before the rest, because ShowStreak reads the win count through _data.
  _data = data;
  _dailyBonusBadge->SetActive(data->RemainDailyBonusCount > 0);
  _dailyBonusBadgeText->SetText("あと" + std::to_string(data->RemainDailyBonusCount) + "回");
  _sabbathOpponentListScroller->SetRows<SabbathOpponentCellView>(
      data->OpponentList, [this](auto& cell, const auto& opponent) { FillOpponent(cell, opponent); });
  _sabbathPImage->Load(Icon::SabbathP);
  _dailyBonusImage->Load(Icon::SabbathDailyBonus);
  _statusBoostImage->Load(Icon::SabbathStatusBoost);
  ShowStreak();
}

void SabbathOpponentListPanel::ShowStreak() {
  _statusBoostImage->ChangeColor(IsConsecutive() ? _statusBoostActiveColor : _statusBoostDefaultColor);
  _statusBoostText->SetText(IsConsecutive() ? std::to_string(ConsecutiveCount()) + "連勝 効果発動中" : "連勝効果なし");
  for (auto& object : _statusBoostObjects) object->SetActive(IsConsecutive());
}

void SabbathOpponentListPanel::FillOpponent(SabbathOpponentCellView& cell, const SabbathUserRecord& opponent) {
  cell.SetData(opponent);
  // The slots live in the cell, so filling it again swaps in the handler for the new opponent. The
  // capture copies the record, as the parameter is only a reference.
  cell.OnEnabledClickDisposable.Subscribe(cell.BattleButton()->OnEnabledClickAsObservable(), *this,
                                          [=, this] { Challenge(opponent); });
  cell.OnDisabledClickDisposable.Subscribe(cell.BattleButton()->OnDisabledClickAsObservable(), *this, [this] {
    Common::PopUp().Info(SabbathText::OverLoseLimit(_data->SameUserLoseLimitCount)).Show();
  });
}

void SabbathOpponentListPanel::Challenge(const SabbathUserRecord& opponent) {
  // The test flag and the chosen opponent go into the shared data before the unit screen is
  // loaded.
  Data().IsInDefenseDeckTest = false;
  Data().SelectedOpponentResponse.Set(opponent);
  Window().LoadUnitScreen();
}

engine::Routine SabbathOpponentListPanel::OfferRefresh() {
  // This local lives in the coroutine's frame, so the hold on the button spans the waits for the
  // server and the player, and ends with the routine on whichever path it takes.
  Hold lock = Hold::Button(_updateListButton);
  auto info = co_await Controller().GetUpdateOpponentListInfo();
  if (int rest = SecondsUntilRefresh(*info)) co_return Common::PopUp().Info(SabbathText::RefreshRest(rest)).Show();
  // Reached only when no wait is left. Without a free update, the paid popup takes over and the
  // routine ends.
  if (info->LeftUpdateCount < 1) {
    co_return Common::PopUp()
        .Custom(Popups().SabbathOpponentUpdatePopup)
        .SetData(info->UpdateKindList, Define::Payment::ListUpdateOfferFormat,
                 SabbathText::PaidRefreshWarning(IsConsecutive()))
        .Show();
  }
  std::string question = SabbathText::FreeRefreshQuestion(info->LeftUpdateCount, IsConsecutive());
  if (!co_await Common::PopUp().Select(question).Ask()) co_return;
  co_await Controller().UpdateOpponentList(CorvaneServer::SabbathOpponentUpdateKind::FREE);
}
