using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// Without a sound card, Linux's sound library would fill the terminal with complaints. The game's own log says it in one line.
static unsafe class LinuxSound
{
    public static void Hush()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var export))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)export)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }
}
