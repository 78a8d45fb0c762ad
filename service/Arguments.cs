using System.Net;
using System.Text.RegularExpressions;

namespace Wendlow.Server;

/// What the service is asked to do when it runs alone: serve, or let in a guest of this name.
sealed partial record Arguments(string? Folder = null, IPAddress? Listen = null, string? Guest = null, string? Host = null, string? Inviter = null)
{
    public const string Usage = "Usage: service [--folder DIR] [--listen IP] | service guest NAME [--folder DIR] [--address HOST] [--invited-by PLAYER]";

    /// None for arguments that make no sense.
    public static Arguments? Read(ReadOnlySpan<string> words) => words is ["guest", var name, .. var rest]
        ? GuestName.IsMatch(name) && name != Settings.ThisMachine ? new Arguments(Guest: name).With(rest) : null
        : new Arguments().With(words);

    Arguments? With(ReadOnlySpan<string> words) =>
        words.IsEmpty ? this : words is [var option, var value, .. var rest] ? With(option, value)?.With(rest) : null;

    Arguments? With(string option, string value) => (option, Guest) switch
    {
        ("--folder", _) when value != "" => this with { Folder = value },
        ("--listen", null) when IPAddress.TryParse(value, out var address) => this with { Listen = address },
        ("--address", not null) when Uri.CheckHostName(value) != UriHostNameType.Unknown => this with { Host = value },
        ("--invited-by", not null) when Accounts.IsId(value) => this with { Inviter = value },
        _ => null,
    };

    // It becomes the name of a file.
    [GeneratedRegex(@"\A\w[\w-]{0,29}\z")]
    private static partial Regex GuestName { get; }
}
