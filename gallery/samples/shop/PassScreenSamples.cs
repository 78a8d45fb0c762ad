/*
 * Builds the full screens of the travel pass and the grouped pass, the offer that sells passes,
 * and its banner. Each sample opens a new game, and small public methods choose the points, the
 * tier owned or the groups before a private method builds the view. TravelPass and GroupedPass
 * return an OnShown node, so their rows are loaded only once the view is on the screen.
 */
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// The screens of both kinds of pass, and the offer.
static class PassScreenSamples
{
    public static Node2D TravelPassFree() => TravelPass(points: 64, PassTierType.Free);

    public static Node2D TravelPassFinished() => TravelPass(points: 9999, PassTierType.Tier2);

    public static Node2D GroupedPassOfTwo() => GroupedPass(ShopSamples.Open(cash: 20_000));

    public static Node2D GroupedPassOfThree()
    {
        var assets = ShopSamples.Open();
        var pass = assets.Passes.ExplorerPass;
        // This is the config's own list, so the third group is added to the config itself. It has
        // to be there before ResetEvent and before GroupedPass calls Init on the pass.
        var groups = PassRemoteConfig.Get(pass.TypeName, "")!.TierGroups!;
        // The new group takes its price from the second one, so the config must hold at least two.
        groups.Add(new() { GroupName = "World traveller", UnlockPrice = groups[1].UnlockPrice, TierRewardsList = [new("Cash", 25_000), null] });
        pass.ResetEvent();
        pass.UnlockGroup("Explorer");
        return GroupedPass(assets);
    }

    public static Node2D PassOffer() => Offer(hasGold: false);

    public static Node2D PassOfferWithGold() => Offer(hasGold: true);

    public static Node2D PassOfferBanner()
    {
        var assets = ShopSamples.Open();
        var pass = assets.Passes.TravelPass;
        pass.UnlockRequirementItemConfig = null;
        pass.StartSession(pass);
        var banner = new PassBannerOfferItemView(pass, new()) { Anchor = Anchor.Center, Width = 1000 };
        banner.Init(assets.Passes.DiamondPassProduct.Create(1));
        return new Node2D { Children = [new Table(), banner] };
    }

    static Node2D TravelPass(int points, PassTierType owned)
    {
        var assets = ShopSamples.Open();
        var pass = assets.Passes.TravelPass;
        var view = new PassView(assets.Items.RowVisuals);
        var reached = pass.GetCurrentTier(points);
        view.Init(pass, (TieredCurrencyItem)pass.Create(points), owned);
        view.UpgradePassButton.Active = owned != PassTierType.Tier2;
        view.CountDown(assets.Passes.Schedules[^1]);
        // The same in every picture, whatever day it is.
        view.TimerText.Init(OlvixApi.AssumedBackendTime.AddHours(294));
        // Set before InitItems can run, since the states below need rows that exist.
        view.ItemsBuilt = () =>
        {
            foreach (var item in view.TierItems.GetItemViews())
            {
                // With reached at 5, rows 0 to 2 are claimed, 3 to 5 unlocked and the rest locked.
                // The test for locked comes first, so with reached at 1 row 2 is locked, not
                // claimed.
                var state = item.Index > reached ? PassTierItemState.Locked : item.Index < 3 ? PassTierItemState.Claimed : PassTierItemState.Unlocked;
                item.SetState(state, 0, newlyUnlocked: false, didClaim: false).Forget();
            }
            view.RefreshTierIcons(owned);
            view.RefreshDividerVisuals(owned);
            view.EnableDivider(shouldAnimate: false).Forget();
            view.ScrollTo(reached - 1, 0).Forget();
        };
        return new OnShown(() => view.InitItems().Forget()) { Children = [view] };
    }

    /// <summary>
    /// Takes assets that are already open, so that the caller can change the pass's groups first.
    /// </summary>
    static Node2D GroupedPass(Assets assets)
    {
        var pass = assets.Passes.ExplorerPass;
        Wallet.Economy.AddItem(pass.Create(32));
        pass.Init();
        // Comes after Init and before the view is given the pass, so the first free reward is
        // drawn as claimed.
        pass.SetClaimed(0, PassTierGroup.Free);
        var view = new PassScrollerView(assets.Items.RowVisuals, assets.Passes.PassListVisuals);
        view.Init(pass, pass.PassData);
        // The last group is the one offered: the second as shipped, or the third when
        // GroupedPassOfThree has added it.
        view.ShowUpgrade(pass.PassTierGroups[^1]);
        view.PassUpgradedStateChanger.SetState(false);
        return new OnShown(() => view.LoadView().Forget()) { Children = [view] };
    }

    static PassOfferView Offer(bool hasGold)
    {
        var assets = ShopSamples.Open(cash: 7000);
        var passes = assets.Passes;
        var view = new PassOfferView(assets.Items);
        view.Init([passes.GoldPassProduct.Create(1), passes.DiamondPassProduct.Create(1), passes.GoldToDiamondPassProduct.Create(1)], Wallet.Economy);
        // Each offer gets the same three products; only this flag tells the two samples apart. The
        // amounts below are fixed for the picture and not worked out from the products.
        view.AlreadyHasGold(hasGold);
        view.SetCashAmount(9999, 12_500);
        view.SetDiceAmount(270, 370);
        view.SetDiceCapAmount(passes.TravelPass.PassDiceCapIncrease);
        return view;
    }
}
