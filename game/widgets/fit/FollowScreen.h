#pragma once
#include "engine/stream/Link.h"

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
// keeps its own.
float WidthKeepingFieldOfView(float degrees, float more = 1);

// From now on it widens in a tall window, so that it shows as much to both sides as the layouts expect.
void KeepWidthInView(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera, float more = 1);
// The same for all below an object. `more`: they show so many times as much in a tall window.
void KeepWidthsInView(engine::Component& owner, const engine::Ref<engine::SceneObject>& root, float more = 1);
