namespace Wendlow.Server;

/// A call of the player-data client after its signature was found good.
/// "Key" names the record it acts on and may be empty; "Machine" is the one whose application key signed it.
sealed record Call(string Machine, string Key, JsonObject? Body)
{
    const int LongestText = 1000;

    public JsonObject Document => Body ?? throw new Refusal(Refused.Unreadable, "the body is missing");

    public T Read<T>() => Document.Deserialize<T>(Json.Plain)!;

    /// A member of the body that holds a short text, or nothing.
    public string? Text(string name)
    {
        if (Document[name] == null)
            return null;
        var text = Document.Text(name) ?? throw new Refusal(Refused.Unreadable, $"{name} is no text");
        Limits.AtMost(LongestText, text.Length, $"characters in {name}");
        return text;
    }
}

/// What a call is answered with. Only the start fills the id: in any other reply it would change the player of the device.
sealed record Reply(object? Data, string? Id = null, int Code = 0);

/// One thing that can be asked. A call that writes is answered from memory when the client repeats it.
/// One that searches may take long. `Check` comes first and holds up nobody: it is the place for refusing what is too much.
sealed record Endpoint(Func<Call, Reply> Answer, bool Writes = false, bool Searches = false, Action<Call>? Check = null);
