/*
 * Sorts exceptions into storage faults by SQLite result code, leaving the rest to FileErrors.
 */
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Wendlow.Server;

static class DatabaseErrors
{
    /// <summary>
    /// The low byte holds the primary code, SQLITE_IOERR, so FaultOf must test this before
    /// NotWritable, which would match it too.
    /// </summary>
    const int NoRoomForSharedMemory = SQLITE_IOERR | 19 << 8;

    /// None for an error that is not the storage's.
    public static StorageFault? FaultOf(Exception error) => error switch
    {
        SqliteException { SqliteErrorCode: SQLITE_FULL } or SqliteException { SqliteExtendedErrorCode: NoRoomForSharedMemory } => StorageFault.DiskFull,
        SqliteException { SqliteErrorCode: SQLITE_READONLY or SQLITE_CANTOPEN or SQLITE_PERM or SQLITE_IOERR } => StorageFault.NotWritable,
        SqliteException { SqliteErrorCode: SQLITE_CORRUPT or SQLITE_NOTADB } => StorageFault.Damaged,
        _ => FileErrors.FaultOf(error),
    };
}
