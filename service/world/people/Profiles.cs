/*
 * Builds the document of a simulated player and keeps it in line with her score. `New` makes one
 * with score 0; once its `PlayerScore` stands, `Complete` reads it and rewrites cities, souvenirs,
 * currencies, looks, team event totals and streak. Nothing is stored here: the caller hands the
 * document to `Population`. The random parts are drawn from her seed, so the same score gives them
 * again, while the streak and the time last seen follow from her sessions up to `now`.
 */
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Writes the documents of simulated players. All that a profile shows is worked out from score and seed, so it always fits.
sealed class Profiles(GameContent content)
{
    public const int MostLifebuoys = 3;

    const int ShownSouvenirs = 5, ShownStreakDays = 14, PointsForAQuestion = 6;
    const long PassLength = 30 * Day;

    /// <summary>
    /// The shares add up to 1, but each product is cut to a whole number, so together the counters
    /// may fall a few short of the right answers.
    /// </summary>
    static readonly (string Counter, double Share)[] RightAnswers =
        [("QuestionCorrects0", 0.12), ("QuestionCorrects1", 0.33), ("QuestionCorrects2", 0.32), ("QuestionCorrects3", 0.13), ("QuestionCorrectsWorld", 0.1)];

    /// <summary>
    /// A code listed twice in the content would throw here; one that is not listed gives a null
    /// name in `New`.
    /// </summary>
    readonly Dictionary<string, string> _countries = content.Countries.ToDictionary(it => it.Code, it => it.Name);
    /// <summary>
    /// `Opens` gives 0 if no level brings the item, and then streaks run from the first point on.
    /// </summary>
    readonly int _streakOpens = Opens(content, "DailyStreakUnlock");
    readonly int _teamEventsOpen = Opens(content, "TeamEventsUnlock");

    public Journeys Journeys { get; } = new(content);

    /// The points of the level that brings this item.
    public static int Opens(GameContent content, string? unlock) =>
        content.Levels.FirstOrDefault(level => level.Rewards.Any(it => it.ItemTypeName == unlock))?.Goal ?? 0;

    /// <summary>
    /// A later time that is already there wins, so calls may come in any order.
    /// </summary>
    public static void See(JsonObject document, long time) => document["LastSessionEnded"] = Math.Max(document.Number("LastSessionEnded"), time);

    /// <summary>
    /// The new end replaces the old one, so days left on a running pass are not carried over.
    /// </summary>
    public static void BuyPass(JsonObject document, long time) => document["PurchasedPassExpiresAt"] = time + PassLength;

    public JsonObject New(Person person) => new()
    {
        ["useDevMode"] = false,
        ["Username"] = person.Name,
        ["CountryCode"] = person.Country,
        ["CountryName"] = _countries.GetValueOrDefault(person.Country),
        ["CurrentLanguage"] = content.ChatIn(person.Country).Language,
        ["PlayerScore"] = 0,
        ["PlayerScoreTimestamp"] = person.Began,
        ["WeeklyScore"] = 0,
        ["WeeklyPeriod"] = Periods.Week(Time(person.Began)),
        ["MonthlyScore"] = 0,
        ["MonthlyPeriod"] = Periods.Month(Time(person.Began)),
        ["LastSessionEnded"] = person.Began,
        ["PurchasedPassExpiresAt"] = 0,
        // More than half of them have none, or raids would hardly ever hit.
        ["Lifebuoys"] = Math.Max(0, new Luck(person.Seed, -3).Between(-MostLifebuoys, MostLifebuoys)),
        ["TeamId"] = null,
        ["TrailmoorLeagueLevel"] = 0,
        ["TrailmoorLeagueSeasons"] = 0,
        ["TrailmoorLeagueBestScore"] = 0,
    };

    /// Brings all the rest into line with the score that the document holds at this time.
    public void Complete(Person person, JsonObject document, long now)
    {
        var score = document.Whole("PlayerScore");
        // Drawn from in a fixed order, here and in `Looks`. A draw added or moved in between would
        // change the later traits of every person.
        var nature = new Luck(person.Seed, -4);
        var cities = Journeys.Cities(person, score);
        var souvenirs = Journeys.Souvenirs(person, score);
        var answered = score / PointsForAQuestion;
        var right = answered * nature.Between(0.6, 0.88);
        // The score is part of this seed, so her cash changes as she wins points, yet is the same
        // whenever the same score is completed again.
        var cash = ("Cash", new Luck(person.Seed + score, -5).Between(20, 400) * cities.Count);
        // Needs at least one city, even for score 0.
        document["CurrentCityId"] = cities[^1].Id;
        document["CurrentJourney"] = new JsonObject
        {
            ["CompletedBoards"] = List(cities.Select(it => new JsonObject { ["BoardId"] = it.Id })),
            ["NextCityIds"] = List(content.Cities.Skip(cities.Count).Take(5).Select(it => (JsonNode)it.Id)),
        };
        document["CityQuestionsAnswered"] = answered;
        document["UserProfileData"] = Looks(nature, score, souvenirs);
        document["Currencies"] = new JsonObject
        {
            ["currencies"] = Page(RightAnswers.Select(it => (it.Counter, (int)(right * it.Share))).Append(cash)),
            ["city_souvenirs"] = Page(souvenirs.Select(it => (it, 1))),
            ["collectables"] = List(Journeys.Cards(person, score).Select(it => (JsonNode)it.Id)),
        };
        // Only points beyond the opening of team events count: 5,000 beyond it and a share of 0.5
        // give 2,500; below it the result is 0.
        var far = (int)(Math.Max(score - _teamEventsOpen, 0) * nature.Between(0.0, 0.6));
        document["SDTotalJump"] = far;
        // A single best can't exceed the total, so it is capped by it.
        document["SDHighestScore"] = Math.Min(far, nature.Between(200, 1500));
        document["SDTotalKOTH"] = far / 3000;
        if (person.LastSession(now) is not { } last)
            return;
        // A session still running has no end to show yet, so its start or her last gain counts,
        // whichever is later.
        See(document, last.End <= now ? last.End : Math.Max(last.Start, document.Number("PlayerScoreTimestamp")));
        // Read before the streak is written anew, or a longer streak of the past would be lost.
        var longest = (document["DailyStreakData"] as JsonObject)?.Whole("LongestStreak") ?? 0;
        document["DailyStreakData"] = Streak(person, score < _streakOpens ? null : last.Day, longest);
        // Who has had a pass buys the next when she comes back.
        if (document.Number("PurchasedPassExpiresAt") is > 0 and var end && end < last.Start)
            BuyPass(document, last.Start);
    }

    /// <summary>
    /// A `JsonNode` can have only one parent, so the items must be nodes made for this list.
    /// </summary>
    static JsonArray List(IEnumerable<JsonNode> items) => new([.. items]);

    static JsonObject Page(IEnumerable<(string Type, int Amount)> items) =>
        new() { ["Items"] = List(items.Select(it => new JsonObject { ["_typeName"] = it.Type, ["_amount"] = it.Amount })) };

    /// <summary>
    /// Writes a day as year, month and day in six digits: the 9th of April in a year ending in 31
    /// becomes 310409.
    /// </summary>
    static int DayNumber(long day)
    {
        var date = Time(day * Day);
        return date.Year % 100 * 10000 + date.Month * 100 + date.Day;
    }

    /// <summary>
    /// Counts back from her last day until one has no session. It ends at the latest before her
    /// first day, where `SessionOn` gives null. A streak of 3 gets codes ending in 0, 1, 1; one of
    /// 20 shows its last 14 days, all ending in 1, as its beginning is no longer among them.
    /// </summary>
    static JsonObject Streak(Person person, long? lastDay, int longest)
    {
        var length = 0;
        while (lastDay != null && person.SessionOn(lastDay.Value - length) != null)
            length++;
        // Behind its date, each day says with 0 that it began the streak, with 1 that it continued it.
        var codes = Enumerable.Range(0, Math.Min(length, ShownStreakDays)).Reverse()
            .Select(back => DayNumber(lastDay!.Value - back) * 10 + (back == length - 1 ? 0 : 1));
        return new()
        {
            ["CurrentStreak"] = length,
            ["LongestStreak"] = Math.Max(length, longest),
            ["LastStreakDate"] = lastDay is { } day ? DayNumber(day) : 0,
            ["CompletedDays"] = List(codes.Select(it => (JsonNode)it)),
        };
    }

    /// She wears a free face until she has come far enough to own the one she likes.
    JsonObject Looks(Luck nature, int score, List<string> souvenirs)
    {
        var avatars = content.Cosmetics.Avatars;
        // Relies on the free avatars standing first in the list. If none is free, `Math.Max`
        // leaves index 0.
        var first = nature.Between(0, Math.Max(avatars.TakeWhile(it => it.Free).Count() - 1, 0));
        // Drawn even while she can't wear it, so the same face waits for her at every score. One
        // of rarity 2 needs 300 + 900 * 2 = 2,100 points.
        var liked = nature.Between(0, avatars.Count - 1);
        return new()
        {
            ["ProfileAvatarIndex"] = score >= 300 + 900 * avatars[liked].Rarity ? liked : first,
            ["ProfileColorIndex"] = nature.Between(0, content.Cosmetics.Colors.Count - 1),
            ["EquippedSouvenirs"] =
                List(souvenirs.TakeLast(ShownSouvenirs).Concat(Enumerable.Repeat("", ShownSouvenirs)).Take(ShownSouvenirs).Select(it => (JsonNode)it)),
            ["FavouriteSouvenir"] = souvenirs.LastOrDefault() ?? "",
        };
    }
}
