namespace Wendlow;

/// Tells of each raid once, and lets the player choose a raider to strike back at.
public sealed class BoardReportViewController : ManagedViewController<BoardReportView>
{
    const float RowsFade = 0.25f;

    public BoardReportViewController() => ViewLoader = ViewLoader.Template(() => new BoardReportView());

    public BoardViewController BoardViewController { get; set; } = null!;
    public ProfilePopupViewController ProfilePopupViewController { get; set; } = null!;

    /// Whom she has chosen, for when the popup has gone.
    public string? StrikeBackAt { get; private set; }

    public override void InitView(BoardReportView view)
    {
        StrikeBackAt = null;
        view.Items.Clear();
        view.List.Fit();
        view.LoadingCanvasGroup.Active = true;
    }

    public override async Task InternalPush(FlowStack stack, BoardReportView view, CancellationToken token)
    {
        List<WendlowBoardReportData> reports = [.. WendlowUserDataManager.GetBoardReports()];
        // Without an answer the raiders stay unknown.
        var asked = ServiceCalls.Ask(() => WendlowManager.TeamsManager.GetPlayers([.. reports.Select(report => report.GetPlayerId()).OfType<string>()]));
        IReadOnlyList<BoardReportItemView>? rows = null;
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            if (rows == null)
                actions.Add(new FlowAction(asked.WaitAsync, () => rows = ShowReports(view, reports, asked.Result)));
            foreach (var row in rows ?? [])
            {
                actions.Add(new FlowAction(row.StrikeBackButton.OnClickAsync, () =>
                {
                    StrikeBackAt = row.GetItem()!.GetPlayerId();
                    Close();
                }));
                actions.Add(new FlowAction(row.FaceButton.OnClickAsync, () => stack.Push(ProfilePopupViewController, row.GetItem()!.GetPlayerId()!)));
            }
        });
        // What she has not waited for, and what has come meanwhile, is told next time. Whoever can still be struck comes again after her raid.
        // Without an answer she has not heard who it was.
        if (rows != null && asked.Result != null)
            WendlowUserDataManager.RemoveBoardReports(
                [.. rows.Where(row => StrikeBackAt == null || !row.StrikeBackButton.Active).Select(row => row.GetItem()!)]);
    }

    IReadOnlyList<BoardReportItemView> ShowReports(BoardReportView view, List<WendlowBoardReportData> reports, List<WendlowUserData>? raiders)
    {
        var rows = view.Items.SetForEach(reports, (report, row) =>
        {
            var raider = raiders?.Find(player => player.PlayerId == report.GetPlayerId());
            row.Init(report);
            row.InitPlayer(raider, BoardViewController.CurrentCityConfig);
            row.FaceButton.Enabled = raider != null;
            row.StrikeBackButton.Active = raider != null && BoardViewController.CanRaid;
        });
        view.List.Fit();
        view.LoadingCanvasGroup.Active = false;
        view.List.Rows.Alpha = 0;
        view.List.Rows.FadeTo(1, RowsFade);
        return rows;
    }
}
