#pragma once
#include "game/card/parts/ParameterTextHolder.h"
#include "game/framework/component/SimplePanel.h"

// A card before and after a level up: the estimate, and then the gauge that fills level by level. The client knows no
// formula for either; the server sends the card at each level.
class LevelupCardParameterPanel : public SimplePanel {
public:
  CardRecord ResultCardData;  // the estimate

  // The card with that much more experience; absent when the table does not reach down to it.
  static CardRecord Estimate(const CardRecord& baseCard, const CardRecords& lvUpList, int itemExp);

  void OnInitialization() override;

  void SetBaseCard(const CardRecord& card);
  // Whether the estimate reaches the highest level.
  bool EstimateParameter(const CardRecords& lvUpList, int itemExp);
  // From the base card to the estimate.
  engine::Routine PlayExpGaugeAnimation();
  // The running fill ends as it is, and the last one follows.
  void SkipAllSequence();
  engine::Ref<engine::Transform> ThumbnailTransfrom() const { return _thumbnail; }

private:
  void ShowEstimate(int itemExp);
  // Towards that level. Where it is the highest one, no percentage is shown.
  engine::Routine FillGauge(float value, int nextLevel);

  engine::Ref<CardDetailParameterPanel> _cardDetail;
  engine::Ref<ActiveText> _afterLevelText;
  ParameterTextHolder _currentParameterHolder, _afterParameterHolder;
  engine::Color _defaultTextColor, _afterTextColor;
  engine::Ref<SimpleGauge> _afterExpGauge;
  engine::Ref<engine::Transform> _thumbnail;
  CardRecord _baseCardData;
  bool _isSkip = false;
  bool _isFilling = false;
  FIELDS_ON(SimplePanel, _cardDetail, _afterLevelText, _currentParameterHolder, _afterParameterHolder,
            _defaultTextColor, _afterTextColor, _afterExpGauge, _thumbnail)
};
