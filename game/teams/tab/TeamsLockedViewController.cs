namespace Wendlow;

/// Stands on the teams' page until a level has brought them.
public sealed class TeamsLockedViewController : FragmentController<TeamsLockedView>
{
    UpgradeItemConfig? _teamsUpgradeConfig;

    /// The levels, one of which has the teams among its rewards.
    public TieredCurrencyItemConfig TieredCurrencyItemConfig { get; set; } = null!;

    public void Init(UpgradeItemConfig teamsUpgradeConfig) => _teamsUpgradeConfig = teamsUpgradeConfig;

    public string Explanation => Terms.Get("Teams/TeamsUnlockLevel").Replace("[0]", $"{TieredCurrencyItemConfig.Tiers
        .FirstOrDefault(tier => tier.TierReward.Rewards.Any(line => line.ItemConfig == _teamsUpgradeConfig))?.TierGoal}");

    public override void InitView(TeamsLockedView view) => view.UnlockText.Text = Explanation;

    public override Task Activate(CancellationToken token) => View.Show(token);

    public override Task Deactivate(CancellationToken token) => View.IsAlive() ? View.Hide(token) : Task.CompletedTask;
}
