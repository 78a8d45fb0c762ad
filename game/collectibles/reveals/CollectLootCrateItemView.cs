namespace Wendlow;

/// A crate whose souvenir may become rarer with each click. Once it is open, the souvenir's own reveal takes over.
public sealed class CollectLootCrateItemView() : UpgradeRevealView<TrailmoorLootCrate>("Crate/Help")
{
    const string Reason = "Loot crate";

    /// Seconds for which the open crate is seen.
    const float Gape = 0.3f;

    /// The type that is counted and spent, whatever item the view is given.
    public required ScriptableObjectItemConfig LootCrateRewardsConfig { get; init; }

    public required IReadOnlyList<TrailmoorLootCrate?>? LootCrates { get; init; }

    protected override IItemFactory Opened => LootCrateRewardsConfig;
    protected override IEnumerable<TrailmoorLootCrate?>? Tiers => LootCrates;
    protected override float SettleSeconds => 0.1f;

    protected override void ReportNoTiers() => Log.Error("CollectLootCrateItemView.Init: _lootCrates list is empty – cannot proceed.");

    protected override async Task OpenAt(TrailmoorLootCrate? tier, CancellationToken token)
    {
        if (Draw(tier) is not { } souvenir || !SpendOne(Reason))
        {
            await Withdraw(token);
            return;
        }
        await WendlowManager.GiveEconomyRewardsSafely(souvenir.Create(1), Reason, token, after: ShowOpening(souvenir, token));
        Uncover();
        await OpenNext(token);
        await End(0, token);
    }

    /// Called before the crate is spent: one that has nothing to give stays with the player.
    SouvenirItemConfig? Draw(TrailmoorLootCrate? tier)
    {
        if (tier?.LootCrateLootTable is not { } table)
        {
            Log.Error("CollectLootCrateItemView.Collect: CurrentUpgrade is null after claim - aborting reward selection.");
            return null;
        }
        // Her tries have decided how rare it is. Where she has none, that is drawn here.
        var drop = UpgradeChances >= 1 ? table.GetRandomDrop() : table.GetRandomDrop(table.GetRandomLootItem()?.GetRandomRarity() ?? Rarity.Common);
        if (drop is [{ ItemType: SouvenirItemConfig souvenir }, ..])
            return souvenir;
        Log.Warning($"There is no souvenir to put into {Opened.TypeName}, so it stays closed.");
        return null;
    }

    async Task ShowOpening(SouvenirItemConfig souvenir, CancellationToken token)
    {
        // The picture loads while the lid flies, and nobody waits for it.
        souvenir.Visuals.GetIconAsync(token).Forget();
        var clip = LootBox.OpenLootClip;
        if (!CollectNowRequested)
        {
            PlaySound("LootBoxOpen");
            LootBox.Play(clip);
            await Flow.SkippableDelay(clip.Length, token);
        }
        LootBox.Sample(clip, clip.Length);
        Ground.Shine();
        Spark();
        await Game.Seconds(Gape, token);
        FadeOut();
        if (Held < 1)
            Uncover();
    }
}
