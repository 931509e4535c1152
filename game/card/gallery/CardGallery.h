#pragma once
#include "game/card/detail/CardStatusHolder.h"
#include "game/card/filter/IFilterableScroller.h"
#include "game/card/skill/SkillIconHolder.h"
#include "game/framework/popup/PopUp.h"

class ArousalParameterAnimation;
class CardDetailPanel;
class CardFilterBase;
class CommonCardDetailBigPopup;
class DeckBackgroundScreen;
class FavoriteCardButton;
class UnitSkillCell;

// The panels and filters that are there for layouts but stand on no screen, at work on the cards of its window: it
// shows the first that passes the filters.
class CardGallery : public PopUp, public IFilterableScroller<CardRecord> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void ApplyAllFilter() override;

private:
  void ShowCard();
  void CountSkills();

  std::vector<engine::Ref<CardFilterBase>> _cardFilters;
  std::vector<engine::Ref<ComponentUiBase>> _skillFilters;
  engine::Ref<engine::TextGraphic> _cardCountText, _skillCountText;
  engine::Ref<CardDetailPanel> _detailPanel;
  engine::Ref<SimpleThumbnailComponent> _thumbnail;
  CardStatusHolder _status;
  SkillIconHolder _skillIcon;
  engine::Ref<ComponentUiBase> _skillIconEffect;
  engine::Ref<ArousalParameterAnimation> _comparison;
  engine::Ref<SimpleButton> _bigPopupButton;
  engine::Ref<CommonCardDetailBigPopup> _bigPopup;  // a template until the initialisation
  CardRecords _cards;
  engine::Ref<UnitSkillCell> _skillCell;
  engine::Ref<FavoriteCardButton> _favoriteButton;
  engine::Ref<DeckBackgroundScreen> _deckBackground;
  FIELDS_ON(PopUp, _skillCell, _favoriteButton, _deckBackground, _cardFilters, _skillFilters, _cardCountText,
            _skillCountText, _detailPanel, _thumbnail, _status, _skillIcon, _skillIconEffect, _comparison,
            _bigPopupButton, _bigPopup)
};
