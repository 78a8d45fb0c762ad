/*
 * Builds gallery scenes of the race to the gate, the rules pages and a list of teams. Gate and
 * GateResult each create a view and hand it to Fill, which sets the page, shows thirty travellers
 * and attaches the rewards. LeagueSamples calls Fill too, so a change there alters the league
 * scenes as well.
 */
using LiveOps;
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// The popups of events, with names and scores that stress their rows.
static class EventSamples
{
    static readonly string[] Names = ["Isabela", "Bjørn from the fjord", "<b>Elif</b>", "Grandpa Maximilian the Third of Luxembourg", "Świętosława", "Chidi"];
    /// <summary>
    /// Runs parallel to Names: the same index is used for both, so the two arrays must keep the
    /// same length. The null covers a player without a country.
    /// </summary>
    static readonly string?[] Countries = ["BR", "NO", "TR", null, "PL", "NG"];

    public static Node2D GateInvitation() => Gate(EventPopupType.JoinPopup);

    public static Node2D GateStandings() => Gate(EventPopupType.LeaderboardPopup);

    public static Node2D GateWon() => GateResult(place: 2);

    public static Node2D GateMissed() => GateResult(place: 19);

    public static Node2D Rules()
    {
        var view = EventAssets.Rules("League/Join", (Icons.Knowledge, "League/HowToScore"), (Icons.Gift, "League/HowToWin"), (Icons.Time, "League/HowToRise"));
        view.Pages[0].Init(view);
        view.Pages[0].Activate(null);
        return view;
    }

    public static Node2D TeamStandings()
    {
        var assets = ShopSamples.Open();
        var list = new StandingsList(() => new GameEventTeamItemView(assets.Items.RowVisuals)) { Anchor = Anchor.Center, Width = 900 };
        var teams = Names.Select((name, i) => new WendlowEventTeamUserData { PlayerId = $"{i}", Name = name, Avatar = i, CountryCode = Countries[i] });
        TeamBadges.Load();
        // Id "3" picks the row with the longest name and no country as the own one.
        list.Show([.. teams], "3");
        return new Node2D { Children = [list] };
    }

    static RaceToTheGateView Gate(EventPopupType page)
    {
        var view = new RaceToTheGateView(ShopSamples.Open().Items.RowVisuals);
        view.JoinTimerText!.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        view.TimerText!.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        Fill(view, page, place: 19);
        return view;
    }

    static RaceToTheGateCollectView GateResult(int place)
    {
        var view = new RaceToTheGateCollectView(ShopSamples.Open().Items.RowVisuals);
        Fill(view, EventPopupType.LeaderboardPopup, place);
        // Fill must have run, because the rewards are read back from the row it filled. Places
        // count from 1 and rows from 0, so place 2 reads row 1.
        view.ShowRewards(((StandingsRow)view.PlayerItemViewPool.GetItemViews()[place - 1]).RewardItems());
        return view;
    }

    /// <summary>
    /// Place counts from 1 to 30, while ids count from 0: place 19 marks the traveller with id
    /// "18". Five reward bundles are set, so place 2 falls within them and place 19 does not.
    /// </summary>
    internal static void Fill(GameEventPopupBaseView view, EventPopupType page, int place)
    {
        view.SetPopupView(page, animated: false);
        view.Standings.Show([.. Enumerable.Range(0, 30).Select(Traveller)], $"{place - 1}");
        view.Standings.SetRewards([.. Enumerable.Repeat(new RemoteJsonItemBundle([new("Dice", 45), new("Cash", 2500)]), 5)]);
    }

    /// <summary>
    /// Here place counts from 0. The score drops steeply but never rises: 25,000 for 0, 2,500 for
    /// 1, 675 for 2 and 3 for 29, so the order of ids is also the order of scores.
    /// </summary>
    static GameEventPlayer Traveller(int place) => new WendlowEventUserData
    {
        PlayerId = $"{place}",
        Username = Names[place % Names.Length],
        CountryCode = Countries[place % Countries.Length],
        ProfileData = new() { ProfileAvatarIndex = place % 16, ProfileColorIndex = place % 10 },
        PurchasedPassExpiresAt = place == 4 ? long.MaxValue : 0,
        Score = 25_000 / (1 + place * place * 9),
    };
}
