/*
 * Checks the carousel of pass banners in the kept scene and the information page that sums up
 * rewards. The constructor begins a journey with the first shipped city, on which the assets and
 * the wallet depend, and then refreshes the manager's caches. A test builds a view, hands it the
 * passes, lets the player wait for the layout and reads the tree or the visible text.
 */
using Gallery;
using Wendlow;

namespace Tests.Passes;

public sealed class PassBannerTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Assets _assets = new();
    readonly Player _player;

    public PassBannerTests()
    {
        _player = new(_loop);
        Journey.Begin(Wendlow.Content.GameContent.Shipped.Cities[0], 0, _assets);
        WendlowManager.RefreshCaches();
    }

    PassAssets Passes => _assets.Passes;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_carousel_turns_by_itself_and_comes_round_again()
    {
        var view = Scene.Kept.Add(new PassesHUDView(Passes.PassListVisuals) { Width = 1000 });
        view.Init([new(null, Passes.TravelPass), new(null, Passes.ExplorerPass)]);
        view.PrepareCarouselAfterContent();
        // The waits add up to 2.3, 2.9, 6.2 and 6.9 seconds. They bracket the two turns: one
        // before 2.9, the next between 6.2 and 6.9, back to page 0.
        foreach (var (seconds, page) in new[] { (2.3f, 0), (0.6f, 1), (3.3f, 1), (0.7f, 0) })
        {
            _player.Wait(seconds);
            Assert.Equal(page, view.Strip.Pager.Page);
        }
    }

    [Fact]
    public void What_a_pass_holds_stands_in_one_line_on_its_banner()
    {
        var view = Scene.Kept.Add(new PassesHUDView(Passes.PassListVisuals) { Width = 1000 });
        view.Init([new(null, Passes.ExplorerPass)]);
        _player.Wait(0.1f);
        var feet = view.FindAll<WdloEconomyItemQuantityView>().Where(it => it.Active).Select(it => it.Box.Y).ToList();
        Assert.Equal(3, feet.Count);
        // The positions are compared exactly, so a difference of a fraction already makes a second
        // line.
        Assert.Single(feet.Distinct());
    }

    [Fact]
    public void A_banner_names_the_column_that_she_has_bought()
    {
        var view = Scene.Kept.Add(new PassesHUDView(Passes.PassListVisuals) { Width = 1000 });
        // Unlocked before the view is filled, so the banner has to read the name while it is
        // built.
        Passes.ExplorerPass.UnlockGroup("Explorer");
        view.Init([new(null, Passes.ExplorerPass)]);
        _player.Wait(0.1f);
        Assert.True(_player.Sees("Explorer"));
    }

    [Fact]
    public void The_bar_of_a_banner_follows_the_points_that_she_wins()
    {
        var view = Scene.Kept.Add(new PassesHUDView(Passes.PassListVisuals) { Width = 1000 });
        view.Init([new(null, Passes.TravelPass)]);
        var (_, goal, _) = Passes.TravelPass.ProgressInTier(0);
        Wallet.Economy.UpdateItem(Passes.TravelPass.Create(1));
        // The banner was built with no points; this call makes it read the wallet again.
        view.PassItemCells.GetItemViews().Single().UpdateNotification();
        Assert.True(_player.Sees($"1/{goal}"));
    }

    [Fact]
    public void The_information_sums_up_what_each_track_adds()
    {
        var view = new PassInfoView(_assets.Items.RowVisuals);
        // The amounts add up from track to track: Tier1 holds 100 + 50 = 150, and Tier2 shows 150
        // + 200 = 350. The 7 free dice are left out of both.
        Passes.PassInfoScreen.Init([Tier(PassTierType.Free, 7), Tier(PassTierType.Tier1, 100), Tier(PassTierType.Tier1, 50), Tier(PassTierType.Tier2, 200)]);
        Passes.PassInfoScreen.InitView(view);
        Assert.Equal([150, 350], view.FindAll<PassInfoRewardItemView>().Select(cell => cell.Amount));
        Assert.Equal(["Hold 20 more dice", "Hold 50 more dice"], view.FindAll<Chip>().Select(chip => chip.Text));

        static PassTierItem Tier(PassTierType track, int dice) => new() { TierType = track, Rewards = new([new("Dice", dice)]) };
    }
}
