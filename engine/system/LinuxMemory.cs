using System.Runtime.InteropServices;

namespace Engine;

/// Tells the C library what to do with the memory of pictures and textures.
static partial class LinuxMemory
{
    const int MmapThreshold = -3, Kilobyte = 1024;

    /// Whatever is as large as a picture goes back to the system once it is freed. By itself the library soon keeps it, for each thread on its own,
    /// and hundreds of megabytes lie there that nobody uses.
    public static void GiveBack() => mallopt(MmapThreshold, 256 * Kilobyte);

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int parameter, int value);
}
