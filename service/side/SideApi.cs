namespace Wendlow.Server;

/// The small hosts beside the content. They answer what a game needs to begin.
static class SideApi
{
    const int NotSignedUp = 3;

    /// Nobody's device can be reached from here, so nothing is delivered and no token ever turns out to be invalid.
    public static Dictionary<string, Func<Form, Reply>> Push => new()
    {
        ["send.php"] = _ => new(0),
        ["get_invalid_tokens.php"] = _ => new(Array.Empty<string>()),
    };

    public static Dictionary<string, Func<Form, Reply>> Newsletter => new()
    {
        ["is_confirmed.php"] = _ => new(new { Confirmed = false, Claimed = false }, Code: NotSignedUp),
    };
}
