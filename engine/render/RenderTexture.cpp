/*
 * Keeps a texture that can be drawn into, with one frame buffer for colours alone and a second
 * with depth that is made when first asked for. Begin picks one of the two and binds it, End
 * brings the result into the texture. Above two samples the second draws into a colour buffer of
 * its own, so the colours are copied before and after; otherwise both write straight into the
 * texture. The graphics objects belong to one session, and Begin makes them anew in another.
 */
#include "engine/render/RenderTexture.h"

#include <epoxy/gl.h>

#include "engine/render/Graphics.h"
#include "engine/render/Png.h"

namespace engine {

using detail::Graphics::IsOn;
using detail::Graphics::Session;

Ref<RenderTexture> RenderTexture::New(int width, int height, int, int samples) {
  auto* texture = new RenderTexture();
  texture->_width = std::max(width, 1);
  texture->_height = std::max(height, 1);
  texture->_samples = std::max(samples, 1);
  if (IsOn()) texture->Make();
  return texture;
}

RenderTexture::~RenderTexture() {
  // Names from another session may belong to other objects by now, so they are left alone.
  if (!_graphicsId || _session != Session()) return;
  glDeleteFramebuffers(1, &_plain);
  glDeleteFramebuffers(1, &_deep);
  glDeleteRenderbuffers(1, &_depth);
  glDeleteRenderbuffers(1, &_sampled);
}

void RenderTexture::Make() {
  _session = Session();
  // Begin tests _deep, so the zero lets MakeDeep run again in a new session.
  _deep = _depth = _sampled = 0;
  glGenTextures(1, &_graphicsId);
  glActiveTexture(GL_TEXTURE15);
  glBindTexture(GL_TEXTURE_2D, _graphicsId);
  // First of all, or the driver keeps room for smaller levels.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, _width, _height, 0, GL_BGRA, GL_UNSIGNED_BYTE, nullptr);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glGenFramebuffers(1, &_plain);
  glBindFramebuffer(GL_FRAMEBUFFER, _plain);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _graphicsId, 0);
  // glClear heeds the scissor test: one left on would keep part of the new texture undefined.
  glDisable(GL_SCISSOR_TEST);
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
}

void RenderTexture::MakeDeep() {
  glGenFramebuffers(1, &_deep);
  glBindFramebuffer(GL_FRAMEBUFFER, _deep);
  glGenRenderbuffers(1, &_depth);
  glBindRenderbuffer(GL_RENDERBUFFER, _depth);
  // Whatever depth was asked for: the marks that figures need come with this format alone.
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, TakesSamples() ? _samples : 0, GL_DEPTH24_STENCIL8, _width,
                                   _height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, _depth);
  if (!TakesSamples()) {
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _graphicsId, 0);
    return;
  }
  glGenRenderbuffers(1, &_sampled);
  glBindRenderbuffer(GL_RENDERBUFFER, _sampled);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, _samples, GL_RGBA8, _width, _height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, _sampled);
}

void RenderTexture::Copy(unsigned from, unsigned to) const {
  glDisable(GL_SCISSOR_TEST);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
  glBlitFramebuffer(0, 0, _width, _height, 0, 0, _width, _height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

void RenderTexture::Begin(bool withDepth, bool clearsAll) {
  if (_session != Session()) Make();
  if (withDepth && !_deep) MakeDeep();
  _isDeep = withDepth;
  if (_isDeep && TakesSamples() && !clearsAll) Copy(_plain, _deep);
  glBindFramebuffer(GL_FRAMEBUFFER, _isDeep ? _deep : _plain);
  // The mark falls with clearsAll too, since the caller's own clear takes the place of this one.
  // Without depth it stays for the next who asks.
  if (!_isDeep || !std::exchange(_isDepthStale, false) || clearsAll) return;
  glDepthMask(GL_TRUE);
  glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void RenderTexture::End() {
  if (_isDeep && TakesSamples()) Copy(_deep, _plain);
  _isDeep = false;
}

// Reads the plain buffer, which holds what was drawn with several samples only after End.
detail::Picture RenderTexture::Read() {
  detail::Picture picture(_width, _height);
  Begin(false);
  glReadPixels(0, 0, _width, _height, GL_RGBA, GL_UNSIGNED_BYTE, picture.Data.data());
  return picture;
}

}  // namespace engine
