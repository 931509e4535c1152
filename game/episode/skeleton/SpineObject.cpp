/*
 * Starts animations through the shared SpineManager and sets their alpha on the returned entry.
 */
#include "game/episode/skeleton/SpineObject.h"

#include "engine/skeleton/Skeleton2D.h"
#include "game/episode/skeleton/SpineManager.h"
#include "game/framework/Common.h"

void SpineObject::PlayOneShot(const std::string& animation, float alpha, engine::Callback callBack) const {
  engine::Ref<engine::TrackEntry> entry = Common::Spine().Play(*Skeleton, animation);
  entry->Alpha = alpha;
  // A timer fires once, whereas a callback given to Play would also hear later completions.
  if (callBack) engine::Timer(entry->AnimationEnd()).Subscribe(*Skeleton, std::move(callBack));
}

void SpineObject::PlayLoop(const std::string& animation, float alpha) const {
  Common::Spine().Loop(*Skeleton, animation)->Alpha = alpha;
}
