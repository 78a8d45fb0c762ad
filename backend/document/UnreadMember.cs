namespace Olvix;

/// A member of a stored document that this version of the game cannot read, or not all of it. `Read` is what the game made of it.
sealed record UnreadMember(string Name, JToken Stored, JToken? Read)
{
    /// As long as the game has not changed its own value, the member is not sent, so the service keeps it as it was. After that the game's
    /// value counts, or the player could not go on, and the old one is kept beside it.
    public void KeepIn(JObject document)
    {
        if (JToken.DeepEquals(document[Name], Read))
            document.Remove(Name);
        else
            document["Unread_" + Name] = Stored;
    }
}
