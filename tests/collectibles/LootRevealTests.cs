/*
 * Plays the reveal of boxes, crates, packs and cosmetics from start to end and compares what is on
 * screen with what the wallet holds. A show starts either through the economy manager, which needs
 * only an item type, or with a view that a test has built to fix its odds and prizes. The returned
 * task advances while the player's actions or `StepUntil` run the loop, so tests alternate between
 * acting and asserting. Shows started through the helpers share one cancellation token.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Collectibles;

public sealed class LootRevealTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Assets _assets = new();
    readonly CancellationTokenSource _quit = new();
    readonly Player _player;

    public LootRevealTests()
    {
        _player = new(_loop);
        Journey.Begin(GameContent.Shipped.Cities[1], assets: _assets);
    }

    /// <summary>
    /// Counts copies, so a second copy of a card raises it too.
    /// </summary>
    static int Cards => WendlowManager.Cities.SelectMany(city => city.CityCollectibles.IncludedItems).Sum(Wallet.Economy.AmountOf);
    static SouvenirItemConfig[] Souvenirs => [.. WendlowManager.Cities.SelectMany(city => city.SouvenirItemConfigs)];

    CollectibleAssets Loot => _assets.Collectibles;

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(0, "Surprise box", 1)]
    [InlineData(1, "Legendary box", 5)]
    public void Quick_clicks_all_count_and_the_box_opens_at_the_tier_it_has_reached(float chance, string title, int dice)
    {
        Give("LootBox", 1);
        // The journey may start with dice, so the prize is measured as a difference.
        var before = Held("Dice");
        var view = Box(chance, "Dice");
        var show = Show(view, "LootBox");
        _player.WaitFor("Click for a rarer one");
        // The five taps follow each other without waiting for a label. At chance 1 four of them
        // climb from common to legendary, whose box holds 4 + 1 = 5 dice; at chance 0 the box
        // stays common and holds one.
        for (var i = 0; i < 5; i++)
            _player.Tap(Vector2.Zero);
        _player.WaitFor(title);
        _player.Tap("Click to open");
        Assert.Equal((0, before + dice), (Held("LootBox"), Held("Dice")));

        _player.WaitFor($"+{dice}");
        Assert.Equal(1, view.LootBox.Open);
        // The dice are already in the wallet, but stay held back until the player collects them.
        Assert.True(Wallet.Economy.IsHeldBack("Dice".GetItemFactory()!));
        _player.Tap("Collect");
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.False(Wallet.Economy.IsHeldBack("Dice".GetItemFactory()!));
    }

    [Fact]
    public void The_packs_of_a_box_are_opened_before_the_next_box()
    {
        Give("LootBox", 3);
        // Each box holds one card pack, so the order must be box, its pack, next box. The counter
        // falls from ×3 to ×2 only after the pack's cards are collected.
        Show(Box(0, "CardPackItemConfig"), "LootBox");
        _player.WaitFor("×3");
        _player.Tap("Open now");
        _player.Tap("Collect");
        _player.Tap("Click to open");
        _player.WaitFor("New card");
        _player.Tap("Collect");
        _player.WaitFor("×2");
        Assert.Equal((2, 0), (Held("LootBox"), Held("CardPackItemConfig")));
    }

    [Theory]
    [InlineData("LootBox")]
    [InlineData("LootCrate")]
    [InlineData("CardPackItemConfig")]
    public void Who_holds_none_is_shown_nothing_and_gets_nothing(string type)
    {
        // One item is passed in, but the wallet holds none, and that decides: the show ends by
        // itself.
        var show = Show(type);
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.Null(Scene.First<PrizeRevealView>());
        Assert.Equal(0, Cards + Souvenirs.Sum(Wallet.Economy.AmountOf));
    }

    [Fact]
    public void Closed_at_any_moment_the_player_has_either_the_crate_or_its_souvenir()
    {
        Give("PremiumLootCrate", 10);
        // Each round quits after one click more than the last, from 0 to 8, and the pauses spread
        // the quits over different stages of the reveal.
        for (var clicks = 0; clicks < 9; clicks++)
        {
            // A cancelled source cannot be reused, so each round has its own.
            using var quit = new CancellationTokenSource();
            var show = EconomyManager.Instance.AnimateCollection("PremiumLootCrate".GetEconomyItem(1), null, default, quit.Token);
            for (var i = 0; i < clicks; i++)
            {
                _player.Tap(Vector2.Zero);
                _player.Wait(0.8f);
            }
            quit.Cancel();
            _loop.StepUntil(() => show.IsCompleted);
            // The loop runs on for a second, so that a late change to the wallet would still be
            // noticed.
            _player.Wait(1);
            // A crate lost without its souvenir, or a souvenir given while the crate stays, would
            // break this sum. It relies on no duplicates being drawn, as those are put aside as
            // another item.
            Assert.Equal(10, Held("PremiumLootCrate") + Souvenirs.Sum(Wallet.Economy.AmountOf));
        }
        // Nine rounds spend at most nine of the ten crates, and at least three must have been
        // spent for the test to mean anything.
        Assert.InRange(Held("PremiumLootCrate"), 1, 7);
    }

    [Fact]
    public void A_souvenir_that_the_player_has_is_put_aside_in_the_moment_in_which_the_crate_is_spent()
    {
        Wallet.Economy.AddItems(Souvenirs.Select(souvenir => souvenir.Create(1)));
        Give("LootCrate", 1);
        var show = Show("LootCrate");
        _player.Tap("Open now");
        // Quitting directly after the tap proves that the exchange does not wait for the
        // animation.
        _quit.Cancel();
        _loop.StepUntil(() => show.IsCompleted);
        Assert.Equal((0, 1), (Held("LootCrate"), Held("NoCapShieldItemConfig")));
    }

    [Fact]
    public void A_crate_with_nothing_to_draw_is_kept()
    {
        Give("LootCrate", 1);
        // `with` makes a changed copy, so the shared assets keep their own table. The empty drop
        // configuration leaves no souvenir to find.
        var empty = Loot.LootCrates[0] with { LootCrateLootTable = new() { CollectibleCrateLootDropItemConfig = new() } };
        var show = Show(new CollectLootCrateItemView { LootCrateRewardsConfig = Type("LootCrate"), LootCrates = [empty], UpgradeChances = 0 }, "LootCrate");
        _player.Tap("Click to open");
        // The show must end without an error, and the crate is not spent when there is no prize
        // for it.
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.Equal(1, Held("LootCrate"));
    }

    [Fact]
    public void All_packs_of_a_kind_are_opened_one_after_the_other()
    {
        const string Pack = "RareCardPackItemConfig";
        Give(Pack, 2);
        var show = Show(Pack);
        _player.WaitFor("×2");
        _player.WaitFor("Click to open");
        Assert.Equal((2, 0), (Held(Pack), Cards));

        _player.Tap("Click to open");
        var first = Cards;
        // The pack is gone and its cards are owned before the first card is shown.
        Assert.Equal(1, Held(Pack));
        Assert.InRange(first, 1, 4);
        _player.WaitFor("New card");
        _player.Tap("Collect");
        _player.Tap("Click to open");
        Assert.InRange(Cards, first + 1, first + 4);
        _player.Tap("Collect");
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.Equal(0, Held(Pack));
    }

    [Fact]
    public void The_explanation_costs_no_try_and_keys_play_as_clicks_do()
    {
        FlowActions.CloseCurrentViewAction = () => { };
        Give("LootBox", 1);
        var view = Box(1, "Dice");
        Show(view, "LootBox");
        _player.Wait(0.3f);
        _player.Tap(view.FindAll<MarkButton>(hidden: false).Single());
        _player.Tap("Got it");
        // At chance 1 any counted click would have raised the tier, so neither opening nor closing
        // the explanation counted.
        Assert.Equal(Rarity.Common, view.CurrentUpgrade!.Rarity);
        _player.Strike(Key.Space);
        _player.Strike(Key.Escape);
        // Two keys make two rises, common to rare to epic, so Escape plays like a click here.
        Assert.Equal(Rarity.Epic, view.CurrentUpgrade!.Rarity);
    }

    /// <summary>
    /// The plain id and the id with "Product" appended must both lead to the same avatar.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("Product")]
    public void A_new_look_is_shown_by_name_and_nothing_is_given(string ending)
    {
        var avatar = GameContent.Shipped.Cosmetics.Avatars[^1];
        var view = new CollectCosmeticItemView { RarityColors = [Hues.Common, Hues.Rare, Hues.Epic] };
        var show = Show(view, avatar.Id + ending);
        _player.WaitFor(avatar.Name);
        _player.Wait(1);
        Assert.Equal(Hues.Epic, view.Ground.BackgroundColor1);
        _player.Tap("Collect");
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.Equal(0, Held(avatar.Id));
    }

    static ScriptableObjectItemConfig Type(string name) => (ScriptableObjectItemConfig)name.GetItemFactory()!;

    static int Held(string type) => Wallet.Economy.AmountOf(type.GetItemFactory());

    static void Give(string type, int amount) => Wallet.Economy.AddItem(type.GetEconomyItem(amount));

    /// The lowest tier holds one `prize`, each further one more. With `chance` a click leads to the next tier.
    CollectLootBoxItemView Box(float chance, string prize) => new(new())
    {
        LootBoxRewardsConfig = Type("LootBox"),
        LootBoxes =
        [
            .. Loot.LootBoxes.Select(tier =>
                tier with { UpgradeChance = chance, TrailmoorLootTable = new() { LootItems = [new(new BundleLineItem((int)tier.Rarity + 1, Type(prize)))] } }),
        ],
    };

    Task Show(string type) => EconomyManager.Instance.AnimateCollection(type.GetEconomyItem(1), null, default, _quit.Token);

    /// <summary>
    /// Bypasses the manager, so that the given view is used with its own odds. It is in the scene
    /// and initialised before collecting begins.
    /// </summary>
    Task Show(PrizeRevealView view, string type)
    {
        Scene.Current.Add(view).Init(type.GetEconomyItem(1)!);
        return view.Collect(1, _quit.Token);
    }
}
