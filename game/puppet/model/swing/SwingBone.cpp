#include "game/puppet/model/swing/SwingBone.h"

#include "game/puppet/model/swing/SwingManager.h"

REGISTER(SwingBone);

void SwingBone::OnCreate() {
  if (!engine::App::IsQuitting()) Manager = SwingManager::Instance();
}

void SwingBone::OnRemove() {
  if (Manager) Manager->UnRegisterBone(*this);
}

void SwingBone::SpanToParent() {
  engine::Ref<engine::Transform> parent = Transform()->Parent();
  StartPoint = Transform()->Position();
  EndPoint = parent ? parent->Position() : StartPoint;
}

// An owner may initialise its bones while it is created, which is before they are; and a manager may have gone since.
engine::Ref<SwingManager> SwingBone::Leave() {
  if (Manager) {
    Manager->UnRegisterBone(*this);
  } else {
    SwingBone::OnCreate();
  }
  return Manager;
}
