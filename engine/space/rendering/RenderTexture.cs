using Raylib_cs;

namespace Engine;

/// A texture into which a camera draws, its lowest row first. It takes room on the graphics card when it is first drawn into.
public sealed class RenderTexture(int width, int height) : IDisposable
{
    static readonly PerRun<Dictionary<string, RenderTexture>> Published = new(() => []);

    uint _frame;

    /// By name, for whatever wants to show one without knowing who draws it.
    public static IDictionary<string, RenderTexture> Globals => Published.Value;

    public int Width => width;
    public int Height => height;
    public SceneTexture Texture { get; } = new(new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), reduced: false);

    /// Off: what is drawn lies over the last picture.
    public bool Clears { get; set; } = true;

    public void Dispose()
    {
        if (_frame != 0)
            Rlgl.UnloadFramebuffer(_frame);
        _frame = 0;
        Texture.Dispose();
    }

    internal void Begin()
    {
        var isNew = _frame == 0;
        if (isNew)
        {
            _frame = Rlgl.LoadFramebuffer();
            var depth = Rlgl.LoadTextureDepth(width, height, true);
            Rlgl.FramebufferAttach(_frame, Texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            Rlgl.FramebufferAttach(_frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        }
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, width, height);
        if (Clears || isNew)
            Rlgl.ClearScreenBuffers();
    }
}
