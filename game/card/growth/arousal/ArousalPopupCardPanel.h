#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The card of a limit break, with the count and the highest level that it would have afterwards.
class ArousalPopupCardPanel : public SimplePanel {
public:
  engine::Rec<CorvaneServer::CardGetArousalInfoResponse> ArousalData;  // without it there is no preview
  CardRecord ResultCard;                                               // the estimate; absent without a preview

  // The base card with the higher of both levels, skill by skill too.
  static CardRecord GetBaseCard(const CardRecord& baseCard, const CardRecord& materialCard);

  void OnInitialization() override;

  // Without a preview.
  void SetData(const CardRecord& card);
  // These return the count that would be reached if there were no highest one.
  int SetEstimatedParameter(const CardRecord& baseCard, const CardRecord& materialCard);
  int SetEstimatedParameter(const CardRecord& baseCard, int selectedAmount);
  void HideAfterComponents();
  void CountUpLevelText(int from, int to);

  engine::Ref<engine::Transform> CardThumbnailTransform() const { return _thumbnail; }
  engine::Ref<ArousalIcon> AarousalIcon() const;

private:
  void ShowEstimate(CardRecord result, int targetArousalCount);

  engine::Ref<CardDetailNamePanel> _cardNamePanel;
  engine::Ref<CardSubStatusPanel> _cardStatusPanel;
  engine::Ref<PointCounter> _currentLevelTextCounter;  // the highest level
  engine::Ref<ActiveText> _afterLevelText;
  engine::Color _defaultTextColor, _activeTextColor;
  engine::Ref<engine::Transform> _thumbnail;
  engine::Ref<ArousalIcon> _afterArousalIcon;
  engine::Ref<engine::SceneObject> _afterComponentsContainer;
  engine::Ref<engine::SceneObject> _hintObject;  // in its place while a material can be chosen
  FIELDS_ON(SimplePanel, _cardNamePanel, _cardStatusPanel, _currentLevelTextCounter, _afterLevelText, _defaultTextColor,
            _activeTextColor, _thumbnail, _afterArousalIcon, _afterComponentsContainer, _hintObject)
};
