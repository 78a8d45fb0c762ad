namespace Wendlow.Server;

/// A call of the player-data client after its signature was found good.
/// "Key" names the record it acts on and may be empty; "Machine" is the one whose application key signed it.
sealed record Call(string Machine, string Key, JsonObject? Body)
{
    public JsonObject Document => Body ?? throw new Refusal(Refused.Unreadable, "the body is missing");

    public T Read<T>() => Document.Deserialize<T>(Json.Plain)!;
}

/// What a call is answered with. Only the start fills the id: in any other reply it would change the player of the device.
sealed record Reply(object? Data, string? Id = null, int Code = 0);

/// One thing that can be asked. A call that writes is answered from memory when the client repeats it.
sealed record Endpoint(Func<Call, Reply> Answer, bool Writes = false);
