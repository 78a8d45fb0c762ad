using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// Asks X for what a window needs, because opening one without it ends the process.
static unsafe partial class LinuxDisplay
{
    public static string? Missing()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out _))
            return "No window: the X library is missing. Install the package libx11-6.";
        if (!NativeLibrary.TryLoad("libGL.so.1", out _))
            return "No window: OpenGL is missing. Install the packages libgl1, libglx-mesa0 and libgl1-mesa-dri.";
        if (!NativeLibrary.TryLoad("libfontconfig.so.1", out _))
            return "No window: the library for letters is missing. Install the package libfontconfig1.";
        var display = XOpenDisplay(null);
        if (display == 0)
            return "No window: there is no display. Start the game on a desktop, or under xvfb-run (package xvfb).";
        // The connection stays open until the program ends: a virtual X server resets when its last client leaves, and refuses the next one meanwhile.
        if (!XQueryExtension(display, "GLX", out _, out _, out _))
            return "No window: this display cannot draw with OpenGL. Start it with GLX (Xvfb +extension GLX).";
        return CanDraw(display) ? null : "No window: there is no driver for OpenGL 3.3. Install that of the graphics card, or the package libgl1-mesa-dri.";
    }

    /// Only a context that was really made proves that there is a driver.
    static bool CanDraw(nint display)
    {
        const int DoubleBuffer = 5, Major = 0x2091, Minor = 0x2092, Profile = 0x9126, Core = 1;
        var handler = XSetErrorHandler(&Ignore);
        int* wanted = stackalloc[] { DoubleBuffer, 1, 0 };
        int* version = stackalloc[] { Major, 3, Minor, 3, Profile, Core, 0 };
        var configs = glXChooseFBConfig(display, 0, wanted, out var count);
        var create = (delegate* unmanaged<nint, nint, nint, int, int*, nint>)glXGetProcAddress("glXCreateContextAttribsARB");
        var context = count > 0 && create != null ? create(display, configs[0], 0, 1, version) : 0;
        XSync(display, 0);
        if (context != 0)
            glXDestroyContext(display, context);
        XSetErrorHandler(handler);
        return context != 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged[Cdecl]<nint, nint, int> XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport("libGL.so.1")]
    private static partial nint* glXChooseFBConfig(nint display, int screen, int* wanted, out int count);

    [LibraryImport("libGL.so.1", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint glXGetProcAddress(string name);

    [LibraryImport("libGL.so.1")]
    private static partial void glXDestroyContext(nint display, nint context);
}
