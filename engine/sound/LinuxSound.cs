using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// What Linux's sound libraries have to be told before they open the card.
static unsafe partial class LinuxSound
{
    /// Keeps 60 ms of sound ready: the usual third of that runs empty on a busy machine, and crackles. A value that the player has set stays.
    /// Native libraries do not see variables that .NET sets, so this asks the C library.
    public static void BufferMore() => _ = setenv("PULSE_LATENCY_MSEC", "60", overwrite: 0);

    /// Without a sound card they would fill the terminal with complaints. The game's own log says it in one line.
    public static void Hush()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var export))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)export)(&Ignore);
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrite);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }
}
