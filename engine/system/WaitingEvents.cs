using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// Looks at the events that wait for the window, and leaves them where they are.
static unsafe partial class WaitingEvents
{
    /// Whether the left button's press is among them. On a Mac nobody may look; there the loop's frequent listening has to do.
    public static bool HoldAPress() => OperatingSystem.IsLinux() ? OfX() : OperatingSystem.IsWindows() && OfWindows();

    static bool OfX()
    {
        var found = false;
        var room = stackalloc long[24];
        if (glXGetCurrentDisplay() is not 0 and var display)
            XCheckIfEvent(display, room, &Note, &found);
        return found;
    }

    /// Never takes an event, so X shows it all of them.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Note(nint display, int* e, bool* found)
    {
        const int ButtonPress = 4, ButtonField = 21, Left = 1;
        *found |= e[0] == ButtonPress && e[ButtonField] == Left;
        return 0;
    }

    static bool OfWindows()
    {
        const uint LeftButtonDown = 0x0201, Leave = 0;
        var room = stackalloc long[8];
        return PeekMessageW(room, 0, LeftButtonDown, LeftButtonDown, Leave) != 0;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckIfEvent(nint display, long* taken, delegate* unmanaged[Cdecl]<nint, int*, bool*, int> takes, bool* argument);

    [LibraryImport("user32.dll")]
    private static partial int PeekMessageW(long* message, nint window, uint first, uint last, uint remove);
}
