/*
 * Builds gallery scenes of the far places: choosing one, scoring for it, ranking and collecting.
 * Open comes first where a scene needs the wallet, the teams manager or the badges, because it
 * sets up static state that the views share. Place writes the backend data of an event with times
 * relative to the assumed backend time, and Teams makes ranked teams. Goals is used twice,
 * directly by the views and as JSON inside each place.
 */
using Wendlow;

namespace Gallery.Samples;

/// The far places as an event, with names and scores that stress their rows.
static class DestinationSamples
{
    static readonly string[] Names = ["Night Owls", "<b>Gulls</b>", "The Royal Geographers of Luxembourg", "Włóczykije", "Sandflies"];
    static readonly StarDestinationRewardItem[] Goals =
        [new("Dice", 10, 100), new("Dice", 20, 300), new("Cash", 4000, 700), new("LootCrate", 1, 1500), new("Dice", 200, 12500)];

    public static Node2D DestinationChoice()
    {
        Open();
        // With -200 the place opened 200 hours ago and, lasting 168 hours, closed 32 hours ago.
        // Next to it the Moon opens in 20 hours and Antarctica has been open for 30, so the list
        // holds one coming, one ended and one running place.
        var ended = Place(3, "Coral Reef", "tropical-fish", "3FD0C9", opensIn: -200);
        WendlowUserDataManager.SetJoinedStarDestinationEvent(new() { EventID = ended.Id });
        var view = new StarDestinationsPopupView();
        view.Init([Place(2, "Moon", "full-moon", "B9B4D9", opensIn: 20), ended, Antarctica()], WendlowManager.StoredImageCache).Forget();
        view.SetLoading(false);
        return view;
    }

    public static Node2D DestinationNoTeam() => new StarDestinationsNoTeamView();

    public static Node2D DestinationButton() =>
        new Node2D { Children = [new StarDestinationsHudButtonItemView(Picture.Shipped("rocket"), Hues.Event) { Anchor = Anchor.Center }] };

    public static Node2D DestinationBars()
    {
        var assets = Open();
        // The scores sit below the first goal of 100, between 300 and 700, and beyond the last
        // goal of 12,500.
        return new Column(Gaps.L) { Anchor = Anchor.FillAcross, Padding = Gaps.M, Children = [Bar(40), Bar(520), Bar(20_000)] };

        Node2D Bar(int score)
        {
            var view = new StarDestinationTopView(assets.Items.RowVisuals, pointsFlyTo: null);
            var place = new SpecialDestinationConfig();
            place.Init(Antarctica(), WendlowManager.StoredImageCache, []);
            view.Init(assets.Home.HomeScreen, new(Wallet.Economy, $"{score}", Goals), new() { CachedScore = score }, place, new() { Name = Names[2] }).Forget();
            return view;
        }
    }

    public static Node2D DestinationGoals()
    {
        var view = new StarDestinationRewardsView(Open().Items.RowVisuals);
        // A score of 300 equals the second goal exactly, which shows the boundary case.
        view.Init("Antarctica", Goals, 300);
        return view;
    }

    public static Node2D DestinationRanking()
    {
        // Called for its static set-up alone; the returned assets are not needed here.
        Open();
        var view = new StarDestinationToplistView();
        var place = new SpecialDestinationConfig();
        place.Init(Antarctica(), WendlowManager.StoredImageCache, []);
        view.Init(place, new(), new(), WendlowManager.StoredImageCache).Forget();
        // Ids run from "0" to "1199", so "1100" is a team deep in the list, with a score of
        // 120,000 / 1101 = 108. A changed count must stay above 1100 to keep it there.
        view.ShowTeams(Teams(1200), "1100");
        return view;
    }

    public static Node2D DestinationWon() => Result(teams: 40, score: 1500);

    public static Node2D DestinationMissed() => Result(teams: 2, score: 0);

    static Assets Open()
    {
        var assets = ShopSamples.Open();
        WendlowManager.TeamsManager = new();
        // The avatar callback wraps the sprite in a finished task, so it never waits. Each Open
        // puts a new manager in the static property, and this must follow that assignment.
        WendlowManager.TeamsManager.Init(null, null, null, null, null, null, null, i => Task.FromResult(WendlowManager.GetTeamAvatarSprite(i)), null, null);
        TeamBadges.Load();
        return assets;
    }

    static StarDestinationCollectView Result(int teams, int score)
    {
        var view = new StarDestinationCollectView(Open().Items.RowVisuals);
        var ranked = Teams(teams);
        view.Init(Antarctica(), WendlowManager.StoredImageCache).Forget();
        // The own team is the last of the ranking, so teams must be at least 1: taking the last of
        // an empty list throws.
        view.ShowTeams(ranked, ranked[^1]).Forget();
        view.ShowRewards(Goals.ReachedBy(score));
        return view;
    }

    /// <summary>
    /// The id is the index, and it alone tells teams apart, since names repeat after five. Scores
    /// fall with the index by whole division: 120,000, 60,000, 40,000 and so on, so the list is
    /// already in ranking order.
    /// </summary>
    static List<WendlowEventTeamUserData> Teams(int count) => [.. Enumerable.Range(0, count).Select(i =>
        new WendlowEventTeamUserData { PlayerId = $"{i}", Name = Names[i % Names.Length], Avatar = i % 9, CountryCode = "SE", Score = 120_000 / (1 + i) })];

    static SpecialDestinationBackendData Antarctica() => Place(1, "Antarctica", "penguin", "7FD3F7", opensIn: -30);

    static SpecialDestinationBackendData Place(int id, string name, string picture, string color, int opensIn) => new()
    {
        Id = id,
        Name = name,
        Description = "Ice as far as the eye can see, and neighbours in evening dress.",
        ListImageUrl = picture,
        CityColor = color,
        LocationRewards = Json.Write(Goals),
        StartTime = OlvixApi.AssumedBackendTime.AddHours(opensIn).ToUnixTimestamp(),
        EndTime = OlvixApi.AssumedBackendTime.AddHours(opensIn + 168).ToUnixTimestamp(),
    };
}
