namespace Wendlow;

/// The ranking of players. A row leads to a profile.
public sealed class PlayerLeaderboardViewController : RankingFragment<PlayerLeaderboardView, PlayerLeaderboardCellView, WendlowToplistUserData>
{
    public ProfilePopupViewController ProfilePopupViewController { get; set; } = null!;

    protected override TrailmoorPlayerScrollerViewPool Pool => View.PlayerScrollerViewPool;
    protected override ContextMenu Menu => View.ContextMenu;
    protected override string MenuTerm => "TeamContext/ViewPlayer";

    protected override async Task Inspect(WendlowToplistUserData player, FlowStack stack, CancellationToken token)
    {
        ProfilePopupViewController.Init(player.PlayerId ?? "");
        await ProfilePopupViewController.Push(stack, token);
        // She may have changed her name or her face.
        foreach (var row in Pool.AllRows().Where(row => row.IsPlayer))
            row.Init(row.GetItem()!, row.DataIndex);
    }
}
