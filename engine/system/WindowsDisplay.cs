using System.Runtime.InteropServices;

namespace Engine;

/// Asks Windows for a context of OpenGL 3.3, because opening a window without one ends the process.
static unsafe partial class WindowsDisplay
{
    /// Only a context that was really made proves that there is a driver. Without one Windows itself draws, by OpenGL 1.1.
    public static bool CanDraw()
    {
        const uint Popup = 0x8000_0000;
        var window = CreateWindowExW(0, "STATIC", "", Popup, 0, 0, 1, 1, 0, 0, 0, 0);
        var device = GetDC(window);
        var can = CanDraw(device);
        _ = ReleaseDC(window, device);
        _ = DestroyWindow(window);
        return can;
    }

    static bool CanDraw(nint device)
    {
        const int Major = 0x2091, Minor = 0x2092, Profile = 0x9126, Core = 1;
        const uint DoubleBufferedWindowForOpenGl = 0x25;
        var wanted = new PixelFormat { Size = (ushort)sizeof(PixelFormat), Version = 1, Flags = DoubleBufferedWindowForOpenGl, ColorBits = 32 };
        if (SetPixelFormat(device, ChoosePixelFormat(device, &wanted), &wanted) == 0 || wglCreateContext(device) is not (not 0 and var simple))
            return false;
        // Only in a simple context does the driver tell how to make another.
        _ = wglMakeCurrent(device, simple);
        var create = (delegate* unmanaged<nint, nint, int*, nint>)wglGetProcAddress("wglCreateContextAttribsARB");
        int* version = stackalloc[] { Major, 3, Minor, 3, Profile, Core, 0 };
        var context = create != null ? create(device, 0, version) : 0;
        _ = wglMakeCurrent(0, 0);
        if (context != 0)
            _ = wglDeleteContext(context);
        _ = wglDeleteContext(simple);
        return context != 0;
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint CreateWindowExW(
        uint look, string kind, string title, uint style, int x, int y, int width, int height, nint parent, nint menu, nint module, nint argument);

    [LibraryImport("user32.dll")]
    private static partial int DestroyWindow(nint window);

    [LibraryImport("user32.dll")]
    private static partial nint GetDC(nint window);

    [LibraryImport("user32.dll")]
    private static partial int ReleaseDC(nint window, nint device);

    [LibraryImport("gdi32.dll")]
    private static partial int ChoosePixelFormat(nint device, PixelFormat* wanted);

    [LibraryImport("gdi32.dll")]
    private static partial int SetPixelFormat(nint device, int format, PixelFormat* wanted);

    [LibraryImport("opengl32.dll")]
    private static partial nint wglCreateContext(nint device);

    [LibraryImport("opengl32.dll")]
    private static partial int wglDeleteContext(nint context);

    [LibraryImport("opengl32.dll")]
    private static partial int wglMakeCurrent(nint device, nint context);

    [LibraryImport("opengl32.dll", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint wglGetProcAddress(string name);

    struct PixelFormat
    {
        public ushort Size, Version;
        public uint Flags;
        public byte Kind, ColorBits;
        public fixed byte Others[26];
    }
}
