using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// What the events that wait for the window tell of the player. On a Mac nobody may look; there the loop's frequent listening has to do.
sealed unsafe partial class WaitingEvents
{
    /// The key that was struck last, as long as it is down.
    int _lastDown;

    /// What the left button does, and where in the window.
    public List<(bool Down, Vector2 Place)> Presses { get; } = [];

    /// For each key that is struck, whether Control and Shift are held. Only X tells.
    public List<(bool Commanding, bool Shifting)> HeldWithKeys { get; } = [];

    /// `held` says how the left button stood before.
    public void Look(bool held)
    {
        Presses.Clear();
        HeldWithKeys.Clear();
        if (OperatingSystem.IsLinux())
            LookInX();
        else if (OperatingSystem.IsWindows())
            LookInWindows(held);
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

    void LookInX()
    {
        var room = stackalloc long[24];
        using var handle = new GCHandle<WaitingEvents>(this);
        if (glXGetCurrentDisplay() is not 0 and var display)
            XCheckIfEvent(display, room, &Note, GCHandle<WaitingEvents>.ToIntPtr(handle));
    }

    /// Never takes an event, so X shows it all of them.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Note(nint display, int* e, nint found)
    {
        const int KeyPress = 2, KeyRelease = 3, ButtonPress = 4, ButtonRelease = 5;
        const int X = 16, Y = 17, HeldField = 20, CodeField = 21, LeftButton = 1, Shift = 1, Control = 4;
        var (kind, code, events) = (e[0], e[CodeField], GCHandle<WaitingEvents>.FromIntPtr(found).Target);
        if (kind is ButtonPress or ButtonRelease && code == LeftButton)
            events.Presses.Add((kind == ButtonPress, new(e[X], e[Y])));
        // A key that is held comes again and again, but is struck once.
        else if (kind == KeyPress && code != events._lastDown)
        {
            events._lastDown = code;
            events.HeldWithKeys.Add(((e[HeldField] & Control) != 0, (e[HeldField] & Shift) != 0));
        }
        else if (kind == KeyRelease && code == events._lastDown)
            events._lastDown = 0;
        return 0;
    }

    /// The system shows only the first of each kind. Which of them is older follows from how the button stood before.
    void LookInWindows(bool held)
    {
        const uint LeftButtonDown = 0x0201, LeftButtonUp = 0x0202, Leave = 0;
        const int PlaceField = 3;
        var message = stackalloc nint[8];
        foreach (var down in new[] { !held, held })
        {
            var kind = down ? LeftButtonDown : LeftButtonUp;
            if (PeekMessageW(message, 0, kind, kind, Leave) != 0)
                Presses.Add((down, new((short)message[PlaceField], (short)(message[PlaceField] >> 16))));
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
}
