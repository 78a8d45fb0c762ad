namespace Wendlow.Server;

/// Where the service's lines go. What a caller did wrong is only information; an error is the fault of the service or of its disk.
sealed record ServiceLog(Action<string> Info, Action<string> Error)
{
    public static readonly ServiceLog None = new(_ => { }, _ => { });
}
