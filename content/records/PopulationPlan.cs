namespace Wendlow.Content;

/// How many simulated players there are, how far they have come, where they live and what they call themselves.
public sealed class PopulationPlan(JsonEntry entry)
{
    public int Persons { get; } = entry.Whole("persons", 200, 10000);
    public int NewcomersADay { get; } = entry.Whole("newcomersADay", 0, 100);

    /// In days: nobody has begun to play longer ago.
    public int LongestPast { get; } = entry.Whole("longestPast", 30);

    /// So many have less than the beginner's score, and half have less than the middle one.
    public int Beginners { get; } = entry.Whole("beginners", 1, 200);
    public int BeginnerScore { get; } = entry.Whole("beginnerScore", 20);
    public int MiddleScore { get; } = entry.Whole("middleScore", 200);

    /// What the best has more than the main road through all cities brings, and how many pairs in the ranking have the same points.
    public int BestBeyondCities { get; } = entry.Whole("bestBeyondCities", 1000);
    public int EqualPairs { get; } = entry.Whole("equalPairs", 0, 100);

    /// Points on a day of play.
    public int MiddlePace { get; } = entry.Whole("middlePace", 20);
    public int BestPace { get; } = entry.Whole("bestPace", 20);

    /// Those who play less than weekly.
    public float RareShare { get; } = entry.Number("rareShare", 0, 0.5f);
    public float PassShare { get; } = entry.Number("passShare", 0, 1);

    /// Those who have kept the name that the game gave them.
    public float UnnamedShare { get; } = entry.Number("unnamedShare", 0, 0.5f);

    /// What the main road has brought at the end of each city. Further cities bring as much as the last.
    public IReadOnlyList<float> CityScores { get; } = entry.Numbers("cityScores", 8, 1, 100000);

    /// The persons and the open teams in the country of a real player.
    public int Neighbours { get; } = entry.Whole("neighbours", 60, 300);
    public int NeighbourTeams { get; } = entry.Whole("neighbourTeams", 1, 12);
    public int Teams { get; } = entry.Whole("teams", 12, 200);
    public int HighestMinLevel { get; } = entry.Whole("highestMinLevel");

    /// The halves of nicknames.
    public IReadOnlyList<string> Moods { get; } = entry.Texts("moods", 10, longest: 7);
    public IReadOnlyList<string> Creatures { get; } = entry.Texts("creatures", 10, longest: 7);

    public IReadOnlyList<string> TeamBeginnings { get; } = entry.Texts("teamBeginnings", 15, longest: 8);
    public IReadOnlyList<string> TeamEndings { get; } = entry.Texts("teamEndings", 15, longest: 8);
    public IReadOnlyList<Region> Regions { get; } = entry.Many("regions", it => new Region(it), 1);

    /// Countries whose people have the same given names.
    public sealed class Region(JsonEntry entry)
    {
        public IReadOnlyList<Homeland> Countries { get; } =
            entry.Many("countries", it => new Homeland(it.Country("code").ToUpperInvariant(), it.Number("zone", -12, 14), it.Whole("share", 1, 100)), 1);

        public IReadOnlyList<string> Names { get; } = entry.Texts("names", 5, longest: 8);
    }
}

/// A country, the hours that its clocks are ahead of UTC, and how many live there compared with the others.
public sealed record Homeland(string Code, double Zone, int Share = 1);
