/*
 * Checks how a loot crate picks its rarity and souvenir, and how opening it changes what the
 * player owns. The journey begins in the second city, so souvenirs of two cities can be drawn. The
 * first two tests call the crate's configuration directly, while the last one plays the animation
 * with taps.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Collectibles;

public sealed class LootCrateTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;

    public LootCrateTests()
    {
        _player = new(_loop);
        Journey.Begin(GameContent.Shipped.Cities[1]);
    }

    static Economy Economy => EconomyManager.Instance.Economy;
    static LootCrateItemConfig Golden => (LootCrateItemConfig)"PremiumLootCrate".GetItemFactory()!;
    static SouvenirItemConfig[] Known => [.. WendlowManager.Cities.Take(2).SelectMany(city => city.SouvenirItemConfigs)];

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Each digit is one click. Without luck all five clicks fail; with certain luck four rises
    /// lead from common to legendary and the sequence ends there.
    /// </summary>
    [Theory]
    [InlineData(0, "00000")]
    [InlineData(1, "1111")]
    public void A_crate_becomes_rarer_with_luck_but_never_rarer_than_legendary(float chance, string upgrades)
    {
        var crate = new LootCrateItemConfig { UpgradeChances = [chance, chance, chance, chance] };
        Assert.Equal(upgrades, string.Concat(crate.GetRandomUpgrades().Select(rises => rises ? 1 : 0)));
    }

    [Fact]
    public void What_is_missing_comes_first_even_if_it_is_of_another_rarity()
    {
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(2, Golden.GetRandomSouvenir(Rarity.Epic).Index));
        // Only places 1 and 4 stay missing. An epic draw belongs to place 2, so it moves to place
        // 1, one step away, and not to 4.
        foreach (var souvenir in Known.Where(souvenir => souvenir.Index != 1 && souvenir.Index != 4))
            Economy.AddItem(souvenir.Create(1));
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(1, Golden.GetRandomSouvenir(Rarity.Epic).Index));

        Economy.AddItems(Known.Select(souvenir => souvenir.Create(1)));
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Contains(Golden.GetRandomSouvenir(Rarity.Epic), Known.Where(souvenir => souvenir.Index == 2)));
    }

    [Fact]
    public void The_souvenir_is_the_players_with_the_first_tap_and_a_second_one_is_put_aside()
    {
        // Counts different souvenirs, not copies.
        int Found() => Known.Count(souvenir => Economy.GetItem(souvenir)!.Amount > 0);
        Economy.AddItem(Golden.Create(3));
        using var quit = new CancellationTokenSource();
        var show = Show(quit.Token);
        _player.Tap("Click for a rarer one");
        // The first click already swaps a crate for a souvenir, so quitting right after it loses
        // neither.
        Assert.Equal((2, 1), (Economy.GetItem(Golden)!.Amount, Found()));
        quit.Cancel();
        _loop.StepUntil(() => show.IsCompleted);

        show = Show();
        _player.Tap("Open now");
        _player.WaitFor("New souvenir");
        // Now the next crate can only yield a souvenir that is already owned, which ends up as one
        // `SouvenirDuplicate`.
        Economy.AddItems(Known.Select(souvenir => souvenir.Create(1)));
        _player.Tap("Click to collect");
        _player.Tap("Open now");
        _player.WaitFor("You have it");
        _player.Tap("Click to collect");
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.Equal((0, 1), (Economy.GetItem(Golden)!.Amount, "SouvenirDuplicate".GetEconomyItem()!.Amount));
    }

    static Task Show(CancellationToken token = default) => EconomyManager.Instance.AnimateCollection(Golden.Create(1), null, default, token);
}
