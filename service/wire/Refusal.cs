namespace Wendlow.Server;

/// Ends a call with a no. The reason goes to the log, the number to the caller.
sealed class Refusal(Refused code, string reason) : Exception(reason)
{
    public Refused Code => code;
}

/// The numbers between belong to `StorageFault`.
enum Refused
{
    UnknownEndpoint = 1,
    Unreadable = 2,
    WronglySigned = 3,
    NotAllowed = 4,
    NotFound = 5,

    /// Another installation has started with this player since.
    PlayedElsewhere = 9,
}
