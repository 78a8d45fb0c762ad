using Raylib_cs;

namespace Engine;

/// A frame beside the window: with several samples for each pixel, in which edges come out smooth, or without any, and then it may be smaller.
sealed class SceneFrame(int samples)
{
    /// OpenGL's formats: four bytes of colour, three of depth.
    const int Color = 0x8058, Depth = 0x81A6;

    readonly uint _frame = Rlgl.LoadFramebuffer();
    uint _color, _depth;
    int _width, _height;

    public void Begin(int width, int height)
    {
        Resize(width, height);
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearScreenBuffers();
    }

    public void CopyTo(SceneFrame other)
    {
        other.Resize(_width, _height);
        OpenGl.Copy(_frame, _width, _height, other._frame, _width, _height);
    }

    public void ToWindow(int width, int height)
    {
        OpenGl.Copy(_frame, _width, _height, 0, width, height);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
    }

    void Resize(int width, int height)
    {
        if (width == _width && height == _height)
            return;
        OpenGl.DeleteBuffer(_color);
        OpenGl.DeleteBuffer(_depth);
        _width = width;
        _height = height;
        _color = Attach(FramebufferAttachType.ColorChannel0, Color);
        _depth = Attach(FramebufferAttachType.Depth, Depth);
    }

    uint Attach(FramebufferAttachType place, int format)
    {
        // Raylib makes only buffers for depth. Its real format and its samples come with the next call.
        var buffer = Rlgl.LoadTextureDepth(_width, _height, true);
        OpenGl.Resize(buffer, samples, format, _width, _height);
        Rlgl.FramebufferAttach(_frame, buffer, place, FramebufferAttachTextureType.Renderbuffer, 0);
        return buffer;
    }
}
