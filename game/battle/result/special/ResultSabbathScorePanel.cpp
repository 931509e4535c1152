/*
 * Shows how an arena battle changed the player's standing: the two players with their scores, and
 * the player's own points and jewels. SetData of the panel copies the battle response into the
 * number components, and PlaySequence later animates from what they stored. A daily bonus is first
 * popped up and counted into the changes by PlayBonus; then the changes fade and the totals count
 * up. The numbers just start tweens and return, so the pace lies in the panel's waits, which have
 * to fit the tween lengths.
 */
#include "engine/layout/Look.h"
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sabbath.h"
#include "game/net/records/Profiles.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/ImageLoader.h"

// One of the arena's numbers: what it was, what the battle and the day's bonus add, and the way to the sum.
class ResultArenaNumber : public engine::Component {
public:
  using Panel = BattleResultPanelBase;
  using Format = std::string (*)(int);
  static constexpr bool IsRectangular = true;

  // Shows the value from before the battle and the change, and stores all three ints. FadeBonus
  // and FadeChange do without them, but CountBonus and CountTotal read them, so this has to run
  // first.
  void SetData(int before, int change, int bonus) {
    _before = before;
    _change = change;
    _bonus = bonus;
    _text->SetText(MetricPrefixUtility::Convert(before));
    _additionalText->SetText(Signed(change));
    _additionalText->SetColor(change > 0 ? _positiveColor : change < 0 ? _negativeColor : _zeroColor);
    _bonusText->SetText("+" + std::to_string(bonus));
    // The bonus starts without size, because PopBonus later scales it from 0 to 1.
    _bonusText->Transform()->SetLocalScale({});
  }

  void FlashBonus() const { Panel::PlayFlashAnimation(_bonusText->Transform(), 0.3f, 0); }
  void PopBonus(Panel& panel) const {
    panel.PlayScaleAnimation(*_bonusText, 0.25f, 0, 1, Panel::EasingKind::EaseOutBack);
  }
  void FadeBonus(Panel& panel) const { PlaySlideFade(panel, *_bonusText); }
  // Merges the bonus into the change on screen: a change of 10 with a bonus of 5 counts from +10
  // to +15. The stored _change stays 10, so CountTotal still has to add the bonus itself.
  void CountBonus(Panel& panel) const { Counting(panel, *_additionalText, _change, _change + _bonus, Signed); }
  void FadeChange(Panel& panel) const { PlaySlideFade(panel, *_additionalText); }
  void CountTotal(Panel& panel) const {
    // A sum that does not move gets neither count nor glow. That covers a change of -5 with a
    // bonus of 5 as well as two zeros.
    if (_change + _bonus == 0) return;
    Counting(panel, *_text, _before, _before + _change + _bonus, MetricPrefixUtility::Convert);
    panel.PlayGlowFadeAnimation(*_text, CountSeconds, 1, 1, _positiveColor);
  }

private:
  static constexpr float CountSeconds = 0.4f;

  // std::to_string brings its own minus, so a negative value gets no sign here: 7 gives +7, -7
  // stays -7 and 0 gives ±0.
  static std::string Signed(int value) { return (value > 0 ? "+" : value < 0 ? "" : "±") + std::to_string(value); }
  static void Counting(Panel& panel, engine::RichText& text, int from, int to, Format format) {
    // The lambda runs after this call has returned, so the bounds and the format are copied into
    // it. The text is held by reference and has to outlive the tween.
    panel.PlayTween(text, CountSeconds, Panel::EasingKind::EaseOutQuad, [=, &text](float t) {
      // A double holds any int exactly, while a float would start rounding above 16777216.
      // std::lerp returns exactly the end value at t = 1, so the cast, which cuts toward zero,
      // does not leave the last number one short.
      text.SetText(format(static_cast<int>(std::lerp(double(from), double(to), double(t)))));
    });
  }
  static void PlaySlideFade(Panel& panel, engine::RichText& text) {
    panel.PlayTween(text, 0.1f, Panel::EasingKind::EaseOutSine,
                    [&text, start = text.RectTransform()->AnchoredPosition()](float t) {
                      text.RectTransform()->SetAnchoredPosition({start.x - 40 * t, start.y});
                      text.SceneObject()->Get<engine::CanvasGroup>()->SetAlpha(1 - t);
                    });
  }

  engine::Ref<engine::RichText> _text, _additionalText, _bonusText;
  engine::Color _positiveColor, _negativeColor, _zeroColor;
  // Left out of FIELDS because SetData fills them from the battle's result.
  int _before = 0, _change = 0, _bonus = 0;
  FIELDS(_text, _additionalText, _bonusText, _positiveColor, _negativeColor, _zeroColor)
};
REGISTER(ResultArenaNumber);

// One of the two players.
class UserStatusHolder : public TransitionComponentBase {
public:
  engine::Ref<ImageLoader> UserIcon, RankIcon;
  engine::Ref<engine::TextGraphic> NameText, LevelText;
  engine::Ref<ResultArenaNumber> Score;

  void SetData(const CorvaneServer::SabbathBattleUserResultResponse& data, int bonus) {
    const auto& profile = *data.UserProfile;
    bool isNpc = data.SabbathUserKind == CorvaneServer::SabbathUserKind::Npc;
    UserIcon->Load(profile.UserIconAssetName);
    RankIcon->Load(profile.SabbathRank->SabbathRankAssetName);
    NameText->SetText(profile.UserName);
    NameText->SetColor(
        engine::FindColor(isNpc ? Define::Sabbath::Color::NpcTextColorCode : "").value_or(engine::Color::White()));
    LevelText->SetText("LV " + std::to_string(profile.UserLv));
    Score->SetData(data.SabbathScore, data.ReceivedSabbathScore, bonus);
    // The score is shown for the kind User alone; an Npc has its number hidden although it was
    // just filled.
    Score->SceneObject()->SetActive(data.SabbathUserKind == CorvaneServer::SabbathUserKind::User);
  }
  FIELDS_ON(TransitionComponentBase, UserIcon, RankIcon, NameText, LevelText, Score)
};
REGISTER(UserStatusHolder);

class ResultSabbathScorePanel : public BattleResultPanelBase {
  const CorvaneServer::SabbathBattleUserResultResponse& Mine() const {
    return *Response().SabbathBattleResult->MyUserSabbathResult;
  }

  void SetData() override {
    const auto& mine = Mine();
    // As a factor the flag is 1 or 0, so a bonus of 30 stays 30 on a bonus day and becomes 0 on
    // others. The numbers can then add their bonus without asking about the day.
    int bonusTimes = mine.IsDailyBonus;
    _myStatus->SetData(mine, mine.ReceivedDailyBonusSabbathScore * bonusTimes);
    _opponentStatus->SetData(*Response().SabbathBattleResult->TargetUserSabbathResult, 0);
    _point->SetData(mine.SabbathPoint, mine.ReceivedSabbathPoint, mine.ReceivedDailyBonusSabbathPoint * bonusTimes);
    _jewel->SetData(mine.TotalJewel, 0, mine.ReceivedDailyBonusJewel * bonusTimes);
    _sabbathPointIcon->Load(Define::Name::IconAssetName::SabbathP);
    _jewelIcon->Load(Define::Name::IconAssetName::Jewel);
    // On a bonus day the layout stays as it is. The shifts below are added to the current
    // positions, so running this twice would move the holders twice.
    if (mine.IsDailyBonus) return;
    // Without the bonuses between them the two stand closer.
    _myStatus->SetDirectionPosition(_myStatus->DirectionPosition() + engine::Vec2(75, 0));
    _opponentStatus->SetDirectionPosition(_opponentStatus->DirectionPosition() + engine::Vec2(-25, 0));
  }

  engine::Routine PlaySequence() override {
    // Started without being awaited, so the opening animation runs alongside the transition below.
    engine::Start(*this, FirstAnimation());
    EnableClick = true;
    co_await PlayTransitionConteiners();
    co_await (Mine().IsDailyBonus ? PlayBonus() : WaitForSecondsByTimeRate(2.5f));
    // The jewels are not in this list: their change is 0, and PlayBonus has already counted their
    // total.
    std::vector changed{_myStatus->Score, _point, _opponentStatus->Score};
    for (const auto& number : changed) number->FadeChange(*this);
    // As long as the slide of FadeChange, so the changes are gone when the totals begin to move.
    co_await WaitForSecondsByTimeRate(0.1f);
    for (const auto& number : changed) number->CountTotal(*this);
    // The count takes 0.4 seconds, so a rank-up flash starts while the last tenth is still
    // running.
    co_await WaitForSecondsByTimeRate(0.3f);
    if (Mine().IsRankUp) CommonFlash::PlayMiddle(*this, _myStatus->RankIcon->Transform());
    co_await WaitForSecondsByTimeRate(0.5f);
    co_await ClickWait();
    co_await FinishAnimation();
  }

  // Brings the three bonuses in one after another, 0.3 seconds each, then fades them together.
  // Score and points count the bonus into their change and leave the total to PlaySequence; the
  // jewels, having no change of their own, go straight to the total.
  engine::Routine PlayBonus() {
    std::vector numbers{_myStatus->Score, _point, _jewel};
    for (const auto& number : numbers) {
      number->FlashBonus();
      if (number == _jewel) PlayFlashAnimation(_jewelIcon->Transform(), 0.3f, 0);
      co_await WaitForSecondsByTimeRate(0.15f);
      if (number == _jewel) {
        // The jewel number has to be active before it can be seen growing, and its bonus pops up
        // on top of it right after.
        _jewel->SceneObject()->SetActive(true);
        PlayScaleAnimation(*_jewel, 0.1f, 0, 1, EasingKind::EaseOutBack);
      }
      number->PopBonus(*this);
      co_await WaitForSecondsByTimeRate(0.15f);
    }
    co_await WaitForSecondsByTimeRate(1);
    for (const auto& number : numbers) number->FadeBonus(*this);
    co_await WaitForSecondsByTimeRate(0.5f);
    _myStatus->Score->CountBonus(*this);
    _point->CountBonus(*this);
    _jewel->CountTotal(*this);
    co_await WaitForSecondsByTimeRate(1);
  }

  engine::Ref<UserStatusHolder> _myStatus, _opponentStatus;
  engine::Ref<ResultArenaNumber> _point, _jewel;
  engine::Ref<ImageLoader> _sabbathPointIcon, _jewelIcon;
  FIELDS_ON(BattleResultPanelBase, _myStatus, _opponentStatus, _point, _jewel, _sabbathPointIcon, _jewelIcon)
};
REGISTER(ResultSabbathScorePanel);
