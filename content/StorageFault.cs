namespace Wendlow.Content;

/// Why a world cannot store anything. The numbers are the codes with which it refuses a call then.
public enum StorageFault
{
    DiskFull = 6,
    NotWritable = 7,
    Damaged = 8,
}

/// A world cannot come up, and its files are the reason.
public sealed class StorageException(StorageFault fault, string folder, Exception cause) : Exception(Describe(fault, folder), cause)
{
    public StorageFault Fault => fault;

    static string Describe(StorageFault fault, string folder) => fault switch
    {
        StorageFault.DiskFull => $"The disk is full: {folder}",
        StorageFault.NotWritable => $"Nothing can be written here: {folder}",
        _ => $"The world's files are damaged: {folder}",
    };
}

public static class FileErrors
{
    /// On Windows a file is closed to us while somebody else has it open, such as a guard against viruses.
    public const int Held = unchecked((int)0x80070020);

    /// Such a guard is soon done. `isHeld` tells which other errors come of it. The engine has the like for itself, since neither project knows the other.
    public static T Patiently<T>(Func<T> work, Func<Exception, bool>? isHeld = null, int retries = 20)
    {
        for (var left = retries; ; left--)
            try
            {
                return work();
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && left > 0
                && (e is UnauthorizedAccessException or IOException { HResult: Held } || isHeld?.Invoke(e) == true))
            {
                Thread.Sleep(50);
            }
    }

    /// None for an error that says nothing about the disk.
    public static StorageFault? FaultOf(Exception error) => error switch
    {
        UnauthorizedAccessException => StorageFault.NotWritable,
        // No room and no quota on Linux and macOS, and the two ways in which Windows says so.
        IOException { HResult: 28 or 122 or 69 or unchecked((int)0x80070070) or unchecked((int)0x80070027) } => StorageFault.DiskFull,
        // A disk that is mounted for reading, or protected against writing.
        IOException { HResult: 30 or unchecked((int)0x80070013) } => StorageFault.NotWritable,
        _ => null,
    };
}
