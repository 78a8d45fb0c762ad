/*
 * Builds gallery scenes of a league season, from the invitation to the promotion. Season makes the
 * running event and Result the collect popup; both draw rank ladders through Show and take their
 * thirty players from EventSamples.Fill. Last and Promoted start from a finished Result and change
 * it.
 */
using Wendlow;

namespace Gallery.Samples;

/// A season of the league from the invitation to the new rank.
static class LeagueSamples
{
    /// <summary>
    /// Used as an index into LeagueRanks.All(), counted from 0, so at least six ranks must exist.
    /// </summary>
    const int Silver = 5;

    public static Node2D Invitation() => Season(EventPopupType.JoinPopup);

    public static Node2D Table() => Season(EventPopupType.LeaderboardPopup);

    public static Node2D Won() => Result(place: 3);

    public static Node2D Last()
    {
        var view = Result(place: 30);
        // The layout runs before the position is set, so the list is moved only once it has been
        // laid out.
        view.LayoutNow();
        view.Standings.Position = Vector2.Zero;
        return view;
    }

    public static Node2D Promoted()
    {
        var view = Result(place: 3);
        view.ShowPage(second: true);
        // The ladder of the second page shows level 6, one above the level 5 that Result put on
        // the first page.
        Show(view.RankStatePanelRankLayout, Silver + 1, slides: true);
        view.SetRankChangeStatus(1, "Gold");
        return view;
    }

    static TrailmoorLeagueView Season(EventPopupType page)
    {
        var view = new TrailmoorLeagueView(ShopSamples.Open().Items.RowVisuals);
        view.JoinTimerText!.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        view.TimerText!.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        view.ShowRankInTitle(LeagueRanks.All()[Silver]);
        Show(view.RankLayout, Silver, slides: false);
        Show(view.LargeRankLayout, Silver, slides: true);
        Show(view.JoinRankLayout, Silver, slides: true);
        EventSamples.Fill(view, page, place: 6);
        view.Table.PlaceMarkers(5, 5);
        return view;
    }

    static TrailmoorLeagueCollectView Result(int place)
    {
        var view = new TrailmoorLeagueCollectView(ShopSamples.Open().Items.RowVisuals);
        view.ShowPage(second: false);
        Show(view.CollectPanelRankLayout, Silver, slides: false);
        EventSamples.Fill(view, EventPopupType.LeaderboardPopup, place);
        view.Table.PlaceMarkers(5, 5);
        view.RankParams.SetParameter("param", Terms.Format("League/Place", place));
        // Depends on Fill having filled the rows; place counts from 1, so place 30 reads the last
        // row, 29.
        view.ShowRewards(((StandingsRow)view.PlayerItemViewPool.GetItemViews()[place - 1]).RewardItems());
        return view;
    }

    static void Show(TrailmoorLeagueRankLayout ladder, int level, bool slides)
    {
        // The ladder is built from the ranks first, so that SetData has steps to place the level
        // on.
        ladder.BuildLayout(LeagueRanks.All());
        ladder.SetData(level, slides);
    }
}
