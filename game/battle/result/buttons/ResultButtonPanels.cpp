/*
 * Decides which buttons the player is offered after a battle: ordinary quests, sabbath battles,
 * team raids and box gacha stages each have a panel. SetData reads the stage and the outcome and
 * gives each button an action or a transition code, often with a condition for offering it. The
 * replay buttons lead to AgainBattle, which weighs the outcome, stamina, tickets or remaining
 * plays before it starts the stage again. Several of the dead ends also clear the shared auto
 * quest flag.
 */
#include "engine/ui/Image.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/result/buttons/ResultButtonPanelBase.h"
#include "game/core/define/Event.h"
#include "game/core/define/Sabbath.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/quest/QuestDeparture.h"
#include "game/widgets/picture/ImageLoader.h"

class ResultButtonPanel : public ResultButtonPanelBase {
  void SetData() override {
    using enum CorvaneServer::QuestKind;
    const StageData& stage = Stage();
    bool isRaid = stage.QuestKind == SoloRaid;
    // A solo raid is never repeated from here. Other stages need both a running period and IsOpen,
    // which ResultController::GetNextStage refreshes from the stage list.
    bool canFight = !isRaid && stage.InPeriod && stage.IsOpen;
    // GetBoxGachaStage fills in no next stage, so box gacha is ruled out by kind. A won quest that
    // is second of three stages passes; the third has nothing after it and fails.
    bool hasNext = canFight && stage.QuestKind != BoxGacha && IsSucceeded() && stage.NextStage.Has();
    // The waits of the result panels end at once while this flag is set, so clearing it makes them
    // wait for the player again.
    if (!canFight) Common::Data().SetIsAutoQuest(false);
    Offer(
        *_againButton, [this] { AgainBattle(); }, canFight);
    OfferCode(*_nextBattleButton, GetTransitionCode(stage, stage.NextStage->StageId),
              hasNext && stage.NextStage->IsBattle);
    // Shares hasNext with the next battle button and splits it on IsBattle, so at most one of the
    // two is offered.
    Offer(
        *_nextEpisodeButton, [this] { GoToNextEpisode(); }, hasNext && !stage.NextStage->IsBattle);
    OfferCode(*_stageSelectButton, GetTransitionCode(stage), stage.InPeriod);
    OfferCode(*_homeButton, "home");
    _textStageName->SetText(isRaid ? "" : stage.StageName);
    ShowCost(*_textStaminaValue, stage.Stamina);
  }

  bool IsSucceeded() const { return Controller().QuestResultKind == Define::Result::QuestResultKind::Succeeded; }

  // After a defeat this goes back to the page of the same stage instead of restarting it. After a
  // win it restarts directly, or offers stamina recovery if there is too little.
  void AgainBattle() override {
    Common::PopUp().HideAll();
    if (!IsSucceeded())
      return Common::SceneTransition().Transit(TransitionCode(GetTransitionCode(Stage(), Stage().StageId)));
    HasStamina() ? ExecuteInitializeStage() : OfferStaminaRecovery();
  }

  void GoToNextEpisode() {
    auto next = Stage().NextStage;
    // Holds the next stage and the finished code by value and nothing of the panel, so the action
    // doesn't depend on the panel still being there when it runs.
    auto enter = [next, code = GetTransitionCode(Stage(), "read/" + next->EpisodeId)] {
      QuestDeparture::LoadEpisodeScene(next->EpisodeAssetName, code);
    };
    // The scene change is handed over as an action, so it is up to InitializeStage when the
    // episode is entered.
    InitializeStage(0, next->StageId, enter);
  }

  engine::Ref<SimpleButton> _againButton, _nextBattleButton, _nextEpisodeButton, _stageSelectButton, _homeButton;
  engine::Ref<engine::TextGraphic> _textStaminaValue, _textStageName;
  FIELDS_ON(ResultButtonPanelBase, _againButton, _nextBattleButton, _nextEpisodeButton, _stageSelectButton, _homeButton,
            _textStaminaValue, _textStageName)
};
REGISTER(ResultButtonPanel);

class ResultSabbathButtonPanel : public ResultButtonPanelBase {
  void SetData() override {
    namespace Code = Define::Sabbath::TransitionCode;
    // Splits the panel in two: a demo battle offers just the way back to the defence deck, a real
    // one the three other buttons.
    bool isTest = Controller().IsDemo();
    OfferCode(*_topButton, "sabbath", !isTest);
    OfferCode(*_opponentSelectButton, "sabbath/0", !isTest);
    OfferCode(*_homeButton, "home", !isTest);
    OfferCode(*_defenceDeckButton, std::string("sabbath/") + Code::DefenseDeck + "/" + Code::AfterTestBattle, isTest);
  }

  engine::Ref<SimpleButton> _topButton, _opponentSelectButton, _homeButton, _defenceDeckButton;
  FIELDS_ON(ResultButtonPanelBase, _topButton, _opponentSelectButton, _homeButton, _defenceDeckButton)
};
REGISTER(ResultSabbathButtonPanel);

class ResultTeamRaidButtonPanel : public ResultButtonPanelBase {
  void SetData() override {
    bool isDefeated = Controller().IsBossDefeated();
    // While the boss stands, the stage can be entered again. Once it has fallen, only a demo still
    // offers this button.
    OfferCode(*_stageDetailButton, GetTransitionCode(Stage(), Stage().StageId), !isDefeated || Controller().IsDemo());
    OfferCode(*_stageSelectButton, GetTransitionCode(Stage()));
    OfferCode(*_homeButton, "home");
    _textRemainTurn->SetText(std::to_string(Controller().Query().GetAllyRemainTurn()));
    // The turn count is written in either case, but its box is seen only when the boss was
    // defeated.
    _rectTransformRemainTurn->SetActive(isDefeated);
  }

  engine::Ref<SimpleButton> _stageDetailButton, _stageSelectButton, _homeButton;
  engine::Ref<engine::SceneObject> _rectTransformRemainTurn;
  engine::Ref<engine::TextGraphic> _textRemainTurn;
  FIELDS_ON(ResultButtonPanelBase, _stageDetailButton, _stageSelectButton, _homeButton, _rectTransformRemainTurn,
            _textRemainTurn)
};
REGISTER(ResultTeamRaidButtonPanel);

// What the two panels of a box gacha share: a boss costs tickets.
class ResultBossTicketPanelBase : public ResultButtonPanelBase {
protected:
  // Both derived panels call this first and then add their own buttons. The fields here are
  // private, so this is the one place that fills them.
  void SetData() override {
    if (!Stage().IsOpen) Common::Data().SetIsAutoQuest(false);
    ShowCost(*_textTicketValue, Stage().ConsumeBossTicketCount);
    _bossTicketImage->Load(Ticket()->IconAssetName);
    OfferCode(*_stageSelectButton, GetTransitionCode(Stage()));
    OfferCode(*_homeButton, "home");
  }

  // Looked up on each call instead of being kept, so HasTickets judges by the user data of that
  // moment, both when the panel is filled and when a replay is asked for.
  static engine::Rec<CorvaneServer::CommonItemResponse> Ticket() {
    return Common::Data().User().GetQuestEventItem(Define::BoxGachaEvent::EventItemMoukoKind::BossTicket);
  }
  // A missing ticket record counts as having none. The price itself is enough: at a cost of 3, an
  // amount of 3 passes and 2 does not.
  bool HasTickets() const { return Ticket().Has() && Ticket()->Amount >= Stage().ConsumeBossTicketCount; }

  // Tests the tickets itself instead of relying on the button state set earlier. If they fall
  // short, auto quest is switched off before the message appears.
  void AgainBoxGachaBossBattle() {
    namespace Texts = Define::Battle::TextContent;
    if (HasTickets()) return ExecuteInitializeStage();
    Common::Data().SetIsAutoQuest(false);
    Common::PopUp().Info(Texts::Replace(Texts::BoxGachaEmptyTicket), {}, true).Show();
  }

private:
  engine::Ref<SimpleButton> _stageSelectButton, _homeButton;
  engine::Ref<engine::TextGraphic> _textTicketValue;
  engine::Ref<ImageLoader> _bossTicketImage;
  FIELDS_ON(ResultButtonPanelBase, _stageSelectButton, _homeButton, _textTicketValue, _bossTicketImage)
};

// After a boss who still stands.
class ResultBoxGachaButtonPanel : public ResultBossTicketPanelBase {
  void SetData() override {
    ResultBossTicketPanelBase::SetData();
    Offer(
        *_againButton, [this] { AgainBattle(); }, Stage().IsOpen);
    // Being offered and being usable are separate here: on an open stage without enough tickets
    // the button is offered but can't be pressed.
    _againButton->SetInteractable(HasTickets());
    // This panel needs a response that carries a box gacha battle result.
    const auto& boss = *Response().BoxGachaEventBattleResult;
    _bossNameText->SetText(boss.BossName + " " + boss.DifficultyText);
    _bossMaxHpText->SetText(std::to_string(boss.BossMaxHp));
    _bossRemainHpText->SetText(std::to_string(boss.BossRemainHp));
    _challengeCountText->SetText(std::to_string(boss.ChallengeCount));
    // With 250 of 1000 left the bar is filled to 0.25. A maximum of 0 gives an empty bar instead
    // of a division by zero.
    _bossHpBar->SetFill(ShareOf(boss.BossRemainHp, boss.BossMaxHp));
  }
  void AgainBattle() override { AgainBoxGachaBossBattle(); }

  engine::Ref<SimpleButton> _againButton;
  engine::Ref<engine::TextGraphic> _bossNameText, _bossMaxHpText, _bossRemainHpText, _challengeCountText;
  engine::Ref<engine::Image> _bossHpBar;
  FIELDS_ON(ResultBossTicketPanelBase, _againButton, _bossNameText, _bossMaxHpText, _bossRemainHpText,
            _challengeCountText, _bossHpBar)
};
REGISTER(ResultBoxGachaButtonPanel);

// After a fallen boss, and after a stage that can be played only so often.
class ResultBoxGachaBossExButtonPanel : public ResultBossTicketPanelBase {
  void SetData() override {
    ResultBossTicketPanelBase::SetData();
    // Both replay buttons run the same AgainBattle. IsBoss picks which one is offered, and without
    // plays left neither is.
    Offer(
        *_againBoxGachaBossButton, [this] { AgainBattle(); }, Stage().IsBoss && HasPlays());
    Offer(
        *_againBoxGachaExButton, [this] { AgainBattle(); }, !Stage().IsBoss && HasPlays());
    // Tickets matter to the boss button alone; the other replay is paid in stamina, which
    // AgainBattle checks.
    _againBoxGachaBossButton->SetInteractable(HasTickets());
    _textBoxGachaExRemainValue->SetText(Stage().RemainPlayCount + "回");
    // Switches off the parent of the label, so whatever else stands in that box goes with it when
    // the stage has no count.
    _textBoxGachaExRemainValue->Transform()->Parent()->SceneObject()->SetActive(!Stage().RemainPlayCount.empty());
    _textStageName->SetText(Stage().IsBoss ? "" : Stage().StageName);
  }

  // The count is text and is compared as such: "0" fails, while "3" passes, and so does an empty
  // count, which stands for a stage without a limit.
  bool HasPlays() const { return Stage().IsOpen && Stage().RemainPlayCount != "0"; }

  void AgainBattle() override {
    Common::PopUp().HideAll();
    // Comes before the choice of price, so a used-up or closed stage ends auto quest without
    // asking for tickets or stamina.
    if (!HasPlays()) return Common::Data().SetIsAutoQuest(false);
    if (Stage().IsBoss) return AgainBoxGachaBossBattle();
    HasStamina() ? ExecuteInitializeStage() : OfferStaminaRecovery();
  }

  engine::Ref<SimpleButton> _againBoxGachaBossButton, _againBoxGachaExButton;
  engine::Ref<engine::TextGraphic> _textBoxGachaExRemainValue, _textStageName;
  FIELDS_ON(ResultBossTicketPanelBase, _againBoxGachaBossButton, _againBoxGachaExButton, _textBoxGachaExRemainValue,
            _textStageName)
};
REGISTER(ResultBoxGachaBossExButtonPanel);
