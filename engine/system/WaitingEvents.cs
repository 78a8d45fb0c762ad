using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Presses = System.Collections.Generic.List<(bool Down, System.Numerics.Vector2 Place)>;

namespace Engine;

/// Looks at the events that wait for the window.
static unsafe partial class WaitingEvents
{
    /// Adds what the left button does in them, and where in the window. On a Mac nobody may look; there the loop's frequent listening has to do.
    public static void FindPresses(Presses found, bool held)
    {
        if (OperatingSystem.IsLinux())
            FindInX(found, &Note);
        else if (OperatingSystem.IsWindows())
            FindInWindows(found, held);
    }

    /// Adds for each key that is struck in them whether Control and Shift were held. Only X tells.
    public static void FindHeldWithKeys(HeldWithKeys found)
    {
        if (OperatingSystem.IsLinux())
            FindInX(found, &NoteKey);
    }

    /// Whether a part of the window is to be seen again. Without a compositor X has not kept its picture. Nobody else needs these events.
    public static bool TakeUncovered()
    {
        const int Expose = 12;
        var uncovered = false;
        var room = stackalloc long[24];
        if (OperatingSystem.IsLinux() && glXGetCurrentDisplay() is not 0 and var display)
            while (XCheckTypedEvent(display, Expose, room) != 0)
                uncovered = true;
        return uncovered;
    }

    static void FindInX<T>(T found, delegate* unmanaged[Cdecl]<nint, int*, nint, int> note) where T : class
    {
        var room = stackalloc long[24];
        using var handle = new GCHandle<T>(found);
        if (glXGetCurrentDisplay() is not 0 and var display)
            XCheckIfEvent(display, room, note, GCHandle<T>.ToIntPtr(handle));
    }

    /// Never takes an event, so X shows it all of them.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Note(nint display, int* e, nint found)
    {
        const int ButtonPress = 4, ButtonRelease = 5, X = 16, Y = 17, ButtonField = 21, Left = 1;
        if (e[0] is ButtonPress or ButtonRelease && e[ButtonField] == Left)
            GCHandle<Presses>.FromIntPtr(found).Target.Add((e[0] == ButtonPress, new(e[X], e[Y])));
        return 0;
    }

    /// A key that is held comes again and again, but is struck once.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int NoteKey(nint display, int* e, nint found)
    {
        const int KeyPress = 2, KeyRelease = 3, HeldField = 20, KeyField = 21, Shift = 1, Control = 4;
        var keys = GCHandle<HeldWithKeys>.FromIntPtr(found).Target;
        if (e[0] == KeyPress && e[KeyField] != keys.LastDown)
        {
            keys.LastDown = e[KeyField];
            keys.Add(((e[HeldField] & Control) != 0, (e[HeldField] & Shift) != 0));
        }
        else if (e[0] == KeyRelease && e[KeyField] == keys.LastDown)
            keys.LastDown = 0;
        return 0;
    }

    /// The system shows only the first of each kind. Which of them is older follows from how the button stood before.
    static void FindInWindows(Presses found, bool held)
    {
        const uint LeftButtonDown = 0x0201, LeftButtonUp = 0x0202, Leave = 0;
        const int PlaceField = 3;
        var message = stackalloc nint[8];
        foreach (var down in new[] { !held, held })
        {
            var kind = down ? LeftButtonDown : LeftButtonUp;
            if (PeekMessageW(message, 0, kind, kind, Leave) != 0)
                found.Add((down, new((short)message[PlaceField], (short)(message[PlaceField] >> 16))));
        }
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckIfEvent(nint display, long* taken, delegate* unmanaged[Cdecl]<nint, int*, nint, int> takes, nint argument);

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckTypedEvent(nint display, int kind, long* taken);

    [LibraryImport("user32.dll")]
    private static partial int PeekMessageW(nint* message, nint window, uint first, uint last, uint remove);

    public sealed class HeldWithKeys : List<(bool Commanding, bool Shifting)>
    {
        /// The key that was struck last, as long as it is down.
        public int LastDown { get; set; }
    }
}
