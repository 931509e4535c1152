#pragma once
#include "engine/stream/Link.h"
#include "game/core/define/Ui.h"

// Runs the action now, and whenever the player has given the window another size.
void FollowScreen(engine::Component& owner, const engine::Action& fit);

// Square or taller: screens lay their panels one above the other.
bool IsTallWindow();
// How much wider than the tall layouts it is for its height, from 1 on.
float SquatnessOfTallWindow();

// In a tall window the layouts are small. What comes up before them, such as a popup, is shown this many times larger:
// it grows along with the window's area, up to that room in units. 1 in all other windows.
float GrowthInTallWindow(engine::Vec2 size, engine::Vec2 room);

// How much larger than laid out something on a canvas is shown for good.
float MagnificationOf(const engine::Component& shown);
// For one that is scaled so. Others above it count as well.
void SetMagnification(engine::SceneObject& shown, float magnification);

// In a tall window the layouts keep their width. With this field of view, a camera that is laid out for the given one
// keeps its own, or as much of it as a window of that height for its width shows.
constexpr float LayoutAspectRatioHeight = Define::Ui::CorvaneHeight / Define::Ui::CorvaneWidth;
float WidthKeepingFieldOfView(float degrees, float aspectRatioHeight = LayoutAspectRatioHeight);

// From now on all cameras below the object widen in a tall window, so that they show as much to both sides as the
// layouts expect. Where the middle matters most, a tall window may show less of the sides, and that larger.
void KeepWidthsInView(engine::Component& owner, const engine::Ref<engine::SceneObject>& root,
                      float tallAspectRatioHeight = LayoutAspectRatioHeight);
// From now on, in a tall window, what stands in that part of its usual picture fills that place of the window. Both are
// shares, from the bottom left. In all other windows it shows as much to both sides as the layouts expect.
void FillTallWindow(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera, engine::Rect shown,
                    engine::Rect place);
