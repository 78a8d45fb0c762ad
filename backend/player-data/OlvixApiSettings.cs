namespace Olvix;

/// Where the player-data service is, and what proves to it that this game may ask.
public sealed record OlvixApiSettings
{
    /// With the service's path; endpoints are added as they are.
    public required string Address { get; init; }

    public required string ApplicationKey { get; init; }
    public required string ApiSecret { get; init; }
    public required string FirstSalt { get; init; }
    public required string SecondSalt { get; init; }

    /// How many seconds an attempt may take.
    public float Timeout { get; init; } = 15;
}
