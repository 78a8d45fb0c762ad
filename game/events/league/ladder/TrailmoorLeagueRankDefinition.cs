namespace Wendlow;

/// One rank of the league.
public sealed class TrailmoorLeagueRankDefinition(string? number, string? nameTerm, Picture? icon, Picture? background)
{
    public TrailmoorLeagueRankDefinition() : this(null, null, null, null)
    {
    }

    /// The lowest rank is 1.
    public string? Number { get; set; } = number;

    /// The key of its text.
    public string? Name { get; set; } = nameTerm;

    public Picture? Icon { get; set; } = icon;
    public Picture? Background { get; set; } = background;
}
