/*
 * Sets up the team's chest: the event with its tiers, the screen for the time it fills and the
 * screen for its result. `Assets.Chest` makes the holder on first use, and callbacks given to the
 * catalogue fill in each config. The event points to both screens, and their view templates read
 * its tiers in turn.
 */
namespace Wendlow;

partial class Assets
{
    public ChestAssets Chest => field ??= new(_catalogue, this);
}

/// The team's chest and its screens.
public sealed class ChestAssets(Catalogue assets, Assets all)
{
    public TeamChestEventContent TeamChest => assets.Get<TeamChestEventContent>(it =>
    {
        all.Events.SetUp(it, nameof(TeamChest), all.Items.TeamEventsUnlock, HUDSide.Right, "art:trunk-gold");
        // The event ends early in the morning, so she is reminded the evening before.
        it.PushEndInterval = 12;
        it.EventViewController = ChestScreen;
        it.CollectViewController = ChestResultScreen;
        // The goals must rise: `ChestStanding` stops counting at the first goal that is not met,
        // and `MaxAmount` takes the last one, here 300.
        it.Tiers = [Tier(60, dice: 20, "bronze"), Tier(150, dice: 50, "silver"), Tier(300, dice: 100, "gold")];
    });

    public TeamChestEventViewController ChestScreen => assets.Get<TeamChestEventViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new TeamChestEventView(TeamChest.Tiers, all.Items.RowVisuals)));

    public TeamChestCollectViewController ChestResultScreen => assets.Get<TeamChestCollectViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new TeamChestCollectView(TeamChest.Tiers, all.Items.RowVisuals));
        it.Home = all.Home.HomeScreen;
    });

    static ItemVisualConfig Look(string drawing) => new() { Icon = Picture.Shipped("art:trunk-" + drawing) };

    TierItem Tier(int goal, int dice, string metal) => new()
    {
        TierGoal = goal,
        TierReward = new() { Rewards = [new(all.Items.Dice, dice)] },
        TierVisualConfigs = [Look(metal + "-open"), Look(metal)],
    };
}
