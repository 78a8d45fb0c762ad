namespace Wendlow.Server;

/// What is heard of a team record that a client sends. All else in it is the service's own business.
sealed record TeamEdit(
    string? Name, string? Description, int? Avatar, int? MinLevel, bool? Public, string? CreatorCountryCode, long? CountryChangedTimestamp,
    List<TeamLogEntry>? TeamLogEntries)
{
    const int ShortestText = 4, LongestName = 20, LongestDescription = 300;

    /// The settings, which are the leader's to change.
    public void ApplyTo(Team team, DateTimeOffset now)
    {
        // A name that is too long is refused below, not cut. Two more letters are let through, since the cut takes one more where it meets a pictograph.
        team.Name = Texts.Clean(Name ?? team.Name, LongestName + 2);
        team.Description = Texts.Clean(Description ?? team.Description, LongestDescription);
        if (team.Name.Length is < ShortestText or > LongestName)
            throw new Refusal(Refused.NotAllowed, "the name is too short or too long");
        if (team.Description.Length < ShortestText)
            throw new Refusal(Refused.NotAllowed, "the description is too short");
        team.Avatar = Math.Max(Avatar ?? team.Avatar, 0);
        team.MinLevel = Math.Max(MinLevel ?? team.MinLevel, 0);
        team.Public = Public ?? team.Public;
        if (CreatorCountryCode is { Length: 2 } code && code.All(char.IsAsciiLetter))
            team.CreatorCountryCode = code;
        if (CountryChangedTimestamp is { } changed)
            team.CountryChangedTimestamp = Math.Clamp(changed, 0, now.ToUnixTimeSeconds());
    }
}
