/*
 * Gives a world skeleton and a user interface skeleton the same calls for set-up, animation and
 * skins, with the difference left to the template arguments. Initialize must come first: it loads
 * the data and gives the skeleton the skin that AddSkin and RemoveSkin edit.
 */
#pragma once
#include "engine/skeleton/Skeleton2D.h"
#include "game/episode/skeleton/CorvaneSkeletonExtensions.h"
#include "game/script/ui/UIElement.h"

// The skeleton of class T on the same object. An unknown skin or animation throws std::invalid_argument.
template <class Base, class T>
class UiSkeleton : public Base {
public:
  // Looked up at each call, so the T component must be on the object before any other method is
  // used.
  T& Target() const { return *this->SceneObject()->template Get<T>(); }

  void Initialize(const std::string& id, const engine::Ref<engine::SkeletonData>& skeletonData) {
    this->SceneObject()->SetName(id);
    // Only the UIElement base has an id to set; the other version is compiled without this call.
    if constexpr (std::is_base_of_v<ScriptEngine::UIElement, Base>) this->SetId(id);
    Target().Initialize(skeletonData);
    CorvaneSkeletonExtensions::CloneSkin(Target());
  }
  // Its first frame shows at once.
  engine::Ref<engine::TrackEntry> PlayAnimation(int trackIndex, const std::string& anim, bool loop) {
    engine::Ref<engine::TrackEntry> entry = Target().Set(trackIndex, anim, loop);
    // A step of no time applies the pose without advancing the animation.
    Target().Update(0);
    return entry;
  }
  void ChangeSkin(const std::string& skinName) {
    Target().SetSkin(skinName);
    // Changing the skin is not enough: the slots are reset so that they take their attachments
    // from it.
    Target().ResetSlots();
  }
  void AddSkin(const std::string& skinName) {
    CorvaneSkeletonExtensions::AddSkin(Target(), skinName);
    Target().ResetSlots();
  }
  void RemoveSkin(const std::string& skinName) {
    CorvaneSkeletonExtensions::RemoveSkin(Target(), skinName);
    Target().ResetSlots();
  }
};

class UiSkeletonAnimation : public UiSkeleton<engine::Component, engine::Skeleton2D> {
public:
  static constexpr bool IsRectangular = true;
  FIELDS()
};

class UiSkeletonGraphic : public UiSkeleton<ScriptEngine::UIElement, engine::SkeletonGraphic2D> {
  FIELDS_ON(UIElement)
};
