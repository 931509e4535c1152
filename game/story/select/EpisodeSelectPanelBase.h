#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/story/select/EpisodeSelectPart.h"

// The groups of one category beside the episodes of the selected one. The list of groups arrives and selects one; each
// selection asks for its episodes; the first of those make the screen ready.
class EpisodeSelectPanelBase : public EpisodeSelectPart<SimplePanel> {
public:
  using SimplePanel::Show;
  void OnInitialization() override;
  // As soon as its set-up is done.
  void Show() override;

protected:
  // To be owned, initialised and shown along with the list of episodes.
  virtual Parts OwnParts() const { return {}; }
  // Asks for the groups, and from now on follows them and the selection.
  virtual void LoadGroups() = 0;
  virtual void ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list);

  engine::Ref<EpisodeGroupHeading> _heading;

private:
  Parts AllParts() const;
  void Open();

  std::string _title;
  engine::Ref<EpisodeTitleScroller> _titleScroller;
  FIELDS_ON(SimplePanel, _heading, _title, _titleScroller)
};
