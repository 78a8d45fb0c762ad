using System.Runtime.InteropServices;

namespace Engine;

/// The few calls that raylib does not pass on.
static unsafe class OpenGl
{
    const int Renderbuffer = 0x8D41, Read = 0x8CA8, Draw = 0x8CA9, ColorBuffer = 0x4000, Nearest = 0x2600, Linear = 0x2601;

    /// What drivers call themselves that draw without a graphics card.
    static readonly string[] Processors = ["llvmpipe", "softpipe", "Apple Software Renderer", "D3D12 (Microsoft Basic Render Driver)"];

    static readonly nint Library = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1");

    static readonly delegate* unmanaged<int, uint, void> Bind = (delegate* unmanaged<int, uint, void>)Find("glBindRenderbuffer");
    static readonly delegate* unmanaged<int, int, int, int, int,
        void> Store = (delegate* unmanaged<int, int, int, int, int, void>)Find("glRenderbufferStorageMultisample");
    static readonly delegate* unmanaged<int, uint*, void> Delete = (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
    static readonly delegate* unmanaged<int, uint, void> Frame = (delegate* unmanaged<int, uint, void>)Find("glBindFramebuffer");

    static readonly delegate* unmanaged<uint, uint, void> Sampler = (delegate* unmanaged<uint, uint, void>)Find("glBindSampler");

    static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> Blit =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("glBlitFramebuffer");

    /// Whether the processor draws, for want of a graphics card.
    public static bool OnProcessor()
    {
        const int Renderer = 0x1F01;
        var name = Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)Find("glGetString"))(Renderer)) ?? "";
        return Processors.Any(it => name.StartsWith(it, StringComparison.Ordinal));
    }

    /// Gives a buffer its format, its size, and so many samples for each pixel; 0 makes a plain one.
    public static void Resize(uint buffer, int samples, int format, int width, int height)
    {
        Bind(Renderbuffer, buffer);
        Store(Renderbuffer, samples, format, width, height);
        Bind(Renderbuffer, 0);
    }

    public static void DeleteBuffer(uint buffer) => Delete(1, &buffer);

    /// Has a texture in this slot be read by its own settings. Those that Skia leaves there would hold instead: nothing reduced, nothing repeated.
    public static void ReadPlainly(int slot) => Sampler((uint)slot, 0);

    /// Mixes the samples of each pixel, or stretches the frame, on the way to another one. The window is number 0.
    public static void Copy(uint frame, int width, int height, uint to, int newWidth, int newHeight)
    {
        Frame(Read, frame);
        Frame(Draw, to);
        Blit(0, 0, width, height, 0, 0, newWidth, newHeight, ColorBuffer, width == newWidth ? Nearest : Linear);
        Frame(Read, 0);
    }

    static nint Find(string name)
    {
        if (NativeLibrary.TryGetExport(Library, name, out var found))
            return found;
        var search = OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddress";
        fixed (byte* text = System.Text.Encoding.ASCII.GetBytes(name + '\0'))
            return ((delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(Library, search))(text);
    }
}
