/*
 * Plays the result panels of two events. The box gacha panel uncovers the rewards and then counts
 * each one up by its event bonus; the other panel moves the points won into the total. Both
 * prepare their texts in SetData, enable clicks early in PlaySequence and pace themselves with
 * timed waits, while most tweens run unawaited. The length of a wait therefore has to match the
 * animations started before it.
 */
#include "engine/math/Random.h"
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/core/define/Basics.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/widgets/item/CommonFlash.h"

// A reward to which an event adds.
class ResultClientMoukoCell : public ClientMoukoCell {
public:
  // Kept as a number beside the text, since AddBonuses needs it for the count's end value.
  int BonusAmount = 0;

  engine::RichText& BonusText() const { return *_bonusText; }
  // The cast requires that the cell's amount text is a RichText, which the glow and outline
  // effects work on.
  engine::RichText& Amount() const { return *engine::As<engine::RichText>(AmountText()); }
  void SetBonus(int bonus) {
    BonusAmount = bonus;
    // A bonus below 1 leaves the text empty, so the cell never reads "+0".
    _bonusText->SetText(bonus >= 1 ? "+" + std::to_string(bonus) : "");
  }
  void ShowBonus(bool show) { _bonusText->SceneObject()->SetActive(show); }
  void ShowUpperArrow(bool show) { _upperArrowImage->SetActive(show); }

private:
  engine::Ref<engine::SceneObject> _upperArrowImage;
  engine::Ref<engine::RichText> _bonusText;
  FIELDS_ON(ClientMoukoCell, _upperArrowImage, _bonusText)
};
REGISTER(ResultClientMoukoCell);

// The rewards of a box gacha's battle, each counted up by its bonus.
class ResultBoxGachaEventRewardPanel : public BattleResultPanelBase {
  void SetData() override {
    const auto& box = *Response().BoxGachaEventBattleResult;
    _bossLevelText->SetText(box.BossName + " " + box.DifficultyText);
    for (const auto& item : Response().QuestBattleResult->VictoryRewardList) {
      // Taken before the cell is added, so it is the position of this reward and pairs it with the
      // addition at the same place. With three rewards and two additions the third gets a bonus of
      // 0.
      size_t i = _moukoCellList.size();
      auto cell = _moukoCellList.emplace_back(
          engine::As<ResultClientMoukoCell>(AddCoveredCell(_moukoCellTemplate, *_rewardRootPanel, item)));
      cell->SetBonus(i < box.AdditionalVictoryRewardList.size() ? box.AdditionalVictoryRewardList[i]->Amount : 0);
      // The same cell is then in both lists: one drives the uncovering, the other the steps that
      // concern a bonus.
      if (cell->BonusAmount > 0) _bonusCells.push_back(cell);
    }
  }

  engine::Routine PlaySequence() override {
    co_await TransitionFadePanelBase::PlaySequence();
    EnableClick = true;
    if (Stage().IsBoss) LeaveOnScreen(*_bossLevelText);  // any other stage is named there by the buttons
    for (const auto& cell : _moukoCellList) {
      Uncover(*cell);
      co_await WaitForSecondsByTimeRate(0.05f);
    }
    co_await WaitForSecondsByTimeRate(0.4f);
    for (const auto& cell : _moukoCellList) PlayFlashAnimation(cell->BonusText().Transform(), 0.5f, 0.35f);
    co_await WaitForSecondsByTimeRate(0.65f);
    for (const auto& cell : _bonusCells) cell->ShowBonus(true);
    co_await WaitForSecondsByTimeRate(1);
    // With no bonus at all, the whole count-up is skipped and the panel goes straight to waiting
    // for a click.
    if (!_bonusCells.empty()) co_await AddBonuses();
    co_await ClickWait();
    co_await FinishAnimation();
  }

  engine::Routine AddBonuses() {
    // First the bonus texts glow, swell and rise. They are hidden again after 0.3 seconds, shortly
    // before their 0.35 second move would end, and the emphasis passes to the amounts.
    for (const auto& cell : _bonusCells) {
      PlayGlowFadeAnimation(cell->BonusText(), 0.25f, 0.1f, 0.8f, _bonusGlowColor, true);
      PlayScaleFadeAnimation(cell->BonusText(), 0.5f, 1, 1.2f, 1.3f, 0.01f);
      PlayMove(0.35f, {0, 30}, cell->BonusText());
    }
    co_await WaitForSecondsByTimeRate(0.3f);
    // Collects the growth animations so that they can be ended together before the amounts are
    // scaled back.
    engine::Subscriptions growths;
    for (const auto& cell : _bonusCells) {
      cell->ShowBonus(false);
      PlayOutlineColorFadeAnimation(cell->Amount(), 0.2f, _amountGlowColor, 0.1f, 1, false);
      growths.Add(PlayScaleAnimation(cell->Amount(), 0.35f, 1, 1.3f));
    }
    co_await WaitForSecondsByTimeRate(0.35f);
    for (const auto& cell : _bonusCells) {
      cell->ShowUpperArrow(true);
      // An amount of 10 with a bonus of 3 counts from 10 to 13. The arrow stays for the same half
      // second as the count.
      PlayCountUpAnimation(cell->Amount(), cell->Mouko.Amount, cell->Mouko.Amount + cell->BonusAmount, 0.5f,
                           Define::Cross);
    }
    PlayDrumRoll(false);
    co_await WaitForSecondsByTimeRate(0.5f);
    for (const auto& cell : _bonusCells) cell->ShowUpperArrow(false);
    co_await WaitForSecondsByTimeRate(0.5f);
    growths.Dispose();  // after a tap they still run, and would outlast the way back
    for (const auto& cell : _moukoCellList) {
      PlayOutlineColorFadeAnimation(cell->Amount(), 0.3f, engine::Color::Black(), 0, 0.5f, false);
      PlayScaleAnimation(cell->Amount(), 0.3f, 1.3f, 1);
    }
    co_await WaitForSecondsByTimeRate(0.3f);
  }

  engine::Ref<ResultClientMoukoCell> _moukoCellTemplate;
  engine::Ref<engine::Transform> _rewardRootPanel;
  engine::Ref<engine::TextGraphic> _bossLevelText;
  engine::Color _bonusGlowColor, _amountGlowColor;
  std::vector<engine::Ref<ResultClientMoukoCell>> _moukoCellList, _bonusCells;
  FIELDS_ON(BattleResultPanelBase, _moukoCellTemplate, _rewardRootPanel, _bossLevelText, _bonusGlowColor,
            _amountGlowColor)
};
REGISTER(ResultBoxGachaEventRewardPanel);

// The points of this battle flow into the total. After the event's period that is the player's stock to spend.
class ResultNymphEventPointPanel : public BattleResultPanelBase {
public:
  // Rolls until it shows the new rank. The result keeps the rank out of sight.
  void PlayRankAnimation(float duration) {
    // Ignores the progress it is given and draws a new number at each step, so the digits keep
    // changing until the end.
    auto roll = [this](float) {
      ShowRank(std::to_string(engine::Random::Int(0, Define::Battle::Const::Nymph::ResultRankRandomHigh)));
    };
    int rank = Response().NymphEventBattleResult->Rank;
    // The closing callback replaces the last random number with the real rank, or with a hyphen
    // when the rank is 0.
    PlayTween(*_textRank, duration, EasingKind::Linear, roll,
              [=, this] { ShowRank(rank == 0 ? Define::Hyphen : std::to_string(rank)); });
  }

private:
  void ShowRank(const std::string& rank) {
    _textRank->SetText(rank);
    // Fits the rectangle to the new text, whose width changes with the digits.
    _textRank->RectTransform()->SetSize({_textRank->PreferredWidth(), _textRank->PreferredHeight()});
  }

  void SetData() override {
    ShowPoints(Won());
    // Holds the place until PlayRankAnimation writes over it.
    ShowRank("000000");
    // The two objects exclude each other: one of them is shown, depending on the period.
    _inPeriodObject->SetActive(Stage().InPeriod);
    _afterPeriodObject->SetActive(!Stage().InPeriod);
    _textGetPoint->SetFaceColor(_activeColor);
  }

  int Won() const { return Response().NymphEventBattleResult->GetEventPoint; }

  // The argument is what has yet to move, so the two numbers together always make the initial
  // points plus those won. With 100 at first and 30 won, 30 left shows a total of 100, 12 left
  // shows 118 and 0 left shows 130.
  void ShowPoints(int left) {
    _textGetPoint->SetText(Define::Battle::Const::Nymph::PlusMoji + std::to_string(left));
    _textTotalPoint->SetText(std::to_string(Response().NymphEventBattleResult->InitialEventPoint + Won() - left));
  }

  engine::Routine PlaySequence() override {
    co_await FirstAnimation();
    EnableClick = true;
    CommonFlash::PlayMiddle(*this, _tearDrop2DRectTransform);
    co_await WaitForSecondsByTimeRate(0.5f);
    _textGetPoint->SetFaceColor(_defaultColor);
    _textTotalPoint->SetFaceColor(_activeColor);
    // Rounding up keeps the last point back until the very end: of 30 points, 15 are left at half
    // way and still 1 at 0.99.
    auto transfer = [this](float t) { ShowPoints(static_cast<int>(std::ceil(Won() * (1.0 - t)))); };
    // The closing callback writes a bare "0", without the plus sign that ShowPoints puts in front.
    PlayTween(*this, 1.5f, _addPointEasingKind, transfer, [this] { _textGetPoint->SetText("0"); });
    PlayDrumRoll();
    // Outlasts the transfer of 1.5 seconds, so the total keeps its active colour until the points
    // have arrived.
    co_await WaitForSecondsByTimeRate(2);
    _textTotalPoint->SetFaceColor(_defaultColor);
    co_await WaitForSecondsByTimeRate(0.7f);
    co_await ClickWait();
    co_await FinishAnimation();
  }

  engine::Ref<engine::SceneObject> _inPeriodObject, _afterPeriodObject;
  engine::Ref<engine::Transform> _tearDrop2DRectTransform;
  engine::Ref<engine::RichText> _textTotalPoint, _textGetPoint, _textRank;
  engine::Color _activeColor, _defaultColor;
  EasingKind _addPointEasingKind = EasingKind::EaseOutQuad;
  FIELDS_ON(BattleResultPanelBase, _inPeriodObject, _afterPeriodObject, _tearDrop2DRectTransform, _textTotalPoint,
            _textGetPoint, _textRank, _activeColor, _defaultColor, _addPointEasingKind)
};
REGISTER(ResultNymphEventPointPanel);
