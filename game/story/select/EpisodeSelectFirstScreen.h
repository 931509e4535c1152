#pragma once
#include "game/story/select/EpisodeSelectPart.h"
#include "game/widgets/fwd.h"

class BackgroundImageLoader;

// A button for each category of stories. The server says whether it can be used and where it leads.
class EpisodeSelectFirstScreen : public EpisodeSelectPart<ScreenBase> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  void SetButtonListData(const CorvaneServer::EpisodeGetCategoryKindListResponse& kindList);

private:
  // None for an unknown kind.
  engine::Ref<FirstScreenButton> ButtonOf(CorvaneServer::EpisodeCategoryKind kind) const;

  engine::Ref<FirstScreenButton> _mainButton, _kizunaButton, _dressButton, _extraButton;
  engine::Ref<engine::Image> _extraLock;
  engine::Ref<BackgroundImageLoader> _background;
  engine::Subscriptions _taps;
  FIELDS_ON(ScreenBase, _mainButton, _kizunaButton, _dressButton, _extraButton, _extraLock, _background)
};
