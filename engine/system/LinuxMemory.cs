using System.Runtime.InteropServices;

namespace Engine;

/// Tells the C library what to do with the memory of pictures and textures.
static partial class LinuxMemory
{
    const int TrimThreshold = -1, MmapThreshold = -3, Kilobyte = 1024;

    public static void SetUp()
    {
        // By itself the library keeps freed pictures, for each thread on its own: hundreds of megabytes that nobody uses. So they go back to the system.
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
