using System.Runtime.InteropServices;

namespace Engine;

/// Asks X for what a window needs, because opening one without it ends the process.
static partial class LinuxDisplay
{
    public static string? Missing()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out _))
            return "No window: the X library is missing. Install the package libx11-6.";
        if (!NativeLibrary.TryLoad("libGL.so.1", out _))
            return "No window: OpenGL is missing. Install the packages libgl1, libglx-mesa0 and libgl1-mesa-dri.";
        var display = XOpenDisplay(null);
        if (display == 0)
            return "No window: there is no display. Start the game on a desktop, or under xvfb-run (package xvfb).";
        var drawable = XQueryExtension(display, "GLX", out _, out _, out _);
        XCloseDisplay(display);
        return drawable ? null : "No window: this display cannot draw with OpenGL. Start it with GLX (Xvfb +extension GLX).";
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial void XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);
}
