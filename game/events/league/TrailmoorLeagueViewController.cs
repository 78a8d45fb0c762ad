/*
 * Fills the league popup during a season. SetupView builds the ladders from the rank definitions
 * and her stored level, and FetchPlayers adds gifts and zone lines once the base class has asked
 * for the standings.
 */
namespace Wendlow;

/// The league while a season runs.
public sealed class TrailmoorLeagueViewController : ExplainedEventViewController<TrailmoorLeagueView, GameEventTrailmoorLeague>
{
    public GameEventTrailmoorLeague League { get; set; } = null!;

    public void RefreshRankLayout()
    {
        if (View is not { } view)
            return;
        var level = WendlowUserDataManager.TrailmoorLeagueLevel;
        foreach (var ladder in new[] { view.RankLayout, view.LargeRankLayout, view.JoinRankLayout })
        {
            ladder.BuildLayout(League.RankDefinitions);
            // The small ladder shows the whole row and stays put; the two large ones slide until
            // her rank is in the middle.
            ladder.SetData(level, moveToRank: ladder != view.RankLayout);
        }
        // A level outside the list gives null, and the title falls back to the general one.
        view.ShowRankInTitle(League.RankDefinitions.ElementAtOrDefault(level));
    }

    public void SetTopPlayerRewards() => View.Table.SetRewards();

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        var answered = await base.FetchPlayers(showLoading);
        SetTopPlayerRewards();
        // The lines are placed by counting rows, so they wait for players; the gifts above do not.
        if (EventPlayers != null)
            View.Table.PlaceMarkers(League.Promotions, League.Relegations);
        return answered;
    }

    protected override void SetupView()
    {
        base.SetupView();
        RefreshRankLayout();
        if (!Loaded)
            View.Table.RemoveMarkers();
    }
}
