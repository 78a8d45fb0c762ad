/*
 * Runs the travel pass screen: it shows tiers as locked, unlocked or claimed, pays out claims and
 * opens the offer for a better track. Init takes the event content and InitView fetches the
 * currency item whose amount sets CurrentTier; a claim needs both. Show paints the tiers as she
 * last saw them, then opens the new ones, while InternalPush wires the buttons to TryClaim,
 * OpenOffer and ShowRewards. A purchase made in the offer comes back through CheckPurchase.
 * ShouldDoUnlockAnimation overwrites the stored last unlocked tier, so whoever needs the old value
 * reads it first.
 */
namespace Wendlow;

/// The screen of the travel pass: she claims the tiers that she has reached, and is offered the tracks that she lacks.
public sealed class PassViewController : BasePassViewController<PassView>
{
    /// Milliseconds.
    const int UnlockAfter = 1500, FireworkAfter = 500;

    const float ScrollSeconds = 0.3f;

    TravelPassEventContent? _passEventContent;
    TieredCurrencyItem? _passCurrencyItem;

    public PassOnboardingViewController PassOnboardingViewController { get; set; } = null!;
    public PassOfferViewController PassOfferViewController { get; set; } = null!;

    int Amount => _passCurrencyItem?.Amount ?? 0;
    /// <summary>
    /// Without content it is -1, below any index from 0 up, so AssesItemState finds such tiers
    /// locked. With content but no currency item, the tier is worked out from an amount of 0.
    /// </summary>
    int CurrentTier => _passEventContent?.GetCurrentTier(Amount) ?? -1;
    IReadOnlyList<PassTierItemView> Items => View.TierItems.GetItemViews();

    public static PassTierType GetOwnedTierType() => WendlowUserDataManager.GetPassTierType();

    public override void Init(FeatureContentTuple featureContentTuple)
    {
        base.Init(featureContentTuple);
        _passEventContent = featureContentTuple.FeatureContent as TravelPassEventContent;
    }

    public override void InitView(PassView view)
    {
        if (_passEventContent == null)
        {
            Log.Error("PassViewController: PassEventContent is null");
            Close();
            return;
        }
        _passCurrencyItem = Economy.GetItem(_passEventContent) as TieredCurrencyItem;
        if (_passCurrencyItem != null)
            _passEventContent.Init(Economy, _passCurrencyItem);
        view.Init(_passEventContent, _passCurrencyItem, GetOwnedTierType());
        view.UpgradePassButton.Active = GetOwnedTierType() != PassTierType.Tier2;
        view.CountDown(FeatureContentTuple.Feature);
    }

    /// Whether she has come to another tier since she last looked. The call remembers the new one.
    public bool ShouldDoUnlockAnimation()
    {
        // The test is for a difference, not a rise: with 7 stored and 2 reached now, it also
        // returns true and stores 2. A second call straight after returns false.
        if (_passEventContent == null || GetLastUnlockedTier() == CurrentTier)
            return false;
        SetLastUnlockedTier(CurrentTier);
        return true;
    }

    public Task OpenOnboardingView() => Stack.Push(PassOnboardingViewController);

    public async Task OpenOffer()
    {
        var before = GetOwnedTierType();
        if (before == PassTierType.Tier2)
            return;
        Report("Pass_Offer_Opened");
        await Stack.Push(PassOfferViewController);
        // The offer may be left without buying, so only a changed track counts as a purchase. A
        // screen that is closing is not animated.
        if (GetOwnedTierType() != before && !IsClosing)
            await CheckPurchase();
    }

    public async Task CheckPurchase()
    {
        var view = View;
        var owned = GetOwnedTierType();
        if (owned == PassTierType.Tier2)
        {
            view.RemoveDivider();
            // Read before ShouldDoUnlockAnimation below stores the current tier, since the tiers
            // above this value are the ones that open with a delay.
            var latest = GetLastUnlockedTier();
            await view.ScrollTo(CurrentTier, ScrollSeconds);
            UpdateTierVisualsAnimated(latest);
            view.UpgradePassButton.Active = false;
            view.InitSlider();
        }
        view.RefreshDividerVisuals(owned);
        view.EnableDivider(ShouldDoUnlockAnimation()).Forget();
        view.RefreshTierIcons(owned);
        view.SetTierType(owned, animated: true);
        // Not awaited, so the firework with its delay of 500 ms runs alongside the explosion, and
        // only the explosion holds up the caller.
        view.PlayPurchaseFirework(owned, FireworkAfter).Forget();
        await view.CelebrationExplosion(owned);
    }

    /// A tier of a track that she lacks opens the offer, and waits for another click.
    public async Task TryClaim(PassTierItemView passTierItem)
    {
        if (passTierItem.GetItem() is not { } tier || _passEventContent == null || _passCurrencyItem == null)
            return;
        // Relies on the order of PassTierType, where a greater value covers the lesser tracks. It
        // comes before the state check, so the offer opens even for a tier that she has not
        // reached.
        if (GetOwnedTierType() < tier.TierType)
        {
            await OpenOffer();
            return;
        }
        if (AssesItemState(passTierItem) != PassTierItemState.Unlocked)
            return;

        // Marked and paid at once; only the flights wait until the bag is open.
        _passCurrencyItem.SetTierClaimed(passTierItem.Index, Economy, _passEventContent);
        Report("Pass_Tier_Claimed", ("Tier_Number", Digits(passTierItem.Index)), ("Tier_Type", tier.TierType.ToString()));
        // SetTierClaimed has to come first: the new state is read back through AssesItemState,
        // which would otherwise still say unlocked. The task is not awaited here but handed to the
        // rewards as `after`.
        var shown = UpdateTierVisual(passTierItem, didClaim: true);
        var giving = WendlowManager.GiveEconomyRewardsSafely(passTierItem.GetRewards(), RewardReason, Token, passTierItem.WorldPosition, after: shown);
        await Busy(giving, View.CloseButton, View.BusyParts);
        await Game.Seconds(ClaimPause);
    }

    /// Whether she owns the track does not matter here.
    public PassTierItemState AssesItemState(PassTierItemView itemView) =>
        _passCurrencyItem?.IsTierClaimed(itemView.Index) == true ? PassTierItemState.Claimed
        : CurrentTier >= itemView.Index ? PassTierItemState.Unlocked
        : PassTierItemState.Locked;

    public Task UpdateTierVisual(PassTierItemView passTierItem, bool didClaim) => passTierItem.SetState(AssesItemState(passTierItem), 0, false, didClaim);

    public void UpdateTiersVisuals()
    {
        foreach (var item in Items)
            UpdateTierVisual(item, didClaim: false).Forget();
    }

    /// The tiers after `latestUnlock` that she has reached since open together.
    public void UpdateTierVisualsAnimated(int latestUnlock)
    {
        foreach (var item in Items)
        {
            // With latestUnlock 3 and CurrentTier 5, tiers 4 and 5 turn after 1500 ms unless they
            // are claimed, and the rest at once.
            var isNew = IsNew(item, latestUnlock);
            item.SetState(AssesItemState(item), isNew ? UnlockAfter : 0, isNew, didClaim: false).Forget();
        }
    }

    public override Task InternalPush(FlowStack stack, PassView view, CancellationToken token) => RunActions(actions =>
    {
        AddCloseActions(actions, view.CloseButton);
        actions.Add(new FlowAction(view.InfoButton.OnClickAsync, OpenOnboardingView));
        actions.Add(new FlowAction(view.UpgradePassButton.OnClickAsync, OpenOffer));
        foreach (var item in Items)
        {
            // OpenOffer returns at once for an owner of Tier2, so the button needs no check here.
            actions.Add(new FlowAction(item.TierButton.OnClickAsync, OpenOffer));
            actions.Add(new FlowAction(item.ClaimButton.OnClickAsync, () => TryClaim(item)));
            actions.Add(new FlowAction(item.MultiItemRewardButton.OnClickAsync, () => ShowRewards(item)));
        }
    });

    bool IsNew(PassTierItemView item, int latestUnlock) => item.Index > latestUnlock && AssesItemState(item) == PassTierItemState.Unlocked;

    void ShowAsLastSeen(PassView view, int latestUnlock)
    {
        // New tiers are painted locked though they are already reached, so that
        // UpdateTierVisualsAnimated has something to open afterwards.
        foreach (var item in view.TierItems.GetItemViews())
            item.SetState(IsNew(item, latestUnlock) ? PassTierItemState.Locked : AssesItemState(item), 0, false, false).Forget();
        view.RefreshTierIcons(GetOwnedTierType());
        // The stored tier can lie above the current one: with 7 stored and 2 reached, the list
        // goes to 2.
        view.ScrollTo(Math.Min(latestUnlock, CurrentTier), 0).Forget();
    }

    protected override async Task Show(CancellationToken token)
    {
        // InitView closes the screen when it has no content, and nothing below should run then.
        if (IsClosing)
            return;
        var view = View;
        Report("Pass_Open");
        TravelPassEventContent.SeeSeason();
        var latest = GetLastUnlockedTier();
        // This stores the current tier, so `latest` must already hold the old one. With the two
        // lines swapped, no tier would count as new.
        var animate = ShouldDoUnlockAnimation();
        view.ItemsBuilt = () => ShowAsLastSeen(view, latest);
        await base.Show(token);
        if (IsClosing)
            return;
        if (animate)
        {
            UpdateTierVisualsAnimated(latest);
            await view.ScrollTo(CurrentTier, ScrollSeconds);
        }
        else
        {
            view.ScrollTo(CurrentTier, 0).Forget();
            UpdateTiersVisuals();
        }
        view.RefreshTierIcons(GetOwnedTierType());
        view.RefreshDividerVisuals(GetOwnedTierType());
        view.EnableDivider(animate).Forget();
    }

    Task ShowRewards(PassTierItemView item)
    {
        if (!item.MultiItemTier)
            return Task.CompletedTask;
        item.EconomyItemToast.Init(item.GetRewards(), item.MultiItemRewardButton.WorldPosition, up: false, "Reward");
        return item.EconomyItemToast.Show(Token);
    }
}
