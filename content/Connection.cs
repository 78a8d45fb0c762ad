namespace Wendlow.Content;

/// Where a world is reached, and the secrets that let one machine's game in.
public sealed record Connection
{
    /// Root of all addresses, ending in "/".
    public required string Address { get; init; }

    /// Tells whose installation is calling: every machine has a key of its own.
    public required string ApplicationKey { get; init; }

    public required string ApiSecret { get; init; }
    public required string FirstSalt { get; init; }
    public required string SecondSalt { get; init; }
    public required string ContentKey { get; init; }
    public required string AnalyticsToken { get; init; }
    public required string AnalyticsSecret { get; init; }
    public required string PushToken { get; init; }
    public required string PushSecret { get; init; }

    /// Path of the player data below the address; its client joins the two itself.
    public const string PlayerDataPath = "wendlow";

    /// Path of the film that greets a new player. It leads to a Lottie animation; the name stays, since reports carry it.
    public const string IntroFilmPath = "wdlo/WDLO_540_Compressed.mp4";

    public string IntroFilmAddress => Address + IntroFilmPath;
    public string ContentAddress => Address + "go/";
    public string AnalyticsAddress => Address + "analytics/";
    public string PushAddress => Address + "push/";
    public string NewsletterAddress => Address + "newsletter/";
    public string FeedbackAddress => Address + "feedback/";
    public string CreatorsAddress => Address + "creators/";
    public string SignInAddress => Address + "sign-in/";

    /// Only the address: whatever is printed ends in a log one day.
    public override string ToString() => Address;
}
