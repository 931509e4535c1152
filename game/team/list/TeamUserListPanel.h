#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"

class TeamUserListScroller;
class TeamUserNumberPanel;
class UserSearchConditionPanel;

class TeamUserListPanel : public SimplePanel {
public:
  // After each list, also an empty one.
  engine::Subject<bool> DataSetSubject;

  void OnInitialization() override;
  void OnShow() override;
  // Stands at the first row.
  void Refresh() override;
  void SetData(const std::vector<engine::Rec<CorvaneServer::TeamUserResponse>>& users);
  void SetData(const std::vector<engine::Rec<CorvaneServer::TeamUserSearchUserResponse>>& users);
  void SetData(const std::vector<engine::Rec<CorvaneServer::UserProfileResponse>>& users);
  // Only where the layout has the panel of the number.
  void SetNumberCountData(size_t current, int max);

private:
  template <class Entry>
  void SetRows(const std::vector<engine::Rec<Entry>>& entries);
  Parts OwnParts() const;

  engine::Ref<TeamUserListScroller> _userListScroller;
  engine::Ref<TeamUserNumberPanel> _userNumberPanel;
  engine::Ref<UserSearchConditionPanel> _userSearchConditionPanel;
  engine::Ref<engine::SceneObject> _invitation;  // below a short list
  FIELDS_ON(SimplePanel, _userListScroller, _userNumberPanel, _userSearchConditionPanel, _invitation)
};
