/*
 * Catches drawing in an off-screen framebuffer from `Begin` until `ToWindow` passes the picture
 * on. Its colour and depth buffers are kept between frames and made anew only when `Begin` gets
 * another size.
 */
using Raylib_cs;

namespace Engine;

/// A frame with four samples for each pixel, in which edges come out smooth. Only the scene needs it, so the window itself has none.
sealed class SmoothFrame : IDisposable
{
    const int Samples = 4, Color = 0x8058, Depth = 0x81A6;

    readonly uint _frame = Rlgl.LoadFramebuffer();
    uint _color, _depth;
    int _width, _height;

    public void Begin(int width, int height)
    {
        if (width != _width || height != _height)
            Resize(width, height);
        // Bound before the clearing, which would otherwise wipe whatever was bound until then.
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearScreenBuffers();
    }

    public void ToWindow()
    {
        OpenGl.ToWindow(_frame, _width, _height);
        Rlgl.DisableFramebuffer();
    }

    public void Dispose()
    {
        OpenGl.DeleteBuffer(_color);
        OpenGl.DeleteBuffer(_depth);
        Rlgl.UnloadFramebuffer(_frame);
    }

    void Resize(int width, int height)
    {
        OpenGl.DeleteBuffer(_color);
        OpenGl.DeleteBuffer(_depth);
        // Stored before attaching, because `Attach` reads the size from these fields.
        _width = width;
        _height = height;
        _color = Attach(FramebufferAttachType.ColorChannel0, Color);
        _depth = Attach(FramebufferAttachType.Depth, Depth);
    }

    uint Attach(FramebufferAttachType place, int format)
    {
        // With `true` this makes a renderbuffer, not a texture. The next call sets samples and
        // format, so the same path serves colour too.
        var buffer = Rlgl.LoadTextureDepth(_width, _height, true);
        OpenGl.Resize(buffer, Samples, format, _width, _height);
        Rlgl.FramebufferAttach(_frame, buffer, place, FramebufferAttachTextureType.Renderbuffer, 0);
        return buffer;
    }
}
