#pragma once
#include "engine/ui/ListView.h"
#include "game/widgets/fwd.h"

// The list of the game's screens.
class CorvaneEnhancedScroller : public engine::ListView {
public:
  engine::Ref<engine::ListSource> Delegate() const { return _delegate; }
  // From now on each cell that comes into view or goes is refreshed.
  void SetDelegate(const engine::Ref<engine::ListSource>& source);
  engine::Ref<engine::RectTransform> Rect() const { return RectTransform(); }

  // Asks for all cells again and stays at its place.
  void ReloadDataWithNoResize();
  // The same after data came before the first cell: what is in view stays there, also during a fling.
  void ReloadPrevDataWithNoResize();

  bool IsContentSmallerThanScrollView() const;
  bool IsContentInBottlmArea(float range) const;
  // Also when all fits into the view.
  bool IsBottom(float bottomRange) const;
  // Near its top, or pulled down beyond it.
  bool IsPullBack(float pullBackRange) const;
  // A newer jump drops the callback.
  void JumpToBottom(engine::ListTween tweenType, float tweenTime, engine::Callback jumpComplete = {});

private:
  engine::Routine Jump(engine::ListTween tweenType, float tweenTime, engine::Callback jumpComplete);
  engine::RectTransform& Content() const { return *ScrollView()->Content(); }

  engine::Ref<engine::ListSource> _delegate;
  engine::Run _jump;
  FIELDS_ON(ListView)
};
