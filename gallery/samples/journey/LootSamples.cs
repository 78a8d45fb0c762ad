/*
 * Shows loot boxes, crates, card packs and cosmetics, both as still pictures and as played
 * reveals. Reveal gives the player an item, returns an empty stage at once and goes on in the
 * background: it starts the game's own collection animation on the stage and presses the screen as
 * often as asked. Openings plays nothing and freezes the opening clip at chosen times, while Cells
 * fills list cells from the shared economy.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What is won by luck, closed and open.
static class LootSamples
{
    public static Node2D Box() => Reveal("LootBox", 3, clicks: 3);
    public static Node2D BoxOpened() => Reveal("LootBox", 2, clicks: 6);
    public static Node2D Crate() => Reveal("LootCrate", 2);
    public static Node2D CrateGolden() => Reveal("PremiumLootCrate", 1);
    public static Node2D Pack() => Reveal("CardPackItemConfig", 3);
    public static Node2D PackOpened() => Reveal("PremiumCardPackItemConfig", 1, clicks: 1);
    /// <summary>
    /// The last avatar shipped; its id is used as the item type, like the names above.
    /// </summary>
    public static Node2D Cosmetic() => Reveal(GameContent.Shipped.Cosmetics.Avatars[^1].Id, 1);

    /// Each kind closed, half open and open.
    public static Node2D Openings()
    {
        // Three columns of 340 fill the width of 1020 exactly. Three tiers at three times make
        // nine cells, one row to a tier.
        var grid = new Grid { Columns = 3, Cell = new(340, 520), Anchor = Anchor.Center, Width = 1020 };
        var loot = ShopSamples.Open().Collectibles;
        foreach (var tier in new LootTier[] { loot.LootBoxes[2], loot.LootCrates[1], loot.PremiumLootCrates[3] })
            foreach (var time in new[] { 0.3f, 0.4f, 0.8f })
            {
                var box = new LootBoxView { Tier = tier, Anchor = Anchor.Center };
                // Applies the clip at a fixed time instead of playing it, so the picture stays the
                // same on every run.
                box.OpenLootClip.Apply(time);
                box.Scale = new(0.42f);
                // The box sits inside a plain node, so its anchor and scale work within the cell
                // and leave the grid's layout alone.
                grid.Add(new Node2D { Children = [box] });
            }
        return new() { Children = [grid] };
    }

    /// A city that is known, one that is not, a plain set, the three packs, and a card with its story.
    public static Node2D Cells()
    {
        var assets = ShopSamples.Open();
        var rows = assets.Items.RowVisuals;
        var list = new Column(Gaps.M) { Padding = Gaps.L };
        foreach (var city in new[] { WendlowManager.Cities[0], WendlowManager.Cities[3] })
        {
            var cell = list.Add(new CollectiblePackEconomyItemView(rows));
            cell.Init(Wallet.Economy, city.CityCollectibles);
            cell.SetSouvenirSlider(city.SouvenirItemConfigs, Wallet.Economy);
        }
        list.Add(new CollectibleDuplicatesCell(rows)).Init(Wallet.Economy, WendlowManager.Cities[1].CityCollectibles);
        var packs = list.Add(new Row(Gaps.L) { Justify = Align.Center });
        // The index gives the packs amounts of 1, 2 and 3, in the order of the loot list.
        foreach (var (i, pack) in assets.Collectibles.Loot.OfType<CardPackItemConfig>().Index())
            packs.Add(new CardPackEconomyItemView(rows)).Init(pack.Create(i + 1));
        var card = new CollectibleEconomyItemView(CardLook.Details) { Width = 380 };
        var type = WendlowManager.Cities[0].CityCollectibles.IncludedItems[^1];
        card.Init(type.Create(1));
        card.Setup(type);
        card.SetPercentOwnedVisible(true, animated: false);
        // The details take up room beyond the card, so the row is padded by the view's own
        // DetailsHeight.
        var room = new Row { Justify = Align.Center, Padding = new(0, 0, 0, CollectibleEconomyItemView.DetailsHeight), Children = [card] };
        list.Add(new Card { Children = [room] });
        return list;
    }

    /// <summary>
    /// The held amount goes into the economy before the reveal starts. Play runs only up to its
    /// first await here, so the caller gets the stage before anything is on it.
    /// </summary>
    static Node2D Reveal(string type, int held, int clicks = 0)
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        Wallet.Economy.AddItem(type.GetEconomyItem(held));
        var stage = new Node2D();
        Play().Forget();
        return stage;

        async Task Play()
        {
            // A frame later the stage is on the screen.
            await Game.NextFrame(Game.RunToken);
            // Started without waiting, because it has to stay open while the clicks below are
            // made. The next line relies on the reveal view being under the stage as soon as this
            // call returns.
            EconomyManager.Instance.AnimateCollection(type.GetEconomyItem(), stage, default, Game.RunToken).Forget();
            var view = stage.Find<PrizeRevealView>()!;
            if (view is CollectCardPackItemView)
                await Game.Seconds(0.35f, Game.RunToken);
            for (var i = 0; i < clicks; i++)
                view.ClickScreenButton.Press();
            // Collects at once only if there were more clicks than chances to upgrade. With 6
            // clicks that holds for up to 5 chances; with 3 clicks, for up to 2.
            if (view is CollectLootBoxItemView box && clicks > box.UpgradeChances)
                box.OnCollectNowButtonClicked();
        }
    }
}
