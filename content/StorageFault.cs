namespace Wendlow.Content;

/// Why a world cannot store anything. The numbers are the codes with which it refuses a call then.
public enum StorageFault
{
    DiskFull = 6,
    NotWritable = 7,
    Damaged = 8,
}

/// A world cannot come up, and its files are the reason.
public sealed class StorageException(StorageFault fault, string folder, Exception cause) : Exception($"{fault}: {folder}", cause)
{
    public StorageFault Fault => fault;
}

public static class FileErrors
{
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
