namespace Wendlow.Server;

/// Ends a call that is not answered. The reason goes to the log, the number to the caller.
sealed class Refusal(Refused code, string reason) : Exception(reason)
{
    public Refused Code => code;
}

/// The numbers of `StorageFault` follow.
enum Refused
{
    UnknownEndpoint = 1,
    Unreadable = 2,
    WronglySigned = 3,
    NotAllowed = 4,
    NotFound = 5,
}
