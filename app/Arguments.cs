namespace Wendlow;

/// What the game was started with. `LaunchAddress` is a link to one of its screens, not the address of a service.
sealed record Arguments(bool Developer = false, string? WorldFile = null, string? LaunchAddress = null, string? Language = null)
{
    public const string Usage = "Usage: Wendlow [--dev] [--language CODE] [--world NAME.world.json]";

    /// None for arguments that make no sense.
    public static Arguments? Read(ReadOnlySpan<string> words) => new Arguments().With(words);

    Arguments? With(ReadOnlySpan<string> words) => words switch
    {
        [] => this,
        ["--dev", .. var rest] => (this with { Developer = true }).With(rest),
        ["--language", var code, .. var rest] => (this with { Language = code }).With(rest),
        ["--world", var file, .. var rest] => (this with { WorldFile = file }).With(rest),
        [var address, .. var rest] when address.Contains("://") => (this with { LaunchAddress = address }).With(rest),
        _ => null,
    };
}
