/*
 * Builds raid scenes from fixed sample data and returns the root node of each one. All but
 * RaidBlocked first call Begin, which starts a journey in the first shipped city, and only then
 * create and fill their view. RaidTries and RaidAiming share Raid and differ in a single flag.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Raids on the player, and her own.
static class RaidSamples
{
    public static Node2D RaidReports()
    {
        var city = Begin();
        var view = new BoardReportView { LoadingCanvasGroup = { Active = false } };
        var raiders = TeamMemberSamples.Players();
        // The age grows with the cube of the index: 0, 12, 96 and 324 hours for the first four, so
        // the rows show very different times. The ranges are 0, 0.25, 0.5 and 0.75. ToList fixes
        // the objects, since a lazy query would make new ones on each pass and IndexOf needs a
        // list.
        var reports = raiders.Select((_, i) => new WendlowBoardReportData(i == 2 ? WendlowBoardReportType.Saved : WendlowBoardReportType.Attacked,
            OlvixApi.AssumedBackendTime.AddHours(-12 * i * i * i).ToUnixTimestamp(), new WendlowAttackData { AttackRange = i / 4f })).ToList();
        view.Items.SetForEach(reports, (report, row) =>
        {
            row.Init(report);
            // The last raider is no longer known.
            row.InitPlayer(raiders.Take(4).ElementAtOrDefault(reports.IndexOf(report)), city);
        });
        view.List.Fit();
        return view;
    }

    public static Node2D RaidOpponents()
    {
        Begin();
        var view = new ChangeOpponentView();
        // The range needs at least three players.
        view.Init(TeamMemberSamples.Players()[..3]);
        return view;
    }

    public static Node2D RaidSplash()
    {
        Begin();
        var view = new PVPSplashView();
        view.Init(new(), new(TeamMemberSamples.Players()[1]));
        return view;
    }

    public static Node2D RaidTries() => Raid(throws: false);

    public static Node2D RaidAiming() => Raid(throws: true);

    public static Node2D RaidBlocked()
    {
        var show = new CompletedExplosions();
        // The text is set in the callback, not during construction, because it is animated.
        show.Add(new OnShown(() => show.SetAndAnimateText(Terms.Format("AttackView/Blocked", 1_234_500.GetPrettyNumber()))));
        return show;
    }

    public static Node2D RaidLocal()
    {
        var row = new AttackOpponentLocalItemView { Anchor = Anchor.Center };
        row.Init(Begin().HelpCityPersonItemConfigs[0]);
        return row;
    }

    static AttackOpponentView Raid(bool throws)
    {
        Begin();
        var view = new AttackOpponentView();
        view.ShowWhatIsNext(throws);
        view.SetChangeOpponentBtnActive(throws);
        view.SetGoBackButtonActive(throws);
        view.SetupOpponentVisuals(new() { Username = "Maximiliana Featherstonehaugh" });
        return view;
    }

    /// <summary>
    /// The returned city gives RaidReports and RaidLocal their data; the others call this only for
    /// the journey it starts.
    /// </summary>
    static CityConfig Begin() => Journey.Begin(GameContent.Shipped.Cities[0]);
}
