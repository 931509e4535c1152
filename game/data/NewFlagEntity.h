#pragma once
#include "engine/reflect/Fields.h"

// Marks on things that the player has not looked at yet. They go 12 hours after the last one came.
class NewFlagEntity {
public:
  struct NewFlag {
    int64_t ObtainTime = 0;  // seconds since 1970
    std::vector<int> NewFlagList;
    FIELDS(ObtainTime, NewFlagList)
  };

  void Initialization();
  void AddNewFlag(int id);
  void RemoveNewFlag(int id);
  bool GetNewFlag(int id) const;
  void UpdateNewFlag();

private:
  void Store() const;
  NewFlag _newFlag;
};
