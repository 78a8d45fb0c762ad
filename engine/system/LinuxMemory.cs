using System.Runtime.InteropServices;

namespace Engine;

/// Tells the C library what to do with the memory of pictures and textures.
static partial class LinuxMemory
{
    const int TrimThreshold = -1, MmapThreshold = -3, Kilobyte = 1024;

    public static void SetUp()
    {
        // Whatever is as large as a picture goes back to the system once it is freed. By itself the library soon keeps it, for each thread on its own,
        // and hundreds of megabytes lie there that nobody uses.
        mallopt(MmapThreshold, 256 * Kilobyte);
        // Software drawing needs some megabytes for a moment. Given back after each picture, they would cost more than all triangles.
        mallopt(TrimThreshold, 16 * 1024 * Kilobyte);
    }

    /// Also what lies between pieces that are still in use.
    public static void GiveBack() => malloc_trim(0);

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int parameter, int value);

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nint kept);
}
