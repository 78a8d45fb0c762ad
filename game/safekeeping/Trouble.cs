namespace Wendlow;

/// Why the journey cannot be loaded or saved, in the player's words.
public sealed record Trouble(string Title, string Cause, string Advice)
{
    /// None for a failure that has nothing to do with the disk or the service.
    public static Trouble? Of(Exception failure) => failure switch
    {
        StorageException storage => Of(storage.Fault),
        ServiceException { Refusal: var code } when Enum.IsDefined((StorageFault)code) => Of((StorageFault)code),
        ServiceException { Refusal: not 0 } => Named("Refused"),
        _ when FileErrors.FaultOf(failure) is { } fault => Of(fault),
        IOException { HResult: FileErrors.Held } => Of(StorageFault.NotWritable),
        ServiceException or IOException => Named("NoService"),
        _ => null,
    };

    public static Trouble Of(StorageFault fault) => Named(fault.ToString());

    public static Trouble OfSaving(Exception failure) =>
        failure is IOException ? Of(FileErrors.FaultOf(failure) ?? StorageFault.NotWritable) : Of(failure) ?? Named("Unknown");

    static Trouble Named(string name) =>
        new(Terms.Get($"Trouble/{name}/Title"), Terms.Get($"Trouble/{name}/Cause"), Terms.Format($"Trouble/{name}/Advice", Files.Data));
}
