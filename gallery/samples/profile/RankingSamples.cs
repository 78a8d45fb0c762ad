using Wendlow;
using Wendlow.Content;
using static Wendlow.LeaderboardView;

namespace Gallery.Samples;

/// The rankings of players, teams and streaks, and where points come from.
static class RankingSamples
{
    static readonly string[] Names = ["Isabela", "Bjørn from the fjord", "Elif", "Grandpa Maximilian the Third", "Świętosława", "Chidi", "Ari"];
    static readonly string[] TeamNames = ["Night Owls", "The Wandering Wombats of Wollongong", "Dice Club"];
    static readonly string?[] Countries = ["BR", "NO", "TR", "DE", null, "NG"];

    public static Node2D Players()
    {
        var players = Begin();
        var view = Page(LeaderboardTypeTabs.Players);
        view.Players.Active = true;
        Replace(view.Players.PlayerScrollerViewPool, players).SetStickyCell(141, WendlowUserDataManager.ToplistData);
        return view;
    }

    public static Node2D TeamsWithChoices()
    {
        Begin();
        var view = Page(LeaderboardTypeTabs.Teams);
        view.Teams.Active = true;
        view.PeriodSelectorStateChanger.SetState(true);
        Replace(view.Teams.TeamScrollerViewPool, [.. Enumerable.Range(0, 1000).Select(Team)]);
        return view;
    }

    public static Node2D Streaks()
    {
        var players = Begin();
        var view = new DailyStreakLeaderboardView();
        Replace(view.PlayerScrollerViewPool, players).SetStickyCell(1000, WendlowUserDataManager.ToplistData);
        return view;
    }

    public static Node2D Points()
    {
        Begin();
        var view = new LeaderboardOnboardingView();
        view.SetAndAnimateTitle(Terms.Get("LeaderboardOnboarding/Title"));
        view.InitScores();
        return view;
    }

    static List<WendlowToplistUserData> Begin()
    {
        var souvenirs = Journey.Begin(GameContent.Shipped.Cities[0]).SouvenirItemConfigs;
        WendlowManager.TeamsManager = new();
        WendlowUserDataManager.Data.Username = "Traveller4821";
        TeamBadges.Load();
        return
        [
            .. Enumerable.Range(0, 1000).Select(i => new WendlowToplistUserData
            {
                PlayerId = $"other {i}",
                Username = Names[i % Names.Length],
                CountryCode = Countries[i % Countries.Length],
                PlayerScore = 1_250_000 / (i * i + 1),
                PurchasedPassExpiresAt = i % 5 == 1 ? int.MaxValue : 0,
                DailyStreakData = new() { CurrentStreak = 412 / (i + 1) },
                UserProfileData = new()
                {
                    ProfileAvatarIndex = i % 8,
                    ProfileColorIndex = i % 5,
                    EquippedSouvenirs = i % 3 == 2 ? [] : [souvenirs[i % souvenirs.Count].TypeName],
                },
                Teams = i % 4 == 2 ? null : [Team(i)],
            }),
        ];
    }

    static WendlowTeamData Team(int i) => new()
    {
        Id = $"team {i}",
        Name = TeamNames[i % TeamNames.Length],
        Avatar = i % 12,
        Score = 9_800_000 / (i * i + 1),
        CreatorCountryCode = Countries[i % Countries.Length],
    };

    static LeaderboardView Page(LeaderboardTypeTabs type)
    {
        var view = new LeaderboardView();
        view.TypeStateChanger.SetState(type);
        view.RegionStateChanger.SetState(LeaderboardRegionTabs.Global);
        view.PeriodStateChanger.SetState(TopListPeriodType.AllTime);
        return view;
    }

    /// There is no service here to ask, so a plain list of the same rows takes the ranking's place.
    static ScrollerViewPool<TRow, TData> Replace<TRow, TData>(ScrollerViewPool<TRow, TData> ranking, List<TData> rows) where TRow : ScrollerCellView<TData>
    {
        var list = new ScrollerViewPool<TRow, TData>(ranking.Prefab)
        {
            Anchor = Anchor.Fill,
            Gap = ranking.Gap,
            Padding = ranking.Padding,
            Least = ranking.Least,
        };
        ranking.Parent!.Add(list);
        ranking.Active = false;
        list.SetData(rows);
        return list;
    }
}
