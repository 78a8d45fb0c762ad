using System.Text.RegularExpressions;

namespace Wendlow.Server;

/// Plays a newsletter: an address counts as confirmed after a while, and its present is given once. No mail is sent, so no address is kept.
sealed partial class NewsletterApi(Documents documents, TimeProvider clock)
{
    // What the codes of the replies mean. A sign-up and a claim have some of their own under the same numbers.
    const int Done = 0, FieldsMissing = 1, Waiting = 2, NotSignedUp = 3;
    const int BadAddress = 2, Pending = 4, ClaimedBefore = 1;
    const int SecondsToConfirm = 20, LongestId = 64, LongestAddress = 254;

    const int MostReaders = 10_000;
    const string Readers = "newsletter";

    readonly Shelf<Reader> _readers = new(documents, Readers);

    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["is_confirmed.php"] = form => IdOf(form) is { } id ? Status(Get(id)) : Status(new(), FieldsMissing),
        ["signup.php"] = form => IdOf(form) is { } id && form.Has("e") ? SignUp(id, form) : Status(new(), FieldsMissing),
        ["claim.php"] = form => Claim(IdOf(form) ?? throw new Refusal(Refused.Unreadable, "the reader is missing"), form.Claim),
        ["reset.php"] = form => IdOf(form) is { } id ? Reset(id) : Status(new(), FieldsMissing),
    };

    long Now => clock.GetUtcNow().ToUnixTimeSeconds();

    static string? IdOf(Form form) => form.Text("i") is { Length: > 0 and <= LongestId } id && form.Text("game") != "" ? id : null;

    Reader Get(string id) => _readers.Get(id) ?? new();

    // A clock that was set back keeps nobody waiting.
    bool IsConfirmed(Reader reader) => reader.SignedUp is { } time && Math.Abs(Now - time) >= SecondsToConfirm;

    Reply Status(Reader reader, int? code = null) => new(
        new { Confirmed = IsConfirmed(reader), Claimed = reader.Claim != null },
        Code: code ?? (IsConfirmed(reader) ? Done : reader.SignedUp != null ? Waiting : NotSignedUp));

    Reply SignUp(string id, Form form) => form.Text("e").Length > LongestAddress || !MailAddress.IsMatch(form.Text("e"))
        ? Status(Get(id), BadAddress)
        : documents.Together(() =>
        {
            var reader = Get(id);
            if (reader.SignedUp == null)
            {
                form.Adds(Readers, MostReaders);
                _readers.Put(id, reader = reader with { SignedUp = Now });
                documents.KeepNewest(Readers, MostReaders);
            }
            return Status(reader, IsConfirmed(reader) ? Done : Pending);
        });

    /// The number of the first claim is granted again, since its answer may have been lost.
    Reply Claim(string id, string claim) => documents.Together<Reply>(() =>
    {
        var reader = Get(id);
        if (reader.Claim != null)
            return new(0, Code: claim != "" && claim == reader.Claim ? Done : ClaimedBefore);
        if (!IsConfirmed(reader))
            throw new Refusal(Refused.NotAllowed, "the address is not confirmed");
        _readers.Put(id, reader with { Claim = claim });
        return new(0);
    });

    /// The present stays given.
    Reply Reset(string id) => documents.Together(() =>
    {
        var reader = Get(id) with { SignedUp = null };
        if (reader.Claim == null)
            _readers.Delete(id);
        else _readers.Put(id, reader);
        return Status(reader, Done);
    });

    [GeneratedRegex(@"\A[^@\s]+@[^@\s]+\.[^@\s]+\z")]
    private static partial Regex MailAddress { get; }

    sealed record Reader(long? SignedUp = null, string? Claim = null);
}
