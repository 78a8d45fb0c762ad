namespace Wendlow;

/// The rows of a ranking in a window that scrolls, with the player's own on the lower edge while her place is further down.
public sealed class StandingsList : ScrollView
{
    public StandingsList(Func<GameEventListItemView> row)
    {
        // Half a row at the lower edge says that there are more.
        Height = 6.6f * (Sizes.Row + Gaps.XS);
        Content = new Column(Gaps.XS) { Padding = new(Gaps.XS, Gaps.XS, Gaps.XS, 0) };
        Pool = new(Content, row);
        Add(LoadingIcon);
        Add(NoAnswerText);
    }

    public ClickableItemViewPool<GameEventListItemView> Pool { get; }
    public LoadingIcon LoadingIcon { get; } = new();

    public Label NoAnswerText { get; } = new()
    {
        Text = Terms.Get("Events/NoStandings"),
        Style = Fonts.Body.In(Hues.Quiet),
        Align = Align.Center,
        Anchor = Anchor.FillAcross,
        Margins = new(Gaps.L, 0),
        Wrap = true,
        Active = false,
    };

    /// The best comes first.
    public void Show(IReadOnlyList<GameEventPlayer> entries, string? localId)
    {
        Pool.SetForEach(entries.Index(), (entry, row) =>
        {
            var isLocal = entry.Item.PlayerId == localId;
            row.Init(entry.Item, entry.Index, isLocal);
            row.SetAlignToBottomTransform(isLocal ? this : null);
            row.SetPlacementState(entry.Index);
        });
    }

    /// A place wins its reward only with points, and nobody moves up for one who has none.
    public void SetRewards(IReadOnlyList<RemoteJsonItemBundle?>? rewardsByPlace)
    {
        foreach (var (row, bundle) in Pool.GetItemViews().Zip(rewardsByPlace ?? []))
            if (bundle != null && row is StandingsRow { Player.Score: > 0 } winner)
                winner.SetReward(bundle);
    }

    public List<IEconomyItem> RewardOf(string? id) =>
        Pool.GetItemViews().OfType<StandingsRow>().FirstOrDefault(row => row.Player?.PlayerId == id)?.RewardItems() ?? [];

    /// A row shows what its place wins, and a face the player's profile. A team's row may lead to its members, so there only the gift does.
    public void AddActions(FlowActions actions, FlowStack stack, CancellationToken token)
    {
        foreach (var row in Pool.GetItemViews().OfType<StandingsRow>())
        {
            var gift = row is GameEventTeamItemView ? row.GiftView.Button : row.Button;
            actions.Add(new FlowAction(gift.OnClickAsync, () => row.ShowRewardToast(token)));
            if (row is not GameEventPlayerItemView { ProfileIconButton: { } face } player)
                continue;
            row.Button.Enabled = row.RewardItems().Count > 0;
            actions.Add(new FlowAction(face.OnClickAsync, () => player.InspectProfileAsync(stack, token)));
        }
    }

    protected override void Draw(SKCanvas canvas) => Surface.Hollow(Hues.Sand, Radii.Cell).Draw(canvas, Area);
}
